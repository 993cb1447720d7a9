import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, StyleSheet } from 'react-native';

import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { useA11ySelector } from '@/common/accessibility/useA11ySelector';
import { noop } from '@/common/functions/noop';
import { TextField, type TextFieldProps } from '@/plinth/fields';

import { messages } from './messages';

type InputProps = Pick<TextFieldProps, 'enterKeyHint' | 'dataDetectorTypes' | 'style'>;

interface LocationSearchFieldProps extends InputProps {
  value: string;
  placeholder: string;
  /** Also told of the empty text when the field is cleared. */
  onChangeText: (text: string) => void;
  /** After the field was cleared. */
  onClear?: () => void;
  isDisabled?: boolean;
}

export function LocationSearchField({ isDisabled = false, style, ...props }: LocationSearchFieldProps) {
  const { formatMessage } = useIntl();
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.SEARCH_FIELD);

  // The choice is made: the keyboard would cover what is found.
  useEffect(() => {
    if (isDisabled) Keyboard.dismiss();
  }, [isDisabled]);

  return (
    <TextField
      {...selector.props}
      {...props}
      accessibilityLabel={formatMessage(messages.search)}
      clearButtonType="text"
      clearBtnLabel={formatMessage(messages.clear)}
      clearBtnAccessibilityHint={formatMessage(messages.clearHint)}
      disabled={isDisabled}
      hideNoticeSpace
      hideSubmitButton
      // The search runs while the customer types: the key only closes the keyboard.
      onSubmit={noop}
      containerTestID="locationsearch.location-search-bar"
      testID="location-search-input"
      style={[styles.input, style]}
    />
  );
}

const styles = StyleSheet.create({ input: { minHeight: 42 } });
