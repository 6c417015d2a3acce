import { createRef, Fragment } from 'react';
import { hasDayPassed } from '../../../core/utils/dates';
import { CvnPicker } from '../../../ui/pickers/CvnPicker';

export interface ValueSource {
  /** Read afresh at every use. */
  getValues: () => readonly string[];
  getSelectedValue: () => string | undefined;
  onValueSelected: (value: string, index: number) => void;
}

let delegateCount = 0;

/** Makes a picker out of a source of values. The source keeps the choice. */
export class PickerDelegate {
  private readonly id = ++delegateCount;
  private readonly picker = createRef<CvnPicker>();

  constructor(private readonly source: ValueSource) {
    if (!source.getValues || !source.getSelectedValue || !source.onValueSelected) {
      throw new Error('you should impl getValues(), getSelectedValue, and onValueSelected');
    }
  }

  private select = ([value]: readonly string[]) =>
    this.source.onValueSelected(value, this.source.getValues().indexOf(value));

  /**
   * For the checks before a form is sent, which may have stood open past midnight: the first entry
   * of the days, which means "not chosen", takes the place of one that has passed.
   */
  dropPassedDay(): void {
    if (hasDayPassed(this.source.getSelectedValue())) {
      this.select(this.source.getValues());
    }
  }

  /** Days stand in their order, so that the others needn't be read at every drawing. */
  private getOffered(): readonly string[] {
    const values = [...this.source.getValues()];
    while (hasDayPassed(values[1])) {
      values.splice(1, 1);
    }
    return values;
  }

  /** Does nothing until the picker has been drawn. */
  showPicker = () => this.picker.current?.show();

  /** Draw it once, near the end of the screen; the key tells several pickers apart. */
  renderPicker(key?: string) {
    const values = this.getOffered();
    return (
      <Fragment key={key}>
        <CvnPicker
          // A picker reads its selection only once: other slots need another picker.
          key={[this.id, ...values].join('\n')}
          ref={this.picker}
          pickerData={values}
          selectedValue={this.source.getSelectedValue()}
          onPickerDone={this.select}
        />
      </Fragment>
    );
  }
}
