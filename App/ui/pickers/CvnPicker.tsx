import { Component, createRef } from 'react';
import {
  Keyboard,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { GlobalAppEmitter, GlobalAppEvent } from '../../core/store/GlobalAppEmitter';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { ModalBox } from '../boxes/ModalBox';
import { PickerStyleFactory } from './PickerStyleFactory';
import { PickerToolbar } from './PickerToolbar';
import { PickerWheel } from './PickerWheel';

export interface CvnPickerProps {
  pickerData?: readonly string[];
  /** One for each entry, null where it has none. */
  imagesData?: readonly (ImageSourcePropType | null)[];
  /** Read when the picker is created; afterwards it stands where the user left it. */
  selectedValue?: string | readonly string[];
  /** Gets the chosen entry as a list of one. */
  onPickerDone: (values: string[]) => void;
  /** The screen's switch of the tab bar, which would cover the sheet. */
  showTab?: (isShown: boolean) => void;
  pickerExtraStyle?: StyleProp<ViewStyle>;
  zIndex?: number;
  /** What is chosen here, for screen readers. */
  accessibilityLabel?: string;
}

interface CvnPickerState {
  /** Where the wheel stands when the sheet opens. */
  confirmed: string;
}

const NO_ENTRIES: readonly never[] = [];

/**
 * A sheet with a wheel, opened with `show()`. It lies in the scene: draw it near the end of the
 * screen, outside of scroll views. PICKER_DOWN tells the fields that opened it that it has closed.
 */
export class CvnPicker extends Component<CvnPickerProps, CvnPickerState> {
  override state = { confirmed: [this.props.selectedValue ?? ''].flat()[0] ?? '' };

  private sheet = createRef<ModalBox>();
  private isOpen = false;
  /** The entry that the wheel shows. */
  private index = 0;

  /** A page may drop an open picker, as an emptied bag does, and stay itself. */
  override componentWillUnmount() {
    if (this.isOpen) {
      this.props.showTab?.(true);
    }
  }

  show = () => {
    Keyboard.dismiss();
    this.isOpen = true;
    this.index = this.getConfirmedIndex();
    this.sheet.current?.open();
    this.props.showTab?.(false);
  };

  hide = () => {
    this.isOpen = false;
    this.sheet.current?.close();
    this.props.showTab?.(true);
  };

  private getConfirmedIndex(): number {
    return Math.max(0, (this.props.pickerData ?? NO_ENTRIES).indexOf(this.state.confirmed));
  }

  private turn = (index: number) => {
    this.index = index;
  };

  private done = () => {
    const value = this.props.pickerData?.[this.index];
    if (value === undefined) {
      this.cancel();
    } else if (this.isOpen) {
      this.setState({ confirmed: value });
      this.finish(() => this.props.onPickerDone([value]));
    }
  };

  private cancel = () => {
    if (this.isOpen) {
      this.finish();
    }
  };

  /** The order counts: the caller stores the choice before the fields drop their editing look. */
  private finish(report?: () => void) {
    this.hide();
    report?.();
    GlobalAppEmitter.emit(GlobalAppEvent.PICKER_DOWN);
  }

  override render() {
    const {
      pickerData = NO_ENTRIES,
      imagesData = NO_ENTRIES,
      pickerExtraStyle,
      zIndex,
      accessibilityLabel = getAccessibilityLabel('choose'),
    } = this.props;
    const table = PickerStyleFactory.getPickerStyle();
    return (
      <View style={[styles.layer, table.layer.styles, zIndex !== undefined && { zIndex }]}>
        {/* A tap beside the sheet and the Escape key close it without a word: that's a cancel. */}
        <ModalBox
          ref={this.sheet}
          position="bottom"
          animationType="DEFAULT"
          animationDuration={300}
          swipeToClose={false}
          onClosed={this.cancel}
          accessibilityLabel={accessibilityLabel}
          style={[table.styles, pickerExtraStyle]}
        >
          <PickerToolbar onCancel={this.cancel} onDone={this.done} />
          <PickerWheel
            entries={pickerData}
            images={imagesData}
            initialIndex={this.getConfirmedIndex()}
            onChange={this.turn}
            onSubmit={this.done}
            accessibilityLabel={accessibilityLabel}
          />
        </ModalBox>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // Browsers know "box-none" only from a style sheet.
  layer: { pointerEvents: 'box-none' },
});
