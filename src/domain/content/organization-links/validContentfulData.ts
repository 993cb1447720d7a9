import { getEnvVars } from '@/common/settings/getEnvVars';
import { getPlayMarketAppUrl } from '@/common/settings/getPlayMarketAppUrl';

import type { OrganizationLinksSection } from './OrganizationLinksSection';
import { organizationPages } from './organizationPages';

const appStoreUrl = getEnvVars().OT_APP_STORE_APP_URL || 'https://apps.apple.com/us/search?term=ostrel';

/** The footer's links, wherever the content service has none. */
export const validContentfulData: { sections: OrganizationLinksSection[] } = {
  sections: [
    {
      name: 'Support + Services',
      links: [
        { label: 'ostrel.example', url: organizationPages.home },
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
        { label: 'iOS', url: appStoreUrl },
        { label: 'Android', url: getPlayMarketAppUrl() },
      ],
    },
  ],
};
