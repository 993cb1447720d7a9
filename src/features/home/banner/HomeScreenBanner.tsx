/*
 * Draws the home banner and fades it as it comes and goes. `HomeScreenBanner` turns the latest
 * order into a banner through `useHomeBannerInfo` and spreads the result into `HomeBanner`, which
 * draws one message and one button. Both read the breakpoint: the outer one to lay the banner over
 * the page on wider screens, the inner one to place the border and align the text.
 */
import { type Href, Link } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { FadeView } from '@/plinth/images';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import type { LastOrderInfo } from './lastOrder';
import { type HomeBannerInfo, useHomeBannerInfo } from './useHomeBannerInfo';

/** Shows the home screen's banner, which fades in and out. */
export function HomeScreenBanner({ lastOrder }: { lastOrder: LastOrderInfo }) {
  const banner = useHomeBannerInfo(lastOrder);
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <FadeView show={banner !== undefined} duration={500} style={[styles.layer, !isXS && styles.overPage]}>
      {banner && <HomeBanner {...banner} />}
      {/* On phones, the banner comes where the buttons above it were. */}
      <DoublePressGuard key={banner?.cta} />
    </FadeView>
  );
}

/** The banner is at the bottom on phones, and at the top of the page on wider screens. */
export function HomeBanner({ message, cta, deepLink, onPress }: HomeBannerInfo) {
  const { isXS } = useResponsive().currentBreakpoint;
  // Both branches below use this one button. A promotion's `onPress` only reports the tap, so the
  // link around the button has to do the navigating. Other banners have no `deepLink`, and their
  // `onPress` navigates by itself.
  const button = (
    <Button size="small" palette="outline" onPress={onPress}>
      {cta}
    </Button>
  );
  return (
    <View role="region" aria-label={message} style={[styles.strip, isXS ? styles.atBottom : styles.atTop]}>
      <BodyText sizeMatch={['16']} style={isXS && styles.message}>
        {message}
      </BodyText>
      {deepLink ? (
        <Link href={deepLink as Href} asChild>
          {button}
        </Link>
      ) : (
        button
      )}
    </View>
  );
}

const { colors, spacing, zIndex } = theme;

const styles = StyleSheet.create({
  layer: { zIndex: zIndex.fixed },
  overPage: { position: 'absolute', top: 0, left: 0, right: 0 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[4],
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[3],
    borderColor: colors.DARK_KALE,
    backgroundColor: colors.APP_BACKGROUND,
  },
  atBottom: { borderTopWidth: 1 },
  atTop: { justifyContent: 'center', borderBottomWidth: 1 },
  message: { flex: 1 },
});
