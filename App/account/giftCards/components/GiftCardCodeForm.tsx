/*
 * Draws a text field for a gift code with a button below it, and holds nothing itself. Each edit
 * goes out through `onChangeText` and shows only once the owner passes the new `code` back in.
 */
import { Colors } from '../../../core/common/styleTokens';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnTextField } from '../../../ui/inputs/CvnTextField';
import { GIFT_CODE_LENGTH } from '../logic/giftCardTexts';
import { GiftCardCodeStyleFactory } from './GiftCardCodeStyleFactory';

const QUESTION_MARK = require('../../../res/images/iconquestiongrey.png');

export interface GiftCardCodeInputs {
  /**
   * Null or undefined is shown as an empty string, so the input gets a text as its value in any
   * case.
   */
  code?: string | null;
  error?: string | null;
  /**
   * `GIFT_CODE_LENGTH` unless given. The fallback uses `??`, so a 0 would be kept as the limit.
   */
  maxLength?: number;
  onChangeText: (text: string) => void;
  onPress: () => void;
  /** The question mark was pressed. */
  onClickImage: () => void;
}

interface GiftCardCodeFormProps extends GiftCardCodeInputs {
  placeholder: string;
  buttonText: string;
  /**
   * One of `CvnCtaButton.type`; black when left out.
   */
  buttonType?: number;
}

/** The field of a code, and the button under it. */
export function GiftCardCodeForm(props: GiftCardCodeFormProps) {
  const style = GiftCardCodeStyleFactory.getStyle();
  return (
    <>
      <CvnTextField
        maxLength={props.maxLength ?? GIFT_CODE_LENGTH}
        showDeleteButton
        errorMsg={props.error}
        inputBlockStyle={style.field}
        textInputProps={{
          value: props.code ?? '',
          onChangeText: props.onChangeText,
          placeholder: props.placeholder,
          placeholderTextColor: Colors.lightGrey.color,
          returnKeyType: 'done',
          showExtraRightImage: true,
          showExtraRightImageWhenEditing: false,
          extraImage: QUESTION_MARK,
          extraImageStyle: style.helpIcon,
          extraImageTitle: null,
          onClickImage: props.onClickImage,
        }}
      />
      <CvnCtaButton
        type={props.buttonType ?? CvnCtaButton.type.black}
        buttonStyle={style.button}
        buttonText={props.buttonText}
        onPress={props.onPress}
      />
    </>
  );
}
