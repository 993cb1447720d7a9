/*
 * Renders two buttons, one with the customer's points and one for the FAQ, and two modals, one
 * with rewards and one with the steps of scanning to pay. The parent connects them: it decides
 * through isVisible which modal is open, and has to react to onRequestClose, since a modal can't
 * close itself. Both modals turn off the safe area of Modal and apply the insets to their scrolled
 * content instead. Texts are translated here, except the steps and the disclaimer, which arrive
 * finished.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { PointsReward } from '@/domain/loyalty/loyaltyProfile';
import { LoyaltyInfoBenefits } from '@/features/loyalty/LoyaltyInfoBenefits';
import { Button } from '@/plinth/buttons';
import { ContentfulImage } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { useScanToPayModalSafeAreaInsets } from './ScanToPayFrame';
import type { ScanToPayPalette } from './scanToPayLook';
import type { ScanToPayFaqItem } from './useScanToPayContent';

interface CtaProps {
  palette: ScanToPayPalette;
  /**
   * Only reports the press. Opening something is up to the parent.
   */
  onPress: () => void;
}

/**
 * The number is formatted for the locale before it goes into the message, so 1250 points read
 * “1,250 points” in American English. The accessibility label replaces this text for screen
 * readers, which announce what the button opens.
 */
export function ScanToPayPointsCta({ palette, points, onPress }: CtaProps & { points: number }) {
  const { formatMessage, formatNumber } = useIntl();
  // One flag picks both the button's palette and the variant of its icon. They have to change
  // together, or the icon could lose its contrast with the button.
  const isDark = palette === 'dark-kale';
  return (
    <View style={styles.share}>
      <Button
        size="large"
        width="100%"
        palette={isDark ? 'light' : 'forest'}
        leftIcon={isDark ? 'IconOtRewardKaleFill' : 'IconOtRewardWhiteFill'}
        accessibilityLabel={formatMessage({ id: 'GxBN3v', defaultMessage: 'Open loyalty info' })}
        onPress={onPress}
        style={styles.tight}
      >
        {formatMessage({ id: 'zRL0I0', defaultMessage: '{points} points' }, { points: formatNumber(points) })}
      </Button>
    </View>
  );
}

/**
 * Has the same flexible wrapper as the points button, so the two get equal widths when they are
 * side by side in a row, and one alone fills it.
 */
export function ScanToPayFaqCta({ palette, onPress }: CtaProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.share}>
      <Button
        size="large"
        width="100%"
        palette={palette === 'dark-kale' ? 'cream' : 'kale'}
        accessibilityLabel={formatMessage({ id: '55A46s', defaultMessage: 'Open FAQ' })}
        onPress={onPress}
      >
        {formatMessage({ id: 'gNdiVg', defaultMessage: 'FAQ' })}
      </Button>
    </View>
  );
}

interface ScanToPayPointsModalProps {
  isVisible: boolean;
  /**
   * Passed on unchanged, even when empty, so what an empty list looks like is decided by
   * LoyaltyInfoBenefits.
   */
  pointsRewards: readonly PointsReward[];
  disclaimer?: string;
  /**
   * Never called here. It is handed to the list of benefits, which decides when to load again.
   */
  refetchRewards: () => void;
  /**
   * Is called without closing the modal first, so the parent has to see to that if it is wanted.
   */
  onGoToDiRoruvud: () => void;
  onRequestClose: () => void;
}

/** What the customer's points can buy at the register. */
export function ScanToPayPointsModal(props: ScanToPayPointsModalProps) {
  const { isVisible, pointsRewards, disclaimer, refetchRewards, onGoToDiRoruvud, onRequestClose } = props;
  const { formatMessage } = useIntl();
  // These insets stand in for the safe area view that is switched off below. As a style of the
  // scrolled content, they let the content move through the whole height of the modal, while its
  // ends can still be scrolled clear of the edges. Turning the safe area view on again as well
  // would add the space twice.
  const insets = useScanToPayModalSafeAreaInsets();
  return (
    <Modal
      visible={isVisible}
      size="medium"
      palette="neutral"
      fitHeight
      withSafeAreaView={false}
      accessibilityLabel={formatMessage({ id: 'scanToPay.rewards', defaultMessage: 'Rewards for points' })}
      onRequestClose={onRequestClose}
    >
      <ScrollView contentContainerStyle={insets}>
        <Modal.CloseBtn palette="muted" width={40} height={40} onPress={onRequestClose} />
        <Modal.Row>
          <LoyaltyInfoBenefits
            loyaltyInfoBenefits={pointsRewards}
            disclaimer={disclaimer}
            refetch={refetchRewards}
            outerContainerStyle={styles.benefits}
          />
        </Modal.Row>
        <Modal.Footer withoutTopBorder style={styles.centered}>
          <Button
            palette="primaryOutline"
            accessibilityLabel={formatMessage({ id: 'gnunk1', defaultMessage: 'Open rewards screen' })}
            onPress={onGoToDiRoruvud}
          >
            {formatMessage({ id: '7vTLO+', defaultMessage: 'Go to DI Roruvud' })}
          </Button>
        </Modal.Footer>
      </ScrollView>
    </Modal>
  );
}

interface ScanToPayFaqModalProps {
  isVisible: boolean;
  /**
   * The order is the order of the steps. Titles must differ, because they serve as React keys.
   */
  faq: readonly ScanToPayFaqItem[];
  /** Without this, the button is left out. */
  onForgotToScan?: () => void;
  /**
   * Is called by the link inside the sentence at the bottom, which is there whether or not the
   * button above it is.
   */
  onContactSupport: () => void;
  onRequestClose: () => void;
}

/**
 * The numbers of the steps come from their places in the list, starting at 1, and steps with a
 * picture are counted too. If only the second of three steps lacks a picture, it shows a 2.
 */
export function ScanToPayFaqModal(props: ScanToPayFaqModalProps) {
  const { isVisible, faq, onForgotToScan, onContactSupport, onRequestClose } = props;
  const { formatMessage } = useIntl();
  const insets = useScanToPayModalSafeAreaInsets();
  // Used twice: as the visible heading and as the name of the modal for screen readers, so the two
  // can't drift apart.
  const title = formatMessage({ id: 'KRQZj7', defaultMessage: 'How it works' });
  return (
    <Modal
      visible={isVisible}
      size="medium"
      palette="neutral"
      fitHeight
      withSafeAreaView={false}
      accessibilityLabel={title}
      onRequestClose={onRequestClose}
    >
      <ScrollView style={styles.faq} contentContainerStyle={insets}>
        <View style={styles.steps}>
          <Modal.CloseBtn palette="muted" width={40} height={40} onPress={onRequestClose} />
          <Modal.Row>
            <BodyText role="heading" aria-level={2} sizeMatch={['18']}>
              {title}
            </BodyText>
            <VStack gap={0} hasDivider>
              {faq.map((item, index) => (
                <ScanToPayFaqEntry key={item.title} {...item} number={index + 1} />
              ))}
            </VStack>
          </Modal.Row>
        </View>
        <Modal.Footer withoutTopBorder style={styles.help}>
          {onForgotToScan && (
            <Button size="large" width="100%" palette="white" onPress={onForgotToScan}>
              {formatMessage({ id: 'bI/wFH', defaultMessage: 'Forgot to scan?' })}
            </Button>
          )}
          <BodyText sizeMatch={['14']} style={styles.white}>
            <FormattedMessage
              id="156L8a"
              defaultMessage="For other questions, {contact_support}."
              values={{
                contact_support: (
                  <TextLink palette="white" sizeMatch={['14']} onPress={onContactSupport}>
                    {formatMessage({ id: 'fPrbW/', defaultMessage: 'contact support' })}
                  </TextLink>
                ),
              }}
            />
          </BodyText>
        </Modal.Footer>
      </ScrollView>
    </Modal>
  );
}

/**
 * The width and height equal those of the stepPicture style. Change them together, or the picture
 * will be scaled on the device.
 */
const stepPictureOptions = { w: 32, h: 32, q: 90 };

/**
 * An undefined or empty image leads to the numbered circle. The number doesn't grow with the font
 * size set on the device, since the circle stays 32 wide and a larger digit could spill out. The
 * picture has an empty alt text because the title next to it says what matters.
 */
function ScanToPayFaqEntry({ title, image, number }: ScanToPayFaqItem & { number: number }) {
  return (
    <View style={styles.step}>
      {image ? (
        <ContentfulImage baseUrl={image} options={stepPictureOptions} alt="" style={styles.stepPicture} />
      ) : (
        <View style={[styles.stepPicture, styles.stepNumber]}>
          <BodyText sizeMatch={['16']} maxFontSizeMultiplier={1} style={styles.white}>
            {String(number)}
          </BodyText>
        </View>
      )}
      <BodyText sizeMatch={['16']} style={styles.stepTitle}>
        {title}
      </BodyText>
    </View>
  );
}

const { colors, spacing } = theme;

/**
 * The scroll view is FOREST and the steps lie on CREAM above it, so the footer, which has no
 * background here, shows FOREST behind its white text. That color also fills any space left below.
 * The radius of 16 is half of the 32 of stepPicture, which makes the number's box a circle.
 */
const styles = StyleSheet.create({
  share: { flex: 1 },
  tight: { paddingHorizontal: spacing[2] },
  benefits: { marginTop: 0, marginBottom: spacing[6] },
  centered: { alignItems: 'center' },
  faq: { backgroundColor: colors.FOREST },
  steps: { backgroundColor: colors.CREAM },
  step: { flexDirection: 'row', alignItems: 'center', gap: spacing[4], paddingVertical: spacing[6] },
  stepPicture: { width: 32, height: 32 },
  stepNumber: { alignItems: 'center', justifyContent: 'center', borderRadius: 16, backgroundColor: colors.KALE },
  stepTitle: { flex: 1 },
  help: { alignItems: 'center', gap: spacing[8], paddingTop: spacing[6], paddingHorizontal: spacing[6] },
  white: { color: colors.WHITE },
});
