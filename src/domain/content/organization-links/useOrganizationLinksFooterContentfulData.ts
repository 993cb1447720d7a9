import { getAppsFlyerAppDownloadLink } from '@/services/attribution/getAppsFlyerAppDownloadLink';

import { useContentfulContentTypeEntry } from '../useContentfulContentTypeEntry';
import type { OrganizationLink, OrganizationLinksSection, SectionEntry } from './OrganizationLinksSection';
import { readSection } from './readSection';
import { validContentfulData } from './validContentfulData';

/** A link to the app's download names the advertisement that the guest came by, if there was one. */
function nameAdvertisement(link: OrganizationLink): OrganizationLink {
  const downloadLink = link.id?.includes('APP_DOWNLOAD_LINK') ? getAppsFlyerAppDownloadLink() : undefined;
  return downloadLink ? { ...link, url: downloadLink } : link;
}

/** The sections of the footer: all as they are edited, or else all as they are coded. */
export function useOrganizationLinksFooterContentfulData(): { sections: OrganizationLinksSection[] } {
  const { data } = useContentfulContentTypeEntry<{ sections: SectionEntry[] }>({
    contentType: 'organizationLinksFooter',
    include: 2,
  });
  const sections = data?.fields.sections?.map(readSection) ?? [];
  if (sections.length === 0) return validContentfulData;
  return { sections: sections.map((section) => ({ ...section, links: section.links.map(nameAdvertisement) })) };
}
