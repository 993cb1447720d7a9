import { getAppStoreAppUrl, getCompanyHost, getPlayMarketAppUrl } from '@/common/settings/appLinks';
import { getAppsFlyerAppDownloadLink } from '@/services/attribution/getAppsFlyerAppDownloadLink';

import { useContentfulContentTypeEntry } from '../contentEntries';
import {
  type OrganizationLink,
  type OrganizationLinksSection,
  organizationPages,
  readSection,
  type SectionEntry,
} from './OrganizationLinksSection';

/** The footer's links, wherever the content service has none. */
export const validContentfulData: { sections: OrganizationLinksSection[] } = {
  sections: [
    {
      name: 'Support + Services',
      links: [
        { label: getCompanyHost(), url: organizationPages.home },
        { label: 'Ostrel Shop', url: organizationPages.shop },
        { label: 'Catering', url: organizationPages.catering },
        { label: 'FAQs', url: organizationPages.faq },
        { id: 'footer-contact-us', label: 'Contact Us', url: organizationPages.contact },
      ],
      conditionalLinks: [
        { id: 'accessibility-statement', label: 'Accessibility Statement', url: organizationPages.accessibility },
      ],
    },
    {
      name: 'Social Media',
      links: [
        { label: 'Instagram', url: 'https://www.instagram.com/ostrel' },
        { label: 'Twitter', url: 'https://twitter.com/ostrel' },
        { label: 'Tiktok', url: 'https://www.tiktok.com/@ostrel' },
        { label: 'Spotify', url: 'https://open.spotify.com/user/ostrel' },
        { label: 'Facebook', url: 'https://www.facebook.com/ostrel' },
      ],
    },
    {
      name: 'Terms + Conditions',
      links: [
        { label: 'Privacy Policy', url: organizationPages.privacy },
        { label: 'Terms and Conditions', url: organizationPages.terms },
        { id: 'footer-privacy-choices', label: 'Your privacy choices', url: organizationPages.privacyChoices },
      ],
    },
    {
      name: 'Download the App',
      links: [
        { label: 'iOS', url: getAppStoreAppUrl() },
        { label: 'Android', url: getPlayMarketAppUrl() },
      ],
    },
  ],
};

/** Adds the advertisement that brought the guest to a link to the app's download. */
function nameAdvertisement(link: OrganizationLink): OrganizationLink {
  const downloadLink = link.id?.includes('APP_DOWNLOAD_LINK') ? getAppsFlyerAppDownloadLink() : undefined;
  return downloadLink ? { ...link, url: downloadLink } : link;
}

/** The sections of the footer: all from the content service, or else all from the code. */
export function useOrganizationLinksFooterContentfulData(): { sections: OrganizationLinksSection[] } {
  const { data } = useContentfulContentTypeEntry<{ sections: SectionEntry[] }>({
    contentType: 'organizationLinksFooter',
    include: 2,
  });
  const sections = data?.fields.sections?.map(readSection) ?? [];
  if (sections.length === 0) return validContentfulData;
  return { sections: sections.map((section) => ({ ...section, links: section.links.map(nameAdvertisement) })) };
}
