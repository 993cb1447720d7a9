import { type MessageDescriptor, useIntl } from 'react-intl';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import {
  OT_REWARDS_TERMS_AND_CONDITIONS,
  type useLoyaltyContent,
  useLoyaltyEntry,
} from '@/domain/loyalty/useLoyaltyContent';
import { useTrackEventEffect } from '@/domain/telemetry/telemetry';
import { Container } from '@/plinth/container';
import { IconLink } from '@/plinth/icons';
import { Image } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import type { ContentEntry } from '@/services/content/ContentClient';
import { Modal } from '@/ui/modal/Modal';

import { LoyaltyHomeBand } from './LoyaltyHomeBand';

const { colors, spacing, radius } = theme;

interface LoyaltyTermsProps {
  termsAndConditionsUrl: string;
  /** The kind of background. A dark one gets light texts. */
  palette: 'light' | 'dark';
  onLinkPress?: () => void;
  /** On phones, the trademark has a line of its own. */
  trademark?: string;
  style?: StyleProp<TextStyle>;
}

const termsPalettes = {
  light: { text: colors.CREAM, link: 'sweet-corn' },
  dark: { text: colors.DARK_KALE, link: 'kale' },
} as const;

/** A line with a link to the programme's terms. */
export function LoyaltyTerms({ termsAndConditionsUrl, palette, onLinkPress, trademark, style }: LoyaltyTermsProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const sizeMatch = ['12', '14'] as const;
  const { text, link } = termsPalettes[palette];
  const terms = (
    <TextLink key="terms" href={termsAndConditionsUrl} palette={link} sizeMatch={sizeMatch} onPress={onLinkPress}>
      {formatMessage({ id: 'nU+RZI', defaultMessage: 'terms' })}
    </TextLink>
  );
  const line = { sizeMatch, style: [styles.centered, { color: text }, style] };
  return (
    <View style={styles.terms}>
      <BodyText {...line}>
        {formatMessage({ id: '5ADxuG', defaultMessage: 'See full {terms} for more details' }, { terms })}
      </BodyText>
      {isXS && trademark ? <BodyText {...line}>{trademark}</BodyText> : null}
    </View>
  );
}

type LoyaltyContent = ReturnType<typeof useLoyaltyContent>;

interface LoyaltyHomeHowItWorksProps {
  cards: LoyaltyContent['homeHowItWorksSM'];
  disclaimer?: string;
  termsAndConditionsUrl: string;
  isPremium: boolean;
  onTermsPress: () => void;
}

/** The programme in a few steps, on a band of the page. */
export function LoyaltyHomeHowItWorks({
  cards,
  disclaimer,
  termsAndConditionsUrl,
  isPremium,
  onTermsPress,
}: LoyaltyHomeHowItWorksProps) {
  const { formatMessage } = useIntl();
  const gap = useResponsive().match([spacing[10], spacing[10], spacing[20]]);
  return (
    <LoyaltyHomeBand style={isPremium ? styles.darkBand : styles.band} contentStyle={styles.bandContent}>
      <TitleText role="heading" aria-level={2} sizeMatch={['48']} style={[styles.white, styles.centered]}>
        {formatMessage({ id: 'BdNXmX', defaultMessage: 'How it works' })}
      </TitleText>
      <View style={[styles.steps, { gap }]}>
        {cards.map(({ title, description, image }, index) => (
          <View key={title} style={styles.step}>
            {image ? (
              <Image source={image} alt="" style={styles.stepPicture} />
            ) : (
              <View style={styles.stepNumber}>
                <TitleText sizeMatch={['24']} style={styles.white}>
                  {String(index + 1)}
                </TitleText>
              </View>
            )}
            <TitleText role="heading" aria-level={3} sizeMatch={['32']} style={styles.white}>
              {title}
            </TitleText>
            <BodyText sizeMatch={['14', '14', '18']} style={styles.white}>
              {description}
            </BodyText>
          </View>
        ))}
      </View>
      {disclaimer ? (
        <BodyText sizeMatch={['12']} style={[styles.white, styles.centered]}>
          {disclaimer}
        </BodyText>
      ) : null}
      <LoyaltyTerms
        palette="light"
        termsAndConditionsUrl={termsAndConditionsUrl}
        onLinkPress={onTermsPress}
        style={isPremium ? styles.white : undefined}
      />
    </LoyaltyHomeBand>
  );
}

interface HowItWorksCard {
  id: string;
  title: string;
  description: string;
  backgroundColor: string;
  textColor: string;
}

const ownCards: readonly (Omit<HowItWorksCard, 'title' | 'description'> &
  Record<'title' | 'description', MessageDescriptor>)[] = [
  {
    id: 'How it works | Earn',
    title: { id: 'sYELdU', defaultMessage: 'Earn' },
    description: {
      id: 'vxl15l',
      defaultMessage: 'Scan in store or order ahead to get 10 points for every $1 spent',
    },
    backgroundColor: colors.GREEN_2,
    textColor: colors.NEUTRAL_6,
  },
  {
    id: 'How it works | Redeem',
    title: { id: 'IuMHMI', defaultMessage: 'Redeem' },
    description: { id: 'SLc0cK', defaultMessage: 'Use points to unlock rewards and free Ostrel' },
    backgroundColor: colors.SWEET_CORN,
    textColor: colors.GREEN_2,
  },
  {
    id: 'How it works | Get more',
    title: { id: 'mL12u1', defaultMessage: 'Get more' },
    description: { id: 'LRbYVa', defaultMessage: 'Look out for offers to earn more points and special rewards' },
    backgroundColor: '#C0CB81',
    textColor: colors.GREEN_2,
  },
];

interface HowItWorksFields {
  homeHowItWorksXS: readonly ContentEntry<HowItWorksCard>[];
  homeHowItWorksDisclaimer: string;
  termsAndConditionsUrl: string;
}

export function useLoyaltyHowItWorksContent() {
  const { formatMessage } = useIntl();
  const { data } = useLoyaltyEntry<HowItWorksFields>();
  const { homeHowItWorksXS, homeHowItWorksDisclaimer, termsAndConditionsUrl } = data?.fields ?? {};
  const howItWorks: readonly Partial<HowItWorksCard>[] =
    homeHowItWorksXS?.map(({ fields }) => fields) ??
    ownCards.map(({ title, description, ...card }) => ({
      ...card,
      title: formatMessage(title),
      description: formatMessage(description),
    }));
  return {
    howItWorks,
    termsAndConditionsUrl: termsAndConditionsUrl ?? OT_REWARDS_TERMS_AND_CONDITIONS,
    disclaimer: homeHowItWorksDisclaimer,
  };
}

interface LinkProps {
  style?: StyleProp<TextStyle>;
  onPress: () => void;
}

export function LoyaltyHowItWorksCta({ style, onPress }: LinkProps) {
  const { formatMessage } = useIntl();
  return (
    <TextLink accessibilityRole="button" sizeMatch={['14']} style={style} onPress={onPress}>
      {formatMessage({ id: 'fdDevL', defaultMessage: 'How it works' })}
    </TextLink>
  );
}

interface LoyaltyHowItWorksModalProps {
  visible: boolean;
  onRequestClose: () => void;
}

/** Explains the programme on a page of its own, on phones. */
export function LoyaltyHowItWorksModal({ visible, onRequestClose }: LoyaltyHowItWorksModalProps) {
  const { formatMessage } = useIntl();
  const { howItWorks, termsAndConditionsUrl, disclaimer } = useLoyaltyHowItWorksContent();
  useTrackEventEffect({ name: 'loyalty.how_it_works.view', skip: !visible });
  const title = formatMessage({ id: 'nk9Mi+', defaultMessage: 'How it works' });
  return (
    <Modal
      {...getIosModalPresentationConfig()}
      visible={visible}
      size="full"
      fitHeight
      accessibilityLabel={title}
      onRequestClose={onRequestClose}
    >
      <SafeAreaView edges={['top']}>
        <Container>
          <View style={styles.header}>
            <BodyText role="heading" aria-level={1} sizeMatch={['16']}>
              {title}
            </BodyText>
            <IconLink
              name="IconClose"
              palette="muted"
              width={40}
              height={40}
              accessibilityLabel={formatMessage({ id: 'bxHsmZ', defaultMessage: 'Go back' })}
              onPress={onRequestClose}
              style={styles.close}
            />
          </View>
        </Container>
      </SafeAreaView>
      <ScrollView contentContainerStyle={styles.fill}>
        <Container wrapperStyle={styles.fill} style={styles.fill}>
          <View style={styles.cards}>
            {howItWorks.map((card, index) => (
              <View key={card.id ?? index} style={[styles.card, { backgroundColor: card.backgroundColor }]}>
                <TitleText
                  role="heading"
                  aria-level={2}
                  sizeMatch={['48']}
                  style={card.textColor ? { color: card.textColor } : undefined}
                >
                  {card.title}
                </TitleText>
                <BodyText sizeMatch={['22']} style={card.textColor ? { color: card.textColor } : undefined}>
                  {card.description}
                </BodyText>
              </View>
            ))}
          </View>
          <View style={styles.footer}>
            {disclaimer ? (
              <BodyText sizeMatch={['12']} style={[styles.centered, styles.disclaimer]}>
                {disclaimer}
              </BodyText>
            ) : null}
            <LoyaltyTerms palette="dark" termsAndConditionsUrl={termsAndConditionsUrl} />
          </View>
        </Container>
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  white: { color: colors.WHITE },
  centered: { textAlign: 'center' },
  terms: { gap: spacing[4] },
  band: { backgroundColor: colors.KALE },
  darkBand: {
    backgroundColor: colors.BLACK,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.WHITE,
  },
  bandContent: { gap: spacing[10], paddingVertical: spacing[20] },
  steps: { flexDirection: 'row', flexWrap: 'wrap' },
  step: { flex: 1, minWidth: 180, gap: spacing[2], paddingVertical: spacing[6] },
  stepPicture: { width: 32, height: 32 },
  stepNumber: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.WHITE,
    borderRadius: radius.large,
  },
  fill: { flexGrow: 1 },
  header: { minHeight: spacing[18], flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 0 },
  cards: { flexGrow: 1, overflow: 'hidden', borderRadius: 12 },
  card: {
    flexGrow: 1,
    flexBasis: 0,
    minHeight: 160,
    justifyContent: 'space-between',
    gap: spacing[4],
    padding: spacing[4],
  },
  footer: { gap: spacing[2], paddingVertical: spacing[6] },
  disclaimer: { color: colors.CHARCOAL },
});
