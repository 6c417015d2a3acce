/*
 * Loads the designers when the screen is first focused and shows them by letter, narrowed by the
 * text in the filter box. The groups are kept in the state as they were loaded, and the filter is
 * applied at each render, so clearing the text brings them all back without a new request. Phones
 * get a sectioned list that scrolls by itself; tablets get a bar of letters above groups that
 * scroll with the scene, and a tap on a letter scrolls to its group. Both lead to a designer
 * through `openDesigner`.
 */
import { createRef } from 'react';
import { Platform, View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { GridLayout } from '../../core/common/GridLayout';
import { reportFault } from '../../core/common/reportFault';
import { LabelStore } from '../../localisation/LabelStore';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { DirectoryScene } from '../components/DirectoryScene';
import { DesignerGroupView } from './components/DesignerGroupView';
import { DesignerStyleFactory } from './components/DesignerStyleFactory';
import { NameFilter } from './components/NameFilter';
import { SectionedList } from './components/SectionedList';
import { buildDesignerSections, filterDesignerGroups } from './logic/designerFilters';
import { DesignerActions } from './requests/DesignerActions';
import type { DesignerEntry, DesignerGroup } from './requests/DesignerService';

type DesignerScreenProps = ScreenProps<'designer', () => object>;

interface DesignerScreenState {
  /**
   * Unfiltered; the filtered groups are worked out in `renderList` and `renderGroups` and never
   * stored.
   */
  groups: DesignerGroup[];
  filterString: string;
  isFetchingDesigners: boolean;
  hasFailed?: boolean;
}

/** All designers from A to Z, under a box that filters them. */
class Designers extends Screen<DesignerScreenProps, DesignerScreenState>('designer') {
  /**
   * Starts as fetching, so that the spinner already shows in the first render, before the focus
   * starts the request.
   */
  override state: DesignerScreenState = { groups: [], filterString: '', isFetchingDesigners: true };

  private list = createRef<SectionedList<DesignerEntry>>();
  /**
   * Used on tablets. The index is the place in the filtered groups, not in the loaded ones, and an
   * entry turns null when its view goes away.
   */
  private groupViews: (DesignerGroupView<DesignerEntry> | null)[] = [];

  componentDidFirstFocus() {
    AnalyticsManager.send(ANALYTICS_EVENTS.DESIGNER_LISTING);
    void this.load();
  }

  /**
   * On tablets the scene does the scrolling, so the base class handles it. On phones the list has
   * its own scroll position and is sent to the top here.
   */
  override _scrollToTopWhenTabReselected(): boolean {
    if (GridLayout.isTablet) {
      return super._scrollToTopWhenTabReselected();
    }
    this.list.current?.scrollToTop();
    return false;
  }

  private load = async () => {
    // Also run by the button to try again: clearing `hasFailed` takes the failure view away while
    // the spinner is back.
    this.setState({ isFetchingDesigners: true, hasFailed: false });
    try {
      const { data } = await this.props.dispatch(DesignerActions.ActionCreator.fetchDesigners());
      // `render` reads the length of the groups, so this has to be an array, even for a reply that
      // names none.
      this.setState({ groups: data.DesignerGroups, isFetchingDesigners: false });
    } catch (error) {
      reportFault('Designers', error);
      // The groups aren't touched, and the failure view is drawn above whatever they hold.
      this.setState({ hasFailed: true, isFetchingDesigners: false });
    }
  };

  /**
   * Scrolls from the callback of `setState`, when the list already holds the filtered rows.
   */
  private applyFilter = (filterString: string) => this.setState({ filterString }, this.showTop);

  /**
   * Called on focus of the filter box and after each change of its text. On tablets the ref is
   * empty, as no sectioned list is drawn there, and nothing happens.
   */
  private showTop = () => {
    if (Platform.OS === 'android') {
      this.list.current?.scrollToTop();
    }
  };

  private showGroup = (index: number) =>
    this.groupViews[index]?.scrollToGroup({ scrollTo: ({ y }) => this.navScene?._scrollTo(y) });

  /**
   * Shared by the phone's rows and the tablet's groups, so that both open the same scene with the
   * same tracking.
   */
  private openDesigner = ({ Name, Url }: DesignerEntry) =>
    this.props.navigator.go({
      name: 'genericLink',
      title: Name,
      url: Url,
      tracking: ANALYTICS_EVENTS.DESIGNER,
    });

  override render() {
    const { customTitle, url, navigator } = this.props;
    const { groups, filterString, isFetchingDesigners, hasFailed } = this.state;
    return (
      <DirectoryScene
        name="designer"
        title={customTitle || LabelStore.getLabelWithKey('designerScreen-title')}
        url={url}
        navigator={navigator}
        sceneRef={this.setNavScene}
      >
        <NameFilter text={filterString} onFocus={this.showTop} onChangeText={this.applyFilter} />
        <LoadingIndicator visible={isFetchingDesigners} />
        {hasFailed && <LoadFailureView onTryAgain={this.load} />}
        {groups.length > 0 && (GridLayout.isTablet ? this.renderGroups() : this.renderList())}
      </DirectoryScene>
    );
  }

  private renderList() {
    return (
      <SectionedList
        ref={this.list}
        sections={buildDesignerSections(this.state.groups, this.state.filterString)}
        renderRow={this.renderRow}
      />
    );
  }

  /**
   * A field rather than a method: it keeps its `this` when the list calls it, and stays the same
   * function from one render to the next.
   */
  private renderRow = (designer: DesignerEntry) => {
    const { row } = DesignerStyleFactory.getStyle();
    return (
      <TouchSurface style={row.styles} onPress={() => this.openDesigner(designer)} role="link">
        <CvnText style={row.text} numberOfLines={1}>
          {designer.Name}
        </CvnText>
      </TouchSurface>
    );
  };

  private renderGroups() {
    const table = DesignerStyleFactory.getStyle();
    // Filtered once for both the letters and the groups below, which is what makes the letter at
    // index 2 lead to the view at index 2. A group whose name starts with "0" appears as "#" in
    // the bar, while "B" stays "B".
    const groups = filterDesignerGroups(this.state.groups, this.state.filterString);
    return (
      <>
        <View style={table.letterBar.styles}>
          {groups.map(({ Name }, index) => (
            <TouchSurface
              key={index}
              style={table.letterBar.letter}
              onPress={() => this.showGroup(index)}
              role="button"
            >
              <CvnText style={table.letterBar.text}>{Name.startsWith('0') ? '#' : Name}</CvnText>
            </TouchSurface>
          ))}
        </View>
        <SceneScrollView contentContainerStyle={table.groups} keyboardShouldPersistTaps="handled">
          {groups.map((group, index) => (
            <DesignerGroupView
              key={index}
              ref={(view) => void (this.groupViews[index] = view)}
              group={group}
              onDesignerPress={this.openDesigner}
            />
          ))}
        </SceneScrollView>
      </>
    );
  }
}

/**
 * Without a selector the screen doesn't follow the store; `connect` only gives it the `dispatch`
 * that `load` uses.
 */
export const DesignerScreen = connect()(Designers);
