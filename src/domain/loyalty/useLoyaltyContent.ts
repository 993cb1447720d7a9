import { useIntl } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { organizationPages } from '@/domain/content/organization-links/OrganizationLinksSection';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

import { type NextReward, useLoyaltyPremiumStatus } from './loyaltyProfile';

export const OT_REWARDS_TERMS_AND_CONDITIONS = organizationPages.rewardsAgreement;

/** The `referrer` by which the rewards tab learns that the welcome message has led there. */
export const LOYALTY_HOME_SCREEN = { REFERRERS: { ONBOARDING: 'onboarding' } } as const;

/** The names by which the messaging service knows the welcome message, and the events that make it send it. */
export const LOYALTY_ONBOARDING_MODAL = {
  MODAL_ID: 'loyalty.onboarding-modal',
  MODAL_ID_KEY: 'ID',
  CUSTOM_EVENTS: {
    SHOW_MODAL: 'loyalty.onboarding-modal.show',
    /** The event for premium members. */
    SHOW_VIVI_MODAL: 'loyalty.onboarding-modal.show-vivi',
  },
} as const;

/** Every text that the brand can replace, by the name of its field. */
const messages = {
  faqTitleXs: { id: 'x2FVs2', defaultMessage: 'Frequently asked DI Roruvud questions' },
  faqSubtitleXs: { id: 'nnE1d0', defaultMessage: 'Everything you need to know about DI Roruvud' },
  faqTitleSm: { id: 'VczCtI', defaultMessage: 'Frequently asked DI Roruvud questions' },
  faqSubtitleSm: { id: 'rgavzc', defaultMessage: 'Everything you need to know about DI Roruvud' },

  bagHeaderLoggedOut: { id: 'eMqsCz', defaultMessage: 'Complete your order + earn' },
  bagHeaderNewUser: { id: 'H4C6Ax', defaultMessage: 'You’re about to get rewarded' },
  bagHeaderRecurringUser: { id: 'nKaTdl', defaultMessage: 'You have {points} points' },
  bagHeaderSubtitle: {
    id: 'Ss+33P',
    defaultMessage: 'Apply one available reward to this order. Required items must be in your bag to apply a reward.',
  },
  bagLoggedOutImageMessage: {
    id: 'm5VBbX',
    defaultMessage: 'Get a free side of Lattice Crisps when you create an account',
  },
  bagDiscountBody: { id: '/BvKYh', defaultMessage: 'Reward discount applied before taxes and fees.' },
  orderStatusRewardDiscountNote: { id: 'Foqliz', defaultMessage: 'Reward discount applied before taxes and fees.' },

  homeChallengesEmptyStateTitle: { id: 'H7OCAf', defaultMessage: 'Free delicious deals ahead' },
  homeChallengesEmptyStateBody: { id: 'TCRjff', defaultMessage: 'Earn 10 points for every $1' },
  homeChallengesEmptyStateCtaXS: { id: 'iCiJPt', defaultMessage: 'Start order' },
  homeChallengesEmptyStateCtaSM: { id: '/ggWhR', defaultMessage: 'Start an order' },
  homeRewardsEmptyStateTitle: { id: 'DDOu5W', defaultMessage: 'Rewards' },
  homeRewardsEmptyStateBody: { id: 'bwng+d', defaultMessage: 'No bonus rewards available at the moment.' },

  returnHeroTitle: { id: 'aC0S+x', defaultMessage: 'The easiest way to earn free Ostrel.' },
  loyaltyBenefitsTitle: { id: '9M5cKo', defaultMessage: 'Order to earn' },
  loyaltyBenefitsSubtitle: { id: 'l4JBao', defaultMessage: 'Redeem a reward!' },
  unlockableRewardsTitle: { id: '32QdVI', defaultMessage: 'Unlock-able rewards' },
  unlockableRewardsSubtitleNoPoints: { id: 'v6isCE', defaultMessage: 'Place your first order to unlock' },
  unlockableRewardsSubtitleDefault: { id: 'Axb7Hv', defaultMessage: 'A free (name) is only (points) pts away!' },
  unlockableRewardsSubtitleTooManyPoints: { id: 'FF7jLe', defaultMessage: "It's time to spend your points!" },
};

const howItWorksMessages = [
  {
    title: { id: 'DgA2Ur', defaultMessage: 'Earn points' },
    description: {
      id: 'XM+8lL',
      defaultMessage: 'Scan your QR code at checkout to earn 10 points for every $1 spent',
    },
  },
  {
    title: { id: '1FcsKr', defaultMessage: 'Redeem rewards' },
    description: { id: '5ZzqWm', defaultMessage: 'Use points to unlock rewards and free Ostrel' },
  },
  {
    title: { id: 'vZBwc0', defaultMessage: 'Look out for offers' },
    description: { id: 'jAPfn0', defaultMessage: 'Look out for offers to earn more points and special rewards' },
  },
];

type TextKey = keyof typeof messages;

type LinkedEntries = readonly ContentEntry<{ title: string; description: string; image: ContentAsset }>[];

type LoyaltyFields = Record<TextKey | 'homeProgressBenefitsDisclaimer' | 'homeHowItWorksDisclaimer', string> & {
  faqLoyaltyHome: LinkedEntries;
  faqDiRoruvudPremiumLoyaltyHome: LinkedEntries;
  faqPointHistory: LinkedEntries;
  homeProgressBenefits: LinkedEntries;
  homeHowItWorksSM: LinkedEntries;
  termsAndConditionsUrl: string;
  returnHeroImage: ContentAsset;
  bagHeaderLoggedOutImage: ContentAsset;
};

/** Reads the brand's cards and questions. One without a title or a description is left out. */
function readCards(entries: LinkedEntries | null | undefined) {
  return (entries ?? []).flatMap(({ fields: { title, description, image } }) =>
    title && description ? [{ title, description, image: image?.fields.file?.url }] : [],
  );
}

/** Reads what points bring, with the points that each text needs. "Pending" marks the points that are on their way. */
function readProgressBenefits(entries: LinkedEntries | null | undefined) {
  return (entries ?? []).flatMap(({ fields: { title, description } }) => {
    const isPendingBenefit = description === 'Pending';
    const points = Number(description ?? Number.NaN);
    const maxPoints = Number.isInteger(points) ? points : undefined;
    return title != null && (isPendingBenefit || maxPoints !== undefined)
      ? [{ title, maxPoints, isPendingBenefit }]
      : [];
  });
}

interface Subtitle
  extends Record<
    'unlockableRewardsSubtitleNoPoints' | 'unlockableRewardsSubtitleDefault' | 'unlockableRewardsSubtitleTooManyPoints',
    string
  > {
  availablePoints: number;
  nextReward?: Pick<NextReward, 'name' | 'pointsLeft'>;
}

/** The app replaces "(name)" in the default text by the reward's name, and "(points)" by the missing points. */
export function getUnlockableRewardsSubtitle({ availablePoints, nextReward, ...texts }: Subtitle): string {
  if (availablePoints === 0) return texts.unlockableRewardsSubtitleNoPoints;
  if (!nextReward) return texts.unlockableRewardsSubtitleTooManyPoints;
  const template = texts.unlockableRewardsSubtitleDefault;
  const name = template.includes('free (name)') ? nextReward.name.replace(/^free /, '') : nextReward.name;
  return template.replaceAll('(name)', () => name).replaceAll('(points)', String(nextReward.pointsLeft));
}

interface Options {
  availablePoints?: number;
  nextReward?: Subtitle['nextReward'];
}

/** The brand's content about the programme, with the pictures of its linked entries. */
export function useLoyaltyEntry<Fields>(contentType: 'loyalty' | 'loyalty2' = 'loyalty') {
  return useContentfulContentTypeEntry<Fields>({ contentType, include: 2 });
}

/** All texts and pictures of the loyalty programme: the brand's own, and ours where the brand has none. */
export function useLoyaltyContent({ availablePoints = 0, nextReward }: Options = {}) {
  const { formatMessage, formatNumber } = useIntl();
  const { isPremium } = useLoyaltyPremiumStatus();
  // One entry can't hold all fields, so there are two. Where both have a field, the second one's counts.
  const first = useLoyaltyEntry<LoyaltyFields>();
  const second = useLoyaltyEntry<LoyaltyFields>('loyalty2');
  const fields = { ...first.data?.fields, ...second.data?.fields };

  const values = { points: formatNumber(availablePoints) };
  const keys = Object.keys(messages) as TextKey[];
  const texts = Object.fromEntries(
    keys.map((key) => [key, fields[key] ?? formatMessage(messages[key], values)]),
  ) as Record<TextKey, string>;
  const { bagLoggedOutImageMessage: bagHeaderLoggedOutImageMessage, ...others } = texts;
  const ownCards = howItWorksMessages.map(({ title, description }) => ({
    title: formatMessage(title),
    description: formatMessage(description),
    image: undefined,
  }));

  return {
    ...others,
    isLoadingContent: first.fetching || second.fetching,
    faqLoyaltyHome: readCards(isPremium ? fields.faqDiRoruvudPremiumLoyaltyHome : fields.faqLoyaltyHome),
    faqPointHistory: readCards(fields.faqPointHistory),
    bagHeaderLoggedOutImageMessage,
    bagHeaderLoggedOutImage: fields.bagHeaderLoggedOutImage?.fields.file?.url,
    homeProgressBenefits: readProgressBenefits(fields.homeProgressBenefits),
    homeProgressBenefitsDisclaimer: fields.homeProgressBenefitsDisclaimer,
    homeHowItWorksSM: fields.homeHowItWorksSM?.length ? readCards(fields.homeHowItWorksSM) : ownCards,
    homeHowItWorksDisclaimer: fields.homeHowItWorksDisclaimer,
    termsAndConditionsUrl: fields.termsAndConditionsUrl ?? OT_REWARDS_TERMS_AND_CONDITIONS,
    returnHeroImage: fields.returnHeroImage?.fields.file?.url,
    returnHeroImageAlt: fields.returnHeroImage?.fields.description,
    unlockableRewardsSubtitle: getUnlockableRewardsSubtitle({ availablePoints, nextReward, ...texts }),
  };
}
