/*
 * Groups the link's component, so that callers write `OrganizationLink.Base`.
 */
import { OrganizationLinkBase } from './OrganizationLinkBase';

export const OrganizationLink = { Base: OrganizationLinkBase };
