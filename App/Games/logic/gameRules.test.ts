/*
 * Checks the game's rules with tables of cases: pie slices, the result of a round, the standing of
 * a campaign, the emphasis in a label and the rows of the history. Campaign cases go through
 * readCampaign first, so they are written in the server's form and test the reading too. Titles
 * and messages are matched against the labels' wording, so a changed label can fail a case.
 */
import { setCurrencyCode } from '../../core/common/AppConstants';
import type { CampaignResource, CampaignReward } from '../../core/common/types/Campaign';
import { describeRound } from './describeRound';
import { emphasiseValues } from './emphasis';
import { getSliceAngles } from './getSliceAngles';
import { describeGameReward, describeStanding } from './historyTexts';
import { readCampaign } from './readCampaign';

/**
 * A case names only what differs from a cap of 200 with two rounds left. The assertion holds
 * because Resource is an object here.
 */
const read = (changes: CampaignResource) =>
  readCampaign({ Resource: { CampaignHardCap: 200, AttemptsRemaining: 2, ...changes } })!;
const WON = { Amount: 20, Type: 'UserReferral' };

// Amounts are expected with their currency, as in "SGD 50", so the code must be set before the
// cases run.
beforeAll(() => setCurrencyCode('SGD'));

// prettier-ignore
test.each([
  [[1, 1, 1], [0, 120, 240, 360]],
  [[1, 2, 0], [0, 120, 360, 360]],
  [[1, 1, 5], [0, 51, 102, 360]],
  [[0, 0, 0], [0, 0, 0, 360]],
  [[100, 300, -200], [0, 90, 360, 360]],
  [[1, 719, 0], [0, 1, 360, 360]],
])('slices of %p lie between %p', (series, angles) => {
  // For [1, 719, 0] the steps of 0.5 and 359.5 degrees round up to 1 and 360; their sum of 361 is
  // held at 360.
  expect(getSliceAngles(series)).toEqual(angles);
});

test.each<[boolean, CampaignResource, RegExp, ...unknown[]]>([
  // Won, campaign; title, reward, rounds shown, share block.
  [true, { Rewards: [WON, { Amount: 5 }] }, /^Remarkable/, 20, 2, false],
  [true, {}, /^Remarkable/, 0, 2, false],
  [true, { Rewards: [WON, { Type: 'Generic' }] }, /^Remarkable/, 20, 2, true],
  [true, { TotalAwarded: 200, Rewards: [WON] }, /legendary/, 20, undefined, true],
  [true, { TotalAwarded: 200, Rewards: [WON, WON] }, /light speed/, undefined, undefined, true],
  [true, { CampaignHardCap: 0 }, /^Remarkable/, 0, 2, false],
  [false, { AttemptsRemaining: 0, Rewards: [WON] }, /^OOPS/, undefined, 0, true],
])('the result of a round: won %p, %j', (isWon, campaign, title, ...rest) => {
  const result = describeRound(isWon, read(campaign));
  expect(result.title).toMatch(title);
  expect([result.reward, result.totalRetry, result.isShowShare]).toEqual(rest);
});

// The first row has also spent everything, and the last has 0 awarded and 0 spent: both depend on
// the order of the checks in describeStanding.
test.each<[CampaignResource, RegExp]>([
  [{ TotalAwarded: 200, TotalSpent: 200, Rewards: [WON] }, /^You've hit the maximum/],
  [{ CampaignHardCap: 0 }, /^You've hit the maximum/],
  [{ TotalAwarded: 20, TotalSpent: 20, Rewards: [WON] }, /^Looks like you are a happy/],
  [{}, /^Ready to hustle and win up to SGD 200 off/],
])('the standing of %j', (campaign, message) => {
  const runs = describeStanding(read(campaign));
  expect(runs.map(({ text }) => text).join('')).toMatch(message);
});

test.each([
  ['請於[*]至[*]使用', '請於<$&>至<B>使用'],
  ['ตั้งแต่[*] ถึง [*]', 'ตั้งแต่<$&> ถึง <B>'],
])('in %s, which has few blanks, the values alone stand out', (label, expected) => {
  // In a replacement string "$&" would stand for the matched text; as a value it must come out
  // unchanged.
  const runs = emphasiseValues(label, ['$&', 'B']);
  expect(runs.map(({ text, isEmphasised }) => (isEmphasised ? `<${text}>` : text)).join('')).toBe(
    expected,
  );
});

test.each<[CampaignReward, object]>([
  [
    { Status: 'Available', Type: 'UserReferral', Amount: 0, Info: 100001 },
    { badge: 'AMOUNT EARNED', tone: 'earned', description: "You've achieved 100:001s" },
  ],
  [
    { Status: 'Spent', Type: 'Generic', Amount: 50 },
    {
      badge: 'AMOUNT SPENT',
      tone: 'spent',
      description: "You've spent your Black Friday Speed Deals winnings",
      amount: 'SGD 50',
    },
  ],
  [
    { Status: 'NotApplicable', Type: 'Generic', Amount: 5, RewardEarnedBy: 'Mei' },
    { badge: 'ROUND EARNED', tone: 'earned', description: 'Mei has accepted your challenge' },
  ],
  [{ Status: 'Expired', Type: 'InitialReward', Amount: 5 }, { badge: '' }],
  [{ Amount: 5 }, {}],
])('the row of %j', (reward, line) => {
  const { rewards } = read({ Rewards: [reward] });
  // toEqual passes over undefined properties, so the row without a status can expect just the
  // empty date.
  expect(describeGameReward(rewards[0])).toEqual({ date: '', ...line });
});
