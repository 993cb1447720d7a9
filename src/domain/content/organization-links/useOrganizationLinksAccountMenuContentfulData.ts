import { useContentfulContentTypeEntries } from '../useContentfulContentTypeEntries';
import type { OrganizationLinksSection, SectionEntry } from './OrganizationLinksSection';
import { readSection } from './readSection';
import { validAccountMenuData } from './validAccountMenuData';

/** The links below the account menu, which are a section of their own. */
export function useOrganizationLinksAccountMenuContentfulData(): OrganizationLinksSection {
  const { data } = useContentfulContentTypeEntries<SectionEntry['fields']>({
    contentType: 'organizationLinksFooterSection',
    include: 2,
  });
  const section = data?.find(({ fields }) => fields.name === 'Account Menu');
  return section ? readSection(section) : validAccountMenuData;
}
