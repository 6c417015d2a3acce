import { useState } from 'react';
import { View } from 'react-native';
import { settings } from '../../../core/platform/settings';
import { LabelStore } from '../../../localisation/LabelStore';
import { buildHtmlPage, escapeHtml } from '../../../ui/web/pageText';
import { WebPage } from '../../../ui/web/WebPage';

/** Waits a second after the load for the storefront's fonts, which change the height. */
const MEASURE = `<script>addEventListener('load', function () {
  setTimeout(function () {
    var block = document.createElement('div');
    block.id = 'height-calculator';
    while (document.body.firstChild) { block.appendChild(document.body.firstChild); }
    document.body.appendChild(block);
    var report = function () { postToApp(document.title = block.clientHeight); };
    report();
    addEventListener('resize', report);
  }, 1000);
});</script>`;

const STYLE =
  '<style>html, body { margin: 0; padding: 0; } #height-calculator { position: absolute; top: 0; left: 0; right: 0; }</style>';

/** What the provider has to say about paying, as a web page that is as high as its text. */
export function PaymentInstructionsPage({ html }: { html: string }) {
  const [height, setHeight] = useState(0);
  const styleSheet = `<link rel="stylesheet" href="${escapeHtml(settings.storefront.stylesheetUrl)}">`;
  return (
    <View style={{ height, overflow: 'hidden' }}>
      <WebPage
        html={buildHtmlPage({ head: styleSheet + STYLE + MEASURE, body: html })}
        title={LabelStore.getLabelWithKey('order-PaymentMethod')}
        scrollEnabled={false}
        onMessage={({ text, isFromHtml }) => {
          if (isFromHtml && /^\d+$/.test(text)) {
            setHeight(Number(text));
          }
        }}
      />
    </View>
  );
}
