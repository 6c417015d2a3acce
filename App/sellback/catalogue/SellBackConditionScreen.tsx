/*
 * Lets the seller pick one of the conditions that came with the product's quote, shows the amount
 * for it, and stores the pick. The chosen condition lives in the state and drives the radio marks,
 * the quote and the button. Pressing the button stores the pick first; only a stored pick runs the
 * caller's callback and opens the request form, while a failed one shows a footer and leaves the
 * choice in place for another try.
 */
import { View } from 'react-native';
import { ListingNotFoundView } from '../../catalogue/components/ListingNotFoundView';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { SellBackCatalogueQuote } from '../../core/common/types/SellBack';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { ActionBar } from '../../ui/buttons/ActionBar';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { RadioMark } from '../../ui/inputs/RadioMark';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FailureFooter } from '../../ui/states/FailureFooter';
import { CvnText } from '../../ui/text/CvnText';
import { Credits } from '../components/Credits';
import { SellStyleFactory } from '../components/SellStyleFactory';
import { getRecords } from '../logic/readSellRecords';
import { addPick } from '../logic/storedPicks';
import { SellCatalogueStyleFactory } from './components/SellCatalogueStyleFactory';

const { getLabelWithKey } = LabelStore;

/**
 * From a condition's id to the label key of its explanation. An id that isn't listed, or a missing
 * one, finds nothing, and the choice then shows its name alone.
 */
const DESCRIPTIONS = new Map<string | undefined, string>([
  ['Unused', 'SellBackConditionScreen-notUsed'],
  ['Pristine', 'SellBackConditionScreen-minimalSigns'],
  ['Mint', 'SellBackConditionScreen-visibleSigns'],
  ['Good', 'SellBackConditionScreen-obviousSigns'],
]);

/**
 * Taken from the quote's own type, so that it follows any change there.
 */
type Condition = NonNullable<SellBackCatalogueQuote['Conditions']>[number];

interface SellBackConditionScreenState {
  /**
   * The very object from the quote, not its id; null until the seller picks, which keeps the
   * button disabled.
   */
  conditionSelected: Condition | null;
  /** The device didn't keep the pick. */
  hasFailed?: boolean;
}

/** The seller states the condition of a catalogue product, and sees what it brings. */
export class SellBackConditionScreen extends Screen<
  ScreenProps<'sellBackCondition'>,
  SellBackConditionScreenState
>('sellBackCondition') {
  override state: SellBackConditionScreenState = { conditionSelected: null };

  componentDidFirstFocus() {
    AnalyticsManager.send(ANALYTICS_EVENTS.SELL_BACK_CONDITION);
  }

  /**
   * The order matters: the write must finish before the form opens, because `addPick` returns the
   * data that the form is given. `oneAtATime` wraps the whole run, the wait for the write
   * included.
   */
  private sell = oneAtATime(async () => {
    const { sellbackInfo, onSubmitProductCallback, navigator } = this.props;
    // The empty `ProductId` only satisfies the type here: the page with the button is drawn only
    // for a product that has an id.
    const catalogData = await addPick({
      ProductId: sellbackInfo?.ProductId ?? '',
      Condition: this.state.conditionSelected?.ConditionId,
      isSelected: true,
    });
    // Set on success too, so that a message from an earlier failed try goes away.
    this.setState({ hasFailed: !catalogData });
    // The callback comes before the navigation, so the caller has noted the new pick by the time
    // the form opens.
    if (catalogData) {
      onSubmitProductCallback?.();
      navigator.go({ name: 'sellBackRequest', catalogData });
    }
  });

  override render() {
    const { sellbackInfo, navigator, switchTab } = this.props;
    const navBar = NavBarFactory.create('sellBackCondition', {
      title: getLabelWithKey('SellBackConditionScreen-title'),
      onBackPress: navigator.back,
    });
    // Without a product id or a list of conditions there is nothing to sell, and the not-found
    // view stands in. An empty list still counts as a list: the page then has no choices and its
    // button stays disabled.
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        {sellbackInfo?.ProductId && Array.isArray(sellbackInfo.Conditions) ? (
          this.renderPage(getRecords(sellbackInfo.Conditions))
        ) : (
          <ListingNotFoundView navigator={navigator} onGoHome={() => switchTab('home')} />
        )}
      </NavScene>
    );
  }

  /**
   * The quote appears only once a condition is chosen. The failure footer and the button stay
   * outside the scroll view, so they remain in sight however long the page is.
   */
  private renderPage(conditions: Condition[]) {
    const { conditionSelected, hasFailed } = this.state;
    const { page, card, hint } = SellCatalogueStyleFactory.getStyle().condition;
    const { text, greyPage } = SellStyleFactory.getStyle();
    return (
      <>
        <SceneScrollView style={greyPage} contentContainerStyle={page}>
          <View style={card}>
            <CvnText style={GridLayout.isTablet ? text.small : [text.normal, text.centred]}>
              {getLabelWithKey('SellBackConditionScreen-getThevalueOfYourLuxury')}
            </CvnText>
            <View style={hint}>
              <CvnText style={[text.note, text.centred]}>
                {getLabelWithKey('SellBackConditionScreen-toExpediteTheProcess')}
              </CvnText>
            </View>
            <CvnText style={text.bold}>
              {getLabelWithKey('SellBackConditionScreen-condition')}
            </CvnText>
            <View role="radiogroup">{conditions.map(this.renderChoice)}</View>
          </View>
          {conditionSelected && this.renderQuote(conditionSelected)}
        </SceneScrollView>
        {hasFailed && <FailureFooter failure={getLabelWithKey('common-error500')} />}
        <ActionBar
          main={{
            text: getLabelWithKey('SellBackConditionScreen-sellNow'),
            isDisabled: !conditionSelected,
            onPress: this.sell,
          }}
        />
      </>
    );
  }

  /**
   * An arrow function, because `map` calls it without `this`.
   */
  private renderChoice = (condition: Condition, index: number) => {
    const { choice, name, description } = SellCatalogueStyleFactory.getStyle().condition;
    const { text } = SellStyleFactory.getStyle();
    // Compared by identity, so two conditions with equal ids are still marked separately. This
    // relies on `getRecords` handing on the same objects at each render; copies would leave the
    // choice unmarked.
    const isChosen = condition === this.state.conditionSelected;
    const descriptionKey = DESCRIPTIONS.get(condition.ConditionId);
    return (
      <TouchSurface
        key={index}
        style={choice}
        onPress={() => this.setState({ conditionSelected: condition })}
        role="radio"
        aria-checked={isChosen}
      >
        <View style={name}>
          <RadioMark isChosen={isChosen} />
          <CvnText style={text.normal}>{getText(condition.ConditionName)}</CvnText>
        </View>
        {descriptionKey && (
          <CvnText style={[text.note, description]}>{getLabelWithKey(descriptionKey)}</CvnText>
        )}
      </TouchSurface>
    );
  };

  /**
   * The asterisk after the amount points to the note at the bottom. The polite live region has a
   * screen reader announce the new amount when the seller changes the condition.
   */
  private renderQuote({ ConditionSellbackAmount }: Condition) {
    const { text } = SellStyleFactory.getStyle();
    return (
      <View style={SellCatalogueStyleFactory.getStyle().condition.quote} aria-live="polite">
        <CvnText style={text.normal}>
          {getLabelWithKey('SellBackConditionScreen-corvaneBuysWithCreditsValued')}
        </CvnText>
        <Credits
          amount={getText(ConditionSellbackAmount) + '*'}
          icon="blackLarge"
          textStyle={text.large}
        />
        <CvnText style={[text.note, text.centred]}>
          {getLabelWithKey('SellBackConditionScreen-pleaseNoteThatPrice')}
        </CvnText>
      </View>
    );
  }
}
