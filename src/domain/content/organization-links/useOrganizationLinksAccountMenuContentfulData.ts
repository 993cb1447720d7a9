import { useContentfulContentTypeEntries } from '../contentEntries';
import {
  type OrganizationLinksSection,
  organizationPages,
  readSection,
  type SectionEntry,
} from './OrganizationLinksSection';

/** A pill with a tick and a cross, the usual mark of privacy choices. */
const privacyOptOutIcon = `data:image/svg+xml;base64,${btoa(
  '<svg xmlns="http://www.w3.org/2000/svg" width="30" height="14" viewBox="0 0 30 14" fill="none">' +
    '<rect x=".7" y=".7" width="28.6" height="12.6" rx="6.3" fill="#fff"/>' +
    '<path d="M17.5.7H23a6.3 6.3 0 0 1 0 12.6h-9Z" fill="#06f"/>' +
    '<rect x=".7" y=".7" width="28.6" height="12.6" rx="6.3" stroke="#06f" stroke-width="1.4"/>' +
    '<path d="m6.5 7.2 2.2 2.2 4-5" stroke="#06f" stroke-width="1.5" stroke-linecap="round"/>' +
    '<path d="m19.5 4.7 4.6 4.6m0-4.6-4.6 4.6" stroke="#fff" stroke-width="1.5" stroke-linecap="round"/>' +
    '</svg>',
)}`;

/** The account menu's links, wherever the content service has none. */
export const validAccountMenuData: OrganizationLinksSection = {
  name: 'Account Menu',
  links: [
    { label: 'Terms', url: organizationPages.terms },
    { label: 'Privacy policy', url: organizationPages.privacy },
    { label: 'Your privacy choices', url: organizationPages.privacyChoices, icon: privacyOptOutIcon },
  ],
};

/** The links below the account menu, which are a section of their own. */
export function useOrganizationLinksAccountMenuContentfulData(): OrganizationLinksSection {
  const { data } = useContentfulContentTypeEntries<SectionEntry['fields']>({
    contentType: 'organizationLinksFooterSection',
    include: 2,
  });
  const section = data?.find(({ fields }) => fields.name === 'Account Menu');
  return section ? readSection(section) : validAccountMenuData;
}
