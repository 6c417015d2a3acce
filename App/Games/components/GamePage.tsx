import type { ReactNode } from 'react';
import { LabelStore } from '../../localisation/LabelStore';
import { NavScene } from '../../shell/screen/NavScene';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { createNavBar } from './createNavBar';
import { GameStyleFactory } from './GameStyleFactory';

interface GamePageProps {
  titleKey: string;
  onBack: () => void;
  bottomComponents?: ReactNode;
  /** Fills the page in the column's place. */
  failure?: ReactNode;
  children?: ReactNode;
}

/** The frame of the pages around the game: a centred column that scrolls on the dark ground. */
export function GamePage({ titleKey, onBack, bottomComponents, failure, children }: GamePageProps) {
  const { ground, column } = GameStyleFactory.getStyle();
  return (
    <NavScene
      navBarBuilder={createNavBar(LabelStore.getLabelWithKey(titleKey), onBack)}
      extraStyle={ground}
      bottomComponents={bottomComponents}
    >
      {failure || <SceneScrollView contentContainerStyle={column}>{children}</SceneScrollView>}
    </NavScene>
  );
}
