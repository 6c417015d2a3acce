/*
 * Draws the sort button and a sideways row of facets, and reports taps through onTermsClick. The
 * terms are held in state and come from the creator, which calls _setTerms on the instance. Until
 * then the bar draws nothing. onMount tells the creator when its ref is ready for that call.
 */
import { Component } from 'react';
import { ScrollView, View } from 'react-native';
import { SORT } from '../../core/common/AppConstants';
import type { FetchOptions } from '../../core/common/types/Listing';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { Picture } from '../../ui/pictures/Picture';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { SORT_TERM } from '../logic/buildRefineTerms';
import type { RefineTerm } from '../logic/ListViewData';
import { RefineBarStyleFactory } from './RefineBarStyleFactory';

interface RefineBarProps {
  onTermsClick: (term: RefineTerm) => void;
  /** For lists with a fixed order. */
  isSortHidden?: boolean;
  /** The creator hands over the present terms. */
  onMount?: () => void;
}

/**
 * Set together by _setTerms, so the facets and the sort icon come from the same moment.
 */
interface RefineBarState {
  terms: RefineTerm[];
  fetchOptions: FetchOptions | null;
}

/** The bar above a product list: its order, and what each facet is narrowed down to. */
export class RefineBar extends Component<RefineBarProps, RefineBarState> {
  override state: RefineBarState = { terms: [], fetchOptions: null };

  /**
   * The callback of forceUpdate runs once the extra render is committed, and by then the ref is in
   * place. Calling onMount directly here would be too early for a creator that uses its ref.
   */
  override componentDidMount() {
    // The creator's ref is set only after this hook.
    this.forceUpdate(this.props.onMount);
  }

  _setTerms = (terms: RefineTerm[], fetchOptions: FetchOptions) =>
    this.setState({ terms, fetchOptions });

  override render() {
    const { terms } = this.state;
    const table = RefineBarStyleFactory.getStyle();
    // Without terms there is no bar at all, not even the sort button.
    if (terms.length === 0) {
      return null;
    }
    return (
      <View style={table.styles}>
        {!this.props.isSortHidden && this.renderSortButton()}
        <ScrollView horizontal showsHorizontalScrollIndicator={false} bounces={false}>
          {terms.filter(({ name }) => name !== SORT.SORTBY).map(this.renderTerm)}
        </ScrollView>
      </View>
    );
  }

  private renderSortButton() {
    const { terms, fetchOptions } = this.state;
    const { sort } = RefineBarStyleFactory.getStyle();
    // A list whose terms include no sort order still gets a working button: SORT_TERM stands in
    // for the tap.
    const term = terms.find(({ name }) => name === SORT.SORTBY) ?? SORT_TERM;
    return (
      <TouchSurface
        style={sort.styles}
        onPress={() => this.props.onTermsClick(term)}
        role="button"
        accessibilityLabel="refine-sortBy-img"
      >
        <Picture
          source={
            fetchOptions?.sortBy
              ? require('../../res/images/icon-sort-active.png')
              : require('../../res/images/icon-sort-active-black.png')
          }
          style={sort.image}
        />
      </TouchSurface>
    );
  }

  /**
   * An arrow field, because map receives it without its instance. The name serves as key, so names
   * must differ within the terms.
   */
  private renderTerm = (item: RefineTerm) => {
    const { term } = RefineBarStyleFactory.getStyle();
    // An empty value means the facet is not narrowed down: it shows the "all" label with the black
    // arrow. A chosen value is shown itself, in gold with the gold arrow.
    const { name, displayName, value } = item;
    return (
      <TouchSurface
        key={name}
        style={term.styles}
        onPress={() => this.props.onTermsClick(item)}
        role="button"
      >
        <CvnText style={term.name}>{displayName.toLocaleUpperCase()}</CvnText>
        <View style={term.row}>
          <CvnText style={[term.value, value ? term.chosenValue : null]}>
            {value || LabelStore.getLabelWithKey('productListScreen-refineBar-all')}
          </CvnText>
          <Picture
            source={
              value
                ? require('../../res/images/arrow-x-s-down-gold.png')
                : require('../../res/images/arrow-x-s-down-black.png')
            }
            style={term.arrow}
          />
        </View>
      </TouchSurface>
    );
  };
}
