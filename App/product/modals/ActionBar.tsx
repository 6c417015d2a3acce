import { View } from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import { HighlightButtonStyleFactory } from '../../ui/buttons/HighlightButtonStyleFactory';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';

interface Action {
  text: string;
  onPress: () => void;
}

interface ActionBarProps {
  cancel?: Action;
  confirm: Action & { isDisabled?: boolean };
  /** Closes the bar with a line of its own, for sheets that stand on the keyboard. */
  isKeyboardUp?: boolean;
}

/** The foot of a sheet: the way out in white, the action in black. */
export function ActionBar({ cancel, confirm, isKeyboardUp }: ActionBarProps) {
  const { tabBar, tabBarCell, tabBarCellText } = HighlightButtonStyleFactory.getStyle();
  return (
    <View style={[tabBar.styles, isKeyboardUp && tabBar.keyboardUp.styles]}>
      {cancel && (
        <TouchSurface style={tabBarCell.styles} onPress={cancel.onPress} role="button">
          <CvnText style={tabBarCellText.styles}>{cancel.text}</CvnText>
        </TouchSurface>
      )}
      <TouchSurface
        style={[
          tabBarCell.styles,
          tabBarCell.active.styles,
          confirm.isDisabled && Colors._lightGrey,
        ]}
        disabled={confirm.isDisabled}
        onPress={confirm.onPress}
        role="button"
      >
        <CvnText style={tabBarCellText.active.styles}>{confirm.text}</CvnText>
      </TouchSurface>
    </View>
  );
}
