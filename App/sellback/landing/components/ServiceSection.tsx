/*
 * Draws one section of the landing page from the record it is given: a picture chosen by the
 * selling method, the requirements with a joining word between them, and a button. It holds no
 * state and knows no route; a tap goes straight to the onPress of the parent.
 */
import { Fragment } from 'react';
import { Image, View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { SellLandingSection } from '../../../core/common/types/SellLanding';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { SellType } from '../logic/sellServices';
import { LandingButton } from './LandingParts';
import { SellLandingStyleFactory } from './SellLandingStyleFactory';

const WHITE_GLOVE = require('../../../res/images/banner-whiteglove.jpg');
/**
 * Also the picture for a method that SellType doesn't know, since only WhiteGlove is tested for.
 */
const CATALOGUE = require('../../../res/images/banner-sell-catalog.jpg');

interface ServiceSectionProps {
  section: SellLandingSection;
  onPress: () => void;
}

/** One way of selling: what it takes, and the way in. */
export function ServiceSection({ section, onPress }: ServiceSectionProps) {
  const { services } = SellLandingStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  // Read once for the whole list. It stands before each requirement but the first, so three
  // requirements show it twice and a single one not at all; when empty, it leaves no blank line
  // between them.
  const conjunction = getText(section.conjunction);
  return (
    <View style={services.section}>
      <Image
        source={section.method === SellType.WhiteGlove ? WHITE_GLOVE : CATALOGUE}
        style={services.picture}
        resizeMode="contain"
      />
      <View style={services.requirements}>
        {getEntries(section.requirements).map((requirement, index) => (
          <Fragment key={index}>
            {index > 0 && conjunction ? (
              <CvnText style={[text.heading, text.centred]}>{conjunction}</CvnText>
            ) : null}
            <CvnText style={[text.normal, text.centred]}>{getText(requirement)}</CvnText>
          </Fragment>
        ))}
      </View>
      <LandingButton text={section.button} onPress={onPress} />
    </View>
  );
}
