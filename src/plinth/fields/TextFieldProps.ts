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
    /** Stands before the text while the field is in use, such as "$". */
    textPrepend?: string;

    notice?: string;
    /** An invalid field always shows its notice as "caution". */
    noticePalette?: TagAlertPalette;
    /** By default the notice's room is kept while there is none. */
    hideNoticeSpace?: boolean;
    helperText?: string;
    invalid?: boolean;
    disabled?: boolean;

    accessibilityDescribedBy?: string;
    accessibilityErrorMessage?: string;
    accessibilityInvalid?: boolean;

    /** Of the input. */
    style?: StyleProp<TextStyle>;
    /** Of the row that holds the input and its controls. */
    wrapperStyle?: StyleProp<ViewStyle>;
    /** Of everything, the notice and the helper text included. */
    containerStyle?: StyleProp<ViewStyle>;
    containerTestID?: string;
  };

/** What isn't named here goes to the platform's input and wins over the field's own settings. */
export type TextFieldProps = Omit<ComponentProps<typeof TextInput>, keyof FieldProps> & FieldProps;
