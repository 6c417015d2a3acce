/*
 * Shows a row of round shortcuts that stands still when it fits the window and scrolls sideways
 * when it doesn't. The items come from buildCircleMenu, and their count gives the row's width,
 * which decides between the two layouts. A press is reported to analytics before the link opens.
 * The scrolling row moves to its middle once after a delay, with an offset worked out by the
 * parent.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import type { MainMenuData } from '../../core/common/types/Product';
import { useWindowSize } from '../../core/common/windowSize';
import { getCountry } from '../../core/store/StoreAccessors';
import type { MapOptions } from '../../shell/routes/mapUrlToScreenProps';
import { CvnText } from '../../ui/text/CvnText';
import { Picture } from '../../ui/pictures/Picture';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { buildCircleMenu, CIRCLE_SIZE, type CircleMenuItem } from '../logic/buildCircleMenu';
import { CircleMenuStyleFactory } from './CircleMenuStyleFactory';

interface CircleMenuProps {
  /** Gives the handler that opens a link from the home page. */
  createGoToLinkFunc: (link: string | undefined, options: MapOptions) => () => void;
  menus?: MainMenuData['circleMenu'];
  /** Upper-case ISO code of the current country, or an empty text. */
  country?: string;
}

const CENTRING_DELAY_MS = 1000;

/** The round shortcuts under the banners. */
export function CircleMenu({ createGoToLinkFunc, menus, country = '' }: CircleMenuProps) {
  const window = useWindowSize();
  const style = CircleMenuStyleFactory.getStyle();
  const items = buildCircleMenu(menus, country);
  // There is one gap fewer than there are circles: with the phone gap of 19, five circles add 4 *
  // 19 = 76 to their own widths. The side padding isn't included, so the offset below adds it.
  const width = CIRCLE_SIZE * items.length + style.row.gap * (items.length - 1);

  const open = ({ link, title }: CircleMenuItem, index: number) => {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_HOME_CIRCLE_MENU, {
      extraProps: { index, mobileLink: link, title, pageType: 'home' },
    });
    // createGoToLinkFunc only builds the handler; the last pair of brackets runs it.
    createGoToLinkFunc(link, { displayName: title, countryIsoCode: getCountry() })();
  };

  const circles = items.map((item, index) => (
    <TouchSurface
      key={index}
      style={style.item.styles}
      role="link"
      accessibilityLabel={item.title}
      onPress={() => open(item, index)}
    >
      <View style={style.item.circle}>
        <Picture source={item.image} style={style.item.image} contentFit="contain" alt="" />
      </View>
      <View style={style.item.caption}>
        <CvnText style={style.item.text} numberOfLines={2}>
          {item.title}
        </CvnText>
      </View>
    </TouchSurface>
  ));
  return (
    <View style={style.styles}>
      {width < window.width ? (
        <View style={style.row}>{circles}</View>
      ) : (
        <CentredRow offset={(width + 2 * style.scrolled.paddingHorizontal - window.width) / 2}>
          {circles}
        </CentredRow>
      )}
    </View>
  );
}

/** Scrolls its middle into view once, late enough to be noticed: so the row shows that it moves. */
function CentredRow({ offset, children }: { offset: number; children: React.ReactNode }) {
  const scrollView = useRef<ScrollView>(null);
  const style = CircleMenuStyleFactory.getStyle();
  // Keeps the offset of the first render, so a later resize doesn't change where the timer scrolls
  // to. For a row of 400 in a window of 375 with padding of 16 on both sides it is (400 + 32 -
  // 375) / 2 = 28.5.
  const firstOffset = useRef(offset);
  useEffect(() => {
    const timer = setTimeout(
      () => scrollView.current?.scrollTo({ x: firstOffset.current, animated: true }),
      CENTRING_DELAY_MS,
    );
    // Stops the pending scroll when the row goes away, for instance when a wider window brings
    // back the plain row.
    return () => clearTimeout(timer);
  }, []);
  return (
    <ScrollView
      ref={scrollView}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[style.row, style.scrolled]}
    >
      {children}
    </ScrollView>
  );
}
