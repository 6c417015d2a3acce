/*
 * Shows the form for a sell request, fetches the quote it rests on and submits it. Focus starts
 * the fetch; a quote that arrives is wrapped in a controller, which holds the form's values and
 * asks the screen to redraw or scroll. Submitting validates the form, fetches the quote again to
 * compare its terms with those shown, then posts the request and opens the confirmation with the
 * answer. The presence of catalogData decides throughout whether picks are sold from the catalogue
 * or bought items are sold back. Failures of both the fetch and the submission end in the same
 * error box.
 */
import { createRef } from 'react';
import type { View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { GridLayout } from '../../core/common/GridLayout';
import { oneAtATime } from '../../core/common/oneAtATime';
import { readError } from '../../core/common/readError';
import type { ApiError } from '../../core/common/types/ApiError';
import { SellBackService } from '../../core/api/SellBackService';
import { asShown } from '../../core/store/asShown';
import { SellBackActions } from '../../core/store/SellBackActions';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { PhoneCountryPicker } from '../../orders/collection/components/PhoneCountryPicker';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import type { RouteProps } from '../../shell/routes/RouteProps';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { CtaModal } from '../../ui/boxes/CtaModal';
import { getUntoldFailure, hasOwnWords } from '../../ui/boxes/failureMessages';
import type { CvnPicker } from '../../ui/pickers/CvnPicker';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { buildInfoButton } from '../components/buildInfoButton';
import { SellStyleFactory } from '../components/SellStyleFactory';
import { sumCredits } from '../logic/readSellRecords';
import { buildCatalogueRoute } from '../logic/sellRoutes';
import { removeSoldPicks, submitPicks } from '../logic/storedPicks';
import { CollectionBlock } from './components/CollectionBlock';
import { RequestFormController } from './components/RequestFormController';
import { PhoneRequestLayout, TabletRequestLayout } from './components/RequestLayouts';
import { SellBackFootnote } from './components/SellBackFootnote';
import { readOffered } from './logic/Quote';
import {
  buildSubmission,
  createRequestForm,
  findMissingField,
  type FormField,
  getProfilePhone,
} from './logic/RequestForm';
import { fetchSellBackQuote, fetchSellToUsQuote } from './requests/fetchQuote';

/**
 * isSubmitting lives in the store, so it outlasts a single mount of this screen.
 */
const select = (state: RootState) => ({
  profile: state.profile,
  countries: state.configuration.viewData.countries,
  isSubmitting: state.sellback.isSubmitting,
});

type SellBackRequestScreenProps = ScreenProps<'sellBackRequest', typeof select>;

/**
 * The flags and the controller together decide what is shown. With a controller it is the form;
 * without one it is the retry view, but only when nothing is being fetched and no error box is
 * open.
 */
interface SellBackRequestScreenState {
  isFetching: boolean;
  /** There once the quote has come. */
  controller: RequestFormController | null;
  /** The error box is open: the page behind it needn't say the same. */
  isExplaining: boolean;
}

/** The warning under the terms has its height by then. */
const TERMS_WARNING_MS = 100;

/** The form that sells bought items back, or catalogue picks to the marketplace. */
class SellBackRequest extends Screen<SellBackRequestScreenProps, SellBackRequestScreenState>(
  'sellBackRequest',
) {
  override state: SellBackRequestScreenState = {
    isFetching: true,
    controller: null,
    isExplaining: false,
  };

  private errorModal = createRef<CtaModal>();
  private countryPicker = createRef<CvnPicker>();

  override componentDidMount() {
    super.componentDidMount();
    AnalyticsManager.send(ANALYTICS_EVENTS.SELL_BACK_REQUEST);
  }

  /**
   * Runs at every focus, for instance on return from the address page. An existing controller is
   * kept, since a new one would lose what the seller has entered; without one, coming back to the
   * page is another attempt at the quote.
   */
  componentDidFocus() {
    if (!this.state.controller) {
      void this.initialise();
    }
  }

  /**
   * Only the presence of the list counts, so an empty one still means catalogue picks.
   */
  private isSellToUs = () => Boolean(this.props.catalogData);

  /**
   * Reads the profile and the countries at the time of the call: once to fill the new form, and
   * again when the request is built.
   */
  private getProfilePhone = () => getProfilePhone(this.props.profile, this.props.countries);

  /**
   * Builds the request for a quote and leaves the dispatching to others. Both the first load and
   * the comparison before a sale use it, so they ask for the same pieces.
   */
  private fetchQuote() {
    const { items, catalogData } = this.props;
    return catalogData ? fetchSellToUsQuote(catalogData) : fetchSellBackQuote(items);
  }

  /**
   * Focus and the retry button can both start this, hence the guard against overlapping runs. A
   * box left from an earlier failure is closed first. The error is caught before the last step, so
   * the loading indicator goes away after a failure too.
   */
  private initialise = oneAtATime(async () => {
    this.errorModal.current?.close();
    this.setState({ isFetching: true, isExplaining: false });
    await this.prepareForm().catch((error: ApiError) => this.explain(error));
    this.setState({ isFetching: false });
  });

  /**
   * The controller reaches the state only after the quote has come and the form is built; an error
   * on the way leaves it null, and the next focus tries again. Its values live outside React's
   * state, which is why it needs a redraw callback.
   */
  private async prepareForm() {
    const quote = await this.props.dispatch(this.fetchQuote());
    const controller = new RequestFormController(
      quote,
      createRequestForm(quote, this.getProfilePhone()),
      { redraw: () => this.forceUpdate(), scrollTo: this.scrollToField },
    );
    this.setState({ controller });
  }

  /**
   * A failure with words of its own is shown as it is, and others go through getUntoldFailure. If
   * that gives undefined, isExplaining stays false, so a page without a form offers its retry view
   * instead of staying blank.
   */
  private explain = (failure: ApiError) => {
    const error = hasOwnWords(failure) ? failure : getUntoldFailure(failure);
    this.setState({ isExplaining: error !== undefined });
    this.errorModal.current?.open({ error });
  };

  /**
   * Nothing is sent while a request is running or while the form is incomplete; validate also
   * brings up the warnings. A failed request leaves the controller untouched here, so the seller
   * can try again with the same entries.
   */
  private submit = oneAtATime(async (controller: RequestFormController) => {
    const { isSubmitting, navigator } = this.props;
    if (isSubmitting || !controller.validate()) {
      return;
    }
    try {
      // Also for a seller who has gone back meanwhile, and would otherwise sell once more.
      navigator.goWhenSettled(await this.send(controller));
    } catch (reason) {
      this.explain(readError(reason));
    }
  });

  /**
   * Sends the request and returns the route that confirms it. The quote is loaded anew and
   * compared with the shown one before the posting function is called. That function reads the
   * form and the quote only when it runs, so it sends the renewed ids rather than those from the
   * first quote.
   */
  private async send(
    controller: RequestFormController,
  ): Promise<RouteProps<'sellBackRequestConfirm'>> {
    const fromSellbackCatalog = this.isSellToUs();
    const submit = fromSellbackCatalog ? submitPicks : SellBackService.submitSellBack;
    const returnResult = await this.props.dispatch(
      SellBackActions.ActionCreator.submitSellBack(
        asShown(
          {
            shown: controller.quote,
            load: this.fetchQuote(),
            show: controller.reprice,
            // The way, the day and the time that the seller has chosen may have gone.
            readTerms: (quote) => [readOffered(quote), findMissingField(controller.form)],
          },
          () => submit(buildSubmission(controller.form, controller.quote, this.getProfilePhone())),
        ),
      ),
    );
    // Read only now, because reprice may have put a new quote into the controller during the
    // dispatch. A quote taken earlier could remove the wrong picks and give an outdated total.
    const { quote } = controller;
    // Sold picks leave the device before the confirmation opens, so the catalogue can't offer them
    // for sale a second time.
    if (fromSellbackCatalog) {
      await removeSoldPicks(quote.sellbackIds);
    }
    // The total is passed on for catalogue picks only. For bought items it stays undefined, and
    // the confirmation then reports 0 to analytics.
    return {
      name: 'sellBackRequestConfirm',
      returnResult,
      fromSellbackCatalog,
      totalCreditAmount: fromSellbackCatalog ? sumCredits(quote.items) : undefined,
    };
  }

  /**
   * The terms are at the foot of the page, so scrolling to the bottom finds them without a target.
   * Other fields are scrolled to by their own view.
   */
  private scrollToField = (field: FormField, target: View | null) => {
    if (field === 'terms') {
      this.navScene?._scrollToBottom(TERMS_WARNING_MS);
    } else {
      this.navScene?._scrollToRef(target);
    }
  };

  /**
   * Returns to a catalogue that is already in the stack, if there is one, instead of putting a
   * second one on top of the form.
   */
  private sellMore = () => {
    const { navigator } = this.props;
    const catalogue = buildCatalogueRoute();
    const open = navigator.getPopToRoute(catalogue);
    if (open) {
      navigator.popToRoute(open);
    } else {
      navigator.go(catalogue);
    }
  };

  /**
   * Serves both ways of closing the box. Without a form the retry view then appears, which the
   * open box had held back.
   */
  private endExplaining = () => this.setState({ isExplaining: false });

  /**
   * Spreading false adds nothing, so catalogue picks simply get no info button. The pickers need
   * the controller's form and are left out until it exists, whereas the error box is always
   * mounted: its ref has to be there when the very first quote fails.
   */
  override render() {
    const { navigator, countries, isSubmitting } = this.props;
    const { controller, isFetching, isExplaining } = this.state;
    const navBar = NavBarFactory.create('sellBackRequest', {
      title: LabelStore.getLabelWithKey('SellBackRequestScreen-title'),
      onBackPress: navigator.back,
      ...(!this.isSellToUs() && buildInfoButton(navigator)),
    });
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={navBar}
        extraStyle={SellStyleFactory.getStyle().greyPage}
        bottomComponents={
          <>
            {controller?.renderPickers()}
            {controller && (
              <PhoneCountryPicker
                ref={this.countryPicker}
                countries={countries}
                isoCode={controller.form.countryTelephone.isoCode}
                onPick={(countryTelephone) => controller.change({ countryTelephone })}
              />
            )}
            <CtaModal
              ref={this.errorModal}
              buttonText={LabelStore.getLabelWithKey('SellBackRequestScreen-OK')}
              onCtaPress={this.endExplaining}
              onClosePress={this.endExplaining}
            />
            <FullScreenSpinner visible={isSubmitting} />
          </>
        }
      >
        <LoadingIndicator visible={isFetching} />
        {controller
          ? this.renderForm(controller)
          : !isFetching && !isExplaining && <LoadFailureView onTryAgain={this.initialise} />}
      </NavScene>
    );
  }

  /**
   * The tablet and phone layouts take the same props, so only the arrangement differs. The address
   * page gets the controller's chooseAddress as its callback, which lets the choice land in the
   * form while this screen waits beneath. A null address becomes undefined for the route.
   */
  private renderForm(controller: RequestFormController) {
    const { navigator } = this.props;
    const { form, quote } = controller;
    const Layout = GridLayout.isTablet ? TabletRequestLayout : PhoneRequestLayout;
    const selectAddress = () =>
      navigator.go({
        name: 'selectAddress',
        selectedAddress: form.pickUpAddress ?? undefined,
        onAddressSelected: controller.chooseAddress,
      });
    return (
      <Layout
        items={quote.items}
        isSellToUs={this.isSellToUs()}
        isActiveScene={() => this._isActiveScene()}
        collection={
          <CollectionBlock
            controller={controller}
            onSelectAddress={selectAddress}
            openCountryPicker={() => this.countryPicker.current?.show()}
          />
        }
        terms={
          <SellBackFootnote
            checked={form.isAgreed}
            onCheck={controller.toggleTerms}
            showWarning={controller.hasWarning('terms')}
            navigator={navigator}
          />
        }
        onSell={() => void this.submit(controller)}
        onSellMore={this.sellMore}
      />
    );
  }
}

export const SellBackRequestScreen = connect(select)(SellBackRequest);
