import { useRef, useState } from 'react';
import { Texts } from '../../core/common/styleTokens';
import type { DateChooserProps } from './DateChooser';

/** While a year is being typed, its first digits already make a date. */
const FIRST_DATE = '1000-01-01';

const look = {
  position: 'absolute',
  inset: -1,
  width: 'calc(100% + 2px)',
  height: 'calc(100% + 2px)',
  boxSizing: 'border-box',
  padding: '0 15px',
  // The field's own frame shows through.
  border: '1px solid transparent',
  outline: 0,
  background: '#ffffff padding-box',
  fontFamily: Texts.Lato_14_400.fontFamily,
  fontSize: Texts.Lato_14_400.fontSize,
} as const;

/**
 * The browser's own date input. It writes dates in the browser's manner, so it shows itself only
 * while it is being edited; the field under it shows the date in ours.
 */
export function DateChooser({
  date = '',
  minDate,
  maxDate,
  onChoose,
  onFocus,
  onBlur,
  accessibilityLabel,
}: DateChooserProps) {
  const [draft, setDraft] = useState<string | null>(null);
  /** Each key makes another date on the way, which nobody has chosen. */
  const isTyping = useRef(false);

  const finish = (value: string) => {
    isTyping.current = false;
    const isInRange = value >= (minDate ?? FIRST_DATE) && (!maxDate || value <= maxDate);
    // The field goes back from a date that can't be to the one before. That counts as a choice, so
    // that a page never sends in the same press what its field hasn't been showing.
    const chosen = isInRange ? value : date;
    if (chosen && value !== date) {
      onChoose(chosen);
    }
  };
  const change = (value: string) => {
    setDraft(value);
    if (!isTyping.current) {
      finish(value);
    }
  };
  return (
    <input
      type="date"
      aria-label={accessibilityLabel}
      value={draft ?? date}
      min={minDate}
      max={maxDate ?? '9999-12-31'}
      style={{ ...look, opacity: draft === null ? 0 : 1 }}
      onChange={(event) => change(event.target.value)}
      onKeyDown={({ key, currentTarget }) => {
        isTyping.current = true;
        if (key === 'Enter') {
          finish(currentTarget.value);
        }
      }}
      onClick={({ currentTarget }) => {
        isTyping.current = false;
        currentTarget.showPicker?.();
      }}
      onFocus={() => {
        setDraft(date);
        onFocus();
      }}
      onBlur={({ currentTarget }) => {
        finish(currentTarget.value);
        setDraft(null);
        onBlur();
      }}
    />
  );
}
