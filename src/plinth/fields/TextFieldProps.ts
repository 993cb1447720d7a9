import type { ComponentProps, Ref } from 'react';
import type { StyleProp, TextInput, TextInputInstance, TextStyle, ViewStyle } from 'react-native';

import type { TagAlertPalette } from '../tags/TagAlert';
import type { TextFieldControlsProps } from './TextFieldControls';
import type { TextFieldFloatingLabelProps } from './TextFieldFloatingLabel';
import type { TextFieldBehaviour } from './useTextFieldHelpers';

type FieldProps = TextFieldBehaviour &
  TextFieldControlsProps &
  Pick<TextFieldFloatingLabelProps, 'labelOffset' | 'labelStyle'> & {
    ref?: Ref<TextInputInstance>;
    /** Takes the place of the placeholder and rises above the text. */
    label?: string;
    labelSizeMatch?: TextFieldFloatingLabelProps['sizeMatch'];
    /** A sign such as "$", shown before the text while the field is in use. */
    textPrepend?: string;

    notice?: string;
    /** The notice's palette. An invalid field always uses "caution". */
    noticePalette?: TagAlertPalette;
    /** Removes the space that is kept for a notice. */
    hideNoticeSpace?: boolean;
    helperText?: string;
    invalid?: boolean;
    disabled?: boolean;

    accessibilityDescribedBy?: string;
    accessibilityErrorMessage?: string;
    accessibilityInvalid?: boolean;

    /** The style of the input. */
    style?: StyleProp<TextStyle>;
    /** The style of the row with the input and its controls. */
    wrapperStyle?: StyleProp<ViewStyle>;
    /** The style of the whole field, including the notice and the helper text. */
    containerStyle?: StyleProp<ViewStyle>;
    containerTestID?: string;
  };

/** All other props go to the platform's input, and overrule the field's own settings. */
export type TextFieldProps = Omit<ComponentProps<typeof TextInput>, keyof FieldProps> & FieldProps;
