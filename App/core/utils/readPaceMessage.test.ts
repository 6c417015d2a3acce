/*
 * Checks that a message is read only if both the opened and the posting page are on the widget's
 * host, and that unusable text gives null rather than an exception.
 */
import { settings } from '../platform/settings';
import { readPaceMessage } from './readPaceMessage';

const WIDGET = `https://${settings.payment.paceWidgetHost}/learn-more`;
const CLOSE = '{"type":"CLOSE"}';

// Where an address is refused the text itself is valid, so null can come only from the host check.
// The address 'null' cannot be parsed as a URL and fails it too.
it.each([
  ['the widget closes', CLOSE, WIDGET, WIDGET, { type: 'CLOSE' }],
  ['another page posts', CLOSE, 'https://elsewhere.example/', WIDGET, null],
  ['another page was opened', CLOSE, WIDGET, 'https://elsewhere.example/', null],
  [
    'an address only mentions the host',
    CLOSE,
    `https://elsewhere.example/${settings.payment.paceWidgetHost}`,
    `https://elsewhere.example/?${settings.payment.paceWidgetHost}`,
    null,
  ],
  ['a frame without an address posts', CLOSE, 'null', WIDGET, null],
  ['there is no type', '{"url":"https://elsewhere.example/"}', WIDGET, WIDGET, null],
  ['it is no object', 'null', WIDGET, WIDGET, null],
  ['it cannot be read', '{"type":', WIDGET, WIDGET, null],
])('reads a message when %s', (_case, text, postedBy, opened, message) => {
  expect(readPaceMessage(text, postedBy, opened)).toEqual(message);
});
