/*
 * Shows an offer's title, last day and terms in a dialog, followed by links to two brand pages.
 * The caller owns the visibility and is told through `onRequestClose` when the dialog wants to
 * close. The date is formatted by an exported function, which can also be used without the dialog.
 */
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { StyleSheet } from 'react-native';

import { getCompanyHost } from '@/common/settings/appLinks';

import { TextLink } from '../../links/TextLink';
import { TextLinkify } from '../../links/TextLinkify';
import { ModalDialogue } from '../../modals/ModalDialogue';
import { ModalRow } from '../../modals/ModalParts';
import { VStack } from '../../stacks/VStack';
import { BodyText, DisplayText, LabelText } from '../../text/texts';
import { SIZES } from '../../theme/sizes';

type LoyaltyOfferCardDetailsModalProps = {
  isVisible: boolean;
  title: string;
  /** The last day. An unreadable date is left out. */
  expirationDate?: string;
  /** A word such as "Until". */
  expirationDatePrefix?: string;
  /** The terms. */
  text: string;
  accessibilityLabel?: string;
  onRequestClose: () => void;
};

/**
 * Built once, when the module is loaded, so a host that changes later is not picked up. Each
 * address serves as key, target and visible text of its link.
 */
const brandPages = ['terms', 'rewards'].map((page) => `https://${getCompanyHost()}/${page}`);

/** The last day of an offer, with the given word before it, such as "Ends 12/31". */
export function getFormattedExpirationDate(expirationDate?: string | null, prefix = ''): string | undefined {
  // A missing date becomes an empty string, for which `parseISO` returns an invalid date instead
  // of throwing.
  const date = parseISO(expirationDate ?? '');
  // 2030-12-31 with "Ends" becomes "Ends 12/31"; without a prefix, `trim` removes the leading
  // space. A date without a time is read as local time, so the day does not shift with the time
  // zone.
  return isValid(date) ? `${prefix} ${format(date, 'MM/dd')}`.trim() : undefined;
}

/** The terms of an offer. */
export function LoyaltyOfferCardDetailsModal({
  isVisible,
  title,
  expirationDate,
  expirationDatePrefix,
  text,
  accessibilityLabel = title,
  onRequestClose,
}: LoyaltyOfferCardDetailsModalProps) {
  // Undefined without a readable date, in which case the line below the title is not rendered.
  const expiry = getFormattedExpirationDate(expirationDate, expirationDatePrefix);
  return (
    <ModalDialogue
      visible={isVisible}
      size="small"
      accessibilityLabel={accessibilityLabel}
      withBottomPadding
      onRequestClose={onRequestClose}
    >
      <ModalRow style={styles.column}>
        <DisplayText role="heading" aria-level={2} sizeMatch={['24']}>
          {title}
        </DisplayText>
        {expiry && <LabelText sizeMatch={['12']}>{expiry}</LabelText>}
        <BodyText sizeMatch={['16']} style={styles.terms}>
          <TextLinkify sizeMatch={['16']}>{text}</TextLinkify>
        </BodyText>
        <VStack gap={0} style={styles.links}>
          {brandPages.map((address) => (
            <TextLink key={address} href={address} sizeMatch={['16']}>
              {address}
            </TextLink>
          ))}
        </VStack>
      </ModalRow>
    </ModalDialogue>
  );
}

const styles = StyleSheet.create({
  column: { gap: SIZES[2], paddingTop: SIZES[6], paddingBottom: SIZES[10] },
  terms: { marginTop: SIZES[2] },
  links: { marginTop: SIZES[6] },
});
