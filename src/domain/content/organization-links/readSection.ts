import type { LinkEntry, OrganizationLink, OrganizationLinksSection, SectionEntry } from './OrganizationLinksSection';

function readLink({ fields: { id, label = '', url = '', icon } }: LinkEntry): OrganizationLink {
  return { id, label, url, icon: icon?.fields.file?.url };
}

export function readSection({ fields }: SectionEntry): OrganizationLinksSection {
  const { name = '', links = [], conditionalLinks } = fields;
  return { name, links: links.map(readLink), conditionalLinks: conditionalLinks?.map(readLink) };
}
