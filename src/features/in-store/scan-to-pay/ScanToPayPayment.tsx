/*
 * Renders the payment half of the scan-to-pay screen: a card for the bottom of the screen, two
 * kinds of rows to put into it, and an invitation for a customer who has no card yet. The payment
 * method and the credit balance share one row layout and differ in the control that they pass to
 * it as a child. Nothing here holds state: the chosen method, the credit switch and the palette
 * come in through props, and presses go back out through callbacks. The palette is used as a key
 * into the tables of scanToPayLook, so a new palette needs an entry in each of those.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { defineMessages, useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { getPaymentMethodIcon } from '@/common/payments/getPaymentMethodIcon';
import type { ScanToPayCard } from '@/domain/scan-to-pay/scanToPayMachine';
import { CardExpirationState } from '@/order-api/schemaTypes.generated';
import { Button } from '@/plinth/buttons';
import { Switch } from '@/plinth/choices';
import { Icon, IconLink, type IconName } from '@/plinth/icons';
import { IllusAppleWallet } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { useKeptInView } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import {
  backgroundWithBorderPalettes,
  emptyStylePalettes,
  iconBackgroundPalettes,
  iconPalettes,
  illustrationPalettes,
  lightIconPalettes,
  type ScanToPayPalette,
  textPalettes,
  warningIconPalettes,
  warningTextPalettes,
} from './scanToPayLook';

const messages = defineMessages({
  payWith: { id: 'JlIWQC', defaultMessage: 'Pay with' },
  changePaymentMethod: { id: 'P10QjV', defaultMessage: 'Change payment method' },
  useCredit: { id: 'zglNic', defaultMessage: 'Use OT Credit' },
  toggleUseCredit: { id: '9DiwID', defaultMessage: 'Toggle use credit' },
  emptyState: { id: 'DiBNdN', defaultMessage: 'Scan to pay empty state' },
});

/**
 * Partial on purpose: a state without an entry looks up as undefined, and the row then shows no
 * note. To warn about another state, adding it here is enough.
 */
const warnings: Partial<Record<CardExpirationState, { id: string; defaultMessage: string }>> = {
  [CardExpirationState.Expired]: { id: 'jfWuSl', defaultMessage: 'Card expired' },
  [CardExpirationState.Nearing]: { id: 'sn2A1M', defaultMessage: 'Card will expire soon' },
};

type PaletteProps = PropsWithChildren<{ palette: ScanToPayPalette }>;

/** The card below the code, with the payment method that the register will charge. */
export function ScanToPayBottomCard({ palette, children }: PaletteProps) {
  // The ref has to end up on the outermost View, since the hook takes no arguments and knows the
  // card only through this ref.
  const card = useKeptInView();
  return (
    <View ref={card} style={[styles.card, backgroundWithBorderPalettes[palette]]}>
      {children}
    </View>
  );
}

interface ScanToPayPaymentMethodProps {
  palette: ScanToPayPalette;
  /**
   * Must be the id of an entry in paymentMethods. With an unknown id, nothing is rendered.
   */
  paymentMethodId: string;
  paymentMethods: readonly ScanToPayCard[];
  onPaymentMethodSelection: () => void;
}

export function ScanToPayPaymentMethod(props: ScanToPayPaymentMethodProps) {
  const { palette, paymentMethodId, paymentMethods, onPaymentMethodSelection } = props;
  const { formatMessage } = useIntl();
  // Ids are expected to be unique, since find stops at the first match. The name shown is the
  // nickname, and `||` rather than `??` makes an empty nickname fall back to the description too.
  const card = paymentMethods.find(({ id }) => id === paymentMethodId);
  // An id that is missing from the list, or an empty list, leaves out the whole row, including the
  // button for changing the method. Showing some other card instead would mislead the customer
  // about what is charged.
  if (!card) return null;
  // For example, a card in the state Nearing gets “Card will expire soon” with an info icon under
  // its name. The note only informs: the button beside it works the same with or without it.
  const warning = warnings[card.expirationState];
  return (
    <Row
      palette={palette}
      icon={getPaymentMethodIcon(card.cardType)}
      label={formatMessage(messages.payWith)}
      value={card.nickname || card.description}
      note={
        warning && (
          <View style={styles.warning}>
            <Icon name="IconInfo" width={16} height={16} color={warningIconPalettes[palette]} />
            <BodyText sizeMatch={['12']} style={warningTextPalettes[palette]}>
              {formatMessage(warning)}
            </BodyText>
          </View>
        )
      }
    >
      <IconLink
        name="IconList"
        width={40}
        height={40}
        iconSize={24}
        color={lightIconPalettes[palette]}
        accessibilityLabel={formatMessage(messages.changePaymentMethod)}
        onPress={onPaymentMethodSelection}
        style={iconBackgroundPalettes[palette]}
      />
    </Row>
  );
}

interface ScanToPayCreditBalanceProps {
  palette: ScanToPayPalette;
  /**
   * The switch is controlled: it shows this value, and moves for good only when the parent passes
   * the new one after onToggleUseCredit.
   */
  useCredit: boolean;
  /**
   * When false, only the switch disappears. The label and the balance stay, so the customer still
   * sees the credit.
   */
  shouldAllowToggle: boolean;
  /** Cents. */
  creditBalance: number;
  onToggleUseCredit: (value: boolean) => void;
}

export function ScanToPayCreditBalance(props: ScanToPayCreditBalanceProps) {
  const { palette, useCredit, shouldAllowToggle, creditBalance, onToggleUseCredit } = props;
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  // The balance goes in as whole cents, so it must not be divided by 100 before it gets here.
  const balance = formatPrice(creditBalance);
  return (
    <Row palette={palette} icon="IconCredit" label={formatMessage(messages.useCredit)} value={balance}>
      {shouldAllowToggle && (
        <Switch
          palette="success"
          size="medium"
          showIcons={false}
          value={useCredit}
          accessibilityLabel={formatMessage(messages.toggleUseCredit)}
          onChange={onToggleUseCredit}
        />
      )}
    </Row>
  );
}

/**
 * The note goes under the value, inside the text column, while children go after that column, at
 * the end of the row. Both may be absent or false, in which case React renders nothing in their
 * place.
 */
type RowProps = PaletteProps & { icon: IconName; label: string; value: string; note?: ReactNode };

/**
 * The text column has flex 1, so it takes the width that the icon and the control leave. That
 * pushes the control to the far edge and makes long card names wrap instead of shoving it out.
 */
function Row({ palette, icon, label, value, note, children }: RowProps) {
  const color = textPalettes[palette];
  return (
    <View style={styles.row}>
      <Icon name={icon} width={32} height={32} color={iconPalettes[palette]} />
      <View style={styles.texts}>
        <BodyText sizeMatch={['14']} style={color}>
          {label}
        </BodyText>
        <BodyText bold sizeMatch={['16']} style={color}>
          {value}
        </BodyText>
        {note}
      </View>
      {children}
    </View>
  );
}

interface ScanToPayEmptyStateProps {
  palette: ScanToPayPalette;
  /**
   * Also decides how the picture is fitted: a photo covers the frame and may be cropped, while the
   * default illustration is contained, so that it stays whole.
   */
  imageUrl?: string;
  body: string;
  cta: string;
  onAddCard: () => void;
}

/**
 * Asks for a WebP picture 343 px wide. Being a constant outside the component, it remains the same
 * object from one render to the next.
 */
const pictureOptions = { fm: 'webp', fit: 'fill', w: 343 } as const;

/** For a customer without a card. */
export function ScanToPayEmptyState({ palette, imageUrl, body, cta, onAddCard }: ScanToPayEmptyStateProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={[styles.empty, emptyStylePalettes[palette]]}>
      <View style={[styles.pictureFrame, illustrationPalettes[palette]]}>
        <FallbackImage
          baseUrl={imageUrl}
          contentfulOptions={pictureOptions}
          defaultImage={IllusAppleWallet}
          contentFit={imageUrl ? 'cover' : 'contain'}
          alt={formatMessage(messages.emptyState)}
          style={styles.picture}
        />
      </View>
      <View style={styles.invitation}>
        <BodyText role="heading" aria-level={1} sizeMatch={['16']} style={[styles.centered, textPalettes[palette]]}>
          {body}
        </BodyText>
        <Button size="large" palette={palette === 'dark-kale' ? 'light' : 'spinach'} onPress={onAddCard}>
          {cta}
        </Button>
      </View>
    </View>
  );
}

/**
 * The components above can use the styles defined down here because they read them only while
 * rendering, when the module has been evaluated completely.
 */
const { spacing, radius } = theme;

/**
 * The automatic top margin moves the card to the bottom of a column that has height to spare. The
 * picture is positioned absolutely and adds no height of its own, so its frame needs the minimum
 * of 157. The frame also grows with the free space, and a picture that loads late moves nothing.
 */
const styles = StyleSheet.create({
  card: { marginTop: 'auto', borderRadius: radius.large },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing[4], minHeight: 75, padding: spacing[4] },
  texts: { flex: 1 },
  warning: { flexDirection: 'row', alignItems: 'center', gap: spacing[1] },
  empty: { flexGrow: 1, overflow: 'hidden', borderRadius: radius.large },
  pictureFrame: { flexGrow: 1, minHeight: 157 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  invitation: { alignItems: 'center', gap: spacing[10], paddingVertical: spacing[10], paddingHorizontal: spacing[8] },
  centered: { textAlign: 'center' },
});
