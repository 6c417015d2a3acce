/*
 * Opens the request form on the given navigator, with its title read at that moment.
 */
import { LabelStore } from '../../../localisation/LabelStore';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';

export function openRequestForm(navigator: NavigationDelegate): void {
  navigator.go({
    name: 'whiteGloveForm',
    title: LabelStore.getLabelWithKey('WhiteGloveFormScreen-title'),
  });
}
