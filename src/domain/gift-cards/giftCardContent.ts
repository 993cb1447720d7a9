import { useContentfulContentTypeEntries, useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import type { EntriesOptions } from '@/domain/content/useContentfulContentTypeEntriesFactory';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

/** A picture for gift cards that guests can choose. */
interface GiftCardDesignFields {
  id: string;
  title: string;
  cover: ContentAsset;
  /** A still picture, for covers that are animated. */
  coverStatic: ContentAsset;
}

export type GiftCardDesignEntry = ContentEntry<GiftCardDesignFields>;

export interface GiftCardDesign {
  /** Describes the picture for screen readers. */
  title?: string;
  url: string;
  staticUrl?: string;
}

/** Gives undefined for a design without a picture. */
export function readGiftCardDesign(entry?: GiftCardDesignEntry): GiftCardDesign | undefined {
  const { title, cover, coverStatic } = entry?.fields ?? {};
  const url = cover?.fields?.file?.url;
  return url ? { title, url, staticUrl: coverStatic?.fields?.file?.url } : undefined;
}

interface DesignOptions {
  /** The design's id. Without it, nothing is loaded. */
  assetId?: string | null;
  pause?: boolean;
}

export function useGiftCardData({ assetId, pause = false }: DesignOptions) {
  const { data, error, fetching } = useContentfulContentTypeEntry<GiftCardDesignFields>({
    contentType: 'giftCard',
    include: 3,
    searchParams: assetId ? { 'fields.id': assetId } : undefined,
    pause: pause || !assetId,
    showsLateAnswers: true,
  });
  return { design: assetId ? readGiftCardDesign(data) : undefined, error, fetching };
}

/** The texts and picture that invite guests to send a gift card. */
export interface GiftCardInvitation {
  title: string;
  image: ContentAsset;
  textColor: string;
  backgroundColor: string;
}

interface GiftCardsScreenFields {
  heading: string;
  subheading: string;
  subheadingLinkText: string;
  giftCardCategories: ContentEntry<{ id: string; category: string; giftCards: GiftCardDesignEntry[] }>[];
  giftCardAccountCta: ContentEntry<GiftCardInvitation>;
  giftCardAccountCtaXs: ContentEntry<GiftCardInvitation>;
}

/** The designs on sale, and the texts around them. */
export function useGiftCardsContent(options: Pick<EntriesOptions, 'pause' | 'showsLateAnswers'> = {}) {
  const { data, ...state } = useContentfulContentTypeEntries<GiftCardsScreenFields>({
    contentType: 'giftCardsScreen',
    include: 3,
    limit: 1,
    ...options,
  });
  return { data: data?.[0]?.fields ?? {}, ...state };
}

interface GiftCardCheckoutFields {
  screenTitle: string;
  /** In cents, like all amounts here. */
  amountMinAmount: number;
  amountMaxAmount: number;
  amountOptions: (number | string)[];
  messageMaxCharacters: number;
}

export type GiftCardCheckoutContent = Partial<GiftCardCheckoutFields>;

/** The brand's texts and limits for the checkout. */
export function useGiftCardCheckoutContent() {
  const { data, fetching } = useContentfulContentTypeEntry<GiftCardCheckoutFields>({
    contentType: 'giftCardCheckoutScreen',
    include: 1,
  });
  return { data: data?.fields ?? {}, fetching };
}
