/*
 * Lays out the app's main button in its types, sizes and special cases, followed by a bar of
 * highlight cells in their four states. Everything is static except two tap counters, which make
 * the button's lock time visible. The types come from the button's own table, while the cell
 * states are listed by hand.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Colors } from '../../App/core/common/styleTokens';
import { LabelStore } from '../../App/localisation/LabelStore';
import { CvnCtaButton } from '../../App/ui/buttons/CvnCtaButton';
import { CvnText } from '../../App/ui/text/CvnText';
import { HighlightButtonStyleFactory } from '../../App/ui/buttons/HighlightButtonStyleFactory';
import { Sample } from './Sample';

/** Taps within the lock time don't count. */
function TapCounter({ lock }: { lock?: number }) {
  // The count is the button's text, so a tap that the lock swallows shows as a number that stays
  // put. With no `lock` given, the button gets undefined and uses its own lock time.
  const [count, setCount] = useState(0);
  return (
    <CvnCtaButton
      type={CvnCtaButton.type.black}
      buttonText={`${count}`}
      buttonStyle={{ height: 44 }}
      clickLockTime={lock}
      onPress={() => setCount(count + 1)}
    />
  );
}

export function ButtonWidgets() {
  const label = LabelStore.getLabelWithKey;
  const bar = HighlightButtonStyleFactory.getStyle();
  // The keys give the cells and their order from left to right; the loop below looks up styles by
  // these names, so each except 'normal' must exist in `bar.tabBarCell`.
  const cells = { normal: undefined, active: 1, goldActive: 1, disabled: 1 };
  // Walking the button's type table gives each type its three sizes, and a type added there
  // appears here by itself.
  return (
    <>
      {Object.entries(CvnCtaButton.type).map(([name, type]) => (
        <Sample key={name} name={`CvnCtaButton: ${name}; 44 high; compact`}>
          <CvnCtaButton type={type} buttonText={label('cartScreen-startShopping')} />
          <View style={{ height: 10 }} />
          <CvnCtaButton
            type={type}
            buttonText={label('cartScreen-startShopping')}
            buttonStyle={{ height: 44 }}
          />
          <View style={{ height: 10 }} />
          <CvnCtaButton type={type} smallStyle buttonText={label('cartScreen-startShopping')} />
        </Sample>
      ))}
      <Sample name="CvnCtaButton: padlock">
        <CvnCtaButton
          type={CvnCtaButton.type.pureBlack}
          buttonImage="lock"
          buttonText={label('checkoutScreen-confirmAndPay')}
          buttonStyle={{ height: 48 }}
        />
      </Sample>
      <Sample name="CvnCtaButton: two lines">
        <CvnCtaButton
          type={CvnCtaButton.type.gold}
          buttonText={label('cartScreen-startShopping')}
          secondLineText={label('cartScreen-giftCard-fieldDesc')}
        />
      </Sample>
      <Sample name="CvnCtaButton: too long for its line">
        <CvnCtaButton buttonText={label('cartScreen-IncompleteOrderHint')} />
      </Sample>
      <Sample name="CvnCtaButton: disabled, greyed by the caller">
        <CvnCtaButton
          type={CvnCtaButton.type.black}
          buttonDisabled
          buttonStyle={[Colors._lightGrey, { height: 44 }]}
          buttonText={label('cartScreen-startShopping')}
        />
      </Sample>
      <Sample name="CvnCtaButton: counts taps, locked for 2000 ms and for 100 ms">
        <TapCounter />
        <TapCounter lock={100} />
      </Sample>
      <Sample name="HighlightButtonStyleFactory: normal, active, gold, disabled" isWide>
        <View style={bar.tabBar.styles}>
          {(Object.keys(cells) as (keyof typeof cells)[]).map((name) => {
            // 'normal' is the base style alone, so it has no entry to look up.
            const cell = name === 'normal' ? undefined : bar.tabBarCell[name].styles;
            // Disabled text has a style of its own, while 'active' and 'goldActive' share the
            // active one and differ in their cells only. For 'normal' this gives false, which a
            // style array skips.
            const text =
              name === 'disabled'
                ? bar.tabBarCellText.disabled.styles
                : name !== 'normal' && bar.tabBarCellText.active.styles;
            // The state's style comes second in the array and so wins over the base where both set
            // the same property.
            return (
              <View key={name} style={[bar.tabBarCell.styles, cell]}>
                <CvnText style={[bar.tabBarCellText.styles, text]}>{label('common-ok')}</CvnText>
              </View>
            );
          })}
        </View>
      </Sample>
    </>
  );
}
