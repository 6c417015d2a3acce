/*
 * Lays out a row of call-to-action buttons in styles chosen by the window's width. A caller can
 * pass false for a button that doesn't apply: it draws nothing but keeps its index, so the keys of
 * the others don't shift.
 */
import { View } from 'react-native';
import { useWindowSize } from '../../../core/common/windowSize';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { ReferralStyleFactory } from './ReferralStyleFactory';

interface Button {
  type: keyof typeof CvnCtaButton.type;
  text: string;
  onPress: () => void;
}

/** Side by side on tablets, stacked on phones. */
export function ButtonRow({ buttons }: { buttons: readonly (Button | false)[] }) {
  const table = ReferralStyleFactory.getStyle(useWindowSize().width);
  return (
    <View style={table.buttons}>
      {buttons.map(
        (button, index) =>
          button && (
            <CvnCtaButton
              key={index}
              type={CvnCtaButton.type[button.type]}
              buttonText={button.text}
              buttonStyle={table.button}
              onPress={button.onPress}
            />
          ),
      )}
    </View>
  );
}
