import type { PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { Image } from '@/plinth/images';
import { BodyText, DisplayText, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';
import { PageWrapperSafeAreaView } from '@/ui/page/PageWrapper';

/** The parts of the sheets for a restaurant's register, where members earn points and pay. */
export const ScanAtCheckout = {
  Header: ScanAtCheckoutHeader,
  HeaderTitle: DisplayText,
  Footer: ScanAtCheckoutFooter,
  FooterText: ScanAtCheckoutFooterText,
  HowItWorks: { Title: ScanAtCheckoutHowItWorksTitle, Item: ScanAtCheckoutHowItWorksItem },
  RewardOptionsModal: ScanAtCheckoutRewardOptionsModal,
} as const;

export function ScanAtCheckoutHeader({ children }: PropsWithChildren) {
  return (
    <View role="banner" style={styles.header}>
      {children}
    </View>
  );
}

export function ScanAtCheckoutFooter({ children }: PropsWithChildren) {
  return (
    <View role="contentinfo" style={styles.footer}>
      <PageWrapperSafeAreaView edges={['bottom']}>
        <View style={styles.footerContent}>{children}</View>
      </PageWrapperSafeAreaView>
    </View>
  );
}

export function ScanAtCheckoutFooterText({ children }: PropsWithChildren) {
  return (
    <TitleText sizeMatch={['24']} style={styles.footerText}>
      {children}
    </TitleText>
  );
}

export function ScanAtCheckoutHowItWorksTitle({
  children,
  style,
}: PropsWithChildren<{ style?: StyleProp<TextStyle> }>) {
  return (
    <BodyText sizeMatch={['18']} style={style}>
      {children}
    </BodyText>
  );
}

interface ScanAtCheckoutHowItWorksItemProps {
  description: string;
  image: { url: string };
  tintColor?: string;
  textStyle?: StyleProp<TextStyle>;
}

export function ScanAtCheckoutHowItWorksItem({
  description,
  image,
  tintColor,
  textStyle,
}: ScanAtCheckoutHowItWorksItemProps) {
  return (
    <View style={styles.item}>
      <Image source={image.url} alt="" contentFit="contain" tintColor={tintColor} style={styles.itemPicture} />
      <BodyText sizeMatch={['16']} style={[styles.itemText, textStyle]}>
        {description}
      </BodyText>
    </View>
  );
}

type ScanAtCheckoutRewardOptionsModalProps = PropsWithChildren<{
  isVisible: boolean;
  /** Whether to show the link to the rewards. */
  shouldShowCta: boolean;
  onPressButton: () => void;
  onRequestClose: () => void;
}>;

/** The rewards that the member's points can buy. */
export function ScanAtCheckoutRewardOptionsModal({
  isVisible,
  shouldShowCta,
  onPressButton,
  onRequestClose,
  children,
}: ScanAtCheckoutRewardOptionsModalProps) {
  const { formatMessage } = useIntl();
  return (
    <Modal visible={isVisible} size="medium" palette="neutral" fitHeight onRequestClose={onRequestClose}>
      <Modal.CloseBtn palette="muted" width={40} height={40} onPress={onRequestClose} />
      {children}
      {shouldShowCta && (
        <Modal.Footer withoutTopBorder style={styles.modalFooter}>
          <Button palette="primaryOutline" onPress={onPressButton}>
            {formatMessage({ id: 'dqYZNH', defaultMessage: 'Go to DI Roruvud' })}
          </Button>
        </Modal.Footer>
      )}
    </Modal>
  );
}

const { colors, spacing } = theme;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', padding: spacing[4] },
  footer: { flexGrow: 1, backgroundColor: colors['GREEN_1.5'] },
  footerContent: { alignItems: 'center', padding: spacing[6] },
  footerText: { color: colors.NEUTRAL_7 },
  item: { flexDirection: 'row', alignItems: 'center', gap: spacing[4] },
  itemPicture: { width: 32, height: 32 },
  itemText: { flex: 1, color: colors.CHARCOAL },
  modalFooter: { alignItems: 'center' },
});
