/*
 * Draws the rows of both credit tabs from entries whose fields are ready-made texts. The Type of
 * an entry decides the badge colour, whether points are drawn and with what sign, and whether an
 * expiry line follows. An empty badge text, description or expiry day leaves its piece out. An
 * expiring group unfolds into the same rows that the history uses.
 */
import { Image, View, type ViewStyle } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors } from '../../../core/common/styleTokens';
import { formatCreditDateString } from '../../../core/utils/dates';
import { LabelStore } from '../../../localisation/LabelStore';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { CvnText } from '../../../ui/text/CvnText';
import type { CreditHistoryEntry, ExpiringCredit } from '../requests/CreditService';
import { CreditStyleFactory } from './CreditStyleFactory';

const BLACK_DOLLAR = require('../../../res/images/dollar-black.png');
const RED_DOLLAR = require('../../../res/images/dollar-red.png');

/**
 * Type has to match these keys exactly, in lower case. One that is not listed, such as "gifted",
 * still gets its badge, but with grey text and no colour from here.
 */
const BADGE_COLOURS = new Map<string, ViewStyle>([
  ['used', Colors._blue],
  ['earned', Colors._green],
  ['expiring', Colors._red],
  ['expired', Colors._red],
]);
const LOSSES = ['used', 'expiring', 'expired'];

/**
 * Made once, without a width, so list and redeemCard of this object are of no use here; the parts
 * that the rows take do not depend on the width.
 */
const style = CreditStyleFactory.getStyle();

function CreditTypeBadge({ entry }: { entry: CreditHistoryEntry }) {
  const colour = BADGE_COLOURS.get(entry.Type);
  return (
    entry.DisplayType !== '' && (
      <View style={[style.badge.styles, colour]}>
        <CvnText style={[style.badge.text, !colour && style.badge._plainText]}>
          {entry.DisplayType.toUpperCase()}
        </CvnText>
      </View>
    )
  );
}

function Points({ points, isLoss }: { points: string; isLoss?: boolean }) {
  const text = [style.points.text, isLoss && style.points._lost];
  return (
    <View style={style.points.styles}>
      {isLoss && <CvnText style={text}>{'- '}</CvnText>}
      <Image source={isLoss ? RED_DOLLAR : BLACK_DOLLAR} />
      <CvnText style={text}>{points}</CvnText>
    </View>
  );
}

function Expiry({ date }: { date: string }) {
  // "2027-03-05T12:00:00" gives "Expires: 5 Mar 2027", where the no-break space keeps the day from
  // wrapping away from the colon. An empty day hides the label as well.
  const day = formatCreditDateString(date);
  const label = LabelStore.getLabelWithKey('creditScreen-expires');
  return day !== '' && <CvnText style={style.row.expiry}>{`${label}:\u00a0${day}`}</CvnText>;
}

export function CreditHistoryRow({ entry }: { entry: CreditHistoryEntry }) {
  const { row } = style;
  const isEarned = entry.Type === 'earned';
  // Earned 120 is drawn in black with its expiry line, and used 50 in red with a minus. A type
  // that is neither shows no points, as their sign would be a guess.
  const isLoss = LOSSES.includes(entry.Type);
  return (
    <View style={row.styles}>
      <CvnText style={row.date}>{formatCreditDateString(entry.Date)}</CvnText>
      <View style={row.card}>
        <View style={row.left}>
          {!GridLayout.isTablet && <CreditTypeBadge entry={entry} />}
          {entry.Description !== '' && (
            <CvnText style={row.description}>{entry.Description}</CvnText>
          )}
          {isEarned && <Expiry date={entry.Expiry} />}
        </View>
        <View style={row.right}>
          {GridLayout.isTablet && <CreditTypeBadge entry={entry} />}
          {(isEarned || isLoss) && <Points points={entry.Points} isLoss={isLoss} />}
        </View>
      </View>
    </View>
  );
}

/** What expires on one day; opened, the movements that it came from. */
export function ExpiringCreditRow({ group }: { group: ExpiringCredit }) {
  // A group's own Date is the day of expiry, so it goes to Expiry here, where a history row passes
  // its Expiry field. The total is given no isLoss and stays black without a minus, whatever the
  // Type; the rows inside still go by their own.
  return (
    <ToggleItem
      arrowType="default"
      viewStyle={style.group.styles}
      touchableStyle={style.group.header}
      detailViewStyle={style.group.details}
      titleComponent={
        <View style={style.group.title}>
          <CreditTypeBadge entry={group} />
          <Expiry date={group.Date} />
        </View>
      }
      secondTitleComponent={<Points points={group.Points} />}
      detail={group.Details.map((entry, index) => (
        <CreditHistoryRow key={index} entry={entry} />
      ))}
    />
  );
}
