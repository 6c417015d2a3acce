/*
 * Shows the refund methods handed over by the previous step as a group of radio cards and passes
 * the chosen one on to the collection step. Only the name of the chosen method is kept in state;
 * the full method is looked up again when the member continues. If that finds nothing, the page
 * shows an error at its caption instead of moving on.
 */
import { createRef } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { HighlightBox } from '../../ui/buttons/HighlightBox';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { RefundMethodCard } from './components/RefundMethodCard';
import { ReturnStepCaption } from './components/ReturnStepCaption';
import { ReturnStepPage } from './components/ReturnStepPage';
import { ReturnStyleFactory } from './components/ReturnStyleFactory';

const { getLabelWithKey } = LabelStore;
/** The same in every language. */
const TITLE = 'REFUND METHOD';

interface RefundMethodState {
  focused: boolean;
  /** A `MethodName`. Even a single method is the member's to choose. */
  selected: string | undefined;
  /**
   * Set by a failed attempt to continue and cleared by choosing a card.
   */
  isShowError: boolean;
}

/** The second step of a return: where the money goes. */
export class RefundMethodScreen extends Screen<ScreenProps<'refundMethod'>, RefundMethodState>(
  'refundMethod',
) {
  override state: RefundMethodState = { focused: false, selected: '', isShowError: false };

  /**
   * Where the page scrolls when no method is chosen, because the error is drawn in this caption.
   */
  private caption = createRef<View>();

  componentDidFocus() {
    this.setState({ focused: true });
  }

  private goOn = () => {
    const { refundMethods, returnInfo, requestReturnData, navigator } = this.props;
    // Methods are told apart by `MethodName` alone, so the names have to be unique: of two equal
    // ones, `find` would take the first. The whole object travels on, since the next step builds
    // the request from it.
    const refundMethod = refundMethods.find(({ MethodName }) => MethodName === this.state.selected);
    if (refundMethod) {
      navigator.go({ name: 'arrangeCollection', returnInfo, requestReturnData, refundMethod });
    } else {
      this.setState({ isShowError: true });
      this.navScene?._scrollToRef(this.caption.current);
    }
  };

  override render() {
    const { navigator, refundMethods } = this.props;
    const { focused, isShowError } = this.state;
    const error = getLabelWithKey('ReturnGeneral-PleaseSelectRefundMethod');
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('refundMethod', {
          title: getLabelWithKey('RefundMethodScreen-RETURN'),
          onBackPress: navigator.back,
        })}
        extraStyle={ReturnStyleFactory.getStyle().page}
      >
        <ReturnStepPage
          focused={focused}
          isActiveScene={() => this._isActiveScene()}
          back={{ labelKey: 'ReturnItemScreen-BACK', onPress: navigator.back }}
          next={{ labelKey: 'ReturnItemScreen-NEXT', onPress: this.goOn }}
        >
          <ReturnStepCaption
            ref={this.caption}
            step={2}
            title={TITLE}
            description={getLabelWithKey('ReturnGeneral-SelectRefundMethod')}
            error={isShowError ? error : undefined}
          />
          {refundMethods.length > 0 && this.renderMethods()}
        </ReturnStepPage>
      </NavScene>
    );
  }

  /**
   * The highlight and `aria-checked` use the same comparison, so what is seen and what a screen
   * reader announces agree. Pressing a card a second time keeps it chosen; there is no way to
   * deselect.
   */
  private renderMethods() {
    const { selected } = this.state;
    return (
      <View style={ReturnStyleFactory.getStyle().cards} role="radiogroup">
        {this.props.refundMethods.map((method, index) => (
          <TouchSurface
            key={index}
            onPress={() => this.setState({ selected: method.MethodName, isShowError: false })}
            role="radio"
            aria-checked={method.MethodName === selected}
          >
            <HighlightBox highlight={method.MethodName === selected}>
              <RefundMethodCard refundMethod={method} />
            </HighlightBox>
          </TouchSurface>
        ))}
      </View>
    );
  }
}
