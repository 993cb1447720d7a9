import { getEnvVars } from './getEnvVars';

export function getSupportEmail(): string {
  return getEnvVars().OT_SUPPORT_EMAIL || 'support@ostrel.example';
}
