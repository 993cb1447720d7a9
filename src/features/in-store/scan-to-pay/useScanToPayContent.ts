/*
 * Gathers the texts, pictures and sizes of the scan-to-pay screen from the loyalty entry of the
 * content service. Each value is decided on its own, so a brand may set one title and get the
 * default for the other. While the entry is loading or absent, the result is already complete with
 * defaults, and isFetchingContent lets the caller wait rather than show them briefly.
 */
import { defineMessages, useIntl } from 'react-intl';

import { useLoyaltyEntry } from '@/domain/loyalty/useLoyaltyContent';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

import { HEXAGON_SIZE, QR_CODE_SIZE } from './scanToPayLook';

/**
 * Declares the fields as if all were filled in. The hook reads them through Partial, so the
 * compiler demands a fallback.
 */
interface LoyaltyFields {
  scanToPayScanAndPayTitle: string;
  scanToPayScanOnlyTitle: string;
  scanToPayNoPaymentMethod: ContentEntry<{ title: string; description: string; image: ContentAsset }>;
  homeProgressBenefitsDisclaimer: string;
  scanToPayFaq: readonly ContentEntry<{ title: string; image: ContentAsset }>[];
  scanToPayHexagonSize: number;
  scanToPayQrCodeSize: number;
}

/** One step of the explanation. */
export interface ScanToPayFaqItem {
  title: string;
  /** A step without a picture shows its number. */
  image?: string;
}

/**
 * /br/ marks a line break and must survive translation. The hook turns it into a newline, but only
 * in these defaults: a brand's title is used as it is.
 */
const messages = defineMessages({
  scanAndPayTitle: { id: 'zD0d92', defaultMessage: 'Pay, earn points, and /br/redeem an eligible reward.' },
  scanOnlyTitle: { id: 'Zyy39Z', defaultMessage: 'Earn points and redeem an /br/eligible reward. Pay your way.' },
  emptyStateCta: { id: '8tVX2R', defaultMessage: 'Add a credit card to begin' },
  emptyStateDescription: {
    id: 'iOjR4x',
    defaultMessage:
      'Your unique QR code will enable you to pay, earn points, and redeem an eligible reward at the register.',
  },
});

/**
 * The order of the keys is the order of the steps.
 */
const faqMessages = defineMessages({
  earn: {
    id: 'scanToPay.faqEarn',
    defaultMessage: 'Scan your QR code at checkout to earn 10 points for every eligible $1 spent in-store',
  },
  redeem: { id: 'scanToPay.faqRedeem', defaultMessage: 'Tell the team member which reward you’d like to apply' },
  wait: {
    id: 'scanToPay.faqWait',
    defaultMessage: 'Any points earned in-store will be added to your account shortly',
  },
});

/** The texts and pictures of the register's screen: the brand's own, and ours where the brand has none. */
export function useScanToPayContent() {
  const { formatMessage } = useIntl();
  const { data, fetching } = useLoyaltyEntry<LoyaltyFields>();
  const fields: Partial<LoyaltyFields> = data?.fields ?? {};
  const noCard = fields.scanToPayNoPaymentMethod?.fields;
  // A function, so the defaults are formatted only when the brand has no list. They carry no
  // pictures and therefore appear as steps 1 to 3.
  const ownFaq = (): ScanToPayFaqItem[] =>
    Object.values(faqMessages).map((message) => ({ title: formatMessage(message) }));

  // `??` replaces only null and undefined, so an empty text or a size of 0 from the brand is kept.
  // Likewise, an empty list of steps counts as the brand's own. The title of the entry for a
  // missing card becomes the label of the button.
  return {
    isFetchingContent: fetching,
    scanAndPayTitle:
      fields.scanToPayScanAndPayTitle ?? formatMessage(messages.scanAndPayTitle).replaceAll('/br/', '\n'),
    scanOnlyTitle: fields.scanToPayScanOnlyTitle ?? formatMessage(messages.scanOnlyTitle).replaceAll('/br/', '\n'),
    emptyStateImageUrl: noCard?.image?.fields.file?.url,
    emptyStateDescription: noCard?.description ?? formatMessage(messages.emptyStateDescription),
    emptyStateCta: noCard?.title ?? formatMessage(messages.emptyStateCta),
    benefitsDisclaimer: fields.homeProgressBenefitsDisclaimer,
    faq: fields.scanToPayFaq ? readFaq(fields.scanToPayFaq) : ownFaq(),
    hexagonSize: fields.scanToPayHexagonSize ?? HEXAGON_SIZE,
    qrCodeSize: fields.scanToPayQrCodeSize ?? QR_CODE_SIZE,
  };
}

/** Reads the brand's steps. An incomplete one is left out. */
function readFaq(entries: LoyaltyFields['scanToPayFaq']): ScanToPayFaqItem[] {
  // flatMap filters and converts in one pass: an empty array adds nothing. Of three entries where
  // the second has no picture, two items remain.
  return entries.flatMap(({ fields: { title, image } }) => {
    // The types promise an image, but the chain tolerates a missing one, or one without a file.
    const url = image?.fields.file?.url;
    return title && url ? [{ title, image: url }] : [];
  });
}
