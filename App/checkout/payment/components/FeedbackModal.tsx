/*
 * Shows a modal box that moves between three scenes: a question, an invitation to rate and a form
 * for a message. The scene in the state picks the image, the least height, the labels and the
 * buttons. The question's buttons only switch the scene, whereas rating and sending end by calling
 * `onClose`. Whether the box is open is up to the parent, so closing is always a request to it.
 */
import { Component } from 'react';
import { Image, Platform, ScrollView, TextInput, View } from 'react-native';
import { oneAtATime } from '../../../core/common/oneAtATime';
import { Colors } from '../../../core/common/styleTokens';
import { getWindowSize } from '../../../core/common/windowSize';
import { settings } from '../../../core/platform/settings';
import { goToExternalLink } from '../../../core/utils/links';
import { labelsOf } from '../../../localisation/LabelStore';
import { ModalBox } from '../../../ui/boxes/ModalBox';
import { CloseButton } from '../../../ui/buttons/CloseButton';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { FullScreenSpinner } from '../../../ui/states/FullScreenSpinner';
import { CvnText } from '../../../ui/text/CvnText';
import { FeedbackModalStyleFactory } from './FeedbackModalStyleFactory';

const HEART = require('../../../res/images/icon-heart-red.png');

/**
 * Each `name` is also the start of label keys: `shareThoughts` gives `shareThoughtsTitle` and
 * `shareThoughtsSubTitle`. Changing one means changing the labels with it. The heights are
 * minimums, which the window may exceed.
 */
const SCENES = {
  FEEDBACK: { name: 'feedback', height: 225, image: require('../../../res/images/feedback.png') },
  AWESOME: { name: 'awesome', height: 225, image: HEART },
  SHARETHOUGHTS: {
    name: 'shareThoughts',
    height: 335,
    image: require('../../../res/images/feedback-share-thoughts.png'),
  },
};

type FeedbackScene = keyof typeof SCENES;

interface FeedbackModalProps {
  isOpen: boolean;
  startingScene?: FeedbackScene;
  /**
   * May reject: the modal swallows the failure and closes as usual.
   */
  sendFeedback: (message: string, platform: string) => Promise<unknown>;
  onClose: () => void;
}

interface FeedbackModalState {
  scene: FeedbackScene;
  text: string;
  isSending: boolean;
}

type StyleTable = ReturnType<typeof FeedbackModalStyleFactory.getStyle>;

const getLabel = labelsOf('checkoutScreen-feedbackModal-');

/**
 * Read once when the module loads; it decides both the store that is opened and the platform name
 * sent along.
 */
const isIos = Platform.OS === 'ios';

/** Asks how the app was: the happy are led to the store, the others can write to us. */
export class FeedbackModal extends Component<FeedbackModalProps, FeedbackModalState> {
  /**
   * The starting scene is read only when the component is constructed. While it stays mounted,
   * closing and opening again keeps the scene and the text.
   */
  override state: FeedbackModalState = {
    scene: this.props.startingScene ?? 'FEEDBACK',
    text: '',
    isSending: false,
  };

  private submit = oneAtATime(async () => {
    // Puts the spinner up until the sending has settled, one way or the other.
    this.setState({ isSending: true });
    // A shopper who has just paid isn't troubled with a message that didn't arrive.
    await this.props.sendFeedback(this.state.text, isIos ? 'ios' : 'android').catch(() => null);
    // Reached after a failure too, since the `catch` above turns it into null. Otherwise the
    // spinner would stay and the box would never close.
    this.setState({ isSending: false });
    this.props.onClose();
  });

  private rate = () => {
    // The link is not waited for, so the box closes at once whatever becomes of it.
    void goToExternalLink(isIos ? settings.stores.appStoreUrl : settings.stores.playStoreUrl);
    this.props.onClose();
  };

  private renderButtons(table: StyleTable) {
    const { scene } = this.state;
    // The two later scenes share one black button, and the scene decides its label and its action.
    // The question alone has two buttons.
    if (scene !== 'FEEDBACK') {
      return (
        <CvnCtaButton
          type={CvnCtaButton.type.black}
          buttonStyle={table.button}
          buttonText={getLabel(scene === 'AWESOME' ? 'rateUs' : 'submitFeedback')}
          onPress={scene === 'AWESOME' ? this.rate : () => void this.submit()}
        />
      );
    }
    return (
      <>
        <CvnCtaButton
          buttonStyle={table.button}
          buttonText={getLabel('itIsAlright')}
          onPress={() => this.setState({ scene: 'SHARETHOUGHTS' })}
        />
        <View style={table.separator} />
        <CvnCtaButton
          buttonStyle={table.button}
          onPress={() => this.setState({ scene: 'AWESOME' })}
        >
          <View style={table.withHeart.styles}>
            <Image source={HEART} style={table.withHeart.heart} resizeMode="contain" />
            <CvnText style={table.withHeart.text}>{getLabel('itIsAmazing')}</CvnText>
          </View>
        </CvnCtaButton>
      </>
    );
  }

  override render() {
    const { scene, text, isSending } = this.state;
    const { name, height, image } = SCENES[scene];
    const window = getWindowSize();
    // The window's share gives way to the scene's minimum. On a phone 600 high the share is 240:
    // the question (225) gets 240, the message form (335) gets 335.
    const table = FeedbackModalStyleFactory.getStyle(window.width, window.height);
    return (
      <>
        <ModalBox
          isOpen={this.props.isOpen}
          style={{ width: table.box.width, height: Math.max(height, table.box.height) }}
          animationDuration={0}
          backdropPressToClose={false}
          swipeToClose={false}
          accessibilityLabel={getLabel(name + 'Title')}
        >
          <ScrollView
            contentContainerStyle={table.content}
            tabIndex={0}
            bounces={false}
            keyboardShouldPersistTaps="handled"
          >
            <Image source={image} style={table.image} resizeMode="contain" />
            <CvnText style={table.title}>{getLabel(name + 'Title')}</CvnText>
            <CvnText style={table.subTitle}>{getLabel(name + 'SubTitle')}</CvnText>
            {scene === 'SHARETHOUGHTS' && (
              <TextInput
                style={table.entry}
                multiline
                value={text}
                onChangeText={(typed) => this.setState({ text: typed })}
                placeholder={getLabel('placeholder')}
                placeholderTextColor={Colors.lightGrey.color}
                accessibilityLabel={getLabel('placeholder')}
              />
            )}
          </ScrollView>
          {/* Each scene has buttons of its own, which the press that led here has not locked. */}
          <View key={scene} style={table.bar}>
            {this.renderButtons(table)}
          </View>
          <CloseButton onPress={this.props.onClose} />
        </ModalBox>
        <FullScreenSpinner visible={isSending} />
      </>
    );
  }
}
