/*
 * Draws one sell request as a button that reports its id when pressed. The number, submission date
 * and status are built once and used by both forms: tablets show them alone, with a mark on the
 * selected row, while phones add an arrow, the thumbnail, grade, brand and category. Labels are
 * picked for the given language, with the untranslated value as the fallback.
 */
import { memo } from 'react';
import { Image, View } from 'react-native';
import { getText } from '../../../../core/common/getText';
import { GridLayout } from '../../../../core/common/GridLayout';
import type { Identifier } from '../../../../core/common/types/Identifier';
import type { SellRequest } from '../../../../core/common/types/SellRequest';
import { formatDateString } from '../../../../core/utils/dates';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { Picture } from '../../../../ui/pictures/Picture';
import { CaptionedText } from '../../../../ui/text/CaptionedText';
import { CvnText } from '../../../../ui/text/CvnText';
import { pickLabel } from '../../../logic/pickLabel';
import { capitaliseWords, getGradeTitle } from '../../logic/salesTexts';
import { GradeRibbon } from '../GradeRibbon';
import { SalesItemStyleFactory } from './SalesItemStyleFactory';

const ARROW = require('../../../../res/images/arrow-right.png');
/**
 * Tells assistive technology which row is selected, as the border does for the eye.
 */
const CURRENT = { 'aria-current': true, accessibilityState: { selected: true } };

interface SalesItemProps {
  item: SellRequest;
  /**
   * Should stay the same function from render to render: `memo` compares props by identity, so a
   * new one would redraw each item of the list.
   */
  onItemClick: (id: Identifier) => void;
  language?: string;
  isSelected?: boolean;
}

/** A request in the seller's list: a card on phones, three lines on tablets. */
export const SalesItem = memo(function SalesItem({
  item,
  onItemClick,
  language,
  isSelected = false,
}: SalesItemProps) {
  const table = SalesItemStyleFactory.getStyle();
  const { id, wf_constant_code_states: state, parent_category: category } = item;
  const thumbnail = getText(item.thumbnail_image);
  // Compared with undefined rather than tested for truth, so an id of 0 would still be reported.
  // An item without an id ignores the press.
  const press = () => id !== undefined && onItemClick(id);
  // The date is what stands before the first space: '2020-05-01 10:30:00' is cut to '2020-05-01'
  // before it is formatted. The status uses `||`, so an empty label falls back to the code as
  // well.
  const lines = (
    <View style={table.lines}>
      <CvnText style={table.bold}>{`#${id}`}</CvnText>
      <CaptionedText
        style={table.text}
        labelKey="salesListScreen-cellDateSubmitted"
        value={formatDateString(getText(item.created_at).split(' ')[0])}
      />
      <CaptionedText
        style={table.text}
        labelKey="salesListScreen-cellStatus"
        value={
          pickLabel(state?.labels, 'label', language) || getText(state?.wf_constant_code_state)
        }
      />
    </View>
  );
  // Only tablets mark the selection. When the row isn't selected, `false` is spread, which adds no
  // props.
  if (GridLayout.isTablet) {
    return (
      <TouchSurface
        style={[table.row, isSelected && table._selected]}
        onPress={press}
        role="button"
        {...(isSelected && CURRENT)}
      >
        {lines}
      </TouchSurface>
    );
  }
  return (
    <TouchSurface style={table.card} onPress={press} role="button">
      <View style={table.upper}>
        {lines}
        <Image source={ARROW} />
      </View>
      <View style={table.lower}>
        <Picture
          source={thumbnail ? { uri: 'http:' + thumbnail } : undefined}
          style={table.thumbnail}
          contentFit="contain"
        />
        <View style={table.item}>
          <GradeRibbon grade={getGradeTitle(item.vintage_grade, language)} isInRow />
          <CvnText style={table.bold}>{getText(item.brand_name)}</CvnText>
          <CvnText style={table.text}>
            {capitaliseWords(
              pickLabel(category?.labels, 'name', language) || getText(category?.name),
            )}
          </CvnText>
        </View>
      </View>
    </TouchSurface>
  );
});
