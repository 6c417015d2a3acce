/*
 * Draws a scrolling list whose middle row is the choice, and reports each change of it through
 * onChange. Scrolling by hand, taps, keys and typed letters all go through select(), which updates
 * the state and tells the parent. Taps and keys also call turnTo(), which scrolls the list and
 * notes its goal in target; until the list gets there or the user takes over, handleScroll ignores
 * the rows that pass. Confirming is left to the parent through onSubmit.
 */
import { Component, createRef, memo } from 'react';
import { Image, ScrollView, View, type ImageSourcePropType } from 'react-native';
import { TouchSurface } from '../buttons/TouchSurface';
import { CvnText } from '../text/CvnText';
import { PickerWheelStyleFactory } from './PickerWheelStyleFactory';
import { FRAME_MS, type ScrollEvent } from '../scrolling/sceneScroll';

interface PickerWheelProps {
  entries: readonly string[];
  /** One for each entry, null where it has none. */
  images: readonly (ImageSourcePropType | null)[];
  /** Where the wheel stands at first. */
  initialIndex: number;
  onChange: (index: number) => void;
  /** The Enter key. */
  onSubmit: () => void;
  accessibilityLabel: string;
}

interface RowProps {
  id: string;
  index: number;
  text: string;
  /** Null among entries with pictures, undefined where none has one. */
  image?: ImageSourcePropType | null;
  isSelected: boolean;
  onPress: (index: number) => void;
}

const table = PickerWheelStyleFactory.getStyle();
/**
 * As many rows as the wheel shows; VISIBLE_ROWS in the style factory isn't tied to it, so change
 * both together.
 */
const PAGE = 5;
const KEY_STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -PAGE,
  PageDown: PAGE,
  Home: -Infinity,
  End: Infinity,
};
/** Letters typed faster than this, in milliseconds, look for one word. */
const TYPING_PAUSE = 700;

/**
 * With memo, a new choice redraws just the rows whose isSelected changed. That needs an onPress
 * that stays the same function, as the wheel's choose does.
 */
const Row = memo(function Row({ id, index, text, image, isSelected, onPress }: RowProps) {
  return (
    <TouchSurface
      activeStyle={null}
      id={id}
      style={[table.row.styles, image !== undefined && table.row._withImages]}
      onPress={() => onPress(index)}
      role="option"
      aria-selected={isSelected}
      tabIndex={-1}
    >
      {image && <Image source={image} style={table.row.image} />}
      {image === null && <View style={table.row.noImage} />}
      <CvnText style={[table.row.text, isSelected && table.row._selected.text]} numberOfLines={1}>
        {text}
      </CvnText>
    </TouchSurface>
  );
});

/**
 * Gives each wheel its own prefix for row ids, which must be unique on a page for
 * aria-activedescendant to find the right row.
 */
let wheelCount = 0;

/** A wheel of entries; the one in the middle is the choice. It turns by hand, taps and keys. */
export class PickerWheel extends Component<PickerWheelProps, { index: number }> {
  override state = { index: this.props.initialIndex };

  private id = `wheel${++wheelCount}`;
  private list = createRef<ScrollView>();
  /** The row that the wheel turns to by itself; the ones on the way there are no choices. */
  private target: number | null = this.props.initialIndex;
  private focusTimer?: ReturnType<typeof setTimeout>;
  private typed = '';
  private typedAt = 0;

  override componentDidMount() {
    // The sheet remembers who had the focus first, and gives it back in the end.
    this.focusTimer = setTimeout(() => {
      const list = this.list.current as { focus?: (options: FocusOptions) => void } | null;
      list?.focus?.({ preventScroll: true });
    });
  }

  override componentWillUnmount() {
    clearTimeout(this.focusTimer);
  }

  /**
   * The target is set before scrolling, so that the first scroll event already finds it. Row 3
   * lies at 3 * 44 = 132.
   */
  private turnTo(index: number, animated: boolean) {
    this.target = index;
    this.list.current?.scrollTo({ y: index * table.rowHeight, animated });
  }

  private select(index: number) {
    if (index !== this.state.index) {
      this.setState({ index });
      this.props.onChange(index);
    }
  }

  /**
   * Runs at each layout, so it uses the current index: going by initialIndex would throw away a
   * choice when the size changes.
   */
  private showInitialEntry = () => this.turnTo(this.state.index, false);

  private choose = (index: number) => {
    this.select(index);
    this.turnTo(index, true);
  };

  private handleScroll = ({ nativeEvent }: ScrollEvent) => {
    // The nearest row counts: an offset of 100 gives 100 / 44 = 2.27, so row 2. Pulling past
    // either end gives rows that don't exist, hence the limits.
    const row = Math.round(nativeEvent.contentOffset.y / table.rowHeight);
    const index = Math.min(Math.max(row, 0), this.props.entries.length - 1);
    if (this.target === null) {
      this.select(index);
    } else if (index === this.target) {
      this.target = null;
    }
  };

  /**
   * Touch, drag and mouse wheel end a turn of the wheel's own. A turn to where the list already
   * stands may bring no scroll event to clear the target, and the user's scrolling would then be
   * ignored.
   */
  private takeOver = () => {
    this.target = null;
  };

  private handleKey = (event: { key: string; preventDefault: () => void }) => {
    const { entries, onSubmit } = this.props;
    const step = KEY_STEPS[event.key];
    if (step !== undefined) {
      event.preventDefault();
      // Home and End add an infinite step, which the limits bring to the first or last row.
      // PageDown from row 1 of 3 gives 6, cut to 2.
      const index = Math.min(Math.max(this.state.index + step, 0), entries.length - 1);
      this.select(index);
      this.turnTo(index, false);
    } else if (event.key === 'Enter') {
      event.preventDefault();
      onSubmit();
    } else if (event.key.length === 1) {
      this.findTyped(event.key);
    }
  };

  private findTyped(letter: string) {
    const now = Date.now();
    // "w" and "e" in quick succession look for "we"; after a longer pause "e" starts a new word.
    // Letters without a match stay in the word, but the wheel doesn't move.
    this.typed = (now - this.typedAt > TYPING_PAUSE ? '' : this.typed) + letter.toLowerCase();
    this.typedAt = now;
    // Dialling codes are found without their plus sign.
    const index = this.props.entries.findIndex((entry) =>
      entry
        .toLowerCase()
        .replace(/^[^\p{L}\p{N}]+/u, '')
        .startsWith(this.typed),
    );
    if (index >= 0) {
      this.select(index);
      this.turnTo(index, false);
    }
  }

  override render() {
    const { entries, images, initialIndex } = this.props;
    const { index: selected } = this.state;
    // The focus stays on the list while aria-activedescendant names the chosen row, so its pattern
    // must match the id given to each Row.
    const forBrowsers: object = {
      role: 'listbox',
      'aria-label': this.props.accessibilityLabel,
      tabIndex: 0,
      onKeyDown: this.handleKey,
      onWheel: this.takeOver,
      'aria-activedescendant': `${this.id}-${selected}`,
    };
    return (
      <View style={table.styles}>
        <View style={table.band.styles} />
        <ScrollView
          ref={this.list}
          style={table.list.styles}
          contentContainerStyle={table.list.content}
          contentOffset={{ x: 0, y: initialIndex * table.rowHeight }}
          onLayout={this.showInitialEntry}
          onScroll={this.handleScroll}
          onScrollBeginDrag={this.takeOver}
          onTouchStart={this.takeOver}
          scrollEventThrottle={FRAME_MS}
          snapToInterval={table.rowHeight}
          decelerationRate="fast"
          showsVerticalScrollIndicator={false}
          nestedScrollEnabled
          {...forBrowsers}
        >
          {entries.map((text, index) => (
            <Row
              key={index}
              id={`${this.id}-${index}`}
              index={index}
              text={text}
              image={images[index]}
              isSelected={index === selected}
              onPress={this.choose}
            />
          ))}
        </ScrollView>
      </View>
    );
  }
}
