import { useRouter } from 'expo-router';
import { type MessageDescriptor, useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLoyaltyPremiumStatus } from '@/domain/loyalty/loyaltyProfile';
import { usePostPurchaseModalState } from '@/domain/loyalty/postPurchaseModalMachine';
import { useLoyaltyEntry } from '@/domain/loyalty/useLoyaltyContent';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { IllusThanks } from '@/plinth/illustrations';
import { addHttpsProtocolToURL, Image } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';
import { Modal } from '@/ui/modal/Modal';

import { LOYALTY_PALETTES } from './LoyaltyReward';

const messages = {
  title: { id: 'jU7QHk', defaultMessage: 'Thanks for ordering! Your points are on the way.' },
  subtitle: { id: 'qomcBq', defaultMessage: 'Points are issued within 24 hours and expire in 180 days.' },
  close: { id: 'Ev0FZX', defaultMessage: 'Close modal' },
  viewOrder: { id: 'w48tRU', defaultMessage: 'View order' },
  goToOrder: { id: 'SSHFUx', defaultMessage: 'Go to order' },
  goToRewards: { id: 'HtD9Nb', defaultMessage: 'Go to DI Roruvud' },
} satisfies Record<string, MessageDescriptor>;

type CelebrationEntry = ContentEntry<{ id: string; title: string; description: string; image: ContentAsset }>;

/** The brand's texts for this kind of member. When the entry is missing or incomplete, the app uses its own. */
export function usePostPurchaseContent() {
  const { formatMessage } = useIntl();
  const { isPremium } = useLoyaltyPremiumStatus();
  const { data } = useLoyaltyEntry<{ postPurchaseCelebration: readonly CelebrationEntry[] }>();
  const { title, description, image } =
    data?.fields.postPurchaseCelebration?.find(
      ({ fields }) => fields.image && fields.id && fields.id.includes('Premium') === isPremium,
    )?.fields ?? {};
  return {
    title: title ?? formatMessage(messages.title),
    description: description ?? formatMessage(messages.subtitle),
    imageUrl: image?.fields.file?.url,
  };
}

/** Thanks the customer for an order on the home screen, and announces the points. */
export function LoyaltyPostPurchaseModal({ visible }: { visible: boolean }) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { bottom } = useSafeAreaInsets();
  const router = useRouter();
  const { track } = useTelemetry();
  const { isPremium } = useLoyaltyPremiumStatus();
  const { orderId, hideModal } = usePostPurchaseModalState();
  const { title, description, imageUrl } = usePostPurchaseContent();

  const dismiss = () => {
    track('points.confirmation.dismiss.cta_tapped');
    hideModal();
  };
  const viewOrder = () => {
    if (!orderId) return;
    track('points.confirmation.orderstatus.cta_tapped');
    hideModal();
    // The modal has to start closing before the next screen opens.
    setTimeout(() => router.navigate({ pathname: '/order-status/[orderId]', params: { orderId } }));
  };
  const goToRewards = () => {
    track('points.confirmation.diroruvud.cta_tapped');
    hideModal();
    router.navigate('/rewards');
  };

  return (
    <Modal
      {...getIosModalPresentationConfig()}
      visible={visible}
      size={isXS ? 'full' : 'medium'}
      fitHeight
      palette={isPremium ? 'dark-kale' : 'forest'}
      withSafeAreaView={false}
      accessibilityLabel={title}
      onRequestClose={dismiss}
    >
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom }, !isXS && styles.wideContent]}>
        <View style={isXS ? styles.hero : styles.wideHero}>
          <Image
            source={imageUrl ? addHttpsProtocolToURL(imageUrl) : IllusThanks}
            alt=""
            contentFit={imageUrl ? 'cover' : 'contain'}
            style={StyleSheet.absoluteFill}
          />
        </View>
        <View style={[styles.body, !isXS && isPremium && styles.divided]}>
          <TitleText
            bold
            role="heading"
            aria-level={1}
            sizeMatch={['36']}
            style={[styles.title, isPremium && LOYALTY_PALETTES.premiumFgColor]}
          >
            {title}
          </TitleText>
          <BodyText sizeMatch={['14']} style={styles.subtitle}>
            {description}
          </BodyText>
          <Button
            size="large-wide"
            palette={isPremium ? 'premium' : 'sweetCorn'}
            accessibilityLabel={formatMessage(messages.goToOrder)}
            onPress={viewOrder}
          >
            {formatMessage(messages.viewOrder)}
          </Button>
          <TextLink accessibilityRole="button" sizeMatch={['18']} palette="white" onPress={goToRewards}>
            {formatMessage(messages.goToRewards)}
          </TextLink>
        </View>
      </ScrollView>
      <SafeAreaView edges={isXS ? ['top'] : []} style={styles.corner}>
        <IconLink
          name="IconClose"
          palette="light-semi-transparent"
          width={40}
          height={40}
          accessibilityLabel={formatMessage(messages.close)}
          onPress={dismiss}
          style={styles.close}
        />
      </SafeAreaView>
    </Modal>
  );
}

const { colors, spacing } = theme;

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  wideContent: { flexDirection: 'row', minHeight: 420 },
  hero: { height: 350 },
  wideHero: { width: 228 },
  body: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: spacing[6],
    paddingHorizontal: spacing[6],
    paddingVertical: spacing[10],
  },
  divided: { borderLeftWidth: 1, borderLeftColor: colors.CREAM },
  title: { textAlign: 'center', color: colors.SWEET_CORN },
  subtitle: { textAlign: 'center', color: colors.WHITE },
  corner: { position: 'absolute', top: 0, right: 0 },
  close: { margin: spacing[4] },
});
