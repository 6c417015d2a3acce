/*
 * Colours a sale's status text by the latest result among its steps, not by the text itself.
 */
import { Colors } from '../../core/common/styleTokens';
import { StatusPill } from '../../ui/states/StatusPill';
import { StatusResultType } from '../logic/sellCodes';
import { getLatestResult, type StepResults } from '../logic/sellProgress';

const COLOURS = new Map<string, string>([
  [StatusResultType.SUCCESS, Colors.green.color],
  [StatusResultType.FAILED, Colors.red.color],
]);

interface SellBackStatusBadgeProps {
  statusText: string;
  icons?: StepResults;
}

export function SellBackStatusBadge({ statusText, icons }: SellBackStatusBadgeProps) {
  // Any result without a colour of its own, such as that of a step still in progress, falls back
  // to orange.
  const color = COLOURS.get(getLatestResult(icons)) ?? Colors.orange.color;
  return <StatusPill text={statusText} color={color} />;
}
