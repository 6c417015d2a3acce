/*
 * Shows the questions and answers of the current country in an accordion that scrolls. The labels
 * are looked up by a key prefix with the country in it, and the navigator is passed on to the
 * accordion.
 */
import { getCountry } from '../../core/store/StoreAccessors';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FaqAccordion, type FaqData } from './components/FaqAccordion';

/** The country's questions about the service, from the label tables. */
export class WhiteGloveFaqScreen extends Screen<ScreenProps<'whiteGloveFaq'>>('whiteGloveFaq') {
  /**
   * Read once, when the screen is created, so a later change of country shows only in a newly
   * opened screen. For SG the prefix is 'WhiteGloveScreen-labels-faq-SG-'.
   */
  private faqData = LabelStore.getLabelGroup<FaqData>(
    `WhiteGloveScreen-labels-faq-${getCountry()}-`,
  );

  override render() {
    const { navigator } = this.props;
    const bar = NavBarFactory.create('whiteGloveFaq', {
      title: LabelStore.getLabelWithKey('common-faqs'),
      onBackPress: navigator.back,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={bar}>
        <SceneScrollView>
          <FaqAccordion faqData={this.faqData} navigator={navigator} />
        </SceneScrollView>
      </NavScene>
    );
  }
}
