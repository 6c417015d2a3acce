/*
 * Runs the gallery: it reads a family and a language from the address, loads that language's
 * labels and shows the chosen family below two rows of choices. The family switches at once
 * through state, whereas a language first has its table fetched and put into LabelStore. The
 * samples read their labels straight from that store, so nothing is drawn until the first table is
 * there.
 */
import { Component, type ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { loadFonts } from '../../App/core/platform/fonts';
import { ENGLISH_TABLE, LabelStore } from '../../App/localisation/LabelStore';
import { TranslationService } from '../../App/localisation/TranslationService';
import { CvnText } from '../../App/ui/text/CvnText';
import { SystemDialogHost } from '../../App/ui/boxes/SystemDialogHost';
import { BoxWidgets } from './BoxWidgets';
import { ButtonWidgets } from './ButtonWidgets';
import { ChoiceWidgets } from './ChoiceWidgets';
import { FoldingWidgets } from './FoldingWidgets';
import { HomeWidgets } from './HomeWidgets';
import { InputWidgets } from './InputWidgets';
import { PageWidgets } from './PageWidgets';
import { PagerWidgets } from './PagerWidgets';
import { ProductWidgets } from './ProductWidgets';
import { TextWidgets } from './TextWidgets';

/** One entry for each file of this folder. Its name is the address: "?widgets=buttons". */
const FAMILIES: Record<string, ComponentType> = {
  texts: TextWidgets,
  buttons: ButtonWidgets,
  boxes: BoxWidgets,
  pages: PageWidgets,
  folding: FoldingWidgets,
  pager: PagerWidgets,
  inputs: InputWidgets,
  choices: ChoiceWidgets,
  products: ProductWidgets,
  home: HomeWidgets,
};

/**
 * The keys are the codes passed to TranslationService and LabelStore; the values are shown as they
 * are, each in its own script.
 */
const LANGUAGES: Record<string, string> = {
  en: 'English',
  'zh-cht': '繁體中文',
  'zh-chs': '简体中文',
  ja: '日本語',
  th: 'ไทย',
};

interface GalleryState {
  family: string;
  language: string | null;
}

function readAddress() {
  // Where there is no location, as on a native platform, the query is empty and the defaults
  // apply: "texts" and "en". An unlisted family such as "?widgets=foo" also ends up at "texts".
  const query = new URLSearchParams(globalThis.location?.search);
  const family = query.get('widgets') ?? '';
  return {
    family: family in FAMILIES ? family : 'texts',
    language: query.get('language') ?? 'en',
  };
}

/**
 * Every widget in every state, for looking at while working on them. Opened with "?widgets", a
 * family and a language: "?widgets=boxes&language=th".
 */
export class WidgetGallery extends Component<object, GalleryState> {
  /**
   * Language stays null until its labels are in the store, which is what render waits for.
   */
  override state: GalleryState = { family: readAddress().family, language: null };

  override componentDidMount() {
    // Not awaited, so the fonts load alongside the labels without holding up the first render.
    void loadFonts();
    void this.chooseLanguage(readAddress().language);
  }

  /**
   * An arrow function, because it is passed as a callback and needs its own this. The state is set
   * last: that triggers the render, and the labels must already be in the store by then.
   */
  private chooseLanguage = async (language: string) => {
    const table = await TranslationService.fetch({ language });
    // Runs before the table is stored, with the English one at hand for labels that the fetched
    // table lacks.
    LabelStore.preventNullLabels(table, ENGLISH_TABLE);
    LabelStore.setLabel(table, language);
    this.setState({ language });
  };

  /**
   * Serves both rows. Languages have string values, which become the caption, so "ja" reads "日本語";
   * families have components as values, so their key is shown instead.
   */
  private renderChoices(
    names: Record<string, unknown>,
    chosen: string | null,
    choose: (name: string) => void,
  ) {
    return (
      <View style={styles.choices}>
        {Object.entries(names).map(([name, title]) => (
          <Pressable key={name} style={styles.choice} onPress={() => choose(name)}>
            <CvnText style={name === chosen && styles.chosen}>
              {typeof title === 'string' ? title : name}
            </CvnText>
          </Pressable>
        ))}
      </View>
    );
  }

  override render() {
    const { family, language } = this.state;
    if (!language) {
      return null;
    }
    const Family = FAMILIES[family];
    // Keyed by language, so a change of language mounts the family anew and its labels are looked
    // up again. This also resets what was typed or chosen, and makes the product and home families
    // fetch their content again.
    return (
      <View style={styles.page}>
        {this.renderChoices(FAMILIES, family, (name) => this.setState({ family: name }))}
        {this.renderChoices(LANGUAGES, language, this.chooseLanguage)}
        <ScrollView style={styles.page} contentContainerStyle={styles.content}>
          <Family key={language} />
        </ScrollView>
        <SystemDialogHost />
      </View>
    );
  }
}

/**
 * The content grows to at least the visible height. ChoiceWidgets needs this, as its frame is
 * positioned absolutely and adds no height of its own; without flexGrow it would collapse to the
 * bottom padding.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#ffffff' },
  content: { flexGrow: 1, paddingBottom: 60 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', borderBottomWidth: 1, borderColor: '#dddddd' },
  choice: { padding: 10 },
  chosen: { fontWeight: '900' },
});
