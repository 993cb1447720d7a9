/*
 * Draws a title with a subtitle below it, leaving out whichever is missing or empty. The block
 * itself is drawn even when both are.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { BodyText, DisplayText } from '../text/texts';
import { SIZES } from '../theme/sizes';

export type MobileHeaderProps = {
  title?: string;
  subtitle?: string;
  /**
   * With "cart", the texts become "cart.title" and "cart.subtitle". Without it the block falls
   * back to its own ID, but the texts get none unless theirs are passed.
   */
  testID?: string;
  /** The default is the block's `testID` with ".title" or ".subtitle". */
  titleTestID?: string;
  subtitleTestID?: string;
  style?: StyleProp<ViewStyle>;
};

/** The heading at the top of a narrow screen. */
export function MobileHeader({ title, subtitle, testID, titleTestID, subtitleTestID, style }: MobileHeaderProps) {
  return (
    <View testID={testID ?? 'ot-mobile-header'} style={[styles.block, style]}>
      {title ? (
        <DisplayText
          role="heading"
          size={3}
          testID={titleTestID ?? (testID && `${testID}.title`)}
          style={[styles.title, !subtitle && styles.last]}
        >
          {title}
        </DisplayText>
      ) : null}
      {subtitle ? (
        <BodyText
          size={4}
          testID={subtitleTestID ?? (testID && `${testID}.subtitle`)}
          style={[styles.subtitle, styles.last]}
        >
          {subtitle}
        </BodyText>
      ) : null}
    </View>
  );
}

/**
 * The bottom margin goes to the last text drawn: the title has it when it stands alone, and hands
 * it to the subtitle otherwise.
 */
const styles = StyleSheet.create({
  block: { paddingTop: SIZES[1] },
  title: { fontSize: 32, lineHeight: 36, paddingVertical: SIZES[2] },
  subtitle: { paddingVertical: SIZES[2] },
  last: { marginBottom: SIZES[6] },
});
