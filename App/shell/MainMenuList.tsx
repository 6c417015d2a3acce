/*
 * Shows the menu entries in a modal box at the top of the screen, opened and closed without
 * animation. The owner drives it through a ref: openModal and closeModal pass the call on to the
 * box, and onToggled reports back once the box has opened or closed. A press hands the entry to
 * the owner and does nothing else, so closing the list is left to the owner too.
 */
import { Component, createRef } from 'react';
import { ScrollView } from 'react-native';
import { CvnText } from '../ui/CvnText';
import { ModalBox } from '../ui/ModalBox';
import { TouchSurface } from '../ui/TouchSurface';
import type { MainMenuEntry } from './mainMenuEntries';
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

  /**
   * Does nothing while the box isn't mounted, as the ref is null then.
   */
  openModal = () => this.modal.current?.open();

  closeModal = () => this.modal.current?.close();

  override render() {
    const { entries, titleMobileUrl, onRowPress, onToggled } = this.props;
    // The style depends on the number of entries, so it has to be fetched again when they change.
    const table = MainMenuStyleFactory.getStyle(entries.length);
    return (
      <ModalBox
        ref={this.modal}
        position="top"
        topOffset={table.topOffset}
        style={table.styles}
        animationDuration={0}
        swipeToClose={false}
        onOpened={() => onToggled(true)}
        onClosed={() => onToggled(false)}
      >
        <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
          {entries.map((entry, index) => {
            const isCurrent = entry.mobileLink === titleMobileUrl;
            return (
              <TouchSurface
                key={index}
                style={table.row.styles}
                role="link"
                aria-selected={isCurrent}
                onPress={() => onRowPress(entry)}
              >
                <CvnText style={isCurrent ? table.row.active : table.row.text}>
                  {entry.displayName.toLocaleUpperCase()}
                </CvnText>
              </TouchSurface>
            );
          })}
        </ScrollView>
      </ModalBox>
    );
  }
}
