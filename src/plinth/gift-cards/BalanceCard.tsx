/*
 * Sets an illustration beside a title and a balance. While loading, a placeholder stands in for
 * the balance only, so the title and the picture are there from the start.
 */
import { StyleSheet, View } from 'react-native';

import { Image } from '../images/Image';
import type { ImageSource } from '../images/ImageSource';
import { LoadingPlaceholder } from '../loading/LoadingPlaceholder';
import { BodyText, DisplayText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

export type BalanceCardProps = {
  /**
   * Also the alternative text of the illustration.
   */
  title: string;
  /** The balance as a formatted text. */
  balance: string;
  /**
   * Fitted whole into a square of 110, so a picture of another shape is not cropped.
   */
  illustrationSource: ImageSource;
  /**
   * While true, `balance` is not shown and may be empty.
   */
  isLoading?: boolean;
};

/** Shows the guest's balance. */
export function BalanceCard({ title, balance, illustrationSource, isLoading = false }: BalanceCardProps) {
  // The balance ignores the system's text size, with a multiplier of 1; the title sets no such
  // limit here.
  return (
    <View style={styles.card}>
      <Image source={illustrationSource} alt={title} contentFit="contain" style={styles.illustration} />
      <View style={styles.texts}>
        <BodyText sizeMatch={['18']}>{title}</BodyText>
        <View style={styles.balance}>
          {isLoading ? (
            <LoadingPlaceholder rowHeight={36} palette="lightestGreen" style={styles.placeholder} />
          ) : (
            <DisplayText sizeMatch={['32']} maxFontSizeMultiplier={1}>
              {balance}
            </DisplayText>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The balance's area is at least 110 wide, more than the placeholder's 100, so a short amount that
 * replaces it needn't widen the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    // A long balance or a large text goes below the illustration.
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SIZES[4],
    padding: SIZES[10],
    borderRadius: RADIUS.medium,
    backgroundColor: COLORS.CUCUMBER,
    ...ELEVATIONS[3],
  },
  illustration: { width: 110, height: 110 },
  texts: { flexShrink: 1 },
  balance: { minWidth: 110 },
  placeholder: { width: 100 },
});
