/*
 * Stacks a picture, a title and a text in one centred column; it keeps no state and takes its
 * words ready formatted from the caller.
 */
import { StyleSheet, View } from 'react-native';

import { Image, type ImageSource } from '@/plinth/images';
import { BodyText, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

export interface LocationResultsListInfoMessageProps {
  title?: string;
  text?: string;
  illustration: ImageSource;
  illustrationAriaLabel?: string;
}

export function LocationResultsListInfoMessageSM({
  title,
  text,
  illustration,
  illustrationAriaLabel = '',
}: LocationResultsListInfoMessageProps) {
  // Title and text are optional, yet both elements are rendered without them too. The illustration
  // is required, and without a label its alt text is empty.
  return (
    <View style={styles.column}>
      <Image source={illustration} alt={illustrationAriaLabel} contentFit="contain" style={styles.picture} />
      <TitleText size={6} style={styles.text}>
        {title}
      </TitleText>
      <BodyText style={styles.text}>{text}</BodyText>
    </View>
  );
}

/**
 * With contain the whole drawing fits in the 240 by 240 box at its own proportions, so one that
 * isn't square leaves part of the box bare.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: theme.spacing[2], padding: theme.spacing[4] },
  picture: { width: 240, height: 240 },
  text: { textAlign: 'center' },
});
