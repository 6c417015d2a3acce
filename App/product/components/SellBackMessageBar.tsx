/*
 * Draws a promotion as a bar that can be pressed anywhere, with an underlined link text if the
 * message has one. A press goes to the sell-back screen first and then tells the parent. Fixed
 * styles come from the style factory, while height and colours come from the props.
 */
import { getText } from '../../core/common/getText';
import { Colors } from '../../core/common/styleTokens';
import type { SellBackPromotion } from '../../core/common/types/SellBack';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { SellBackMessageBarStyleFactory } from './SellBackMessageBarStyleFactory';

interface SellBackMessageBarProps extends Pick<SceneProps, 'navigator'> {
  message: SellBackPromotion;
  height?: number;
  /**
   * The default colours stand in only for undefined; a null would be passed on as it is.
   */
  backgroundColor?: string;
  textColor?: string;
  /** Called after the move to the sell-back screen. */
  onPressFunc?: () => void;
}

/** The current sell-back promotion, which leads to the sell-back screen. */
export function SellBackMessageBar({
  navigator,
  message,
  height = 43,
  backgroundColor = Colors.bgGrey.color,
  textColor = Colors.black.color,
  onPressFunc,
}: SellBackMessageBarProps) {
  const table = SellBackMessageBarStyleFactory.getStyle();
  // Without a link text the ' >' goes too, but the bar still leads to the sell-back screen.
  const linkText = getText(message.LinkText);
  const open = () => {
    navigator.go({ name: 'sellBack' });
    onPressFunc?.();
  };
  // Height and background follow the table's styles in the array, so they win over any value set
  // there.
  return (
    <TouchSurface style={[table.styles, { height, backgroundColor }]} onPress={open} role="link">
      <CvnText style={[table.text, { color: textColor }]}>
        {getText(message.Text)}
        {linkText ? (
          <>
            {' '}
            <CvnText style={table.link}>{linkText}</CvnText>
            {' >'}
          </>
        ) : null}
      </CvnText>
    </TouchSurface>
  );
}
