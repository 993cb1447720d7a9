import { getCompanyHost } from '@/common/settings/appLinks';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

/** The company's website, whose pages the app links to itself. */
const site = `https://${getCompanyHost()}`;

export const organizationPages = {
  home: `${site}/`,
  catering: `${site}/catering`,
  faq: `${site}/faq`,
  contact: `${site}/contact`,
  accessibility: `${site}/accessibility`,
  privacy: `${site}/privacy-policy`,
  terms: `${site}/terms`,
  rewardsAgreement: `${site}/rewards-agreement`,
  privacyChoices: `${site}/privacy-policy/ca-data-opt-out`,
  shop: 'https://shop.ostrel.example/',
};

/** The company's profile on each network. */
export const socialPages = {
  instagram: `${site}/instagram`,
  facebook: `${site}/facebook`,
  tiktok: `${site}/tiktok`,
  twitter: `${site}/twitter`,
  spotify: `${site}/spotify`,
};

export interface OrganizationLink {
  /** Marks a link that the app treats in a special way. */
  id?: string;
  label: string;
  url: string;
  /** A picture's address. */
  icon?: string;
}

export interface OrganizationLinksSection {
  name: string;
  links: OrganizationLink[];
  /** Links that are shown only under a condition, which the app checks. */
  conditionalLinks?: OrganizationLink[];
}

type LinkEntry = ContentEntry<{ id: string; label: string; url: string; icon: ContentAsset }>;

/** A section as the content service sends it. */
export type SectionEntry = ContentEntry<{ name: string; links: LinkEntry[]; conditionalLinks: LinkEntry[] }>;

function readLink({ fields: { id, label = '', url = '', icon } }: LinkEntry): OrganizationLink {
  return { id, label, url, icon: icon?.fields.file?.url };
}

export function readSection({ fields }: SectionEntry): OrganizationLinksSection {
  const { name = '', links = [], conditionalLinks } = fields;
  return { name, links: links.map(readLink), conditionalLinks: conditionalLinks?.map(readLink) };
}
