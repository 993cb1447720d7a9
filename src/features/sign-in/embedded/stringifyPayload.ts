import { redactSecrets } from '@/common/logger/redactSecrets';

/** JSON leaves out what an error says. */
function showErrors(_: string, value: unknown): unknown {
  return value instanceof Error ? { name: value.name, message: value.message } : value;
}

/** A value as JSON for analytics, without its credentials; one that can't be written as JSON stays as it is. */
export function stringifyPayload(value: unknown): unknown {
  const safeValue = redactSecrets(value);
  try {
    return JSON.stringify(safeValue, showErrors, 2);
  } catch {
    return safeValue;
  }
}
