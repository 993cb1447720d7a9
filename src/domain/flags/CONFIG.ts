export const CONFIG = {
  /** How long the flag service may hold up the start. */
  INIT_TIMEOUT_IN_SECONDS: 10,
  FEATURE_FLAG_OVERRIDES_STORAGE_KEY: 'FEATURE_FLAG_OVERRIDES',
} as const;
