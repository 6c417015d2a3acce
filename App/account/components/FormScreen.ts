import { Keyboard } from 'react-native';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { AppDispatch } from '../../core/store/types';
import type { RouteName } from '../../shell/routes/RouteProps';
import type { SceneProps, ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';

/** Of a form that reads nothing from the store. */
export type FormProps<Name extends RouteName> = ScreenProps<Name> & { dispatch: AppDispatch };

export interface FormState {
  isModalSpinnerVisible: boolean;
}

interface Submission<Answer> {
  request: () => Promise<Answer>;
  onSuccess: (answer: Answer) => void;
  onFailure?: (failure: unknown) => void;
}

/**
 * Makes the base class of a screen that sends a form. Its requests run one at a time, under the
 * spinner. An answer that comes after the back button has closed the screen is not acted on: it would
 * move a stack that has gone on.
 */
export function FormScreen<Props extends SceneProps & { name: RouteName }, State extends FormState>(
  screenName: Props['name'],
) {
  return class FormScreenBase extends Screen<Props, State>(screenName) {
    _runAlone = oneAtATime((work: () => Promise<void>) => work());

    isActive = () => this._isActiveScene();

    goBack = () => {
      Keyboard.dismiss();
      this.props.navigator.back();
    };

    submit<Answer>({ request, onSuccess, onFailure }: Submission<Answer>): void {
      const { hasLeft } = this.props.ownRoute;
      let report: (() => void) | undefined;
      const running = this._runAlone(async () => {
        this._showSpinner(true);
        try {
          const answer = await this.forbidReRenderByPropsUpdate(request);
          report = () => onSuccess(answer);
        } catch (failure) {
          report = () => onFailure?.(failure);
        }
      });
      // Only once the way is free: the outcome may lead to the next request.
      void running.then(() => {
        if (report && !hasLeft()) {
          this._showSpinner(false);
          report();
        }
      });
    }

    _showSpinner(isModalSpinnerVisible: boolean) {
      this.setState((state) => ({ ...state, isModalSpinnerVisible }));
    }
  };
}
