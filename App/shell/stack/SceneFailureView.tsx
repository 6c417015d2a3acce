import { useState } from 'react';
import { LabelStore } from '../../localisation/LabelStore';
import { EmptyView } from '../../ui/states/EmptyView';
import { NavBarFactory } from '../bars/NavBarFactory';
import { NavScene } from '../screen/NavScene';

/** `notLoaded`: the screen's code could not be fetched, as when the connection is lost. */
export type SceneFailure = 'notLoaded' | 'broken';

const MESSAGES: Record<SceneFailure, string> = {
  notLoaded: 'productDetailScreen-modalMessage-NoNetworkMessage',
  broken: 'common-error500',
};

interface SceneFailureViewProps {
  failure: SceneFailure;
  onTryAgain: () => void;
  /** Absent where there is no page to go back to. */
  onBack?: () => void;
}

/** Stands in place of a screen that can't be shown. */
export function SceneFailureView({ failure, onTryAgain, onBack }: SceneFailureViewProps) {
  const [navBarBuilder] = useState(() => NavBarFactory.create('', { onBackPress: onBack }));
  return (
    <NavScene navBarBuilder={navBarBuilder}>
      <EmptyView
        style={{ flex: 1, justifyContent: 'center' }}
        image={require('../../res/images/icon-sad-shopping-bag.png')}
        title={LabelStore.getLabelWithKey('common-noTitle')}
        description={LabelStore.getLabelWithKey(MESSAGES[failure])}
        button={{
          text: LabelStore.getLabelWithKey('productDetailScreen-modalMessage-tryAgain'),
          onPress: onTryAgain,
        }}
      />
    </NavScene>
  );
}
