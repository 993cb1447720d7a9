import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

/** A link to a page of the company. */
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
  /** Each is shown only where the app has a reason to. */
  conditionalLinks?: OrganizationLink[];
}

export type LinkEntry = ContentEntry<{ id: string; label: string; url: string; icon: ContentAsset }>;

/** A section as it is edited. */
export type SectionEntry = ContentEntry<{ name: string; links: LinkEntry[]; conditionalLinks: LinkEntry[] }>;
