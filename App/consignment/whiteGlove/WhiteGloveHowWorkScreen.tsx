/*
 * Shows the how-it-works page of the consignment service: a navigation bar whose back action comes
 * from the navigator, above an InformationPage that is given the "howItWork" grid and a header
 * picture.
 */
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { InformationPage } from './components/InformationPage';

const PICTURE = require('../../res/images/white-glove-how-work-header.jpg');

export class WhiteGloveHowWorkScreen extends Screen<ScreenProps<'whiteGloveHowWork'>>(
  'whiteGloveHowWork',
) {
  override render() {
    const { navigator } = this.props;
    // The bar is built again on each render, so its title follows whatever LabelStore holds at
    // that moment.
    const bar = NavBarFactory.create('whiteGloveHowWork', {
      title: LabelStore.getLabelWithKey('common-howItWorks'),
      onBackPress: navigator.back,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={bar}>
        <InformationPage picture={PICTURE} grid="howItWork" navigator={navigator} />
      </NavScene>
    );
  }
}
