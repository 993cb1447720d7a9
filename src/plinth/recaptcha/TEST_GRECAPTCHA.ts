import { getEnvVars } from '@/common/settings/getEnvVars';

/** What a form sends in place of a token, only while the check is off. Deployments that demand a token have none. */
export const TEST_GRECAPTCHA = getEnvVars().TEST_GRECAPTCHA ?? '';
