/*
 * Shows an order's title and status above a row of tabs, one for each section of the detail body.
 * The chosen section belongs to the parent: a press reports the new section through
 * `onSectionSelected`, and the mark moves once the parent passes it back as `selectedSection`.
 */
import { View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import type { OrderSummary } from '../../../core/common/types/Order';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../../logic/getDetailLabel';
import { OrderStatusPill } from '../OrderStatusPill';
import type { OrderSection } from './OrderDetailBody';
import { OrderScreenStyleFactory } from './OrderScreenStyleFactory';
import { OrderTitle } from './OrderTitle';

interface OrderDetailHeaderProps {
  /** The list's entry, so that the header stands while the order is being fetched. */
  order: OrderSummary;
  selectedSection: OrderSection;
  onSectionSelected: (section: OrderSection) => void;
}

export function OrderDetailHeader(props: OrderDetailHeaderProps) {
  const { order, selectedSection, onSectionSelected } = props;
  const { header } = OrderScreenStyleFactory.getStyle();
  // Tabs appear in this order. The number after the summary's label counts the entries in `Items`
  // without adding up quantities, so it can be shown from the list's entry before the full order
  // is there.
  const tabs: [OrderSection, string][] = [
    ['shipping', getDetailLabel('Shipping')],
    ['payment', getDetailLabel('PaymentDetails')],
    ['summary', `${getDetailLabel('Summary')} (${getEntries(order.Items).length})`],
  ];
  return (
    <View style={header.styles}>
      <View style={header.top}>
        <View style={header.titles}>
          <OrderTitle order={order} />
        </View>
        <OrderStatusPill order={order} />
      </View>
      <View style={header.tabs} role="tablist">
        {tabs.map(([section, title]) => {
          // Decides both the look and `aria-selected`, so what is seen and what a screen reader
          // announces can't drift apart.
          const isSelected = section === selectedSection;
          return (
            <TouchSurface
              key={section}
              style={[header.tab.styles, isSelected && header.tab._selected]}
              onPress={() => onSectionSelected(section)}
              role="tab"
              aria-selected={isSelected}
            >
              <CvnText style={[header.tab.text, isSelected && header.tab.selectedText]}>
                {title.toUpperCase()}
              </CvnText>
            </TouchSurface>
          );
        })}
      </View>
    </View>
  );
}
