import type { Identifier } from './Identifier';

export interface CampaignReward {
  /** "Available", "Spent" or "NotApplicable". */
  Status?: string;
  /** "InitialReward", "UserReferral" or "Generic". */
  Type?: string;
  Amount?: number;
  RewardedAt?: string;
  ExpiresAt?: string;
  /** The stopped time of a game, in milliseconds. */
  Info?: number;
  /** The friend who earned it. */
  RewardEarnedBy?: string;
}

/** A campaign as it stands for the player. */
export interface CampaignResource {
  CampaignId?: Identifier;
  Name?: string;
  IsAvailable?: boolean;
  CampaignEndsAt?: string;
  /** Ceiling of a player's total winnings. */
  CampaignHardCap?: number;
  InitialReward?: number;
  TotalAwarded?: number;
  TotalSpent?: number;
  TotalAvailable?: number;
  AttemptsRemaining?: number;
  /** The player's invitation token. */
  UrlToken?: string;
  Rewards?: CampaignReward[];
  /** Added by the client: what the player shares to invite friends. */
  shareLink?: string;
}

export interface CampaignInfo {
  Resource?: CampaignResource;
  SuccessMessage?: string;
  /** Added by the client: the profile's locale when the answer was asked for. */
  locale?: string;
  holdingPage?: boolean;
}

/** Report of a finished game; `time` in milliseconds, 100001 when the player left it running. */
export interface CampaignUserAction {
  metadata: { time: number };
}
