import type { LayoutChangeEvent, TextStyle, ViewStyle } from 'react-native';
import { CvnText } from '../../ui/text/CvnText';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import type { MainMenuEntry } from './mainMenuEntries';

interface MainMenuLinkProps {
  entry: MainMenuEntry;
  /** The entry leads to the listing on screen. */
  isCurrent: boolean;
  table: { styles: ViewStyle; text: TextStyle; active: TextStyle };
  onPress: (entry: MainMenuEntry) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** Links are current in browsers, and selected on phones. */
const CURRENT = { 'aria-current': 'page', accessibilityState: { selected: true } };

/** One entry of the main menu, in the tablets' strip and in the list that drops down on phones. */
export function MainMenuLink({ entry, isCurrent, table, onPress, onLayout }: MainMenuLinkProps) {
  return (
    <TouchSurface
      style={table.styles}
      role="link"
      {...(isCurrent && CURRENT)}
      onLayout={onLayout}
      onPress={() => onPress(entry)}
    >
      <CvnText style={isCurrent ? table.active : table.text}>
        {entry.displayName.toLocaleUpperCase()}
      </CvnText>
    </TouchSurface>
  );
}
