import { LastPress } from '../../core/common/LastPress';

/** Two quick presses go back by two pages, whose arrows stand in one place. */
export function pressBack(goBack: () => void) {
  LastPress.forgetTouch();
  goBack();
}
