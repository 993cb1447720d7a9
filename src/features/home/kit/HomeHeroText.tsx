/*
 * Draws the home screen's level 1 heading in the color it is given.
 */
import { StyleSheet } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import type { HomeTextProps } from './HomeEyebrowText';

export function HomeHeroText({ text, fontColor }: HomeTextProps) {
  return (
    <TitleText
      role="heading"
      aria-level={1}
      sizeMatch={['56', '56', '80', '120']}
      style={[styles.headline, { color: fontColor }]}
    >
      {text}
    </TitleText>
  );
}

/**
 * `textWrap` is a browser style, so it goes through `webOnlyStyles`. It evens out the lines, so
 * that a long headline doesn't end in a single word.
 */
const styles = StyleSheet.create({
  headline: { marginTop: theme.spacing[1], fontWeight: '300', ...webOnlyStyles({ textWrap: 'balance' }) },
});
