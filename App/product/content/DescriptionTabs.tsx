/*
 * Shows one of two texts under a tab bar: the description, preceded by short facts about the item,
 * or the specification. The chosen tab lives in local state, which the bar sets through onSelect
 * and the page below reads.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { CvnText } from '../../ui/text/CvnText';
import type { ProductViewData } from '../logic/buildProductViewData';
import { getProductLabel } from '../logic/getProductLabel';
import { ContentStyleFactory } from './ContentStyleFactory';
import { SimpleTabBar } from './SimpleTabBar';

interface DescriptionTabsProps {
  product: ProductViewData;
  isVoucher?: boolean;
}

/**
 * Each missing fact becomes an empty string that the filter drops, so the result may be empty.
 * Code 123 with two genders gives two lines, the first ending in "#123" and the second listing
 * both names with a comma between.
 */
function buildFacts({ MerchantProductId, Gender }: ProductViewData): string[] {
  const code = getText(MerchantProductId);
  const genders = getEntries(Gender).map(({ Name }) => getText(Name));
  return [
    code && `${getProductLabel('ItemCode')}: #${code}`,
    genders.length > 0 ? `${getProductLabel('gender')}: ${genders.join(', ')}` : '',
  ].filter(Boolean);
}

/** The description and, in a second tab, the product's attributes. */
export function DescriptionTabs({ product, isVoucher }: DescriptionTabsProps) {
  // Belongs to the mounted component: a new product prop alone does not reset it to the
  // description.
  const [selected, setSelected] = useState<'Description' | 'Specification'>('Description');
  const { tabs } = ContentStyleFactory.getStyle();
  const { specification, Description } = product;
  // Vouchers get no facts, and with an empty list the box around them is left out too, so no gap
  // opens above the description.
  const facts = isVoucher ? [] : buildFacts(product);
  return (
    <>
      <View style={tabs.frame}>
        <SimpleTabBar
          tabs={[
            { name: 'Description', title: getProductLabel('description') },
            { name: 'Specification', title: specification && getProductLabel('specification') },
          ]}
          selected={selected}
          onSelect={setSelected}
          style={tabs.bar}
          iconStyle={tabs.cell}
          selectedIconStyle={tabs.selectedCell}
          textStyle={tabs.title}
          selectedStyle={tabs.selectedTitle}
        />
      </View>
      <View style={tabs.page} role="tabpanel">
        {selected === 'Specification' ? (
          <CvnText style={tabs.specification}>{specification.trimEnd()}</CvnText>
        ) : (
          <>
            {facts.length > 0 && (
              <View>
                {facts.map((fact) => (
                  <CvnText key={fact} style={tabs.fact}>
                    {fact}
                  </CvnText>
                ))}
              </View>
            )}
            <CvnText style={tabs.text}>{Description}</CvnText>
          </>
        )}
      </View>
    </>
  );
}
