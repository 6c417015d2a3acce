import { Component, createRef } from 'react';
import { restartApp } from '../../core/platform/overTheAir';
import { showAlert } from '../../core/platform/systemAlert';
import type { ShownAlert } from '../../core/platform/systemAlertQueue';
import {
  GlobalAppEmitter,
  GlobalAppEvent,
  type GlobalAppSubscription,
} from '../../core/store/GlobalAppEmitter';
import { labelsOf } from '../../localisation/LabelStore';
import { isErrorBoxInView, watchErrorBoxes } from '../../ui/boxes/errorBoxes';
import { NoNetworkModal } from './NoNetworkModal';

const GLOBAL_ERROR_DELAY_MS = 700;

const getLabel = labelsOf('common-');

/**
 * The shell's answers to failed requests. Of two boxes the one that says more is shown: the offer
 * to restart, or a screen's box with the server's own words, rather than a general apology.
 */
export class FailureBoxes extends Component {
  private noNetworkModal = createRef<NoNetworkModal>();
  private isRestartOffered = false;
  private apologies: (ShownAlert | undefined)[] = [];
  private dueApology?: ReturnType<typeof setTimeout>;
  private subscriptions: GlobalAppSubscription[] = [];

  override componentDidMount() {
    this.subscriptions = [
      GlobalAppEmitter.addListener(GlobalAppEvent.GLOBALERROR, this.showGlobalError),
      GlobalAppEmitter.addListener(GlobalAppEvent.NETWORK_REQUEST_FAILED, this.showNoNetwork),
      GlobalAppEmitter.addListener(GlobalAppEvent.LOAD_PROFILE_ERROR, this.offerRestart),
      watchErrorBoxes(this.giveWay),
    ];
  }

  override componentWillUnmount() {
    this.subscriptions.forEach((subscription) => subscription.remove());
  }

  private isAnyBoxUp = () => this.isRestartOffered || isErrorBoxInView();

  private giveWay = (boxesInView: number) => {
    clearTimeout(this.dueApology);
    this.dueApology = undefined;
    this.apologies.splice(0).forEach((apology) => apology?.withdraw());
    // The no-network box counts as one itself.
    if (boxesInView > 1) {
      this.noNetworkModal.current?.close();
    }
  };

  /** One failure may end several actions, such as a bag's load and the sign-in that awaits it. */
  private showGlobalError = () => {
    this.dueApology ??= setTimeout(() => {
      this.dueApology = undefined;
      if (!this.isAnyBoxUp()) {
        this.apologies.push(showAlert('Error!', getLabel('error500'), [{ text: 'OK' }]));
      }
    }, GLOBAL_ERROR_DELAY_MS);
  };

  private showNoNetwork = () => {
    if (!this.isAnyBoxUp()) {
      this.noNetworkModal.current?.open();
    }
  };

  private offerRestart = () => {
    if (this.isRestartOffered) {
      return;
    }
    this.isRestartOffered = true;
    this.noNetworkModal.current?.close();
    showAlert(
      getLabel('LoadProfileFail'),
      getLabel('PleaseRestartApp'),
      [{ text: getLabel('RestartNow'), onPress: this.restart }],
      { cancelable: false },
    );
  };

  private restart = () => {
    this.isRestartOffered = false;
    restartApp();
  };

  override render() {
    return <NoNetworkModal ref={this.noNetworkModal} />;
  }
}
