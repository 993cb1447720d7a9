import { Platform } from 'react-native';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

import type { TextFieldProps } from './TextFieldProps';

type Links = Pick<
  TextFieldProps,
  | 'label'
  | 'accessibilityLabel'
  | 'accessibilityLabelledBy'
  | 'accessibilityDescribedBy'
  | 'accessibilityErrorMessage'
  | 'accessibilityInvalid'
  | 'helperText'
  | 'notice'
>;

type Identifiers = { labelID: string; helperTextID: string; noticeID: string; isInvalid: boolean };

/** Ties the input to the texts around it, for assistive technology; the caller's own links go first. */
export function getAccessibilityLinks(given: Links, { labelID, helperTextID, noticeID, isInvalid }: Identifiers) {
  const hasDescription = Boolean(given.helperText || given.notice);
  return {
    // An iPhone knows no links between elements: the input has to say the label itself.
    accessibilityLabel: given.accessibilityLabel ?? (Platform.OS === 'ios' ? given.label : undefined),
    accessibilityLabelledBy: given.accessibilityLabel ? undefined : (given.accessibilityLabelledBy ?? labelID),
    ...webOnlyProps({
      'aria-describedby':
        given.accessibilityDescribedBy ?? (hasDescription ? `${helperTextID} ${noticeID}` : undefined),
      'aria-errormessage': given.accessibilityErrorMessage ?? (isInvalid ? noticeID : undefined),
      'aria-invalid': given.accessibilityInvalid ?? isInvalid,
    }),
  };
}
