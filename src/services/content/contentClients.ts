import { getEnvVars } from '@/common/settings/getEnvVars';
import { getSandboxUrl } from '@/services/outside/getSandboxUrl';

import type { ContentClient } from './ContentClient';
import { createContentfulClient } from './createContentfulClient';

const {
  CONTENTFUL_OSTREL_SPACE_ID: space,
  CONTENTFUL_CONTENT_DELIVERY_API_ACCESS_TOKEN: deliveryToken,
  CONTENTFUL_CONTENT_PREVIEW_API_ACCESS_TOKEN: previewToken,
  CONTENTFUL_ENVIRONMENT: environment = 'development',
} = getEnvVars();

/** Without a space, the sandbox plays the content service. */
function openClient(host: string, accessToken: string | undefined): ContentClient {
  return space
    ? createContentfulClient({ host: new URL(host), space, environment, accessToken })
    : createContentfulClient({ host: getSandboxUrl('/content/'), space: 'sandbox', environment });
}

/** What guests read, and what editors see before they publish it. */
export const contentClients = {
  delivery: openClient('https://cdn.contentful.com', deliveryToken),
  preview: openClient('https://preview.contentful.com', previewToken),
};
