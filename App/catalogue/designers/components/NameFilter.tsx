/*
 * Puts a search box into the filter bar. It keeps no text itself: `text` comes from the owner, and
 * changes go back through `onChangeText`, so the owner has to store them and pass them in again.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { SearchBox } from '../../../shell/bars/SearchBox';
import { DesignerStyleFactory } from './DesignerStyleFactory';

interface NameFilterProps {
  text: string;
  onFocus: () => void;
  onChangeText: (text: string) => void;
}

/** The box above a list of designers or brands that narrows it down. */
export function NameFilter({ text, onFocus, onChangeText }: NameFilterProps) {
  const { filter } = DesignerStyleFactory.getStyle();
  const title = LabelStore.getLabelWithKey('designerScreen-searchPlaceholder');
  return (
    <View style={filter.styles}>
      <SearchBox
        searchText={text}
        emptyTitle={title}
        placeholder={title}
        extraStyle={filter.field}
        onFocus={onFocus}
        updateSearchText={onChangeText}
      />
    </View>
  );
}
