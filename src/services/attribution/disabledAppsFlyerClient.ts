import { noop } from '@/common/functions/noop';

import type { AppsFlyerClient } from './appsFlyerClient';

const answer = async () => 'disabled';

/** Takes everything, tells nobody. */
export const disabledAppsFlyerClient: AppsFlyerClient = {
  start: answer,
  onInstallConversionData: noop,
  setCustomerUserId: answer,
  logEvent: answer,
};
