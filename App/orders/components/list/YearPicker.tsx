/*
 * Offers the years from 2009 up to the current one. The picker works with strings, so years become
 * text on the way in and a number again before `onPick`.
 */
import type { Ref } from 'react';
import type { ShowTab } from '../../../shell/screen/SceneProps';
import { CvnPicker } from '../../../ui/pickers/CvnPicker';
import { getYearsArray } from '../../logic/getYearsArray';

/** No order is older. */
const FIRST_YEAR = 2009;

interface YearPickerProps {
  year: number;
  onPick: (year: number) => void;
  showTab: ShowTab;
  /**
   * Ends up on the picker itself, so the parent can call it directly.
   */
  ref: Ref<CvnPicker>;
}

export function YearPicker({ year, onPick, showTab, ref }: YearPickerProps) {
  return (
    <CvnPicker
      ref={ref}
      pickerData={getYearsArray(FIRST_YEAR).map(String)}
      selectedValue={String(year)}
      onPickerDone={([picked]) => onPick(Number(picked))}
      showTab={showTab}
    />
  );
}
