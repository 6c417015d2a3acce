/*
 * Shows the sort orders as radio rows in a sheet at the bottom and hands the chosen one to its
 * owner, which opens the sheet through a ref. The current option lives in the state, begun from
 * the fetch options and moved by a tap on a row. The owner hears `true` on opening and `false`
 * once the sheet has closed, except after `dismiss`.
 */
import { Component, createRef } from 'react';
import { Image, View } from 'react-native';
import type { FetchOptions } from '../../core/common/types/Listing';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { ModalBox } from '../../ui/boxes/ModalBox';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { findSortOption, getSortText, SORT_OPTIONS, type SortOption } from '../logic/sortOptions';
import { SortByStyleFactory } from './SortByStyleFactory';

export type SortChoice = Pick<SortOption, 'sortBy' | 'sortDesc'>;

interface SortByModalProps {
  /** Read once: they tell the order in which the list starts. */
  fetchOptions: FetchOptions;
  /**
   * Gets the two sort fields alone, and also when the shopper taps the option that is already
   * chosen.
   */
  sortProductsFunc: (choice: SortChoice) => void;
  onOpenClose?: (isOpen: boolean) => void;
}

/** The sheet from which shoppers choose the order of a list. */
export class SortByModal extends Component<SortByModalProps, { current: SortOption }> {
  override state = { current: findSortOption(this.props.fetchOptions) };

  private sheet = createRef<ModalBox>();
  /**
   * A plain field, since nothing drawn depends on it: `onClosed` reads it when the sheet has gone.
   */
  private isDismissed = false;

  open = () => {
    // Without this reset, a sheet opened again after a `dismiss` would close without telling the
    // owner, who would go on taking it for open.
    this.isDismissed = false;
    this.props.onOpenClose?.(true);
    this.sheet.current?.open();
  };

  close = () => this.sheet.current?.close();

  /** Closes without a word: the page has been left, and the tab bar is the next one's affair. */
  dismiss = () => {
    // Set before closing, so that `onClosed` finds it however soon it is called.
    this.isDismissed = true;
    this.close();
  };

  private choose = (option: SortOption) => {
    const { sortBy, sortDesc } = option;
    // The owner is told first. The sheet closes only from the callback of `setState`, when the
    // tick has already moved to the new row.
    this.props.sortProductsFunc({ sortBy, sortDesc });
    this.setState({ current: option }, this.close);
  };

  override render() {
    const table = SortByStyleFactory.getStyle();
    const title = LabelStore.getLabelWithKey('productListScreen-sortByModal-sortBy');
    return (
      <ModalBox
        ref={this.sheet}
        position="bottom"
        style={table.styles}
        onClosed={() => !this.isDismissed && this.props.onOpenClose?.(false)}
        accessibilityLabel={title}
      >
        <View style={table.row}>
          <CvnText style={[table.text, table.chosenText]}>{title}:</CvnText>
          <TouchSurface
            style={table.icon}
            hitSlop={16}
            onPress={this.close}
            role="button"
            accessibilityLabel={getAccessibilityLabel('close')}
          >
            <Image source={require('../../res/images/icon-close-black.png')} />
          </TouchSurface>
        </View>
        <View role="radiogroup" accessibilityLabel={title}>
          {SORT_OPTIONS.map(this.renderOption)}
        </View>
      </ModalBox>
    );
  }

  /**
   * An arrow field, as `map` calls it without its object and it needs `this`.
   */
  private renderOption = (option: SortOption) => {
    const table = SortByStyleFactory.getStyle();
    // Compares the objects themselves and not their fields, so the tick depends on the state
    // holding the very entry of `SORT_OPTIONS`.
    const isChosen = option === this.state.current;
    return (
      <TouchSurface
        key={option.key}
        style={table.row}
        onPress={() => this.choose(option)}
        role="radio"
        aria-checked={isChosen}
      >
        <CvnText style={[table.text, isChosen && table.chosenText]}>{getSortText(option)}</CvnText>
        {isChosen && (
          <Image source={require('../../res/images/icon-tick-grey-copy2.png')} style={table.icon} />
        )}
      </TouchSurface>
    );
  };
}
