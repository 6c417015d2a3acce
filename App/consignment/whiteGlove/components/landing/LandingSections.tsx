/*
 * Supplies the sections of the landing page, each a component that takes its part of the landing
 * data and lays it out in a common white box. Titles and pictures come from the data, while fixed
 * wording comes from the label store. Contact controls and the "see all" action are handed in by
 * the caller, so no section needs the navigator. Sections that size their cards by the window read
 * its width through a hook and follow its changes.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getEntries } from '../../../../core/common/getEntries';
import { getText } from '../../../../core/common/getText';
import { GridLayout } from '../../../../core/common/GridLayout';
import type { RecentlySoldItem } from '../../../../core/common/types/Product';
import type { WhiteGloveLandingData } from '../../../../core/common/types/SellLanding';
import { useWindowSize } from '../../../../core/common/windowSize';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../../ui/buttons/CvnCtaButton';
import { TabPager } from '../../../../ui/paging/TabPager';
import { PlaceholderImage } from '../../../../ui/pictures/PlaceholderImage';
import { CvnText } from '../../../../ui/text/CvnText';
import { choosePicture, sizePicture } from '../../logic/sizePicture';
import { AcceptedBrandCard } from '../AcceptedBrandCard';
import { SellStepCard } from '../SellStepCard';
import { WhiteGloveCommonStyleFactory } from '../WhiteGloveCommonStyleFactory';
import { CommissionCard } from './CommissionCard';
import { RecentlySoldCard } from './RecentlySoldCard';
import { WhiteGloveScreenStyleFactory } from './WhiteGloveScreenStyleFactory';

interface SectionProps {
  landing: WhiteGloveLandingData;
}

/**
 * A title that is missing or empty is left out, and the children still show.
 */
function Section({ title, children }: { title?: string; children: ReactNode }) {
  const table = WhiteGloveScreenStyleFactory.getStyle();
  return (
    <View style={table.box}>
      {!!getText(title) && (
        <CvnText style={table.title} role="heading">
          {title}
        </CvnText>
      )}
      {children}
    </View>
  );
}

/** Cards in rows of two. */
function Pairs({ children: cards }: { children: ReactNode[] }) {
  // Each even index opens a row with its card and the next: five cards give rows of 0 and 1, 2 and
  // 3, and 4 alone, since `slice` stops at the end of the array. Odd indexes yield false, which
  // React skips. The children must be one array, so callers pass the result of a single `map`.
  const { pairs, pair } = WhiteGloveScreenStyleFactory.getStyle();
  return (
    <View style={pairs}>
      {cards.map(
        (_card, index) =>
          index % 2 === 0 && (
            <View key={index} style={pair}>
              {cards.slice(index, index + 2)}
            </View>
          ),
      )}
    </View>
  );
}

/**
 * `contact` is a ready element, placed under the encouragement as it is.
 */
export function LandingHeader({ contact }: { contact: ReactNode }) {
  const { header, headerTitle } = WhiteGloveScreenStyleFactory.getStyle();
  return (
    <View style={header}>
      <CvnText style={headerTitle} role="heading">
        {LabelStore.getLabelWithKey('WhiteGloveScreen-title')}
      </CvnText>
      <CvnText style={WhiteGloveCommonStyleFactory.getStyle().text.centred}>
        {LabelStore.getLabelWithKey('WhiteGloveScreen-headerEncouragement')}
      </CvnText>
      {contact}
    </View>
  );
}

/**
 * Without `steps` the result is false, which React renders as nothing, so the title goes as well.
 */
export function SellFlow({ landing: { title1, steps } }: SectionProps) {
  return (
    !!steps && (
      <Section title={title1}>
        <View style={WhiteGloveScreenStyleFactory.getStyle().steps}>
          {getEntries(steps).map(({ title, description }, index) => (
            <SellStepCard key={index} idx={index} title={title} description={description} isForWG />
          ))}
        </View>
      </Section>
    )
  );
}

/**
 * Both halves are drawn even without a picture. On a tablet they share the row equally, so the
 * texts keep to their own half and do not spread over the gap.
 */
export function PopularItem({
  landing: { img3, title3, desc3 },
  contact,
}: SectionProps & { contact: ReactNode }) {
  const { popular } = WhiteGloveScreenStyleFactory.getStyle();
  const { text } = WhiteGloveCommonStyleFactory.getStyle();
  return (
    <View style={popular.styles}>
      <View style={popular.half}>
        {!!img3 && (
          <PlaceholderImage
            source={{ uri: sizePicture(img3, popular.picture) }}
            style={popular.picture}
          />
        )}
      </View>
      <View style={popular.half}>
        <CvnText style={text.heading}>{getText(title3)}</CvnText>
        <CvnText style={text.centred}>{getText(desc3)}</CvnText>
        {contact}
      </View>
    </View>
  );
}

/**
 * Makes one tab of each entry in `products4`, a collection of pairs of title and content. The
 * spread turns it into an array, and a missing collection into an empty one.
 */
export function CommissionSneakPeek({ landing: { title4, products4 } }: SectionProps) {
  const { width } = useWindowSize();
  const { commission } = WhiteGloveScreenStyleFactory.getStyle();
  // The key is the position, so two tabs with the same title do not clash. `isLeft` alternates by
  // index and starts anew in each tab: card 0 left, card 1 right, card 2 left.
  const routes = [...(products4 ?? [])].map(([title, { subtitle, products }], position) => ({
    key: String(position),
    title: getText(title),
    content: (
      <View style={commission.page}>
        {!!getText(subtitle) && (
          <CvnText style={WhiteGloveCommonStyleFactory.getStyle().text.centred}>{subtitle}</CvnText>
        )}
        <View style={commission.cards}>
          {getEntries(products).map((band, index) => (
            <CommissionCard key={index} band={band} isLeft={index % 2 === 0} windowWidth={width} />
          ))}
        </View>
      </View>
    ),
  }));
  // The test comes after the hook because React needs hooks to run in the same order at each
  // render. With no tabs the whole section is left out.
  return (
    routes.length > 0 && (
      <Section title={title4}>
        <TabPager
          navigation={{ index: 0, routes }}
          parentIsScrollView
          adjustPageHeightMode={TabPager.AdjustPageHeightMode.FIT_CONTENT}
          extraHeaderStyle={commission.tabs}
        />
      </Section>
    )
  );
}

/**
 * An empty list still draws the title, so whether the section belongs on the page is for the
 * caller to decide.
 */
export function RecentlySold({ items }: { items: RecentlySoldItem[] }) {
  const { width } = useWindowSize();
  return (
    <Section title={LabelStore.getLabelWithKey('homeScreen-recentlySoldCN')}>
      <Pairs>
        {getEntries(items).map((item, index) => (
          <RecentlySoldCard key={index} item={item} windowWidth={width} />
        ))}
      </Pairs>
    </Section>
  );
}

/**
 * The cards come from `products2`, while the button below them shows in any case and calls
 * `onSeeAll`.
 */
export function BrandsWeAccept({ landing, onSeeAll }: SectionProps & { onSeeAll: () => void }) {
  const windowWidth = useWindowSize().width;
  // A card takes a third of a tablet's window, so a pair fills two thirds of it, and half of a
  // phone's, where a pair fills the width.
  const card = GridLayout.isTablet ? { width: windowWidth / 3 } : { width: windowWidth / 2 };
  // On a tablet the picture is 40 narrower than its card and keeps a ratio of 216 to 324: a window
  // of 900 gives a card of 300 and a picture of 260 by 390. On a phone it is a fixed square,
  // whatever the window.
  const picture = GridLayout.isTablet
    ? { width: card.width - 40, height: ((card.width - 40) * 324) / 216 }
    : { width: 175, height: 175 };
  return (
    <Section title={landing.title2}>
      <Pairs>
        {getEntries(landing.products2).map((product, index) => (
          <AcceptedBrandCard
            key={index}
            image={sizePicture(choosePicture(product), picture)}
            imageStyle={picture}
            extraStyle={card}
            brandName={product.brand_name}
            productName={product.product_name}
            sellLabel={LabelStore.getLabelWithKey('sellCatalogLandingScreen-sellLabel')}
            uptoText={LabelStore.getLabelWithKey('sellCatalogLandingScreen-upTo')}
            youPayText={LabelStore.getLabelWithKey('sellCatalogLandingScreen-youPay')}
            currency={product.currency}
            buyingPrice={product.buying_price}
            strikethroughPrice={product.strikethrough_price}
            finalPrice={product.final_price}
          />
        ))}
      </Pairs>
      <CvnCtaButton
        type={CvnCtaButton.type.pureBlack}
        buttonText={
          getText(landing.buttonText2) || LabelStore.getLabelWithKey('designerScreen-brands')
        }
        buttonStyle={WhiteGloveScreenStyleFactory.getStyle().brandsButton}
        onPress={onSeeAll}
      />
    </Section>
  );
}
