/*
 * Lays out one or two buttons side by side in the shared tab bar style. Labels are given as keys
 * and looked up here, so callers pass no finished text.
 */
import { View } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { HighlightButtonStyleFactory } from '../../ui/buttons/HighlightButtonStyleFactory';

interface Action {
  labelKey: string;
  onPress: () => void;
  /**
   * Left out, the main action counts as enabled.
   */
  isDisabled?: boolean;
}

/** The foot of a page or box: its main action in black, after a white one if there is another. */
export function ActionBar({ main, other }: { main: Action; other?: Action }) {
  const { tabBar, tabBarCell } = HighlightButtonStyleFactory.getStyle();
  // The look and buttonDisabled below both follow the same flag, so the main button can't look
  // active while it refuses presses.
  const look = main.isDisabled ? tabBarCell.disabled : tabBarCell.active;
  return (
    <View style={tabBar.styles}>
      {other && (
        <CvnCtaButton
          buttonStyle={[tabBarCell.styles, { borderWidth: 0 }]}
          buttonText={LabelStore.getLabelWithKey(other.labelKey)}
          onPress={other.onPress}
        />
      )}
      <CvnCtaButton
        type={CvnCtaButton.type.black}
        buttonStyle={[tabBarCell.styles, look.styles]}
        buttonText={LabelStore.getLabelWithKey(main.labelKey)}
        buttonDisabled={main.isDisabled}
        onPress={main.onPress}
      />
    </View>
  );
}
