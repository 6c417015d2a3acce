import { Component, createRef } from 'react';
import type { MainMenuState } from '../../core/store/MainMenuActions';
import type { DropDownTitle } from '../bars/DropDownTitle';
import { buildMainMenuEntries, buildMainMenuRoute, type MainMenuEntry } from './mainMenuEntries';
import { MainMenuList } from './MainMenuList';
import type { NavigationDelegate } from '../stack/NavigationDelegate';

interface MainMenuModalProps {
  mainMenuList?: MainMenuState;
  /** The screen that shows the menu. */
  fromScreen: string;
  navigator: NavigationDelegate;
  /** The path of the listing on screen. */
  titleMobileUrl?: string;
  getTitleComponentRef: () => DropDownTitle | null | undefined;
}

/** The phones' main menu: it opens under a listing's title and leads to the other listings. */
export class MainMenuModal extends Component<MainMenuModalProps> {
  private list = createRef<MainMenuList>();
  private fromScreen = this.props.fromScreen;
  private isOpen = false;

  open = () => {
    this.list.current?.openModal();
    this.props.navigator.whenLeft(this.dismiss);
  };

  /** What a tap on the title does. */
  toggle = () => (this.isOpen ? this.dismiss() : this.open());

  /** Goes to the chosen entry and closes the list. */
  close = (entry: MainMenuEntry) => {
    const { navigator } = this.props;
    const route = buildMainMenuRoute(entry);
    if (route && route.name !== this.fromScreen) {
      navigator.go(route);
    } else if (route?.name === 'productListing') {
      // The same screen with other products: none is left, so the stack's rules stay out of it.
      navigator.navigator.replace(route);
    }
    this.dismiss();
  };

  private dismiss = () => this.list.current?.closeModal();

  private turnArrow = (isOpen: boolean) => {
    this.isOpen = isOpen;
    this.props.getTitleComponentRef()?.setArrowUp(isOpen);
  };

  override render() {
    return (
      <MainMenuList
        ref={this.list}
        entries={buildMainMenuEntries(this.props.mainMenuList?.menuList)}
        titleMobileUrl={this.props.titleMobileUrl}
        onRowPress={this.close}
        onToggled={this.turnArrow}
      />
    );
  }
}
