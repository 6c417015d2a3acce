/*
 * Shows the benefits page of the white-glove service by giving the shared InformationPage a header
 * picture and the name of its grid.
 */
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { InformationPage } from './components/InformationPage';

/**
 * The bundler resolves the picture at build time, so the path has to stay a literal.
 */
const PICTURE = require('../../res/images/white-glove-benefit-header.jpg');

export class WhiteGloveBenefitScreen extends Screen<ScreenProps<'whiteGloveBenefit'>>(
  'whiteGloveBenefit',
) {
  override render() {
    const { navigator } = this.props;
    // navigator.back is handed over without its object, so it must work without `this`.
    const bar = NavBarFactory.create('whiteGloveBenefit', {
      title: LabelStore.getLabelWithKey('common-benefits'),
      onBackPress: navigator.back,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={bar}>
        <InformationPage picture={PICTURE} grid="benefit" navigator={navigator} />
      </NavScene>
    );
  }
}
