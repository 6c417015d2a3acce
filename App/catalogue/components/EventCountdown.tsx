import type { StyleProp, TextStyle } from 'react-native';
import type { SaleEvent } from '../../core/common/types/Listing';
import { CvnText } from '../../ui/text/CvnText';
import { buildCountdownText, getRemainingTime, isEventRunning } from '../logic/eventClock';
import { useSeconds } from './useSeconds';

interface EventCountdownProps {
  event: SaleEvent;
  /** A covered page's clock stands still. */
  isActiveScene: boolean;
  style?: StyleProp<TextStyle>;
}

/** How long an event still runs; its line stays free when that isn't known. */
export function EventCountdown({ event, isActiveScene, style }: EventCountdownProps) {
  const now = useSeconds(isActiveScene && isEventRunning(event, Date.now()));
  const text = isEventRunning(event, now)
    ? buildCountdownText(getRemainingTime(event, now) ?? 0)
    : '';
  return (
    <CvnText style={style} numberOfLines={1}>
      {text}
    </CvnText>
  );
}
