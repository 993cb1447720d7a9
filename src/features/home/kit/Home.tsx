import { type Href, Link } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { webOnlyStyles } from '@/device/platform/platform';
import { Button, type ButtonPalette } from '@/plinth/buttons';
import { Container, type ContainerProps } from '@/plinth/container';
import { IconLink, type IconName } from '@/plinth/icons';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { useIsScreenLow } from '@/plinth/theme/useIsScreenLow';
import { PageWrapper, type PageWrapperProps } from '@/ui/page/PageWrapper';

import { HeroPicture, type HeroPictureProps } from './HeroPicture';

/** The parts of the home screen. They only draw, and know neither the customer nor the content. */
export const Home = {
  ContainerXS: HomeContainerXS,
  ContentWrapperXS: HomeContentWrapperXS,
  HeaderXS: HomeHeaderXS,
  HeroImageXS: HomeHeroImageXS,
  ContainerSM: HomeContainerSM,
  ColumnLeftSM: HomeColumnLeftSM,
  HeroImageSM: HomeHeroImageSM,
  EyebrowText: HomeEyebrowText,
  HeroText: HomeHeroText,
  InfoText: HomeInfoText,
  HeaderCta: HomeHeaderCta,
  HeaderCtas: HomeHeaderCtas,
  FloatingButtons: HomeFloatingButtons,
};

/** Fills the phone's whole screen. It scrolls when the screen is very low, or the texts are very large. */
export function HomeContainerXS(props: PageWrapperProps) {
  return <PageWrapper {...props} safeAreaEdges={[]} alwaysBounceVertical={false} />;
}

const { 2: bottom, 3: belowNotch, 6: belowEdge } = theme.spacing;

/** The column of texts. Phones with a notch already have some space at the top. */
export function HomeContentWrapperXS(props: ContainerProps) {
  const { top } = useSafeAreaInsets();
  return <Container {...props} style={{ paddingTop: top > 0 ? belowNotch : belowEdge, paddingBottom: bottom }} />;
}

export function HomeInfoText({ text, fontColor }: HomeTextProps) {
  return (
    <BodyText sizeMatch={['14', '16']} style={[styles.column, { color: fontColor }]}>
      {text}
    </BodyText>
  );
}

/** This column begins at the same distance from the edge as those of all other pages. */
export function HomeColumnLeftSM(props: ViewProps) {
  return (
    <View style={styles.half}>
      <View {...props} style={styles.texts} />
    </View>
  );
}

/** A row of two halves. */
export function HomeContainerSM(props: ViewProps) {
  return <View {...props} style={styles.row} />;
}

/** The picture keeps its size on narrower screens and runs out of them on the right. */
export function HomeHeroImageSM({ groundColor, ...picture }: HeroPictureProps & { groundColor: string }) {
  return (
    <View style={[styles.heroImageSMHalf, { backgroundColor: groundColor }]}>
      <HeroPicture {...picture} style={styles.picture} />
    </View>
  );
}

export function HomeHeroText({ text, fontColor }: HomeTextProps) {
  return (
    <TitleText
      role="heading"
      aria-level={1}
      sizeMatch={useIsScreenLow() ? ['40'] : ['56', '56', '80', '120']}
      style={[styles.headline, { color: fontColor }]}
    >
      {text}
    </TitleText>
  );
}

type Props = PropsWithChildren<HeroPictureProps & { groundColor: string }>;

/**
 * The children lie over the upper two fifths of the picture, which are empty. So its subject always begins right below
 * them, however much room they take.
 */
export function HomeHeroImageXS({ children, groundColor, ...picture }: Props) {
  return (
    <View style={[styles.hero, { backgroundColor: groundColor }]}>
      <SafeAreaView edges={['top']} style={styles.heroImageXSTexts}>
        {children}
      </SafeAreaView>
      <HeroPicture {...picture} contentPosition="top" style={styles.heroImageXSPicture} />
    </View>
  );
}

type HomeHeaderXSProps = PropsWithChildren<{
  iconColor: string;
  onPressAccount: () => void;
  onPressScan?: () => void;
}>;

/** The round buttons are beside the first, small line, so that the headline has the whole width. */
export function HomeHeaderXS({ children, iconColor, onPressAccount, onPressScan }: HomeHeaderXSProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.headerXSTexts}>
      {children}
      <View style={styles.buttons}>
        {onPressScan && (
          <HomeHeroCta
            accessibilityLabel={formatMessage({ id: 'home.scan', defaultMessage: 'Open scan modal' })}
            iconName="IconScan"
            color={iconColor}
            onPress={onPressScan}
          />
        )}
        <HomeHeroCta
          accessibilityLabel={formatMessage({ id: 'home.account', defaultMessage: 'Open account screen' })}
          iconName="IconAccount"
          color={iconColor}
          onPress={onPressAccount}
        />
      </View>
    </View>
  );
}

type HomeHeroCtaProps = { accessibilityLabel: string; iconName: IconName; color: string; onPress: () => void };

const { 8: iconSize, 12: size } = theme.spacing;

/** A round button on the picture. */
export function HomeHeroCta({ iconName, ...props }: HomeHeroCtaProps) {
  return <IconLink {...props} name={iconName} palette="cream" iconSize={iconSize} width={size} height={size} />;
}

type HomeHeaderCtaProps = {
  children: string;
  palette?: ButtonPalette;
  /** For buttons beside the main one. */
  isQuiet?: boolean;
  /** Without a link, a press only calls `onPressCta`. */
  deepLink?: string;
  onPressCta: () => void;
};

const { 6: near, 12: far } = theme.spacing;

/** The buttons that lead to ordering. A larger headline needs more space above them. */
function HomeHeaderCtas({ children }: PropsWithChildren) {
  const { match } = useResponsive();
  return <View style={[styles.ctas, { marginTop: match([near, near, near, far]) }]}>{children}</View>;
}

/** A button that opens its link, or calls its handler. */
export function HomeHeaderCta({ children, palette, isQuiet = false, deepLink, onPressCta }: HomeHeaderCtaProps) {
  const button = (
    <Button palette={palette} size={isQuiet ? 'large' : 'large-wide'} onPress={onPressCta}>
      {children}
    </Button>
  );
  if (!deepLink) return button;
  return (
    <Link href={deepLink as Href} asChild>
      {button}
    </Link>
  );
}

/**
 * Shortcuts at both ends of the row. Touches between them reach the picture's page. On a turned phone they stand above
 * each other at the right end: the ways to order fill the rest, at the same height.
 */
export function HomeFloatingButtons(props: PropsWithChildren) {
  const { formatMessage } = useIntl();
  const { width, height } = useResponsive().screenDimensions;
  return (
    <View
      role="navigation"
      aria-label={formatMessage({ id: 'home.shortcuts', defaultMessage: 'Rewards and bag' })}
      {...props}
      style={[styles.floating, width > height && styles.atRight]}
    />
  );
}

type HomeTextProps = { text: string; fontColor: string };

export function HomeEyebrowText({ text, fontColor }: HomeTextProps) {
  return (
    <BodyText sizeMatch={['18', '24']} style={{ color: fontColor }}>
      {text}
    </BodyText>
  );
}

/** A picture may reach up beside the texts, on the right. */
const styles = StyleSheet.create({
  column: { maxWidth: '72%' },
  half: { flex: 1, alignItems: 'flex-end', justifyContent: 'center' },
  texts: { width: '100%', maxWidth: 760, padding: theme.spacing[10], gap: theme.spacing[2] },
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    minHeight: 480,
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.DARK_KALE,
  },
  heroImageSMHalf: { flex: 1, overflow: 'hidden', borderLeftWidth: 1, borderLeftColor: theme.colors.DARK_KALE },
  picture: { width: '100%', minWidth: 720, height: '100%' },
  headline: { marginTop: theme.spacing[1], fontWeight: '300', ...webOnlyStyles({ textWrap: 'balance' }) },
  hero: { flexGrow: 1, minHeight: 440, overflow: 'hidden' },
  heroImageXSTexts: { zIndex: 1 },
  // A percentage margin counts from the width.
  heroImageXSPicture: { flexGrow: 1, marginTop: '-88%' },
  headerXSTexts: { gap: theme.spacing[1] },
  buttons: { flexDirection: 'row', position: 'absolute', top: -theme.spacing[3], right: -theme.spacing[2] },
  floating: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.spacing[4],
    padding: theme.spacing[4],
    pointerEvents: 'box-none',
  },
  atRight: { flexDirection: 'column', alignItems: 'flex-end', gap: theme.spacing[2] },
  ctas: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing[4] },
});
