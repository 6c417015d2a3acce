/*
 * Lays out the measuring notes for one kind of garment: a heading, three bulleted lines, the
 * picture, and one numbered point for each numeral image. Every text comes through the caller's
 * `getNote`, so the same layout serves each group of notes.
 */
import { Image, type ImageSourcePropType, View } from 'react-native';
import { SpokenImage } from '../../ui/pictures/SpokenImage';
import { CvnText } from '../../ui/text/CvnText';
import { SizeChartScreenStyleFactory } from './SizeChartScreenStyleFactory';

/**
 * The order counts: the image at index 0 stands beside `point1-title` and `point1-description` and
 * is read out as "1". Another image here makes the guide ask for a sixth pair of texts from each
 * group.
 */
const NUMERALS = [
  require('../../res/images/size-chart-numeral-1.png'),
  require('../../res/images/size-chart-numeral-2.png'),
  require('../../res/images/size-chart-numeral-3.png'),
  require('../../res/images/size-chart-numeral-4.png'),
  require('../../res/images/size-chart-numeral-5.png'),
];

/**
 * `getNote` gets bare names such as `list1`; the caller puts the group in front of them.
 */
interface MeasuringGuideProps {
  /** The texts of the women's or the men's notes. */
  getNote: (name: string) => string;
  picture: ImageSourcePropType;
}

/** How a garment is measured; the numbers are those in the picture. */
export function MeasuringGuide({ getNote, picture }: MeasuringGuideProps) {
  const { guide } = SizeChartScreenStyleFactory.getStyle();
  return (
    <View style={guide.styles}>
      <CvnText style={guide.title} role="heading">
        {getNote('title')}
      </CvnText>
      {['list1', 'list2', 'list3'].map((name) => (
        <View key={name} style={guide.line}>
          <View style={guide.bullet} />
          <CvnText style={[guide.text, guide.words]}>{getNote(name)}</CvnText>
        </View>
      ))}
      <Image source={picture} style={guide.picture} />
      {NUMERALS.map((numeral, index) => (
        <View key={index} style={guide.point}>
          <SpokenImage
            source={numeral}
            style={guide.numeral}
            accessible
            accessibilityLabel={String(index + 1)}
          />
          <View style={guide.words}>
            <CvnText style={guide.bold}>{getNote(`point${index + 1}-title`)}</CvnText>
            <CvnText style={guide.description}>{getNote(`point${index + 1}-description`)}</CvnText>
          </View>
        </View>
      ))}
    </View>
  );
}
