/*
 * Frames a directory page with a navigation bar, the caller's content and, on phones, the main
 * menu. Bar and menu need each other, so both look the other up late: a press on the title finds
 * the menu through a ref, and the menu gets a function that asks the bar for its title.
 */
import { type ReactNode, type Ref, useRef } from 'react';
import { useSelector } from 'react-redux';
import { GridLayout } from '../../core/common/GridLayout';
import type { RootState } from '../../core/store/types';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { MainMenuModal } from '../../shell/menu/MainMenuModal';
import { NavScene } from '../../shell/screen/NavScene';
import type { NavigationDelegate } from '../../shell/stack/NavigationDelegate';

interface DirectorySceneProps {
  name: 'boutiqueListing' | 'designer' | 'eventListing';
  title: string;
  /** The path that opened the screen: the menu marks its entry. */
  url?: string;
  navigator: NavigationDelegate;
  /**
   * Brings the search button and the hiding of the bar together; without it the bar is given
   * neither option.
   */
  hasSearch?: boolean;
  sceneRef: Ref<NavScene>;
  children: ReactNode;
}

/** The frame of the directories, with the main menu behind its title. Tablets share their tab's. */
export function DirectoryScene(props: DirectorySceneProps) {
  const { name, title, url, navigator, hasSearch, sceneRef, children } = props;
  const mainMenuList = useSelector((state: RootState) => state.mainMenuList);
  const mainMenu = useRef<MainMenuModal>(null);
  const navBar = NavBarFactory.create(name, {
    title,
    navigator,
    // On tablets no menu is mounted, so the ref stays null and the press does nothing.
    onTitlePress: () => mainMenu.current?.toggle(),
    onLeftPress: navigator.back,
    ...(hasSearch && { onRightPress: () => navigator.go({ name: 'search' }), autoHide: 200 }),
  });
  return (
    <NavScene ref={sceneRef} navBarBuilder={navBar}>
      {children}
      {!GridLayout.isTablet && (
        <MainMenuModal
          ref={mainMenu}
          navigator={navigator}
          fromScreen={name}
          titleMobileUrl={url}
          mainMenuList={mainMenuList}
          getTitleComponentRef={() => navBar.getTitleRef?.()}
        />
      )}
    </NavScene>
  );
}
