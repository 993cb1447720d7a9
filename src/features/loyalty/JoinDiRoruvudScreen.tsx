import { useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useClient } from 'urql';

import { LoyaltyInfoDocument, type LoyaltyInfoQuery } from '@/domain/loyalty/LoyaltyProfile.generated';
import { OT_REWARDS_TERMS_AND_CONDITIONS, useLoyaltyEntry } from '@/domain/loyalty/useLoyaltyContent';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { askAnew, sendOnce } from '@/order-api/requests';
import { TierName } from '@/order-api/schemaTypes.generated';
import { Button } from '@/plinth/buttons';
import { Container } from '@/plinth/container';
import { Icon, type IconName } from '@/plinth/icons';
import { IllusLoyaltyHarvest } from '@/plinth/illustrations';
import { FallbackImage, getContentfulImageUrl, Image } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';
import { AppFooter, Main } from '@/ui/page/PageWrapper';

import { OptInDiRoruvudDocument, type OptInDiRoruvudMutation } from './JoinDiRoruvud.generated';

/** The brand's items are recognised by these parts of their ids. */
export const IMAGE_IDS = { HERO_IMAGE: 'Hero Image', HERO_LOGO: 'Hero Logo', LINE_ITEM: 'Line Item' } as const;

interface JoinFields {
  optedOut: readonly ContentEntry<{ id: string; title: string; description: string; image: ContentAsset }>[];
  termsAndConditionsUrl: string;
}

interface Benefit {
  id: string;
  title?: string;
  description?: string;
  imageUrl?: string;
  /** Only for the app's own benefits. */
  icon?: IconName;
}

/** The screen's texts and pictures: the app's own, until the brand has written some. */
export function useJoinDiRoruvudContent() {
  const { formatMessage } = useIntl();
  const { data } = useLoyaltyEntry<JoinFields>();
  const optedOut = data?.fields.optedOut ?? [];
  const termsAndConditionsUrl = data?.fields.termsAndConditionsUrl ?? OT_REWARDS_TERMS_AND_CONDITIONS;

  if (optedOut.length > 0) {
    const items = optedOut.map(({ fields: { id = '', title, description, image } }) => ({
      id,
      title,
      description,
      imageUrl: image?.fields.file?.url,
    }));
    const find = (marker: string) => items.find(({ id }) => id.includes(marker));
    const heroImage = find(IMAGE_IDS.HERO_IMAGE);
    const heroLogo = find(IMAGE_IDS.HERO_LOGO);
    return {
      title: heroImage?.title,
      hero:
        heroImage?.imageUrl && heroLogo?.imageUrl ? { image: heroImage.imageUrl, logo: heroLogo.imageUrl } : undefined,
      benefits: items.filter(({ id }) => id.includes(IMAGE_IDS.LINE_ITEM)) as Benefit[],
      termsAndConditionsUrl,
    };
  }

  const benefits: Benefit[] = [
    {
      id: 'Earn points',
      title: formatMessage({ id: '9sfZKS', defaultMessage: 'Earn points' }),
      description: formatMessage({
        id: '578KNe',
        defaultMessage: 'Scan your QR code at checkout to earn 10 points for every $1 spent',
      }),
      icon: 'IconOtRewardSweetCorn',
    },
    {
      id: 'Redeem rewards',
      title: formatMessage({ id: 'k7oueW', defaultMessage: 'Redeem rewards' }),
      description: formatMessage({ id: 'm+e2b3', defaultMessage: 'Use points to unlock rewards and free Ostrel' }),
      icon: 'IconMenuBowl',
    },
    {
      id: 'Unlock perks',
      title: formatMessage({ id: 'f+bvVD', defaultMessage: 'Look out for offers' }),
      description: formatMessage({
        id: 'FcI1bG',
        defaultMessage: 'Look out for offers to earn more points and special rewards',
      }),
      icon: 'IconPromo',
    },
  ];
  return {
    title: formatMessage({ id: '+Wfsbp', defaultMessage: 'The easiest way to earn free Ostrel.' }),
    hero: { image: undefined, logo: undefined },
    benefits,
    termsAndConditionsUrl,
  };
}

const outcomeUnknown = {
  id: 'rewards.joinOutcomeUnknown',
  defaultMessage: 'We have not heard back about your membership. Please try again in a moment.',
};

/** Invites a customer who has left the loyalty programme to join it again. */
export function JoinDiRoruvudScreen() {
  const { formatMessage } = useIntl();
  const { match, currentBreakpoint } = useResponsive();
  const { isXS } = currentBreakpoint;
  const { top } = useSafeAreaInsets();
  const { track } = useTelemetry();
  const { title, hero, benefits, termsAndConditionsUrl } = useJoinDiRoruvudContent();
  const client = useClient();
  const { push, remove } = useNoticeBannersStackContext();
  const [isJoining, setIsJoining] = useState(false);

  const readTier = async () => {
    const { data, error } = await askAnew<LoyaltyInfoQuery>(client, LoyaltyInfoDocument);
    return error ? undefined : (data?.loyaltyProfile?.tier?.nameV2 ?? undefined);
  };
  const join = async () => {
    track('diroruvud.optedout.join.cta_tapped');
    remove(outcomeUnknown.id);
    setIsJoining(true);
    // After this, the rewards tab reads the membership again, and replaces this screen.
    const { outcome } = await sendOnce<OptInDiRoruvudMutation, TierName>(
      client,
      OptInDiRoruvudDocument,
      {},
      { doubt: { ask: readTier, hasHappened: (tier) => tier !== TierName.RewardsOptedOut } },
    );
    setIsJoining(false);
    if (outcome === 'unknown') push({ id: outcomeUnknown.id, text: formatMessage(outcomeUnknown), palette: 'caution' });
  };

  const joinButton = (
    <Button size="large-wide" palette="sweetCorn" isLoading={isJoining} onPress={join}>
      {formatMessage({ id: 'U1tXLB', defaultMessage: 'Join DI Roruvud' })}
    </Button>
  );
  const heading = title ? (
    <TitleText role="heading" aria-level={1} sizeMatch={['32', '80']} style={[styles.sweetCorn, styles.centered]}>
      {title}
    </TitleText>
  ) : null;
  const termsSize = ['12', '22'] as const;
  const terms = (
    <TextLink
      key="terms"
      href={termsAndConditionsUrl}
      palette="sweet-corn"
      sizeMatch={termsSize}
      onPress={() => track('reward.terms.cta_tapped')}
    >
      {formatMessage({ id: 'eYRRkP', defaultMessage: 'terms' })}
    </TextLink>
  );

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.fill}>
      <Main style={styles.fill}>
        {hero && (
          <View style={[styles.hero, { minHeight: match([320, 640]), paddingTop: top }]}>
            {hero.image ? (
              <Image
                source={getContentfulImageUrl(hero.image)}
                alt=""
                contentFit="cover"
                style={StyleSheet.absoluteFill}
              />
            ) : (
              <Image
                source={IllusLoyaltyHarvest}
                alt=""
                contentFit="contain"
                style={{ width: match([140, 240]), height: match([140, 240]) }}
              />
            )}
            {hero.logo ? (
              <Image
                source={getContentfulImageUrl(hero.logo)}
                alt="DI Roruvud"
                contentFit="contain"
                style={isXS ? styles.logo : styles.largeLogo}
              />
            ) : (
              <View accessible role="img" aria-label="DI Roruvud">
                <Icon name="IconOtRewardWithText2" width={match([140, 236])} color={theme.colors.SWEET_CORN} />
              </View>
            )}
            {heading}
            {!isXS && joinButton}
          </View>
        )}
        <Container wrapperStyle={styles.fill} style={[styles.body, !isXS && styles.wideBody]}>
          {!hero && heading}
          <View style={isXS ? styles.rows : styles.columns}>
            {benefits.map((benefit) => (
              <BenefitItem key={benefit.id} {...benefit} />
            ))}
          </View>
          <BodyText sizeMatch={termsSize} style={[styles.cream, styles.centered]}>
            {formatMessage({ id: 'TPxVVg', defaultMessage: 'See full {terms} for more details' }, { terms })}
          </BodyText>
          {(isXS || !hero) && joinButton}
        </Container>
      </Main>
      {!isXS && <AppFooter />}
    </ScrollView>
  );
}

function BenefitItem({ title, description, imageUrl, icon }: Benefit) {
  const { match, currentBreakpoint } = useResponsive();
  const { isXS } = currentBreakpoint;
  const size = match([40, 100]);
  const box = { width: size, height: size };
  const align = !isXS && styles.centered;
  return (
    <View style={isXS ? styles.row : styles.column}>
      {icon ? (
        <Icon name={icon} width={match([40, 64])} height={match([40, 64])} color={theme.colors.SWEET_CORN} />
      ) : (
        <FallbackImage
          baseUrl={imageUrl}
          contentfulOptions={{ w: size, h: size }}
          resizeMode="contain"
          alt=""
          style={box}
        />
      )}
      <View style={isXS ? styles.texts : styles.column}>
        <TitleText role="heading" aria-level={2} sizeMatch={['24', '48']} style={[styles.sweetCorn, align]}>
          {title}
        </TitleText>
        <BodyText sizeMatch={['22']} style={[styles.white, align]}>
          {description}
        </BodyText>
      </View>
    </View>
  );
}

const { colors, spacing } = theme;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.FOREST },
  fill: { flexGrow: 1 },
  centered: { textAlign: 'center' },
  sweetCorn: { color: colors.SWEET_CORN },
  cream: { color: colors.CREAM },
  white: { color: colors.WHITE },
  hero: { alignItems: 'center', justifyContent: 'center', gap: spacing[6], padding: spacing[6], overflow: 'hidden' },
  logo: { width: 140, height: 40 },
  largeLogo: { width: 236, height: 66 },
  body: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing[6],
    paddingVertical: spacing[6],
  },
  wideBody: { gap: spacing[16], paddingVertical: spacing[16] },
  rows: { alignSelf: 'stretch', gap: spacing[6] },
  columns: { flexDirection: 'row', gap: spacing[10] },
  row: { flexDirection: 'row', gap: spacing[4] },
  column: { flex: 1, alignItems: 'center', gap: spacing[4] },
  texts: { flex: 1, gap: spacing[1] },
});
