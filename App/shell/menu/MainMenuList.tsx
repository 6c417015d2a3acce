/*
 * Draws the main menu's rows inside a modal box, which the holder of a ref to this list opens and
 * closes. The entries come in ready made, and a press hands the chosen one back through
 * onRowPress, so no navigation happens here. Whether the list is open is told through onToggled
 * when the box reports it, not when openModal or closeModal is called.
 */
import { Component, createRef } from 'react';
import { ScrollView } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { ModalBox } from '../../ui/boxes/ModalBox';
import type { MainMenuEntry } from './mainMenuEntries';
import { MainMenuLink } from './MainMenuLink';
import { MainMenuStyleFactory } from './MainMenuStyleFactory';

interface MainMenuListProps {
  entries: MainMenuEntry[];
  /** The entry with this link is the listing on screen. */
  titleMobileUrl?: string;
  onRowPress: (entry: MainMenuEntry) => void;
  onToggled: (isOpen: boolean) => void;
}

/** The list that drops down from the title of a listing. */
export class MainMenuList extends Component<MainMenuListProps> {
  private modal = createRef<ModalBox>();

  openModal = () => this.modal.current?.open();

  closeModal = () => this.modal.current?.close();

  override render() {
    // Without a titleMobileUrl no row is current, because mobileLink is a string in every entry.
    const { entries, titleMobileUrl, onRowPress, onToggled } = this.props;
    // The box's height depends on the number of entries, so it is worked out anew at each render.
    const table = MainMenuStyleFactory.getStyle(entries.length);
    return (
      <ModalBox
        ref={this.modal}
        position="top"
        topOffset={table.topOffset}
        style={table.styles}
        animationDuration={0}
        swipeToClose={false}
        accessibilityLabel={getAccessibilityLabel('menu')}
        onOpened={() => onToggled(true)}
        onClosed={() => onToggled(false)}
      >
        <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
          {entries.map((entry, index) => (
            <MainMenuLink
              key={index}
              entry={entry}
              isCurrent={entry.mobileLink === titleMobileUrl}
              table={table.row}
              onPress={onRowPress}
            />
          ))}
        </ScrollView>
      </ModalBox>
    );
  }
}
