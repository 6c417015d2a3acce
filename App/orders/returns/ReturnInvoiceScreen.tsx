/*
 * Lays out a return result as a printed-style slip: letterhead, addresses, items with their total,
 * and facts about the return and the original parcel. Everything comes from the route's
 * `returnInvoice` except the Singapore country entry, which is read from the configuration in the
 * store. Small components turn that data into rows for one shared table, and nothing here keeps
 * state.
 */
import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { connect } from 'react-redux';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import type { Country } from '../../core/common/types/Configuration';
import type { ReturnResult } from '../../core/common/types/Order';
import { settings } from '../../core/platform/settings';
import type { RootState } from '../../core/store/types';
import { formatReturnInvoiceDateTimeString } from '../../core/utils/dates';
import { decorateNumber } from '../../core/utils/money';
import { labelsOf } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { CvnText } from '../../ui/text/CvnText';
import { ReturnInvoiceStyleFactory } from './components/ReturnInvoiceStyleFactory';
import { ReturnSlipTable, type SlipRow } from './components/ReturnSlipTable';
import {
  getLetterheadAddress,
  getShippingFromAddress,
  getShippingToAddress,
} from './logic/slipTexts';

const LOGO = require('../../res/images/corvane-black.png');

/**
 * Adds the screen's prefix to each key, so the names used below are only the last part of a
 * label's key.
 */
const getLabel = labelsOf('ReturnInvoiceScreen-');

/** What we buy back goes to Singapore, wherever the member lives. */
const select = ({ configuration }: RootState) => ({
  singapore: getEntries(configuration.data?.Countries).find(({ IsoCode }) => IsoCode === 'SG'),
});

/**
 * The country is undefined as long as the configuration has no entry for it, and it is passed on
 * like that to the address text.
 */
function Letterhead({ country }: { country?: Country }) {
  const { letterhead } = ReturnInvoiceStyleFactory.getStyle();
  const { webAddress, registrationNumber } = settings.company;
  return (
    <View style={letterhead.styles}>
      <Image source={LOGO} style={letterhead.logo} resizeMode="contain" />
      <CvnText style={letterhead.text}>{getLetterheadAddress(country)}</CvnText>
      <CvnText style={letterhead.text}>{webAddress.toUpperCase()}</CvnText>
      <CvnText style={letterhead.text}>{`${getLabel('regNumber')} ${registrationNumber}`}</CvnText>
    </View>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const { section } = ReturnInvoiceStyleFactory.getStyle();
  return (
    <View style={section.styles}>
      <CvnText style={section.title} role="heading">
        {title}
      </CvnText>
      {children}
    </View>
  );
}

/**
 * The keys of `facts` do two jobs: they name the labels and, through `Object.entries`, set the
 * order of the rows. A new fact therefore needs a label of the same name. For example, `{
 * ReturnAWB: 'A1' }` gives one row with the label for `ReturnAWB` plus a colon on the left and
 * `A1` on the right.
 */
function Facts({ title, facts }: { title: string; facts: Record<string, unknown> }) {
  // The return type keeps each pair a `SlipRow`; without it TypeScript would infer a plain array
  // of strings.
  const rows = Object.entries(facts).map(([name, value]): SlipRow => [
    getLabel(name) + ':',
    getText(value),
  ]);
  return <ReturnSlipTable leftPercentage={0.4} header={[title]} content={rows} />;
}

/**
 * Makes one row for each entry, with the price as it stands in the entry. The left cell is a
 * single text: title, blank line, label, then the code on its own line. The total in the table's
 * footer is not added up from these rows but taken from `TotalItemsAmount`, so the two agree only
 * if the data does.
 */
function getItemRows({ Items }: ReturnResult): SlipRow[] {
  return getEntries(Items).map(({ Title, MerchantProductCode, SellerAmount }) => [
    `${getText(Title)}\n\n${getLabel('ProductCode')}:\n${getText(MerchantProductCode)}`,
    decorateNumber(SellerAmount),
  ]);
}

/** The returns invoice of a buy-back return, as a page. It asks for nothing and needs no focus. */
function ReturnInvoice(props: ScreenProps<'returnInvoice', typeof select>) {
  const { returnInvoice: slip, singapore, navigator } = props;
  // Only the first shipment is described, even if there are several. With none, `at(0)` is
  // undefined and the empty object lets the destructuring succeed, leaving the three values
  // undefined for the formatters below.
  const { DeliveredOn, TrackingId, Courier } = getEntries(slip.Shipments).at(0) ?? {};
  return (
    <NavScene
      navBarBuilder={NavBarFactory.create('returnInvoice', {
        title: getLabel('ReturnSlip'),
        onBackPress: navigator.back,
      })}
    >
      <SceneScrollView>
        <View style={ReturnInvoiceStyleFactory.getStyle().page}>
          <Letterhead country={singapore} />
          <Section title={getLabel('SHIPPING')}>
            <ReturnSlipTable
              header={[getLabel('FROM'), getLabel('SHIP_TO')]}
              content={[
                [getShippingFromAddress(slip.ShippingAddress), getShippingToAddress(singapore)],
              ]}
            />
          </Section>
          <Section title={getLabel('ITEMS')}>
            <ReturnSlipTable
              leftPercentage={0.7}
              header={[getLabel('DESCRIPTION_IF_GOODS'), getLabel('PRICE')]}
              content={getItemRows(slip)}
              footer={[getLabel('TOTAL'), decorateNumber(slip.TotalItemsAmount)]}
            />
          </Section>
          <Section title={getLabel('OTHER_INFORMATION')}>
            <Facts
              title={getLabel('RETURN')}
              facts={{
                ReturnRequest: formatReturnInvoiceDateTimeString(slip.CreatedAt),
                ReturnAWB: slip.TrackingNumber,
                ReturnCourier: slip.CourierName,
                ReasonToExport: slip.Reason,
              }}
            />
            <Facts
              title={getLabel('ORIGINAL')}
              facts={{
                OrderNo: slip.MerchantOrderId,
                DateOfOriginalPackageSent: formatReturnInvoiceDateTimeString(DeliveredOn),
                OriginalAWB: TrackingId,
                OriginalCourier: Courier,
              }}
            />
          </Section>
        </View>
      </SceneScrollView>
    </NavScene>
  );
}

export const ReturnInvoiceScreen = connect(select)(ReturnInvoice);
