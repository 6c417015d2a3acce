/*
 * Puts a label and a day on one line by nesting the day's text in the label's, joined by a
 * non-breaking space so the line doesn't wrap at that gap.
 */
import { CvnText } from '../../../ui/text/CvnText';
import { getDetailLabel } from '../../logic/getDetailLabel';
import { OrderDetailStyleFactory } from './OrderDetailStyleFactory';

/** When goods have arrived, or will. */
export function DeliveryLine({ name, day }: { name: string; day: string }) {
  const { note, text } = OrderDetailStyleFactory.getStyle();
  return (
    <CvnText style={note}>
      {`${getDetailLabel(name)}:\u00a0`}
      <CvnText style={text}>{day}</CvnText>
    </CvnText>
  );
}
