import { getSupportEmail } from '@/common/settings/getSupportEmail';

/** Whether the address is one of the brand's own, like the support's. */
export function checkIfEmployee(email: string | null | undefined): boolean {
  const domain = getSupportEmail().replace(/^.*@/, '@').toLowerCase();
  return Boolean(email?.toLowerCase().endsWith(domain));
}
