export const LoyaltyTierName = {
  Normal: 'member',
  Solitaire: 'solitaire',
  Black: 'black',
} as const;

export interface LoyaltyContent {
  Data?: { Users?: LoyaltyTier[] };
}

interface LoyaltyTier {
  /** One of `LoyaltyTierName`. */
  Name?: string;
  Display?: string;
  Items?: LoyaltyBenefit[];
}

export interface LoyaltyBenefit {
  /** The same in every tier. */
  Name?: string;
  Display?: string;
  /** "tick", "dot", or a text to be shown. */
  Value?: string;
  IsEnabled?: boolean;
  /** Only the first entry is shown. */
  Modals?: LoyaltyBenefitInfo[];
}

export interface LoyaltyBenefitInfo {
  Title?: string;
  SectionTitle?: string;
  Descriptions?: LoyaltyInfoSection[];
  Term?: string;
}

interface LoyaltyInfoSection {
  Display?: string;
  Commissions?: LoyaltyInfoTable[];
}

export interface LoyaltyInfoTable {
  Display?: string;
  Items?: { Display?: string; Value?: string }[];
}

export interface LoyaltyFaqContent {
  Data?: { Items?: { Question?: string; Value?: string }[] };
}
