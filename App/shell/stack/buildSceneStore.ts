import type { Store } from 'redux';
import type { AppAction, AppDispatch, RootState } from '../../core/store/types';
import { isFailedChange } from '../../core/store/change';
import { tellOverAnyScreen } from '../../ui/boxes/tellOverAnyScreen';
import type { OwnRoute } from './OwnRoute';

/**
 * The app's store, as all that a screen draws receives it. So a screen need only show what failed:
 * once it was left, whoever has asked it for a change is told over the screen in front.
 */
export function buildSceneStore(
  store: Store<RootState, AppAction>,
  ownRoute: OwnRoute,
): Store<RootState, AppAction> {
  const tellWhoLeft = (failure: unknown) => {
    if (isFailedChange(failure) && ownRoute.hasLeft()) {
      tellOverAnyScreen(failure);
    }
    throw failure;
  };
  const dispatch = (action: AppAction) => {
    const outcome: unknown = store.dispatch(action);
    return outcome instanceof Promise ? outcome.catch(tellWhoLeft) : outcome;
  };
  return { ...store, dispatch: dispatch as AppDispatch };
}
