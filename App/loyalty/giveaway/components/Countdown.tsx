import { useEffect, useState } from 'react';
import { CvnText } from '../../../ui/text/CvnText';
import { describeTimeLeft } from '../logic/countdown';
import { ReferralStyleFactory } from './ReferralStyleFactory';

const TICK_MS = 1000;

interface CountdownProps {
  deadline: number;
  /** Called when less than a second is left. */
  onEnd: () => void;
}

/** Ticks by itself, so that the page around it isn't redrawn every second. */
export function Countdown({ deadline, onEnd }: CountdownProps) {
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    const timer = setInterval(() => {
      setNow(Date.now());
      if (deadline - Date.now() < TICK_MS) {
        clearInterval(timer);
        onEnd();
      }
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [deadline, onEnd]);

  return (
    <CvnText style={ReferralStyleFactory.getStyle().countdown} role="timer">
      {describeTimeLeft(deadline - now)}
    </CvnText>
  );
}
