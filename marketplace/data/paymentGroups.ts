import type { PaymentGroup, PaymentMethod } from '../../App/core/common/types/Checkout';
import type { Site } from '../site';
import type { CheckoutChoices } from '../state';

interface MethodSeed {
  code: string;
  name: string;
  /** What the order keeps as its kind of payment. */
  type: string;
  tenures?: number[];
  help?: string;
}

interface GroupSeed {
  type: string;
  name: string;
  provider: string;
  info?: string;
  /** Countries that offer it; all of them when absent. */
  countries?: string[];
  /** Singapore dollars. */
  minimum?: number;
  methods: MethodSeed[];
}

const GROUPS: GroupSeed[] = [
  {
    type: 'CreditCard',
    name: 'Credit or debit card',
    provider: 'Adyen',
    methods: [
      { code: 'visa', name: 'Visa', type: 'CreditCard' },
      { code: 'mc', name: 'Mastercard', type: 'CreditCard' },
      { code: 'amex', name: 'American Express', type: 'CreditCard' },
    ],
  },
  {
    type: 'IPP',
    name: 'Instalments by your bank',
    provider: 'Fennick',
    info: 'For credit cards of the banks below, without interest.',
    countries: ['SG', 'MY', 'HK', 'TW', 'TH', 'ID'],
    minimum: 500,
    methods: [
      { code: 'merlion_ipp', name: 'Merlion Bank', type: 'IPP', tenures: [6, 12, 24] },
      { code: 'straits_ipp', name: 'Straits & Orient Bank', type: 'IPP', tenures: [6, 12] },
    ],
  },
  {
    type: 'PayPal',
    name: 'PayPal',
    provider: 'Fennick',
    methods: [{ code: 'paypal', name: 'PayPal', type: 'PayPal' }],
  },
  {
    type: 'BankTransfer',
    name: 'Bank transfer',
    provider: 'Fennick',
    info: 'Your pieces are kept for 48 hours while we wait for the transfer.',
    countries: ['SG', 'MY', 'HK', 'TW', 'ID', 'TH', 'AU'],
    methods: [
      {
        code: 'offline_transfer',
        name: 'Bank transfer',
        type: 'OfflineBankTransfer',
        help: 'You see our account after placing the order.',
      },
    ],
  },
  {
    type: 'LayBy',
    name: 'Lay-by',
    provider: 'Fennick',
    info: 'Three payments in sixty days; we send your piece after the last one.',
    countries: ['AU', 'NZ'],
    minimum: 300,
    methods: [{ code: 'layby_3', name: 'Lay-by in three payments', type: 'layby' }],
  },
];

export function findPaymentMethod(code: string | undefined): MethodSeed | undefined {
  return GROUPS.flatMap(({ methods }) => methods).find((method) => method.code === code);
}

function buildMethod(
  method: MethodSeed,
  { provider }: GroupSeed,
  { shop, origin }: Site,
  choices: CheckoutChoices,
): PaymentMethod {
  const icon = `${origin}/images/payment/${method.code}.webp`;
  const help = method.help && {
    DisplayInfoCustom: { CheckoutPayment: { [shop.country.iso.toLowerCase()]: method.help } },
  };
  return {
    Code: method.code,
    Name: method.name,
    Provider: provider,
    PaymentTypeCode: method.type,
    Enabled: true,
    IsSelected: choices.paymentMethodId === method.code,
    Icons: [icon],
    Logo: icon,
    DisplayInfo: { Name: method.name, Remarks: help ? JSON.stringify(help) : '' },
    IsOnline: method.type === 'IPP',
    Tenures: (method.tenures ?? []).map((months) => ({
      TenurePlan: months,
      IsSelected: choices.tenure === months,
    })),
  };
}

/** `total` in Singapore dollars. */
export function buildPaymentGroups(
  site: Site,
  choices: CheckoutChoices,
  total: number,
): PaymentGroup[] {
  const { iso } = site.shop.country;
  return GROUPS.filter(({ countries }) => !countries || countries.includes(iso)).map((group) => {
    const isEnabled = total >= (group.minimum ?? 0);
    return {
      Id: group.type.toLowerCase(),
      Type: group.type,
      Provider: group.provider,
      Name: group.name,
      Enabled: isEnabled,
      Message: isEnabled ? '' : `For orders from SGD ${group.minimum}.`,
      IsSelected: group.methods.some(({ code }) => code === choices.paymentMethodId),
      GroupInfoMessage: group.info ?? '',
      InlineCreditCardPayment: false,
      PaymentMethods: group.methods.map((method) => buildMethod(method, group, site, choices)),
    };
  });
}
