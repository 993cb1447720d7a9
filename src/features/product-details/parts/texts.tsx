/*
 * Holds the text styles of the dish page: title, section title, running text, label and the notice
 * for an unavailable dish. Title and running text are white unless the caller passes a colour, so
 * on a light ground they need one. The other parts have fixed colours.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/plinth/icons';
import { BodyText, type BodyTextProps } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

type TextProps = Pick<BodyTextProps, 'children'> & { color?: string };

/** The dish's name. */
export function ProductDetailsTitle({ color = theme.colors.WHITE, children }: TextProps) {
  // Both sizes go in through the style, together with the colour, so a caller can change the
  // colour but not the size.
  const size = useResponsive().match([styles.title, styles.wideTitle]);
  return (
    <BodyText role="heading" aria-level={1} sizeMatch={['30']} style={[size, { color }]}>
      {children}
    </BodyText>
  );
}

/**
 * This is a level 2 heading, below the dish's name at level 1, so that screen readers get a proper
 * outline.
 */
export function ProductDetailsSectionTitle({ children }: Pick<BodyTextProps, 'children'>) {
  return (
    <BodyText role="heading" aria-level={2} sizeMatch={['24']} style={styles.sectionTitle}>
      {children}
    </BodyText>
  );
}

export function ProductDetailsText({ color = theme.colors.WHITE, children }: TextProps) {
  return (
    <BodyText sizeMatch={['18']} style={{ color }}>
      {children}
    </BodyText>
  );
}

/** A word on a dark picture. */
export function ProductDetailsLabel({ children }: Pick<BodyTextProps, 'children'>) {
  // The label's box is only as wide as its word, because it aligns itself to the start instead of
  // stretching.
  return (
    <View style={styles.label}>
      <BodyText sizeMatch={['14']} style={styles.labelText}>
        {children}
      </BodyText>
    </View>
  );
}

/** Says why the dish has no price. */
export function ProductDetailsUnavailableProduct() {
  const { formatMessage } = useIntl();
  // The icon keeps its 16 points while the text beside it wraps.
  return (
    <View style={styles.notice}>
      <Icon name="IconInfo" width={16} height={16} color={theme.colors.CHARCOAL} style={styles.icon} />
      <BodyText sizeMatch={['14']} style={styles.noticeText}>
        {formatMessage({
          id: 'd5fhot',
          defaultMessage: 'This product isn’t available at this location right now — select another location to order.',
        })}
      </BodyText>
    </View>
  );
}

/**
 * Line height is 1.1 times the font size and letter spacing minus one percent of it: 36 gives 39.6
 * and -0.36, 48 gives 52.8 and -0.48. Change the three together.
 */
const styles = StyleSheet.create({
  title: { fontSize: 36, lineHeight: 39.6, letterSpacing: -0.36 },
  wideTitle: { fontSize: 48, lineHeight: 52.8, letterSpacing: -0.48 },
  sectionTitle: { marginBottom: theme.spacing[4], color: theme.colors.KALE },
  label: {
    alignSelf: 'flex-start',
    paddingVertical: theme.spacing[1],
    paddingHorizontal: theme.spacing[3],
    borderRadius: theme.radius.xlarge,
    backgroundColor: theme.colors.OPACITY.WHITE.LIGHT,
  },
  labelText: { color: theme.colors.WHITE },
  notice: { flexDirection: 'row', gap: theme.spacing[2] },
  icon: { flexShrink: 0, marginTop: 2 },
  noticeText: { flexShrink: 1, color: theme.colors.CHARCOAL },
});
