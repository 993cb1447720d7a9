import { type PropsWithChildren, useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, type ScrollViewInstance, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import Animated, { type AnimatedRef, useAnimatedReaction, useScrollOffset } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { CUSTOM_NAVIGATION_HEADER_HEIGHT, CustomNavigationHeader } from '@/plinth/headers';
import { Icon } from '@/plinth/icons';
import { BodyText, DisplayText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { AppFooter, Main } from '@/ui/page/PageWrapper';

import { RefreshButton } from './LoyaltyInfoBenefits';
import { LOYALTY_PALETTES } from './LoyaltyReward';

type LoyaltyHomeContainerProps = PropsWithChildren<{
  availablePoints: number;
  isPremium: boolean;
  /** For scrolling to a place on the page. */
  scrollView: AnimatedRef<ScrollViewInstance>;
}>;

/** The page that scrolls. On phones, a header shows the points once those on the page have scrolled away. */
export function LoyaltyHomeContainer({ availablePoints, isPremium, scrollView, children }: LoyaltyHomeContainerProps) {
  const { formatMessage, formatNumber } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { top } = useSafeAreaInsets();
  const scrollOffsetSV = useScrollOffset(scrollView);
  const [isHeaderShown, setIsHeaderShown] = useState(false);

  useAnimatedReaction(
    () => scrollOffsetSV.get() >= CUSTOM_NAVIGATION_HEADER_HEIGHT,
    (isShown, wasShown) => {
      if (isShown !== (wasShown ?? false)) scheduleOnRN(setIsHeaderShown, isShown);
    },
  );

  return (
    <View style={styles.frame}>
      <Animated.ScrollView
        ref={scrollView}
        style={[styles.page, isPremium && LOYALTY_PALETTES.premiumBgColor]}
        contentContainerStyle={isXS && [styles.content, { paddingTop: top }]}
      >
        <Main style={isXS && styles.content}>{children}</Main>
        {!isXS && <AppFooter />}
      </Animated.ScrollView>
      {isXS && (
        <View aria-hidden={!isHeaderShown} style={[styles.header, !isHeaderShown && styles.untouchable]}>
          <CustomNavigationHeader.Container
            palette={isPremium ? 'dark-kale' : 'cream'}
            scrollOffsetSV={scrollOffsetSV}
            buttonsReservedSpace="none"
            pointerEvents={isHeaderShown ? 'auto' : 'none'}
          >
            <CustomNavigationHeader.Content scrollOffsetSV={scrollOffsetSV}>
              <DisplayText sizeMatch={['24']} style={[styles.headerText, isPremium && styles.cream]}>
                {formatMessage(
                  { id: 'uLwIys', defaultMessage: '{available_points} points' },
                  { available_points: formatNumber(availablePoints) },
                )}
              </DisplayText>
            </CustomNavigationHeader.Content>
          </CustomNavigationHeader.Container>
        </View>
      )}
    </View>
  );
}

interface LoyaltyHomeErrorStateProps {
  isLoading: boolean;
  refetch: () => void;
}

/** In place of the page while there is nothing to show. */
export function LoyaltyHomeErrorState({ isLoading, refetch }: LoyaltyHomeErrorStateProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Main style={[styles.error, !isXS && styles.middle]}>
        <View style={[styles.apology, isXS && styles.content]}>
          <View style={styles.mark}>
            <Icon name="IconOtRewardKaleFill" width={140} height={140} />
          </View>
          <TitleText role="heading" aria-level={1} sizeMatch={['24']} style={[styles.centered, styles.kale]}>
            {formatMessage({ id: 'Y0S8xu', defaultMessage: 'Rewards are taking longer than expected to load.' })}
          </TitleText>
          <View>
            <BodyText sizeMatch={['16']} numberOfLines={2} style={styles.centered}>
              {formatMessage({ id: 'Xq3FhY', defaultMessage: 'Please try again in a few moments.' })}
            </BodyText>
            <BodyText sizeMatch={['16']} numberOfLines={2} style={styles.centered}>
              {formatMessage({ id: 'Qanojr', defaultMessage: 'Thank you for your patience.' })}
            </BodyText>
          </View>
        </View>
        <RefreshButton size="large-wide" width={isXS ? '100%' : undefined} isLoading={isLoading} onPress={refetch}>
          {formatMessage({ id: '3QLY7m', defaultMessage: 'Refresh' })}
        </RefreshButton>
      </Main>
      {!isXS && <AppFooter />}
    </ScrollView>
  );
}

/** Small print under a page of the programme. */
export function LoyaltyHomeLegalDisclaimer({
  disclaimer,
  style,
}: {
  disclaimer: string;
  style?: StyleProp<TextStyle>;
}) {
  return (
    <BodyText sizeMatch={['12']} style={[styles.centered, styles.disclaimer, style]}>
      {disclaimer}
    </BodyText>
  );
}

const { colors, spacing } = theme;

const styles = StyleSheet.create({
  frame: { flex: 1 },
  page: { flex: 1, backgroundColor: colors.CREAM },
  content: { flexGrow: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  headerText: { textAlign: 'center' },
  cream: { color: colors.CREAM },
  kale: { color: colors.KALE },
  centered: { textAlign: 'center' },
  disclaimer: { marginTop: spacing[8] },
  error: { flexGrow: 1, alignItems: 'center', gap: spacing[6], padding: spacing[6] },
  middle: { justifyContent: 'center' },
  apology: { alignItems: 'center', justifyContent: 'center', gap: spacing[4] },
  mark: { width: 220, height: 220, alignItems: 'center', justifyContent: 'center' },
});
