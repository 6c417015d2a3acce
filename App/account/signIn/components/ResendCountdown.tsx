/*
 * Shows the time left and swaps it for a link at zero. Nothing in here restarts the count after a
 * press, so a caller that wants a new one has to mount the component anew.
 */
import { useEffect, useState } from 'react';
import { padWithZero } from '../../../core/utils/texts';
import { labelsOf } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { TextLink } from '../../components/TextLink';
import { LoginStyleFactory } from './LoginStyleFactory';

const WAIT_SECONDS = 180;

const getLabel = labelsOf('verifyMobileNumberScreen-');

/** Counts down from its first drawing, and then offers to send the code again. */
export function ResendCountdown({ onResend }: { onResend: () => void }) {
  const [seconds, setSeconds] = useState(WAIT_SECONDS);
  const isOver = seconds <= 0;

  // Depends on `isOver` alone, so one interval serves the whole count and is cleared when the
  // count ends or the component goes.
  useEffect(() => {
    if (isOver) {
      return undefined;
    }
    const timer = setInterval(() => setSeconds((left) => left - 1), 1000);
    return () => clearInterval(timer);
  }, [isOver]);

  if (isOver) {
    return <TextLink text={getLabel('resendVerificationCode')} onPress={onResend} />;
  }
  // With 179 seconds left, 2 whole minutes and a rest of 59 give 02:59.
  const time = `${padWithZero(Math.floor(seconds / 60), 2)}:${padWithZero(seconds % 60, 2)}`;
  return (
    <CvnText style={LoginStyleFactory.getStyle().verifyMobileNumber.countdown}>
      {`${getLabel('resendVerificationAfter').trimEnd()} ${time}`}
    </CvnText>
  );
}
