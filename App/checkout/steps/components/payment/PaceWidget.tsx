/*
 * Embeds the Pace instalment overview as a web page built for the order's total. Messages from the
 * page come back through readWidgetMessage and lead either to a script run in that same page or to
 * a request to show more information.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { PaymentProviderName } from '../../../../core/common/AppConstants';
import { WebPage } from '../../../../ui/web/WebPage';
import type { WebPageMessage } from '../../../../ui/web/WebPageProps';
import { buildPaceWidgetPage, readWidgetMessage } from '../../logic/paceWidgetPage';
import { PaymentGroupViewStyleFactory } from './PaymentGroupViewStyleFactory';

/** The instalment provider's own account of what is due when. */
export function PaceWidget(props: { total: number; onMoreInfo: (address: string) => void }) {
  const page = useRef<WebPage>(null);
  // A script takes precedence over an address when a message yields both, and a message with
  // neither is ignored.
  const receiveMessage = (message: WebPageMessage) => {
    const { script, infoAddress } = readWidgetMessage(message);
    if (script) {
      page.current?.runScript(script);
    } else if (infoAddress) {
      props.onMoreInfo(infoAddress);
    }
  };
  // Using the total as key mounts a fresh page when the amount changes, so the widget can't go on
  // showing instalments for the old total. The ref then points to the new page.
  return (
    <View style={PaymentGroupViewStyleFactory.getStyle().pace}>
      <WebPage
        key={props.total}
        ref={page}
        html={buildPaceWidgetPage(props.total)}
        title={PaymentProviderName.pace}
        scrollEnabled={false}
        onMessage={receiveMessage}
      />
    </View>
  );
}
