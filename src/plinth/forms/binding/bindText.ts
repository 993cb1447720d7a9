import type { ComponentType } from 'react';

import type { TagAlertPalette } from '../../tags/TagAlert';
import { bindControl } from './bindControl';

/** What the fields have in common. */
type TextControlProps = {
  value?: unknown;
  /** Masked fields report the bare digits as well. */
  onChangeText?: (text: string, digits: string) => void;
  onBlur?: (event: never) => void;
  notice?: string;
  noticePalette?: TagAlertPalette;
};

/** In what a field differs from the others. */
type TextDifferences = {
  /** The caller's `onChangeText` hears of each text after the form. Otherwise it takes the form's place. */
  tellsCaller?: boolean;
  /** The keyboard neither corrects the text nor begins it with a capital. */
  isVerbatim?: boolean;
  /** The field looks invalid. Otherwise only its notice says so. */
  showsInvalid?: boolean;
  /** Makes the form's value of what the field reports; by default it is the text. */
  read?: (text: string, digits: string) => unknown;
};

/** For fields in which a person types. The caller's own properties replace those that the form gives. */
export function bindText<ControlProps extends TextControlProps>(
  Control: ComponentType<ControlProps>,
  { tellsCaller, isVerbatim, showsInvalid, read = (text) => text }: TextDifferences,
) {
  return bindControl(Control, ({ value, isInvalid, errorMessage, onChange, onBlur }, props: ControlProps) => {
    const onChangeText = (text: string, digits: string) => {
      onChange(read(text, digits));
      if (tellsCaller) props.onChangeText?.(text, digits);
    };
    return {
      // Without a value the field would keep its text when the form is reset.
      value: value ?? '',
      noticePalette: isInvalid ? 'caution' : undefined,
      onChangeText,
      onBlur,
      ...(showsInvalid && { invalid: isInvalid }),
      ...(isVerbatim && { autoCorrect: false, autoCapitalize: 'none' }),
      ...props,
      ...(tellsCaller && { onChangeText }),
      notice: props.notice || errorMessage,
    };
  });
}
