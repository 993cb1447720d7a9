/*
 * Shows the header components with fixed sample data, grouped under titles. There is one small
 * scrolling screen for each palette and one for the gradient, followed by headings, shadows,
 * progress bars and a running line. Each `Screen` owns the scroll offset of its own content and
 * hands it to `renderHeader`, so a header reacts only to the screen it sits in. The only React
 * state here pauses the running line.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedRef, useScrollOffset } from 'react-native-reanimated';

import { Button } from '../buttons/Button';
import { Specimen, Specimens } from '../gallery/Specimens';
import { pictureOf } from '../images/ImageSource';
import { BodyText, TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { CustomNavigationHeader } from './CustomNavigationHeader';
import { type HeaderPalette, headerPalettes } from './CustomNavigationHeaderContainer';
import { MobileHeader } from './MobileHeader';
import { ProgressBar } from './ProgressBar';
import { RunningLine } from './RunningLine';
import { ShadowDivider } from './ShadowDivider';

export const title = 'Headers';

/**
 * The names double as React keys, both in the screens and in the running line, so they must stay
 * distinct.
 */
const dishes = ['Orchard frost', 'Ember and root', 'Golden hour', 'North pier', 'Little anchovy', 'Island noon'];
/**
 * One completed stage and two open ones show both states, and the last label is longer to show how
 * such a text fits.
 */
const stages = [
  { id: 'received', label: 'Received', completed: true },
  { id: 'preparing', label: 'Preparing', completed: false },
  { id: 'complete', label: 'Complete and on its shelf', completed: false },
];

/**
 * `renderHeader` is a function because the offset exists only inside `Screen`, which creates it
 * with a hook. A finished element from the caller couldn't receive it.
 */
type ScreenProps = { isDark?: boolean; renderHeader: (scrollOffsetSV: SharedValue<number>) => ReactNode };

/** A small screen whose header changes when the content scrolls. */
function Screen({ isDark, renderHeader }: ScreenProps) {
  // This ref has to sit on the scroll view below, because `useScrollOffset` follows the view that
  // holds it. Otherwise the header would never learn of any scrolling.
  const scrollView = useAnimatedRef<Animated.ScrollView>();
  const scrollOffsetSV = useScrollOffset(scrollView);
  // The sticky index 0 means the header, so it has to remain the first child. It then stays at the
  // top while the content moves beneath it.
  return (
    <View style={[styles.screen, isDark && styles.dark]}>
      <Animated.ScrollView ref={scrollView} stickyHeaderIndices={[0]}>
        {renderHeader(scrollOffsetSV)}
        <View style={styles.content}>
          <TitleText size={5} style={isDark && styles.light}>
            Your bag
          </TitleText>
          {dishes.map((dish) => (
            <BodyText key={dish} style={[styles.dish, isDark && styles.light]}>
              {dish}
            </BodyText>
          ))}
        </View>
      </Animated.ScrollView>
    </View>
  );
}

export default function HeadersGallery() {
  // Goes to `RunningLine` as `paused`. The button's label names what the next press does: `Go on`
  // while paused, otherwise `Pause`.
  const [isPaused, setIsPaused] = useState(false);
  return (
    <>
      <Specimens title="Custom navigation header">
        {(Object.keys(headerPalettes) as HeaderPalette[]).map((palette) => {
          // True for `kale` and `dark-kale`, false for `default`, `oatmeal` and `cream`. The test
          // looks only at the name, so a new dark palette without `kale` in it would be shown on
          // the light screen with the default text color.
          const isDark = palette.includes('kale');
          // The buttons have to stand out from the ground just as the text does, so their palette
          // switches together with it.
          const buttonPalette = isDark ? 'lighter-semi-transparent' : 'muted';
          return (
            <Specimen key={palette} label={`${palette}, scroll it`}>
              <Screen
                isDark={isDark}
                renderHeader={(scrollOffsetSV) => (
                  <CustomNavigationHeader.Container palette={palette} scrollOffsetSV={scrollOffsetSV}>
                    <CustomNavigationHeader.Button.Left
                      name="IconArrowLeft"
                      accessibilityLabel="Go back"
                      palette={buttonPalette}
                    />
                    <CustomNavigationHeader.Content scrollOffsetSV={scrollOffsetSV}>
                      <CustomNavigationHeader.Text numberOfLines={1} style={isDark && styles.light}>
                        Your bag
                      </CustomNavigationHeader.Text>
                    </CustomNavigationHeader.Content>
                    <CustomNavigationHeader.Button.Right
                      name="IconClose"
                      accessibilityLabel="Close"
                      palette={buttonPalette}
                    />
                  </CustomNavigationHeader.Container>
                )}
              />
            </Specimen>
          );
        })}
        <Specimen label="gradient, room on the right only">
          <Screen
            renderHeader={(scrollOffsetSV) => (
              <CustomNavigationHeader.Container
                transition="gradient"
                scrollOffsetSV={scrollOffsetSV}
                buttonsReservedSpace="right"
              >
                <CustomNavigationHeader.Text textAlignment="left" isLink>
                  Hudson Square
                </CustomNavigationHeader.Text>
                <CustomNavigationHeader.Button.Right name="IconClose" accessibilityLabel="Close" />
              </CustomNavigationHeader.Container>
            )}
          />
        </Specimen>
      </Specimens>
      <Specimens title="Headings and edges">
        <Specimen label="mobile header" isWide>
          <MobileHeader title="Credits" subtitle="They are taken off your next order." />
        </Specimen>
        <Specimen label="shadow, down and up" isWide>
          <View style={styles.shadows}>
            <ShadowDivider height={16} />
            <ShadowDivider height={16} orientation="up" color={COLORS.KALE} />
          </View>
        </Specimen>
      </Specimens>
      <Specimens title="Progress">
        <Specimen label="of an order" isWide>
          <View style={styles.progress}>
            <ProgressBar nodes={stages} />
          </View>
        </Specimen>
        <Specimen label="with a brand's picture" isWide>
          <View style={styles.progress}>
            <ProgressBar nodes={stages} iconSrc={pictureOf('orchard-frost')} iconAlt="Done" />
          </View>
        </Specimen>
      </Specimens>
      <Specimens title="Running line">
        <Specimen label="without end" isWide>
          <RunningLine paused={isPaused}>
            {dishes.map((dish) => (
              <TitleText key={dish} size={5}>
                {dish}
              </TitleText>
            ))}
          </RunningLine>
          <Button size="small" palette="muted" onPress={() => setIsPaused(!isPaused)}>
            {isPaused ? 'Go on' : 'Pause'}
          </Button>
        </Specimen>
      </Specimens>
    </>
  );
}

/**
 * The fixed height of `screen` makes it a window on taller content, which is what lets the header
 * be seen at rest and scrolled. If it grew with its content, there would be nothing to scroll.
 */
const styles = StyleSheet.create({
  screen: { width: 320, height: 260, borderRadius: RADIUS.large, overflow: 'hidden', backgroundColor: COLORS.WHITE },
  dark: { backgroundColor: COLORS.FOREST },
  light: { color: COLORS.CREAM },
  dish: { paddingVertical: SIZES[4] },
  content: { padding: SIZES[4], gap: SIZES[3] },
  shadows: { gap: SIZES[4] },
  progress: { height: 64, paddingTop: SIZES[4] },
});
