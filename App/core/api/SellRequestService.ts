/*
 * Sends the seller's questions and changes about sell requests to the back office, nearly all as
 * posts to a single address whose body names the method wanted. Reads pass their few fields
 * straight through a shared helper. Updates first assemble a body that depends on the action, and
 * go out by a different kind of post than the reads. The accepted brands are the exception: a
 * public GET that names no user.
 */
import type { Identifier } from '../common/types/Identifier';
import type {
  AcceptedBrands,
  LatestPaymentDetails,
  PaymentOptions,
  PreferredTimes,
  SellApiResult,
  SellRequestDetail,
  SellRequestList,
  SellRequestUpdateInput,
  ShipmentTypes,
  TakeBackValue,
  TakeBackValueInput,
} from '../common/types/SellRequest';
import { getPublic, post, postToLoad } from './request';

type Update = SellRequestUpdateInput;

/** Countries whose payouts need the seller's identification number. */
const COUNTRIES_WITH_IDENTIFICATION = ['SG', 'MY'];

/** The consumer API hands the body on to the back office's method of that name. */
function callBackOffice<Answer>(method: string, fields: object, send = postToLoad) {
  // The fields are spread last, so one called endpoint would replace the method's address.
  return send<Answer>('account/sell', { endpoint: `/api/${method}.json`, ...fields });
}

export const SellRequestService = {
  /** Directions of a shipment, seen from the marketplace. */
  toCorvane: 1,
  fromCorvane: 0,

  sellTypeHouseCall: 'housecall',
  sellTypeSellRequest: 'sell_request',

  /** Starts the return of an item to its seller. */
  actCodeInitReturn: 'act_return_initialization',

  getShipmentType(
    userId: Identifier | undefined,
    countryCode: string | undefined,
    sellType: string,
    incoming: number,
  ) {
    // The direction is one of the two numbers defined above: 1 towards the marketplace, 0 away
    // from it. The country goes out as the caller wrote it.
    return callBackOffice<ShipmentTypes>('get_shipment_types', {
      user_id: userId,
      country_code: countryCode,
      sell_type: sellType,
      incoming,
    });
  },

  getAllRequests(userId: Identifier | undefined, page: number, pageSize: number) {
    return callBackOffice<SellRequestList>('get_all_requests', {
      user_id: userId,
      page,
      per_page: pageSize,
    });
  },

  getRequestDetail(
    userId: Identifier | undefined,
    countryCode: string | undefined,
    requestId: Identifier | undefined,
  ) {
    // Unlike the other reads, this one sends the country in capitals; an undefined country stays
    // undefined.
    return callBackOffice<SellRequestDetail>('get_request_details', {
      country_code: countryCode?.toUpperCase(),
      request_id: requestId,
      user_id: userId,
    });
  },

  /** The date as YYYY-MM-DD. */
  getPreferredTimes(
    userId: Identifier | undefined,
    countryCode: string | undefined,
    shipmentDate: string,
    shipmentTypeCode: string,
  ) {
    return callBackOffice<PreferredTimes>('get_preferred_times', {
      user_id: userId,
      country_code: countryCode,
      shipment_date: shipmentDate,
      shipment_type_code: shipmentTypeCode,
    });
  },

  getPaymentOptions(
    userId: Identifier | undefined,
    countryCode: string | undefined,
    requestId: Identifier | undefined,
  ) {
    return callBackOffice<PaymentOptions>('get_payment_options', {
      user_id: userId,
      country_code: countryCode,
      request_id: requestId,
    });
  },

  getLatestPaymentDetails(userId: Identifier | undefined) {
    return callBackOffice<LatestPaymentDetails>('get_seller_latest_payment_details', {
      user_id: userId,
    });
  },

  /** One body for everything a seller can do; each action sends only the fields it is about. */
  updateRequest(
    userId?: Update['user_id'],
    countryCode?: Update['country_code'],
    offerAcceptedStatus?: Update['sell_offer_accepted_status'],
    requestId?: Update['request_id'],
    actionCode?: Update['action_code'],
    shipmentTypeCode?: Update['shipment_type_code'],
    shipmentDate?: Update['shipment_date'],
    shipmentTime?: Update['shipment_time'],
    addressStreet1?: Update['address_street1'],
    addressStreet2?: Update['address_street2'],
    city?: Update['city'],
    state?: Update['state'],
    postalCode?: Update['postal_code'],
    consignmentSellingPrice?: Update['consignment_selling_price'],
    directSellingPrice?: Update['direct_selling_price'],
    consignmentMessage?: Update['consignment_message'],
    directSellMessage?: Update['direct_sell_message'],
    paymentMode?: Update['payment_mode'],
    paymentInformation?: Update['payment_information'],
    newSellingPrice?: Update['new_selling_price'],
    identificationNumber?: Update['identification_number'],
  ) {
    // Raised to capitals before anything else, because the identification check below compares
    // with capital codes: 'my' becomes 'MY' and matches.
    const country = countryCode?.toUpperCase();
    // These fields go with every action; the branches below add the rest. A price that is null or
    // undefined is sent as 0, while the new selling price is passed on without such a default.
    const body: Update = {
      user_id: userId,
      country_code: country,
      request_id: requestId,
      action_code: actionCode,
      address_street2: addressStreet2,
      city,
      state,
      postal_code: postalCode,
      consignment_message: consignmentMessage,
      direct_sell_message: directSellMessage,
      new_selling_price: newSellingPrice,
      consignment_selling_price: consignmentSellingPrice ?? 0,
      direct_selling_price: directSellingPrice ?? 0,
    };
    // The offer status is left out for other actions even when the caller supplies one.
    if (actionCode === 'act_nego_accept') {
      body.sell_offer_accepted_status = offerAcceptedStatus;
    }
    // A return and a pickup both carry a date and time, but only the return adds the shipment type
    // and the first address line. The second line, city, state and postal code are in every body
    // already.
    const isReturn = actionCode === SellRequestService.actCodeInitReturn;
    if (isReturn || actionCode === 'act_pickup_schedule') {
      body.shipment_date = shipmentDate;
      body.shipment_time = shipmentTime;
    }
    if (isReturn) {
      body.shipment_type_code = shipmentTypeCode;
      body.address_street1 = addressStreet1;
    }
    if (actionCode === 'act_payment_select') {
      body.payment_mode = paymentMode;
      body.payment_information = paymentInformation;
      // An undefined country never matches, so the number is then left out. For 'hk' it is dropped
      // even if the caller passed it.
      if (country && COUNTRIES_WITH_IDENTIFICATION.includes(country)) {
        body.identification_number = identificationNumber;
      }
    }
    // Replaces the helper's default sender, which is meant for loads, since this call changes
    // something.
    return callBackOffice<SellApiResult>('update_request', body, post);
  },

  /** What the seller gets for an asked price. */
  getTakeBackValue({ user_id, selling_price, request_id }: TakeBackValueInput) {
    // Only these three fields are picked from the input, so extra properties on the object do not
    // reach the request.
    return callBackOffice<TakeBackValue>('get_take_back_value', {
      user_id,
      selling_price,
      request_id,
    });
  },

  getBrandAccepted() {
    return getPublic<AcceptedBrands>('account/sell/brands');
  },
};
