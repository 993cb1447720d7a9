import { useRouter } from 'expo-router';
import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { useLoyaltyEntry } from '@/domain/loyalty/useLoyaltyContent';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Icon } from '@/plinth/icons';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, usePressableState } from '@/plinth/theme';

interface BrandTexts {
  orderStatusPointsBannerTitle: string;
  orderStatusPointsBannerBody: string;
}

/** Announces the order's points, and leads to the rewards. */
export function OrderStatusLoyaltyPointsBanner() {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const router = useRouter();
  const row = useRef(null);
  const { isInteracting } = usePressableState(row);
  const { data } = useLoyaltyEntry<BrandTexts>();
  const title =
    data?.fields.orderStatusPointsBannerTitle ??
    formatMessage({ id: 'WcCgNT', defaultMessage: 'Your points are on the way!' });
  const body =
    data?.fields.orderStatusPointsBannerBody ??
    formatMessage({ id: '61UCrq', defaultMessage: "You'll see them in your account within 24h." });

  const openRewards = () => {
    track('order_status.ot-rewards-cta.press');
    router.dismissTo('/rewards');
  };

  return (
    <Pressable
      ref={row}
      role="button"
      accessibilityLabel={`${formatMessage({ id: 'LQfjH8', defaultMessage: 'Open loyalty home' })}: ${title} ${body}`}
      onPress={openRewards}
      style={({ pressed }) => [styles.row, (pressed || isInteracting) && styles.pressed]}
    >
      <View style={styles.texts}>
        <TitleText sizeMatch={['18']} style={styles.title}>
          {title}
        </TitleText>
        <BodyText sizeMatch={['14']} style={styles.body}>
          {body}
        </BodyText>
      </View>
      <Icon name="IconOtRewardSweetCorn" width={theme.spacing[6]} height={theme.spacing[6]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[4],
    padding: theme.spacing[4],
    borderRadius: theme.radius.large,
    backgroundColor: theme.colors.FOREST,
  },
  pressed: { backgroundColor: theme.colors.KALE },
  texts: { flex: 1, gap: theme.spacing[2] },
  title: { color: theme.colors.SWEET_CORN },
  body: { color: theme.colors.WHITE },
});
