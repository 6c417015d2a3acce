/*
 * Shows the loyalty programme's questions and answers on a screen of their own. Each focus starts
 * load, which asks for them in the profile's language and country and keeps the result in the
 * state, so later visits reuse it. A failure swaps the list for a view whose button runs the same
 * load.
 */
import { connect } from 'react-redux';
import { FaqAccordion, type FaqData } from '../../consignment/whiteGlove/components/FaqAccordion';
import { oneAtATime } from '../../core/common/oneAtATime';
import { reportFault } from '../../core/common/reportFault';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { buildFaqData } from './logic/buildFaqData';
import { LoyaltyActions } from './requests/LoyaltyActions';

/**
 * The new object at each call does no harm: connect compares its fields, so the screen updates
 * only when the profile's data changes.
 */
const select = ({ profile }: RootState) => ({ profile: profile.data });
type LoyaltyFAQProps = ScreenProps<'loyaltyFAQ', typeof select>;

interface LoyaltyFAQState {
  faqData?: FaqData;
  hasFailed?: boolean;
}

class LoyaltyFAQ extends Screen<LoyaltyFAQProps, LoyaltyFAQState>('loyaltyFAQ') {
  override state: LoyaltyFAQState = {};

  componentDidFocus() {
    void this.load();
  }

  /** After a failure, the next focus asks again. */
  private load = oneAtATime(async () => {
    const { profile, dispatch } = this.props;
    // The query is built from the profile, so there is nothing to ask without one.
    if (!profile || this.state.faqData) {
      return;
    }
    const query = { languageCode: profile.CorvaneLanguage, countryCode: profile.CountryIsoCode };
    // Takes the failure view away while the new attempt runs.
    this.setState({ hasFailed: false });
    try {
      const { data } = await dispatch(LoyaltyActions.ActionCreator.getLoyaltyFAQ(query));
      // Building stays inside the try, so an answer that can't be turned into questions ends in
      // the failure view like a failed request.
      this.setState({ faqData: buildFaqData(data) });
    } catch (error) {
      reportFault('Loyalty', error);
      this.setState({ hasFailed: true });
    }
  });

  override render() {
    const navBarBuilder = NavBarFactory.create('loyaltyFAQ', {
      title: LabelStore.getLabelWithKey('common-faqs'),
      onBackPress: this.props.navigator.back,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBarBuilder}>
        {this.state.hasFailed ? (
          <LoadFailureView onTryAgain={this.load} />
        ) : (
          <SceneScrollView>
            <FaqAccordion faqData={this.state.faqData} />
          </SceneScrollView>
        )}
      </NavScene>
    );
  }
}

/**
 * Without a second argument connect passes dispatch as a prop, which load relies on.
 */
export const LoyaltyFAQScreen = connect(select)(LoyaltyFAQ);
