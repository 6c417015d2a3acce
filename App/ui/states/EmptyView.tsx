/*
 * Stacks an optional image, a title, descriptions, ways to contact the customer care and buttons
 * in one centred column. Which parts appear depends on the props alone, since the component keeps
 * no state. Sizes that depend on the window come from the style factory, and the contact parts are
 * left to `ContactLine` and `WeChatIds`.
 */
import {
  Image,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useWindowSize } from '../../core/common/windowSize';
import { ContactLine } from './ContactLine';
import { CvnCtaButton } from '../buttons/CvnCtaButton';
import { CvnText } from '../text/CvnText';
import { EmptyViewStyleFactory } from './EmptyViewStyleFactory';
import { WeChatIds } from './WeChatIds';

export interface EmptyViewButton {
  /** One of `CvnCtaButton.type`, black unless given. */
  type?: number;
  /**
   * Comes last in the button's style list, so it can override the shared height, margin and width.
   */
  style?: StyleProp<ViewStyle>;
  text?: string;
  onPress?: () => void;
}

interface EmptyViewProps {
  image?: ImageSourcePropType | null;
  imageStyle?: StyleProp<ImageStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** A list gives one centred text for each entry. */
  description?: string | string[];
  /**
   * Reaches a single description only; the entries of a list keep the shared style.
   */
  descStyle?: StyleProp<TextStyle>;
  /** The contact line shows only when all three texts are there. */
  descriptionStart?: string;
  /**
   * Goes to `ContactLine` as the contact to open, not as a part of the drawn text.
   */
  descriptionLink?: string;
  descriptionEnd?: string;
  /** "WhatsApp" or "Line" in any case; another word dials `descriptionLink`. */
  contactType?: string;
  /**
   * Null and an empty list both draw nothing.
   */
  wechatContact?: readonly { Value?: string }[] | null;
  button?: EmptyViewButton | EmptyViewButton[] | null;
  style?: StyleProp<ViewStyle>;
}

/** Fills a screen or a section that has nothing to show, and says what can be done about it. */
export function EmptyView({
  image,
  imageStyle,
  title,
  titleStyle,
  description,
  descStyle,
  descriptionStart,
  descriptionLink,
  descriptionEnd,
  contactType = '',
  wechatContact,
  button,
  style,
}: EmptyViewProps) {
  // The hook renders the page again when the window changes size, so margins and button widths
  // follow a rotation.
  const table = EmptyViewStyleFactory.getStyle(useWindowSize().width);
  // Brings both forms to one list: a single button becomes a list of one, and null or undefined an
  // empty list, which also leaves out the spacer above the buttons.
  const buttons = button ? [button].flat() : [];
  return (
    <View style={[table.styles, style]}>
      {image && <Image source={image} style={[table.image.styles, imageStyle]} />}
      <CvnText style={[table.title.styles, titleStyle]}>{title}</CvnText>
      {Array.isArray(description)
        ? description.map((text, index) => (
            <CvnText key={index} style={table.description}>
              {text}
            </CvnText>
          ))
        : description && <CvnText style={[table.description, descStyle]}>{description}</CvnText>}
      {descriptionStart && descriptionLink && descriptionEnd && (
        <ContactLine
          text={`${descriptionStart}\n ${descriptionEnd}`}
          contactType={contactType}
          contact={descriptionLink}
        />
      )}
      {wechatContact?.length ? <WeChatIds contacts={wechatContact} /> : null}
      {buttons.length > 0 && <View style={{ height: 10 }} />}
      {buttons.map(
        ({ type = CvnCtaButton.type.black, style: buttonStyle, text, onPress }, index) => (
          <CvnCtaButton
            key={index}
            type={type}
            buttonStyle={[table.button.styles, { width: table.buttonWidth }, buttonStyle]}
            buttonText={text}
            onPress={onPress}
          />
        ),
      )}
    </View>
  );
}
