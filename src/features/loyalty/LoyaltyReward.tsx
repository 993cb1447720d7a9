import { differenceInHours } from 'date-fns/differenceInHours';
import { format } from 'date-fns/format';
import { isAfter } from 'date-fns/isAfter';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { FormattedMessage, useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useAppState } from '@/device/useAppState';
import { useNow } from '@/device/useNow';
import { Button, type ButtonProps } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { IllusLoyaltyBloom } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { TextLinkify } from '@/plinth/links';
import { LoadingPlaceholder } from '@/plinth/loading';
import { BodyText, DisplayText, LabelText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { PageWrapperSafeAreaView } from '@/ui/page/PageWrapper';

const messages = {
  points: { id: 'PBE9NK', defaultMessage: '{points} points' },
  pointsToUnlock: { id: 'Ka53WE', defaultMessage: '{points}pts to unlock' },
  expiration: { id: 'VFZ64I', defaultMessage: 'Valid through {expiration}' },
  picture: { id: 'ztnQ3J', defaultMessage: 'Reward' },
  applyLabel: { id: 'bfssQz', defaultMessage: 'Apply reward: {title}' },
  removeLabel: { id: 'htPRt5', defaultMessage: 'Remove reward: {title}' },
  apply: { id: 'bzyqAL', defaultMessage: 'Apply' },
  applied: { id: 's19eOj', defaultMessage: 'Applied' },
  useAgain: { id: 'gTH2Dm', defaultMessage: 'Use again in {date} hrs' },
  startOrder: { id: '+fBYId', defaultMessage: 'Start order' },
  inStoreOnly: { id: 'JlR+LJ', defaultMessage: 'In-store only' },
  showTerms: { id: 'IB+xSJ', defaultMessage: 'Show terms for this reward' },
  useBy: { id: '9x0rLS', defaultMessage: 'Use by {expiration}' },
};

/** Formats the date. A date without a time is that day in every zone. */
function formatExpiration(date: string | null | undefined): string | undefined {
  const expiration = date ? parseISO(date) : undefined;
  return expiration && isValid(expiration) ? format(expiration, 'MMM d') : undefined;
}

interface LoyaltyRewardProps {
  id: string;
  title?: string;
  /** The price in points; an earned reward has none. */
  points?: number | null;
  expirationDate?: string | null;
  /** The brand's text for the date, with "{expiration}" in its place. */
  expirationDateLabel?: string;
  /** When the reward can be used again. */
  redeemableAt?: string | null;
  imageUrl?: string | null;
  size?: 'md' | 'lg';
  startOrderPalette?: ButtonProps['palette'];
  showPointsToUnlock?: boolean;
  isApplied?: boolean;
  isLoading?: boolean;
  isDisabled?: boolean;
  isInStoreOnly?: boolean;
  isDarkerBackgroundEnabled?: boolean;
  onShowTerms?: () => void;
  onStartOrder?: () => void;
  /** Adds the reward to the order, or removes it. */
  onPress?: (id: string) => void;
  style?: StyleProp<ViewStyle>;
}

const LONG_TITLE = 30;

const PICTURE_WIDTH = 100;

const CARD_HEIGHT = 140;

const cardWidths = { md: 310, lg: 350 } as const;

const pictureConfig = [{ crop: 'crop', height: 0.6, width: 0.6 }, { height: 140 }] as const;

/** A reward of the loyalty programme. Each callback that the caller passes adds a control. */
export function LoyaltyReward({
  id,
  title = '',
  points,
  expirationDate,
  expirationDateLabel,
  redeemableAt,
  imageUrl,
  size = 'md',
  startOrderPalette = 'secondary',
  showPointsToUnlock = false,
  isApplied = false,
  isLoading = false,
  isDisabled = false,
  isInStoreOnly = false,
  isDarkerBackgroundEnabled = true,
  onShowTerms,
  onStartOrder,
  onPress,
  style,
}: LoyaltyRewardProps) {
  const { formatMessage } = useIntl();
  const expiration = formatExpiration(expirationDate);
  const detailSize = [size === 'lg' ? '16' : '14'] as const;
  return (
    <View
      style={[
        styles.card,
        { width: cardWidths[size] },
        isDarkerBackgroundEnabled && (isLoading || isDisabled) && styles.darker,
        style,
      ]}
    >
      <View style={styles.frame}>
        <FallbackImage
          baseUrl={imageUrl}
          defaultImage={IllusLoyaltyBloom}
          cloudinaryConfig={pictureConfig}
          resizeMode={imageUrl && points ? 'contain' : 'cover'}
          alt={formatMessage(messages.picture)}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={styles.info}>
        <View style={styles.texts}>
          <View style={styles.titleRow}>
            <TitleText
              bold
              sizeMatch={[title.length > LONG_TITLE ? '14' : '18']}
              numberOfLines={3}
              style={styles.title}
            >
              {title}
            </TitleText>
            {onShowTerms && (
              <IconLink
                name="IconInfo"
                iconSize={16}
                width={16}
                height={16}
                disabled={isDisabled}
                accessibilityLabel={formatMessage(messages.showTerms)}
                onPress={() => onShowTerms()}
              />
            )}
          </View>
          {points ? (
            <BodyText sizeMatch={detailSize} style={styles.detail}>
              {formatMessage(messages.points, { points: String(points) })}
            </BodyText>
          ) : null}
          {expiration && (
            <BodyText sizeMatch={detailSize} style={styles.detail}>
              {expirationDateLabel?.replaceAll('{expiration}', expiration) ??
                formatMessage(messages.expiration, { expiration })}
            </BodyText>
          )}
        </View>
        {isInStoreOnly && (
          <LabelText sizeMatch={['12']} style={styles.tag}>
            {formatMessage(messages.inStoreOnly)}
          </LabelText>
        )}
        {showPointsToUnlock && (
          <View style={styles.pill}>
            <BodyText sizeMatch={['18']} style={styles.pillText}>
              {formatMessage(messages.pointsToUnlock, { points: String(points ?? 0) })}
            </BodyText>
          </View>
        )}
        {onStartOrder && (
          <Button
            size="large-wide"
            palette={startOrderPalette}
            disabled={isDisabled}
            onPress={() => onStartOrder()}
            style={styles.startOrder}
          >
            {formatMessage(messages.startOrder)}
          </Button>
        )}
        {onPress && (
          <ApplyCta {...{ size, redeemableAt, title, isApplied, isLoading, isDisabled }} onPress={() => onPress(id)} />
        )}
      </View>
    </View>
  );
}

/** Keeps the place of a card that is still loading. */
export function LoyaltyRewardSkeleton({ size = 'md' }: Pick<LoyaltyRewardProps, 'size'>) {
  return (
    <LoadingPlaceholder rowHeight={CARD_HEIGHT} palette="cream" style={{ width: cardWidths[size], maxWidth: '100%' }} />
  );
}

type ApplyCtaProps = Required<Pick<LoyaltyRewardProps, 'size' | 'title' | 'isApplied' | 'isLoading' | 'isDisabled'>> &
  Pick<LoyaltyRewardProps, 'redeemableAt'> & { onPress: () => void };

function ApplyCta({ size, redeemableAt, title, isApplied, isLoading, isDisabled, onPress }: ApplyCtaProps) {
  const { formatMessage } = useIntl();
  const now = useNow(useAppState() === 'active', 60_000);
  if (redeemableAt && isAfter(redeemableAt, now)) {
    const date = differenceInHours(redeemableAt, now);
    return (
      <LabelText sizeMatch={['14']} style={styles.detail}>
        {formatMessage(messages.useAgain, { date })}
      </LabelText>
    );
  }
  return (
    <Button
      size="large-wide"
      palette={isApplied ? 'spinach' : 'spinachMuted'}
      width={size === 'lg' ? '100%' : undefined}
      isLoading={isLoading}
      // The button is locked while the order changes. `disabled` would take the keyboard's focus away.
      ariaDisabled={isDisabled}
      accessibilityLabel={formatMessage(isApplied ? messages.removeLabel : messages.applyLabel, { title })}
      onPress={isDisabled ? undefined : onPress}
      style={applyStyles[size]}
    >
      {formatMessage(isApplied ? messages.applied : messages.apply)}
    </Button>
  );
}

interface LoyaltyRewardTermsProps {
  title: string;
  terms?: string | null;
  expirationDate?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** Explains until when a reward can be used, and how. */
export function LoyaltyRewardTerms({ title, terms, expirationDate, style }: LoyaltyRewardTermsProps) {
  const paddingHorizontal = useResponsive().match([theme.spacing[4], theme.spacing[6]]);
  const expiration = formatExpiration(expirationDate);
  return (
    <PageWrapperSafeAreaView edges={['bottom']} style={[styles.terms, { paddingHorizontal }, style]}>
      <DisplayText sizeMatch={['24']}>{title}</DisplayText>
      {expiration && (
        <BodyText sizeMatch={['12']} style={styles.detail}>
          <FormattedMessage {...messages.useBy} values={{ expiration }} />
        </BodyText>
      )}
      <BodyText sizeMatch={['16']}>
        <TextLinkify>{terms ?? ''}</TextLinkify>
      </BodyText>
    </PageWrapperSafeAreaView>
  );
}

const { colors, spacing, radius } = theme;

const applyStyles = StyleSheet.create({
  md: { height: 32, paddingHorizontal: spacing[6] },
  lg: { height: 48, paddingHorizontal: spacing[2] },
});

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    flexDirection: 'row',
    minHeight: CARD_HEIGHT,
    borderRadius: radius.large,
    borderWidth: 1,
    borderColor: colors.DARK_KALE,
    backgroundColor: colors.OATMEAL,
  },
  darker: { backgroundColor: colors.LIGHT },
  frame: {
    width: PICTURE_WIDTH,
    overflow: 'hidden',
    borderTopLeftRadius: radius.large - 1,
    borderBottomLeftRadius: radius.large - 1,
    borderRightWidth: 1,
    borderRightColor: colors.DARK_KALE,
  },
  info: {
    flex: 1,
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: spacing[2],
    padding: spacing[4],
  },
  texts: { alignSelf: 'stretch', gap: spacing[1] },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing[2] },
  title: { flex: 1, color: colors.KALE },
  detail: { color: colors.CHARCOAL },
  tag: {
    paddingVertical: spacing[1],
    paddingHorizontal: spacing[2],
    borderWidth: 1,
    borderColor: colors.CHARCOAL,
    borderRadius: radius.medium,
    color: colors.CHARCOAL,
  },
  pill: {
    paddingHorizontal: spacing[4],
    borderWidth: 1,
    borderColor: colors.KALE,
    borderRadius: radius.xxlarge,
    backgroundColor: colors.WHITE,
  },
  pillText: { lineHeight: 30, color: colors.KALE },
  startOrder: { height: 32, paddingHorizontal: spacing[4] },
  terms: { gap: spacing[2], paddingBottom: spacing[10] },
});

/** The colors of the programme's screens for premium members. */
export const LOYALTY_PALETTES = StyleSheet.create({
  premiumBgColor: { backgroundColor: colors.BLACK },
  premiumFgColor: { color: colors.WHITE },
});
