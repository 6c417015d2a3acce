import { Component } from 'react';
import { LabelStore } from '../../../localisation/LabelStore';
import type { AlertModal } from '../../../ui/boxes/AlertModal';
import { SuccessModal } from '../../../ui/boxes/SuccessModal';

const SENT = require('../../../res/images/msg-submitted.png');

interface ContactSuccessModalProps {
  /** "MESSAGE SENT" unless given. */
  title?: string;
  description: string;
  /** For callers that hold the box inside rather than this component. */
  onRefAssociate?: (modal: AlertModal) => void;
}

/** Confirms that a message or a request has been sent. */
export class ContactSuccessModal extends Component<ContactSuccessModalProps> {
  private modal?: AlertModal;

  open = () => this.modal?.open();
  close = () => this.modal?.close();

  private keepModal = (modal: AlertModal | null) => {
    if (modal) {
      this.modal = modal;
      this.props.onRefAssociate?.(modal);
    }
  };

  override render() {
    const { title, description } = this.props;
    return (
      <SuccessModal
        ref={this.keepModal}
        icon={SENT}
        title={
          title ||
          LabelStore.getLabelWithKey('productDetailScreen-modalMessage-contactSuccessTitle')
        }
        description={description}
      />
    );
  }
}
