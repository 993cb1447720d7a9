/*
 * Supplies the texts, image and link for the pages where a customer enters a receipt by hand. Each
 * value comes from a Contentful entry if it has one, and otherwise from the defaults built in
 * here. The caller passes in flags about its last request, and these select the one error message
 * that is returned. That message is filled in even when no flag is set, so it does not by itself
 * mean that something failed.
 */
import { useIntl } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { organizationPages } from '@/domain/content/organization-links/OrganizationLinksSection';
import type { ContentAsset } from '@/services/content/ContentClient';

/** Every text that the brand can replace, by the name of its field. */
const messages = {
  landingPageTitle: { id: '9wXYHL', defaultMessage: 'Missed the chance to scan at a restaurant? It happens.' },
  landingPageSubtitle: { id: 'dEORwe', defaultMessage: 'Use a valid receipt from the last 30 days to earn points.' },
  formTitle: { id: 'QeRL2q', defaultMessage: 'Enter the information from your receipt' },
  alreadyClaimedError: { id: 'BrZGsr', defaultMessage: 'This receipt has already been used to earn points.' },
  transactionNotFoundError: {
    id: '+6WbR7',
    defaultMessage: 'We couldn’t find this transaction. Please try again or {contact_support}.',
  },
  timeRestrictionError: {
    id: 'JDoA2w',
    defaultMessage:
      'You’ve already claimed points within the last day. Please come back tomorrow to submit another request.',
  },
  unknownError: { id: 'R6ybRm', defaultMessage: 'Something went wrong, try again in a few moments...' },
};

/**
 * Stands outside `messages`, so `getText` cannot look it up in the entry and the brand cannot
 * replace it.
 */
const outcomeUnknown = {
  id: 'forgotToScan.outcomeUnknown',
  defaultMessage: 'Please look at your points history before you submit another request.',
};

/** Where a text has this tag, the error view shows a link to the support. */
export const SUPPORT_TAG = '{contact_support}';

type ForgotToScanFields = Record<keyof typeof messages | 'faqLink', string> & { formSmImage: ContentAsset };

interface ErrorFlags {
  isTimeRestrictionError: boolean;
  isReceiptAlreadyClaimedError: boolean;
  isTransactionNotFoundError: boolean;
  isUnanswered: boolean;
}

/**
 * The first flag that is set wins: with both the time restriction and the missing transaction set,
 * the result is 'timeRestrictionError'. `isUnanswered` is not read here, because the hook deals
 * with it before it asks for a key.
 */
function getErrorKey(flags: ErrorFlags) {
  if (flags.isTimeRestrictionError) return 'timeRestrictionError';
  if (flags.isReceiptAlreadyClaimedError) return 'alreadyClaimedError';
  return flags.isTransactionNotFoundError ? 'transactionNotFoundError' : 'unknownError';
}

/** The texts of the pages for forgotten points. */
export function useForgotToScanContent(flags: ErrorFlags) {
  const { formatMessage } = useIntl();
  const { data, fetching } = useContentfulContentTypeEntry<ForgotToScanFields>({ contentType: 'forgotToScan' });
  const fields = data?.fields;
  const image = fields?.formSmImage?.fields;
  // Falls back on null or undefined, so an empty text from the entry stays empty. While the entry
  // is loading, the defaults are returned. The placeholder is filled with its own tag, so a
  // formatted default still contains '{contact_support}', just like a text from the entry, which
  // is not formatted.
  const getText = (key: keyof typeof messages) =>
    fields?.[key] ?? formatMessage(messages[key], { contact_support: SUPPORT_TAG });
  return {
    isFetchingContent: fetching,
    landingPageTitle: getText('landingPageTitle'),
    landingPageSubtitle: getText('landingPageSubtitle'),
    formTitle: getText('formTitle'),
    formImage: image?.file?.url,
    formImageA11y: image?.description,
    faqLink: fields?.faqLink ?? organizationPages.rewardsAgreement,
    errorMessage: flags.isUnanswered ? formatMessage(outcomeUnknown) : getText(getErrorKey(flags)),
  };
}
