import { createRef, Fragment } from 'react';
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

  private select = ([value]: string[]) =>
    this.source.onValueSelected(value, this.source.getValues().indexOf(value));

  /** Does nothing until the picker has been drawn. */
  showPicker = () => this.picker.current?.show();

  /** Draw it once, near the end of the screen; the key tells several pickers apart. */
  renderPicker(key?: string) {
    const values = this.source.getValues();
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
