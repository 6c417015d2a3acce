import { View } from 'react-native';
import { CvnText } from '../text/CvnText';
import { CvnCtaButton } from './CvnCtaButton';
import { HighlightButtonStyleFactory } from './HighlightButtonStyleFactory';

export interface BarAction {
  text: string;
  onPress: () => void;
}

interface ActionBarProps {
  main: BarAction & { isDisabled?: boolean };
  other?: BarAction;
  /** 0 for sheets, which may be corrected and confirmed again at once. */
  clickLockTime?: number;
  /** Closes the bar with a line of its own, for sheets that stand on the keyboard. */
  isKeyboardUp?: boolean;
}

/** The foot of a page or box: its main action in black, after a white one if there is another. */
export function ActionBar({ main, other, clickLockTime, isKeyboardUp }: ActionBarProps) {
  const { tabBar, tabBarCell, tabBarCellText } = HighlightButtonStyleFactory.getStyle();
  const fill = main.isDisabled ? tabBarCell.disabled : tabBarCell.active;
  const centred = { textAlign: 'center' } as const;
  return (
    <View style={[tabBar.styles, isKeyboardUp && tabBar.keyboardUp.styles]}>
      {other && (
        <CvnCtaButton
          buttonStyle={[tabBarCell.styles, { borderWidth: 0 }]}
          clickLockTime={clickLockTime}
          onPress={other.onPress}
        >
          <CvnText style={[tabBarCellText.styles, centred]}>{other.text}</CvnText>
        </CvnCtaButton>
      )}
      {/* Another text is another button, which the last press hasn't locked. */}
      <CvnCtaButton
        key={main.text}
        type={CvnCtaButton.type.black}
        buttonStyle={[tabBarCell.styles, fill.styles]}
        buttonDisabled={main.isDisabled}
        clickLockTime={clickLockTime}
        onPress={main.onPress}
      >
        <CvnText style={[tabBarCellText.active.styles, centred]}>{main.text}</CvnText>
      </CvnCtaButton>
    </View>
  );
}
