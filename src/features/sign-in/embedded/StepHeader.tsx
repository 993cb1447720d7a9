import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText, type BodyTextProps, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import {
  JOIN_OR_SIGN_IN_SCREEN_BODY_MAX_FONT_SIZE_MULTIPLIER,
  JOIN_OR_SIGN_IN_SCREEN_TITLE_MAX_FONT_SIZE_MULTIPLIER,
} from './textSizeLimits';

/** The text below the title, or a part of it. */
export function StepText(props: BodyTextProps) {
  return (
    <BodyText
      sizeMatch={['14', '16']}
      maxFontSizeMultiplier={JOIN_OR_SIGN_IN_SCREEN_BODY_MAX_FONT_SIZE_MULTIPLIER}
      {...props}
    />
  );
}

/** What a step of the sign-in asks for. It is read out when it changes, for the page below changes by itself. */
export function StepHeader({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View aria-live="polite" style={styles.header}>
      <TitleText
        role="heading"
        aria-level={1}
        sizeMatch={['32', '48']}
        maxFontSizeMultiplier={JOIN_OR_SIGN_IN_SCREEN_TITLE_MAX_FONT_SIZE_MULTIPLIER}
      >
        {title}
      </TitleText>
      <StepText>{children}</StepText>
    </View>
  );
}

const styles = StyleSheet.create({ header: { gap: theme.spacing[4] } });
