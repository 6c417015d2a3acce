import { getText } from '../../../core/common/getText';
import type { GatewayForm } from '../../../core/common/types/Checkout';
import type { GatewayParameters } from '../parameters';

/** Field by field: a form of the server's that was spread into a route could rename the route. */
export function buildGatewayParameters(answer: GatewayForm): GatewayParameters {
  const form = answer.FennickForm;
  return {
    bu_code: getText(form?.bu_code),
    country_code: getText(form?.country_code),
    datetime: getText(form?.datetime),
    platform_name: getText(form?.platform_name),
    txn_ref_no: getText(form?.txn_ref_no),
    signature: getText(answer.FennickSignature),
    url: getText(answer.FennickUrl),
  };
}
