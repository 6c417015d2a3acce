/*
 * Lays out a step's scrollable form with a failure footer and a row of two buttons beneath it, and
 * puts a loading indicator in place of all that until the step is focused. The component keeps no
 * state of its own: focus, failure, both buttons and the form come from the calling screen.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ApiError } from '../../../core/common/types/ApiError';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { AwareKbScrollView } from '../../../ui/scrolling/AwareKbScrollView';
import { FailureFooter } from '../../../ui/states/FailureFooter';
import { LoadingIndicator } from '../../../ui/states/LoadingIndicator';
import { ReturnStyleFactory } from './ReturnStyleFactory';

/**
 * `labelKey` looks up the button's text and is also its React key, so the two buttons of a page
 * need different ones.
 */
interface StepButton {
  labelKey: string;
  onPress: () => void;
}

interface ReturnStepPageProps {
  /** The screen has had its first focus. */
  focused: boolean;
  isActiveScene: () => boolean;
  back: StepButton;
  next: StepButton;
  /** Why the step's request led nowhere. */
  failure?: ApiError;
  children: ReactNode;
}

/** One step of a return: its form, above the way back and the way on. */
export function ReturnStepPage(props: ReturnStepPageProps) {
  const { focused, isActiveScene, back, next, failure, children } = props;
  const table = ReturnStyleFactory.getStyle();
  // Until then `children` isn't mounted, so the form's effects and local state begin with the
  // first focus.
  if (!focused) {
    return <LoadingIndicator visible />;
  }
  return (
    <>
      <AwareKbScrollView isActiveScene={isActiveScene}>
        <View style={table.column}>{children}</View>
      </AwareKbScrollView>
      <FailureFooter failure={failure} />
      <View style={table.buttons.styles}>
        {[back, next].map((button) => (
          <CvnCtaButton
            key={button.labelKey}
            type={button === next ? CvnCtaButton.type.black : CvnCtaButton.type.white}
            buttonText={LabelStore.getLabelWithKey(button.labelKey)}
            buttonStyle={table.buttons.button}
            onPress={button.onPress}
          />
        ))}
      </View>
    </>
  );
}
