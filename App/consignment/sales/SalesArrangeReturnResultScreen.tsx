/*
 * Shows a seller what was arranged, from the route's parameters and the store, without a request
 * of its own. The shipment code decides the captions and the kind of place in the details, while
 * the country decides whether a contact line follows. A missing or unknown code drops the details
 * only; the tick, the heading and the footer are still drawn.
 */
import { Image, View } from 'react-native';
import { connect } from 'react-redux';
import { AddressView } from '../../checkout/components/AddressView';
import { ShipmentTypeCode } from '../../core/common/AppConstants';
import { getText } from '../../core/common/getText';
import type { RootState } from '../../core/store/RootReducer';
import { LabelStore } from '../../localisation/LabelStore';
import { BackIconStyle, NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { CvnText } from '../../ui/text/CvnText';
import { SalesArrangeReturnStyleFactory } from './components/return/SalesArrangeReturnStyleFactory';

const TICK = require('../../res/images/offer-submitted.png');
/**
 * ISO codes of the countries for which the footer is left out.
 */
const COUNTRIES_WITHOUT_CONTACT = ['TH', 'MY', 'TW'];

/**
 * The colon is added here, so the labels used this way must not end in one.
 */
const withColons = (...keys: string[]) => keys.map((key) => LabelStore.getLabelWithKey(key) + ':');

/** The heading of a method's details, then the captions of its address, date and time. */
function getCaptions(shipmentCode?: string): string[] | undefined {
  // The order in each list is a contract with renderDetails: the heading first, then address, date
  // and time, matched to their values by position.
  switch (shipmentCode) {
    case ShipmentTypeCode.return:
      return withColons(
        'SalesReturnScreen-yourReturnDetailsAreAsFollow',
        'SalesReturnScreen-address',
        'SalesReturnScreen-returnDate',
        'SalesReturnScreen-returnTime',
      );
    case ShipmentTypeCode.selfCollect:
      return withColons(
        'SalesReturnScreen-yourCollectionDetailsAreAsFollow',
        'SalesReturnScreen-address',
        'SalesReturnScreen-collectDate',
        'SalesReturnScreen-collectTime',
      );
    case ShipmentTypeCode.pickUp:
      // These labels are shown as they are, without an added colon.
      return [
        'ReturnResultScreen-YourCollectionDetails',
        'ReturnResultScreen-pickUpAddress',
        'ReturnResultScreen-pickUpDate',
        'ReturnResultScreen-pickUpTime',
      ].map(LabelStore.getLabelWithKey);
    default:
      return undefined;
  }
}

/**
 * Each part may be absent until the store has it, so the render methods supply their own
 * fallbacks.
 */
const select = ({ profile }: RootState) => ({
  email: profile.data?.Email,
  country: profile.currentCountry?.IsoCode,
  contactInfo: profile.contactInfo,
});

/** Confirms the return that was just arranged. */
class SalesArrangeReturnResult extends Screen<
  ScreenProps<'salesArrangeReturnResult', typeof select>
>('salesArrangeReturnResult') {
  private renderDetails() {
    // The dash stands in for undefined only; an empty string is kept and shows as an empty line.
    const {
      shipmentCode,
      address,
      addressForSelfCollect = '-',
      selectedDate = '-',
      selectedTime = '-',
    } = this.props;
    const { result, text, bold } = SalesArrangeReturnStyleFactory.getStyle();
    // With no captions the empty array leaves the heading undefined, and the whole block is
    // dropped.
    const [heading, ...captions] = getCaptions(shipmentCode) ?? [];
    if (!heading) {
      return null;
    }
    // Self collection has its place as plain text, while the other methods show the seller's
    // address. The typeof test below relies on this: strings get wrapped in a text, elements are
    // drawn as they are.
    const place =
      shipmentCode === ShipmentTypeCode.selfCollect ? (
        addressForSelfCollect
      ) : (
        <AddressView address={address} />
      );
    return (
      <View style={result.details}>
        <CvnText style={text}>{heading}</CvnText>
        <View style={result.facts}>
          {[place, selectedDate, selectedTime].map((value, index) => (
            <View key={index}>
              <CvnText style={bold}>{captions[index]}</CvnText>
              {typeof value === 'string' ? <CvnText style={text}>{value}</CvnText> : value}
            </View>
          ))}
        </View>
      </View>
    );
  }

  private renderFooter() {
    const { country = '', contactInfo } = this.props;
    // With hours of "9-6" the line ends in " (9-6)"; with none, the empty text adds neither a
    // space nor brackets.
    const hours = getText(contactInfo?.WorkingHours);
    // For a listed country this is false, which React draws as nothing. A country that isn't known
    // becomes the empty string, is not in the list, and so gets the footer.
    return (
      !COUNTRIES_WITHOUT_CONTACT.includes(country) && (
        <CvnText style={SalesArrangeReturnStyleFactory.getStyle().result.footer}>
          {`${LabelStore.getLabelWithKey('ReturnResultScreen-PleaseContactUsAt')} ${getText(contactInfo?.EmailAddress)}${hours && ` (${hours})`}`}
        </CvnText>
      )
    );
  }

  override render() {
    const { navigator } = this.props;
    // Without an address the whole sentence is left out, as it would end in nothing.
    const email = getText(this.props.email);
    const { result, title, bold } = SalesArrangeReturnStyleFactory.getStyle();
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('salesArrangeReturnResult', {
          title: LabelStore.getLabelWithKey('SalesReturnScreen-title'),
          onBackPress: navigator.back,
          backIconStyle: BackIconStyle.CLOSE,
        })}
      >
        <SceneScrollView contentContainerStyle={result.styles} tabIndex={0}>
          <View style={result.opening}>
            <Image source={TICK} style={result.picture} />
            <CvnText style={title}>
              {LabelStore.getLabelWithKey('ReturnResultScreen-ReturnRequested')}
            </CvnText>
            {email !== '' && (
              <CvnText style={result.centred}>
                {LabelStore.getLabelWithKey('ReturnResultScreen-WeHaveReceivedReturn')}{' '}
                <CvnText style={bold}>{email}</CvnText>
              </CvnText>
            )}
          </View>
          {this.renderDetails()}
          {this.renderFooter()}
        </SceneScrollView>
      </NavScene>
    );
  }
}

export const SalesArrangeReturnResultScreen = connect(select)(SalesArrangeReturnResult);
