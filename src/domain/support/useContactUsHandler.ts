/*
 * Picks the destination of a contact request by a feature flag, reports it and goes there. The
 * flag is returned as well, so a caller can tell which way the handler will take.
 */
import { useRouter } from 'expo-router';

import { organizationPages } from '@/domain/content/organization-links/OrganizationLinksSection';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { openWebPage } from '@/plinth/links/openWebPage';

/** Opens the support chat where there is one, or else the contact page. */
export function useContactUsHandler(source: string) {
  const router = useRouter();
  const { track } = useTelemetry();
  const hasDynamicChat = useFeatureFlag('permanent-sierra-enabled');

  async function handleContactUs(): Promise<void> {
    // Tracked before anything opens, so the event is recorded even if the contact page then fails
    // and the promise rejects.
    track('contact_us', { source, destination: hasDynamicChat ? 'sierra' : 'website' });
    if (hasDynamicChat) router.navigate('/chat');
    else if (!(await openWebPage(organizationPages.contact))) throw new Error('The contact page does not open');
  }

  return { handleContactUs, hasDynamicChat };
}
