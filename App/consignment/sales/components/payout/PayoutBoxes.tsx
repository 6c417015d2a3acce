/*
 * Gathers the picker, the confirmation, the problem message and the spinner of the payout form in
 * one component that is driven through a ref. The picker, the message and the spinner follow from
 * state, while the confirmation is opened directly on its own ref. Answers travel back by
 * callback: a picked name goes to the onPick of the current choice, and closing the confirmation
 * calls onConfirmationClosed.
 */
import { Component, createRef } from 'react';
import { LabelStore } from '../../../../localisation/LabelStore';
import type { ShowTab } from '../../../../shell/screen/SceneProps';
import type { AlertModal } from '../../../../ui/boxes/AlertModal';
import { MessageBox } from '../../../../ui/boxes/MessageBox';
import { ProblemModal } from '../../../../ui/boxes/ProblemModal';
import { CvnPicker } from '../../../../ui/pickers/CvnPicker';
import { FullScreenSpinner } from '../../../../ui/states/FullScreenSpinner';

const TICK = require('../../../../res/images/offer-submitted.png');

interface PayoutBoxesProps {
  /** Where there is a tab bar, which would cover the picker. */
  showTab?: ShowTab;
  onConfirmationClosed: () => void;
}

interface Choice {
  /**
   * The rows of the picker, and also what a pick comes back as: onPick gets a name, not an index.
   */
  names: string[];
  selected: string;
  onPick: (name: string) => void;
}

interface PayoutBoxesState {
  choice?: Choice;
  /** Each opening gets a picker of its own, since a picker reads its selection only once. */
  openings: number;
  problem: string;
  isBusy: boolean;
}

/** What the payout form lays over its screen, wherever on that screen the form stands. */
export class PayoutBoxes extends Component<PayoutBoxesProps, PayoutBoxesState> {
  override state: PayoutBoxesState = { openings: 0, problem: '', isBusy: false };

  private picker = createRef<CvnPicker>();
  private confirmation = createRef<AlertModal>();

  showPicker(choice: Choice) {
    // The count goes up in the same update that sets the choice, from 0 to 1 the first time, and
    // as the key it makes React mount a new picker. show() waits for the callback because the ref
    // points at that picker only then.
    this.setState(
      ({ openings }) => ({ choice, openings: openings + 1 }),
      () => this.picker.current?.show(),
    );
  }

  showProblem(problem: string) {
    this.setState({ problem });
  }

  showConfirmation() {
    this.confirmation.current?.open();
  }

  /**
   * Nothing in here ends the spinner by itself: whoever passes true must pass false later, after a
   * failure too.
   */
  setBusy(isBusy: boolean) {
    this.setState({ isBusy });
  }

  override render() {
    const { showTab, onConfirmationClosed } = this.props;
    const { choice, openings, problem, isBusy } = this.state;
    return (
      <>
        {choice && (
          <CvnPicker
            key={openings}
            ref={this.picker}
            pickerData={choice.names}
            selectedValue={choice.selected}
            onPickerDone={([name]) => choice.onPick(name)}
            showTab={showTab}
          />
        )}
        <MessageBox
          ref={this.confirmation}
          picture={TICK}
          title={LabelStore.getLabelWithKey('salesPaymentScreen-alertTitlePaymentRecieved')}
          onClosed={onConfirmationClosed}
        >
          {LabelStore.getLabelWithKey('salesPaymentScreen-alertMessagePaymentRecieved')}
        </MessageBox>
        <ProblemModal message={problem} onClose={() => this.setState({ problem: '' })} />
        <FullScreenSpinner visible={isBusy} />
      </>
    );
  }
}
