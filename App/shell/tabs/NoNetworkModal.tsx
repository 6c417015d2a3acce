import { Component, createRef } from 'react';
import { labelsOf } from '../../localisation/LabelStore';
import { CtaModal } from '../../ui/boxes/CtaModal';

/** Tells that a request failed for want of a connection. Its button closes it; nothing is retried. */
export class NoNetworkModal extends Component {
  private modal = createRef<CtaModal>();

  open = () => this.modal.current?.openWithCustomCtaPress(() => undefined);

  close = () => this.modal.current?.close();

  override render() {
    const message = labelsOf('productDetailScreen-modalMessage-');
    return (
      <CtaModal
        ref={this.modal}
        messages={message('NoNetworkMessage')}
        buttonText={message('tryAgain')}
        showCloseButton={false}
      />
    );
  }
}
