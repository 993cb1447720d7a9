import { useState } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { PointsReward } from '@/domain/loyalty/loyaltyProfile';
import { Button, type ButtonProps } from '@/plinth/buttons';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { LoadingAnimation } from '@/plinth/loading';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

interface LoyaltyInfoBenefitsProps {
  loyaltyInfoBenefits: readonly PointsReward[];
  /** With this, each row shows whether the customer can afford the reward. */
  availablePoints?: number;
  palette?: 'cream' | 'oatmeal';
  isLoading?: boolean;
  hasError?: boolean;
  refetch: () => void;
  disclaimer?: string;
  disclaimerPosition?: 'inside' | 'outside';
  /** The style of the box. */
  style?: StyleProp<ViewStyle>;
  /** The style of the box and the disclaimer below it. */
  outerContainerStyle?: StyleProp<ViewStyle>;
}

/** The rewards that points can buy, with their prices. */
export function LoyaltyInfoBenefits({
  loyaltyInfoBenefits,
  availablePoints,
  palette = 'cream',
  isLoading = false,
  hasError = false,
  refetch,
  disclaimer,
  disclaimerPosition = 'outside',
  style,
  outerContainerStyle,
}: LoyaltyInfoBenefitsProps) {
  const { formatMessage } = useIntl();
  const presses = useState(0);
  const isEmpty = loyaltyInfoBenefits.length === 0;
  if (hasError || (isEmpty && !isLoading)) {
    return (
      <View style={styles.error}>
        <BodyText sizeMatch={['22']} style={styles.centered}>
          {formatMessage({
            id: 'a9fVIc',
            defaultMessage: 'Points are taking longer than expected to load. Please try again in a few moments.',
          })}
        </BodyText>
        <RefreshButton size="large-wide" presses={presses} isLoading={isLoading} onPress={refetch}>
          {formatMessage({ id: 'JFICG9', defaultMessage: 'Refresh' })}
        </RefreshButton>
      </View>
    );
  }

  const note = disclaimer ? (
    <BodyText sizeMatch={['14']} style={[styles.centered, styles.disclaimer]}>
      {disclaimer}
    </BodyText>
  ) : null;
  return (
    <View style={[styles.frame, outerContainerStyle]}>
      <View style={[styles.box, palette === 'oatmeal' && styles.oatmeal, style]}>
        {isEmpty && <LoadingAnimation size="small" />}
        {loyaltyInfoBenefits.map((reward) => (
          <BenefitRow key={reward.id} {...reward} availablePoints={availablePoints} />
        ))}
        {disclaimerPosition === 'inside' && note}
      </View>
      {disclaimerPosition === 'outside' && note}
    </View>
  );
}

const MAX_REFRESHES = 5;

interface RefreshButtonProps extends Omit<ButtonProps, 'onPress'> {
  /** The state that counts the presses. Pass it where the button goes while the data loads, or it would never run out. */
  presses?: [number, (count: number) => void];
  onPress: () => void;
}

/** A button that loads the data again. After five tries, it stops offering that. */
export function RefreshButton({ presses, isLoading = false, onPress, ...props }: RefreshButtonProps) {
  const ownPresses = useState(0);
  const [pressesCount, setPressesCount] = presses ?? ownPresses;
  const isOffered = pressesCount < MAX_REFRESHES || isLoading;
  const button = useReturnedFocus(isOffered);
  if (!isOffered) return null;
  const refresh = () => {
    setPressesCount(pressesCount + 1);
    onPress();
  };
  return <Button ref={button} palette="spinachMuted" {...props} isLoading={isLoading} onPress={refresh} />;
}

type BenefitRowProps = Pick<PointsReward, 'points' | 'name' | 'assetUrl'> & { availablePoints?: number };

const pictureConfig = [{ crop: 'crop', height: 0.6, width: 0.6 }, { width: 60 }] as const;

function BenefitRow({ points, name, assetUrl, availablePoints }: BenefitRowProps) {
  const { formatMessage } = useIntl();
  const isPriceOnly = availablePoints === undefined;
  const isUnlocked = !isPriceOnly && availablePoints > 0 && points != null && availablePoints >= points;
  const isLocked = !isPriceOnly && !isUnlocked;
  return (
    <View style={styles.row}>
      <View style={[styles.price, !isPriceOnly && styles.pill, isUnlocked && styles.unlocked]}>
        <BodyText
          bold
          sizeMatch={['12']}
          style={[styles.centered, isLocked && styles.lockedPrice, isUnlocked && styles.unlockedPrice]}
        >
          {points == null ? '' : String(points)}
        </BodyText>
      </View>
      <FallbackImage
        baseUrl={assetUrl}
        defaultImage={IllusEmpty_2}
        cloudinaryConfig={pictureConfig}
        resizeMode="contain"
        alt={formatMessage({ id: 'B/L2bb', defaultMessage: 'Loyalty reward' })}
        style={[styles.picture, isLocked && styles.lockedPicture]}
      />
      <BodyText sizeMatch={['16']} style={[styles.name, isLocked && styles.lockedName]}>
        {name}
      </BodyText>
    </View>
  );
}

const { colors, spacing, radius } = theme;

const styles = StyleSheet.create({
  error: { alignItems: 'center', gap: spacing[6], marginTop: spacing[16] },
  centered: { textAlign: 'center' },
  frame: { gap: spacing[4], marginTop: spacing[18] },
  box: {
    gap: spacing[4],
    minHeight: spacing[24],
    padding: spacing[6],
    borderWidth: 1,
    borderColor: colors.KALE,
    borderRadius: radius.medium,
    backgroundColor: colors.CREAM,
  },
  oatmeal: { backgroundColor: colors.OATMEAL },
  disclaimer: { color: colors.OPACITY.DARK_KALE.DARKER },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing[4] },
  price: { minWidth: 50, backgroundColor: colors.CREAM },
  pill: {
    justifyContent: 'center',
    height: 24,
    paddingHorizontal: spacing[2],
    borderWidth: 1,
    borderColor: colors.BASIL,
    borderRadius: radius['3xLarge'],
  },
  unlocked: { backgroundColor: colors.BASIL },
  lockedPrice: { color: colors.BASIL },
  unlockedPrice: { color: colors.CREAM },
  picture: { width: 60, height: 60 },
  lockedPicture: { opacity: 0.8 },
  name: { flex: 1, color: colors.BLACK },
  lockedName: { color: colors.CHARCOAL },
});
