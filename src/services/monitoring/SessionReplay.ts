import { datadog } from './datadog';

export const TextAndInputPrivacyLevel = {
  MASK_SENSITIVE_INPUTS: 'MASK_SENSITIVE_INPUTS',
  MASK_ALL_INPUTS: 'MASK_ALL_INPUTS',
  MASK_ALL: 'MASK_ALL',
} as const;

export const ImagePrivacyLevel = {
  MASK_NONE: 'MASK_NONE',
  MASK_NON_BUNDLED_ONLY: 'MASK_NON_BUNDLED_ONLY',
  MASK_ALL: 'MASK_ALL',
} as const;

export const TouchPrivacyLevel = { SHOW: 'SHOW', HIDE: 'HIDE' } as const;

export interface SessionReplayOptions {
  replaySampleRate?: number;
  textAndInputPrivacyLevel?: keyof typeof TextAndInputPrivacyLevel;
  imagePrivacyLevel?: keyof typeof ImagePrivacyLevel;
  touchPrivacyLevel?: keyof typeof TouchPrivacyLevel;
}

export const SessionReplay = {
  /** Replays hide the guests' input in sensitive fields, unless the caller sets another level. */
  enable(options: SessionReplayOptions): Promise<void> {
    return datadog.enableSessionReplay({
      textAndInputPrivacyLevel: TextAndInputPrivacyLevel.MASK_SENSITIVE_INPUTS,
      imagePrivacyLevel: ImagePrivacyLevel.MASK_NONE,
      touchPrivacyLevel: TouchPrivacyLevel.SHOW,
      ...options,
    });
  },
};
