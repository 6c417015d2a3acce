/*
 * Turns nested FAQ content into folding rows. Each question becomes a ToggleItem, and each of its
 * details is drawn by renderDetail, which picks bullet, paragraph, table, picture or link from the
 * detail's key. Bullets may themselves hold a group of parts, which goes back through the same
 * link drawing. Content of an unexpected shape is reduced to an empty group, so it draws nothing
 * in place of failing.
 */
import { Image, ScrollView, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { LabelGroup } from '../../../localisation/LabelStore';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { CvnText } from '../../../ui/text/CvnText';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';

const PRICE_PICTURE = require('../../../res/images/price-dropdown.jpg');

/**
 * The key of a detail tells its kind, by the first of these words that it contains: "line" (a
 * bullet), "string" (a paragraph), "table", "image". Any other detail is a link.
 */
type FaqDetails = LabelGroup;

/** Questions in their order, under keys that are never shown. */
export type FaqData = Record<string, { title?: string; details?: FaqDetails }>;

interface FaqAccordionProps {
  faqData?: FaqData;
  /** Without it links lead nowhere. */
  navigator?: NavigationDelegate;
}

/**
 * Since typeof null is "object", the && passes null on and the || then replaces it. Plain text,
 * undefined and null all end up as {}, which callers can list without checks.
 */
const asGroup = (value: string | LabelGroup | undefined) =>
  (typeof value === 'object' && value) || {};

/** Drawn row by row, so that the cells of a row stay level when one of them wraps. */
function FaqTable({ table }: { table: LabelGroup }) {
  const { faq, text } = WhiteGloveCommonStyleFactory.getStyle();
  // The headers fix the number of columns. With three headers each row is read at cell1, cell2 and
  // cell3; a cell4 would not be drawn, and a missing cell2 still takes up its place, so later
  // cells stay under their headers.
  const headers = Object.values(asGroup(table.headers));
  return (
    <View>
      <View style={faq.tableRow}>
        {headers.map((header, column) => (
          <View key={column} style={faq.headerCell}>
            <CvnText style={faq.headerText}>{getText(header)}</CvnText>
          </View>
        ))}
      </View>
      {Object.entries(asGroup(table.rows)).map(([key, row]) => (
        <View key={key} style={faq.tableRow}>
          {headers.map((_header, column) => (
            <View key={column} style={faq.cell}>
              <CvnText style={text.body}>{getText(asGroup(row)[`cell${column + 1}`])}</CvnText>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/** Questions and answers as rows that open and close each by itself. */
export function FaqAccordion({ faqData = {}, navigator }: FaqAccordionProps) {
  const { faq, text } = WhiteGloveCommonStyleFactory.getStyle();

  const renderLink = (key: string, record: FaqDetails) => {
    // Compares values, not keys: a part leads to the brands page if its text equals that of
    // textLink1 in the same group. Other links keep the link colour but get neither a role nor a
    // press action.
    const leadsToBrands = navigator && record[key] === record.textLink1;
    return (
      <CvnText
        key={key}
        style={faq.link}
        role={leadsToBrands ? 'link' : undefined}
        onPress={leadsToBrands ? () => navigator.go({ name: 'brandAccept' }) : undefined}
      >
        {getText(record[key])}
      </CvnText>
    );
  };

  // The pieces end up inside the bullet's own text element, so plain strings and links flow
  // together as one sentence. Here "string" is the one kind that is recognised, and other keys
  // become links.
  const renderParts = (parts: FaqDetails) =>
    Object.keys(parts).map((key) =>
      key.includes('string') ? getText(parts[key]) : renderLink(key, parts),
    );

  // The order of the checks matters, since a key may contain several of the words: "stringTable"
  // is drawn as a paragraph, not a table. Matching is case-sensitive, so "textLink1" passes all
  // the checks and ends as a link.
  const renderDetail = (key: string, details: FaqDetails) => {
    const value = details[key];
    // A bullet holds either plain text or a group. The group is consulted when getText finds no
    // text in the value.
    if (key.includes('line')) {
      return (
        <View key={key} style={faq.bullet}>
          <CvnText style={text.body}>•</CvnText>
          <CvnText style={faq.bulletText}>{getText(value) || renderParts(asGroup(value))}</CvnText>
        </View>
      );
    }
    if (key.includes('string')) {
      return (
        <CvnText key={key} style={text.body}>
          {getText(value)}
        </CvnText>
      );
    }
    if (key.includes('table')) {
      return <FaqTable key={key} table={asGroup(value)} />;
    }
    // The one bundled picture belongs to image6. Other image details get an empty view of the same
    // style, which keeps the picture's space of 200 in height.
    if (key.includes('image')) {
      return value === details.image6 ? (
        <Image key={key} source={PRICE_PICTURE} style={faq.picture} resizeMode="contain" />
      ) : (
        <View key={key} style={faq.picture} />
      );
    }
    return renderLink(key, details);
  };

  // Rows follow the key order of the object. JavaScript lists keys that look like whole numbers
  // first, in ascending order, so such keys would not keep the order in which they were written.
  return (
    <ScrollView>
      {Object.entries(faqData).map(([key, { title, details = {} }], index) => (
        <ToggleItem
          key={key}
          index={index}
          title={getText(title)}
          isTitleAutoUpperCase={false}
          arrowType="faq"
          titleTextStyle={faq.title}
          titleContainerStyle={faq.titleColumn}
          secondTitleContainerStyle={faq.arrowColumn}
          detailViewStyle={faq.content}
          detail={Object.keys(details).map((detailKey) => renderDetail(detailKey, details))}
        />
      ))}
    </ScrollView>
  );
}
