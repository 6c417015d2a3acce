/*
 * Shows the outcome of a sell request: the receipt, the ids with their total value, the next steps
 * and the ways onward. Everything about the sale comes from the returnResult that the route
 * carries, read once when the screen is constructed, while the e-mail address and the country come
 * from the profile in the store. Mounting reports the sale to analytics, at most once per result
 * object. The back icon and both buttons lead on to the hub or to the detail of a sell, not back
 * to the previous page.
 */
import { Image, View } from 'react-native';
import { connect } from 'react-redux';
import { ContactUsHint } from '../../checkout/payment/components/ContactUsHint';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { SellBackTabView } from '../../core/common/AppConstants';
import { getText } from '../../core/common/getText';
import { ProductDetailMode } from '../../core/common/ProductDetailMode';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { BackIconStyle, NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { ActionBar } from '../../ui/buttons/ActionBar';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { CvnText } from '../../ui/text/CvnText';
import { Credits } from '../components/Credits';
import { SellBackImportantNote } from '../components/SellBackImportantNote';
import { SellStyleFactory } from '../components/SellStyleFactory';
import { getRecords, readShipment, sumCredits } from '../logic/readSellRecords';
import { CollectionType } from '../logic/sellCodes';
import { buildHubRoute } from '../logic/sellRoutes';
import { NextSteps } from './components/NextSteps';
import { SellBackRequestConfirmStyleFactory } from './components/SellBackRequestConfirmStyleFactory';
import { buildNextSteps } from './logic/buildNextSteps';

const { getLabelWithKey } = LabelStore;

const select = ({ profile }: RootState) => ({ profile });

type SellBackRequestConfirmScreenProps = ScreenProps<'sellBackRequestConfirm', typeof select>;

/** The form beneath may open the same confirmation again, which is no second sale. */
const reportedResults = new WeakSet<object>();

/** Tells the seller what was submitted, and what happens next. */
class SellBackRequestConfirm extends Screen<SellBackRequestConfirmScreenProps>(
  'sellBackRequestConfirm',
) {
  /**
   * These three fields are initialised from top to bottom, and ids reads sells, so the order
   * matters. They are computed once per instance: a later change of the returnResult prop would
   * not reach them.
   */
  private sells = getRecords(this.props.returnResult?.data?.Resource?.Items);
  private ids = this.sells.map(({ Id }) => getText(Id));
  private shipment = readShipment(this.props.returnResult?.data?.Resource?.Shipment);

  /**
   * The set compares results by identity and holds them weakly, so remembering a result doesn't
   * keep it in memory. A route without a result gets a new empty object here on each mount, which
   * the set can't recognise, so each such mount is reported. The credit amount comes from the
   * route and falls back to 0; it is not summed from the sells.
   */
  override componentDidMount() {
    super.componentDidMount();
    const { returnResult = {}, totalCreditAmount = 0, fromSellbackCatalog } = this.props;
    if (!reportedResults.has(returnResult)) {
      reportedResults.add(returnResult);
      AnalyticsManager.send(ANALYTICS_EVENTS.SELL_BACK_CONFIRM, {
        product: { CreditAmount: totalCreditAmount, Id: this.ids.join(',') },
        screenMode: fromSellbackCatalog
          ? ProductDetailMode.PD_MODE_SB_CATALOG
          : ProductDetailMode.PD_MODE_PDP,
      });
    }
  }

  private close = () => this.props.navigator.go(buildHubRoute());

  /**
   * One sell has a page of its own, while several, or none, are shown as a list. With ids ['101']
   * this opens the detail of 101; with ['101', '102'] it opens the hub on its Submitted tab.
   */
  private viewDetails = () =>
    this.props.navigator.go(
      this.ids.length === 1
        ? { name: 'sellBackDetail', resourceId: this.ids[0] }
        : buildHubRoute(SellBackTabView.Submitted),
    );

  /**
   * Leads back to where the pieces came from: catalogue picks to the SellToCorvane tab, bought
   * items to MyItems.
   */
  private sellMore = () => {
    const { navigator, fromSellbackCatalog } = this.props;
    const { SellToCorvane, MyItems } = SellBackTabView;
    navigator.go(buildHubRoute(fromSellbackCatalog ? SellToCorvane : MyItems));
  };

  /**
   * The profile may not have its data yet, hence the optional access. The country code is put in
   * lower case once and then serves both the next steps and the contact hint. The important note
   * depends on the shipment of the answer, so it appears for a drop-off only, and a result without
   * a shipment simply goes without it.
   */
  override render() {
    const { profile } = this.props;
    const { shipment, ids } = this;
    const country = getText(profile.data?.CountryIsoCode).toLowerCase();
    const navBar = NavBarFactory.create('sellBackRequestConfirm', {
      title: getLabelWithKey('SellBackRequestConfirmScreen-title'),
      backIconStyle: BackIconStyle.CLOSE,
      onBackPress: this.close,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        <SceneScrollView tabIndex={0}>
          <View style={SellBackRequestConfirmStyleFactory.getStyle().page}>
            {this.renderReceipt()}
            {this.renderFacts()}
            <NextSteps steps={buildNextSteps(shipment, country, ids)} shipment={shipment} />
            {shipment?.Type === CollectionType.DropOff && (
              <SellBackImportantNote note={getLabelWithKey('SellBackImportNote-collectionNode')} />
            )}
            <ContactUsHint profile={profile} countryCode={country} />
          </View>
        </SceneScrollView>
        <ActionBar
          other={{
            text: getLabelWithKey('SellBackRequestConfirmScreen-viewDetail'),
            onPress: this.viewDetails,
          }}
          main={{
            text: getLabelWithKey('SellBackRequestConfirmScreen-moreItem'),
            onPress: this.sellMore,
          }}
        />
      </NavScene>
    );
  }

  /**
   * The sentence about the e-mail and the address itself stand or fall together. Without an
   * address both are left out, since the sentence would otherwise end in nothing; the heading
   * stays in either case.
   */
  private renderReceipt() {
    const { receipt, picture } = SellBackRequestConfirmStyleFactory.getStyle();
    const { text } = SellStyleFactory.getStyle();
    const email = getText(this.props.profile.data?.Email);
    return (
      <View style={receipt}>
        <Image source={require('../../res/images/sell-back-confirm.png')} style={picture} />
        <CvnText style={text.heading}>
          {getLabelWithKey('SellBackRequestConfirmScreen-sellBackSubmitted')}
        </CvnText>
        {email !== '' && (
          <>
            <CvnText style={[text.normal, text.centred]}>
              {getLabelWithKey('SellBackRequestConfirmScreen-weReceived')}
            </CvnText>
            <CvnText style={text.bold}>{email}</CvnText>
          </>
        )}
      </View>
    );
  }

  /**
   * The separator brings the hash for each id after the first, so '101' and '102' read
   * '#101,#102'. The total is summed from the sells in the answer, unlike the amount sent to
   * analytics, which is the route's.
   */
  private renderFacts() {
    const { facts, secondFact, value } = SellBackRequestConfirmStyleFactory.getStyle();
    const { text } = SellStyleFactory.getStyle();
    return (
      <View style={facts}>
        <CvnText style={text.normal}>
          {getLabelWithKey('SellBackRequestConfirmScreen-sellBackId')}
        </CvnText>
        <CvnText style={value} selectable>
          {'#' + this.ids.join(',#')}
        </CvnText>
        <CvnText style={[text.normal, secondFact]}>
          {getLabelWithKey('SellBackRequestConfirmScreen-totalBackValue')}
        </CvnText>
        <Credits amount={sumCredits(this.sells)} textStyle={value} />
      </View>
    );
  }
}

/**
 * Only the profile is selected, so other changes in the store don't redraw the page.
 */
export const SellBackRequestConfirmScreen = connect(select)(SellBackRequestConfirm);
