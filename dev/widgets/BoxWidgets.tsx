/*
 * Shows a button for each way of opening the app's boxes, spinner and system alerts. The boxes are
 * mounted once, closed, as overlays of the frame, and the buttons reach them through refs; only
 * the spinner is driven by state. Each entry of `openers` supplies both a button's text and its
 * action, so a new case needs an entry there and, if it opens a new box, an overlay with its ref.
 */
import { createRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getWindowSize } from '../../App/core/common/windowSize';
import { showAlert } from '../../App/core/platform/systemAlert';
import { LabelStore } from '../../App/localisation/LabelStore';
import { AlertModal } from '../../App/ui/boxes/AlertModal';
import { AlertModalStyleFactory } from '../../App/ui/boxes/AlertModalStyleFactory';
import { CtaModal } from '../../App/ui/boxes/CtaModal';
import { CvnCtaButton } from '../../App/ui/buttons/CvnCtaButton';
import { CvnText } from '../../App/ui/text/CvnText';
import { FullScreenSpinner } from '../../App/ui/states/FullScreenSpinner';
import { ModalBox } from '../../App/ui/boxes/ModalBox';
import { Sample } from './Sample';
import { SampleFrame } from './SampleFrame';
import { SampleText } from './SampleText';

/**
 * These refs live outside the component, so they outlast its renders but are shared: two mounted
 * copies of `BoxWidgets` would overwrite each other's boxes.
 */
const notice = createRef<AlertModal>();
const dialog = createRef<AlertModal>();
const problem = createRef<CtaModal>();
const plain = createRef<CtaModal>();
const sheet = createRef<ModalBox>();
const menu = createRef<ModalBox>();

/** A box belongs into the scene's frame. */
export function BoxWidgets() {
  const label = LabelStore.getLabelWithKey;
  const [isBusy, setBusy] = useState(false);
  const { width } = getWindowSize();
  // The styles depend on the window's width, which is read at each render; the dialog below takes
  // both its frame and its inner texts from this one result.
  const general = AlertModalStyleFactory.getStyle(width);
  const messages = [
    label('cartScreen-IncompleteOrderHint'),
    label('PaymentScreen-YourPaymentWasNotProcessed'),
  ];

  // The key serves as button text and as React key, so it has to be unique, and the buttons stand
  // in the order written here. The refs are read when a button is pressed, after the boxes have
  // mounted; `?.` makes a press do nothing while a ref is empty.
  const openers: Record<string, () => void> = {
    'AlertModal: notice, closes itself': () => notice.current?.open(),
    'AlertModal: dialog with a close button': () => dialog.current?.open(),
    'CtaModal: messages of a bag': () =>
      problem.current?.open({ data: { ValidationMessages: messages } }),
    'CtaModal: hint and message': () =>
      problem.current?.openWithHintTextAndMessage(messages[1], messages[0]),
    'CtaModal: text without a button': () => plain.current?.openWithCustomCtaPress(() => {}),
    'ModalBox: sheet from the bottom': () => sheet.current?.open(),
    'ModalBox: list from the top': () => menu.current?.open(),
    'FullScreenSpinner: for two seconds': () => {
      // The spinner has no `open` method, so state shows it and the timer takes it away after 2000
      // ms.
      setBusy(true);
      setTimeout(() => setBusy(false), 2000);
    },
    'System alert: two buttons, then a second alert': () => {
      showAlert(label('codepushUpdate-alertTitle'), label('codepushUpdate-alertDescription'), [
        { text: label('codepushUpdate-alertButtonNegativeText') },
        { text: label('codepushUpdate-alertButtonText') },
      ]);
      // Asked for right after the first alert, without waiting for an answer, to show how two
      // alerts in a row are handled. It passes no buttons, but may be cancelled.
      showAlert(label('common-noTitle'), label('common-error500'), undefined, { cancelable: true });
    },
    'System alert: three buttons': () =>
      showAlert(label('common-noTitle'), undefined, [
        { text: label('cartScreen-startShopping') },
        { text: label('common-cancel') },
        { text: label('common-ok') },
      ]),
  };

  // Handed to the frame apart from the buttons, so that the boxes are not laid out among the
  // samples. Differences between two boxes of one kind lie in their props: the notice closes
  // itself after 2500 ms, while the dialog ignores touches outside and has a close button.
  const overlays = (
    <>
      <AlertModal
        ref={notice}
        text={label('productListScreen-wishModal-AddedToWishlist')}
        img={require('../../App/res/images/ic_favorite_48pt.png')}
        autoCloseDuration={2500}
      />
      <AlertModal
        ref={dialog}
        modalStyle={general.generalModal.styles}
        touchToClose={false}
        showCloseButton
        accessibilityLabel={label('common-contactSuccessTitle')}
      >
        <View style={general.contactSuccessModal.container}>
          <CvnText style={general.text.styles}>{label('common-contactSuccessTitle')}</CvnText>
          <CvnText style={general.text.description}>
            {label('common-contactSuccessDescription')}
          </CvnText>
        </View>
      </AlertModal>
      <CtaModal ref={problem} buttonText={label('cartScreen-BackToShoppingMsg')} />
      <CtaModal
        ref={plain}
        img={null}
        showCtaButton={false}
        title={label('cartScreen-shippingModal-title')}
        messages={label('cartScreen-shippingModal-desc')}
      />
      <ModalBox ref={sheet} position="bottom" style={styles.sheet}>
        <SampleText>{label('cartScreen-startShopping')}</SampleText>
      </ModalBox>
      <ModalBox ref={menu} position="top" topOffset={40} animationDuration={0} style={styles.sheet}>
        <SampleText>{label('productListScreen-shopAll')}</SampleText>
      </ModalBox>
      <FullScreenSpinner visible={isBusy} />
    </>
  );

  // The text is on the button itself, so the sample's own name stays empty. The lock of 300 ms
  // lets a box be opened again soon after it closes.
  return (
    <SampleFrame overlays={overlays}>
      {Object.entries(openers).map(([name, open]) => (
        <Sample key={name} name="">
          <CvnCtaButton buttonText={name} onPress={open} clickLockTime={300} />
        </Sample>
      ))}
    </SampleFrame>
  );
}

const styles = StyleSheet.create({
  sheet: { height: 240, alignItems: 'center', justifyContent: 'center' },
});
