/*
 * Derives the styles of the instalment box from the window's width and the height it may fill,
 * borrowing the shared alert styles for its frame and title.
 */
import { Colors, Texts } from '../../core/common/styleTokens';
import { AlertModalStyleFactory } from '../../ui/boxes/AlertModalStyleFactory';

/**
 * Added to the box's limit and set under the list, so it takes nothing from the room: 560 gives a
 * maxHeight of 580.
 */
const MARGIN_BELOW = 20;
const term = { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 19, textAlign: 'left' } as const;

export const IppModalStyleFactory = {
  /** `room` is what the title and the plans may take together. */
  getStyle(windowWidth: number, room: number) {
    const { generalModal, priceModal } = AlertModalStyleFactory.getStyle(windowWidth);
    // The height follows the content up to that limit, and the list doesn't grow, so few plans
    // make a small box.
    return {
      styles: { width: generalModal.styles.width, height: 'auto', maxHeight: room + MARGIN_BELOW },
      content: { flex: 0, flexShrink: 1, flexBasis: 'auto' },
      closeButton: priceModal.closeBtn,
      titleBlock: { ...priceModal.titleContainer, padding: 20, paddingRight: 40 },
      title: priceModal.text.title,
      subTitle: { ...Colors.black, ...Texts.Lato_13_400, marginTop: 5 },
      list: { flexGrow: 0, marginBottom: MARGIN_BELOW },
      listContent: { paddingHorizontal: 20 },
      plan: {
        header: { paddingLeft: 0, paddingRight: 0 },
        title: { flex: 400 },
        terms: { ...Colors._white, paddingVertical: 12, gap: 6 },
        term: { flexDirection: 'row' },
        number: { ...term, width: 20 },
        text: { ...term, flex: 1 },
      },
    } as const;
  },
};
