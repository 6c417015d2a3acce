/*
 * Rebuilds the loyalty answer level by level, from tiers through benefits and their dialogs to
 * tables, passing each text and list through a shared reader. Components can then use the fields
 * without checking for gaps.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type {
  LoyaltyBenefit,
  LoyaltyBenefitInfo,
  LoyaltyContent,
  LoyaltyInfoTable,
} from './LoyaltyContent';

/**
 * These types are derived from the readers, so a field added to a reader reaches the components
 * without a second declaration.
 */
export type InfoTable = ReturnType<typeof readTable>;
export type Benefit = ReturnType<typeof readBenefit>;
export type Tier = ReturnType<typeof readLoyaltyContent>[number];

const readTable = ({ Display, Items }: LoyaltyInfoTable) => ({
  Display: getText(Display),
  Items: getEntries(Items).map((row) => ({
    Display: getText(row.Display),
    Value: getText(row.Value),
  })),
});

const readInfo = ({ Title, SectionTitle, Descriptions, Term }: LoyaltyBenefitInfo) => ({
  Title: getText(Title),
  SectionTitle: getText(SectionTitle),
  Descriptions: getEntries(Descriptions).map(({ Display, Commissions }) => ({
    Display: getText(Display),
    Commissions: getEntries(Commissions).map(readTable),
  })),
  Term: getText(Term),
});

/**
 * A missing `IsEnabled` counts as false. `Modals` is the one list that may stay undefined: a
 * benefit without dialogs remains distinct from one with an empty list.
 */
const readBenefit = ({ Name, Display, Value, IsEnabled, Modals }: LoyaltyBenefit) => ({
  Name: getText(Name),
  Display: getText(Display),
  Value: getText(Value),
  IsEnabled: Boolean(IsEnabled),
  Modals: Modals ? getEntries(Modals).map(readInfo) : undefined,
});

/** The tiers with texts for texts and lists for lists, whatever the server sent. */
export const readLoyaltyContent = ({ Data }: LoyaltyContent) =>
  getEntries(Data?.Users).map(({ Name, Display, Items }) => ({
    Name: getText(Name),
    Display: getText(Display),
    Items: getEntries(Items).map(readBenefit),
  }));
