import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

/** A picture that a gift card can have. */
interface GiftCardDesignFields {
  id: string;
  title: string;
  cover: ContentAsset;
  /** A still variant, for covers that move. */
  coverStatic: ContentAsset;
}

export type GiftCardDesignEntry = ContentEntry<GiftCardDesignFields>;

export interface GiftCardDesign {
  /** Says what there is to see. */
  title?: string;
  url: string;
  staticUrl?: string;
}

/** Nothing without a picture. */
export function readGiftCardDesign(entry?: GiftCardDesignEntry): GiftCardDesign | undefined {
  const { title, cover, coverStatic } = entry?.fields ?? {};
  const url = cover?.fields?.file?.url;
  return url ? { title, url, staticUrl: coverStatic?.fields?.file?.url } : undefined;
}

interface DesignOptions {
  /** The design's id; without one there is nothing to look for. */
  assetId?: string | null;
  pause?: boolean;
}

export function useGiftCardData({ assetId, pause = false }: DesignOptions) {
  const { data, error, fetching } = useContentfulContentTypeEntry<GiftCardDesignFields>({
    contentType: 'giftCard',
    include: 3,
    searchParams: assetId ? { 'fields.id': assetId } : undefined,
    pause: pause || !assetId,
  });
  return { design: assetId ? readGiftCardDesign(data) : undefined, error, fetching };
}

/** What invites to give a card. */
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
export function useGiftCards() {
  const { data, error, fetching } = useContentfulContentTypeEntry<GiftCardsScreenFields>({
    contentType: 'giftCardsScreen',
    include: 3,
  });
  return { data: data?.fields ?? {}, error, fetching };
}

interface GiftCardCheckoutFields {
  screenTitle: string;
  /** Cents, as all amounts here. */
  amountMinAmount: number;
  amountMaxAmount: number;
  amountOptions: (number | string)[];
  messageMaxCharacters: number;
}

export type GiftCardCheckoutContent = Partial<GiftCardCheckoutFields>;

/** What the brand says about the checkout, and its limits. */
export function useGiftCardCheckoutContent() {
  const { data, fetching } = useContentfulContentTypeEntry<GiftCardCheckoutFields>({
    contentType: 'giftCardCheckoutScreen',
    include: 1,
  });
  return { data: data?.fields ?? {}, fetching };
}
