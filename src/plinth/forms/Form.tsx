import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextInputInstance, type TextStyle, View } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

import { Button, type ButtonProps } from '../buttons/Button';
import { Checkbox } from '../choices/Checkbox';
import { Chip } from '../choices/Chip';
import { Switch } from '../choices/Switch';
import { MaskedTextField } from '../fields/masked/MaskedTextField';
import type { MaskedTextFieldProps } from '../fields/masked/MaskedTextFieldRaw';
import { NumberField } from '../fields/NumberField';
import { NumberFieldCode } from '../fields/NumberFieldCode';
import { NumberFieldWithBackground } from '../fields/NumberFieldWithBackground';
import { TextFieldPhoneNumber } from '../fields/phone-number/TextFieldPhoneNumber';
import { TextField } from '../fields/TextField';
import { TextFieldPassword } from '../fields/TextFieldPassword';
import type { TextFieldProps } from '../fields/TextFieldProps';
import { TextFieldWithBackground } from '../fields/TextFieldWithBackground';
import { TextFieldZipCode } from '../fields/TextFieldZipCode';
import { TextFieldZipCodeWithBackground } from '../fields/TextFieldZipCodeWithBackground';
import { PickersGroup } from '../pickers/PickersGroup';
import { Select } from '../select/Select';
import type { TagAlertPalette } from '../tags/TagAlert';
import { BodyText, TitleText, type TitleTextProps } from '../text/texts';
import { SIZES } from '../theme/sizes';
import { bindControl, type FormField } from './binding/bindControl';
import { BirthdayPicker } from './controls/BirthdayPicker';
import { Picker } from './controls/Picker';
import { ResponsiveSelect } from './controls/ResponsiveSelect';
import { Stepper, type StepperProps } from './controls/Stepper';
import { FormContainer } from './layout/FormContainer';

type BoundStepperProps = Partial<StepperProps> & { incrementAmount?: number; decrementAmount?: number };

/** The stepper only reports the direction, so this calculates the new number. */
const BoundStepper = bindControl(
  Stepper,
  ({ value, onChange, onBlur }, { incrementAmount = 1, decrementAmount = 1, ...props }: BoundStepperProps) => {
    const add = (amount: number) => {
      // A field may have left the number as text.
      onChange((Number(value) || 0) + amount);
      onBlur();
    };
    return { value, onIncrement: () => add(incrementAmount), onDecrement: () => add(-decrementAmount), ...props };
  },
);

/** For these fields, the caller's `onChangeText` is called after the form has stored the text. */
const echoing = { tellsCaller: true, isVerbatim: true, showsInvalid: true };

/** The same for masked fields, which show only by their notice that they are invalid. */
const masked = { tellsCaller: true, isVerbatim: true };

const digits = { ...masked, read: (_text: string, digitsAlone: string) => digitsAlone };

/** The form stores 12.5 for "$12.50". Code that sends cents has to round. */
const dollars = { ...masked, read: (_text: string, cents: string) => Number(cents) / 100 };

/** For these fields, the caller's `onChangeText` replaces the form's. */
const replaceable = { showsInvalid: true };

/** The parts of a form: controls that store a value of the form under its `name`, and the parts of its page. */
export const Form = {
  Chip: bindChoice(Chip, ({ value, onChoose }) => ({ value, onChange: onChoose })),
  ChipMenu: bindChoice(Chip.Menu, ({ value, onChoose }) => ({ value, onChange: onChoose })),
  Container: FormContainer,
  Group: FormGroup,
  NumberField: bindText(NumberField, replaceable),
  NumberFieldCode: bindText(NumberFieldCode, replaceable),
  NumberFieldWithBackground: bindText(withLabelAbove(NumberFieldWithBackground), echoing),
  BirthdayPicker: bindChoice(BirthdayPicker, ({ value, onChoose }) => ({ value, onChange: onChoose })),
  Picker: bindChoice(Picker, ({ value, onChoose }) => ({ value, onSubmit: onChoose })),
  PickersGroup: bindChoice(PickersGroup, ({ value, onChoose }) => ({ value, onSubmit: onChoose })),
  ResponsiveSelect: bindChoice(ResponsiveSelect, ({ value, onChoose }) => ({ value, onSelect: onChoose })),
  Select: bindChoice(Select, ({ value, onChoose }) => ({ value, onSelect: onChoose })),
  SubmitButton: FormSubmitButton,
  Subtitle: FormSubtitle,
  Stepper: BoundStepper,
  // A change of the switch doesn't count as a visit, so the form doesn't validate it.
  Switch: bindChoice(Switch, ({ value, onChange }) => ({ value, onChange })),
  Checkbox: bindChoice(Checkbox, ({ value, onChoose, onBlur }) => ({ checked: value, onChange: onChoose, onBlur })),
  TextField: bindText(TextField, echoing),
  TextFieldWithBackground: bindText(withLabelAbove(TextFieldWithBackground), echoing),
  TextFieldZipCodeWithBackground: bindText(withLabelAbove(TextFieldZipCodeWithBackground), echoing),
  TextFieldDateWithBackground: bindText(withLabelAbove(MaskedTextField.Date), masked),
  TextFieldCurrencyWithBackground: bindText(withLabelAbove(DollarField), dollars),
  TextFieldPassword: bindText(TextFieldPassword, replaceable),
  TextFieldZipCode: bindText(TextFieldZipCode, replaceable),
  TextFieldUppercase: bindText(TextFieldUppercase, { ...replaceable, isVerbatim: true }),
  TextFieldPhoneNumber: bindText(TextFieldPhoneNumber, replaceable),
  MaskedTextField: {
    Raw: bindText(MaskedTextField.Raw, digits),
    Currency: bindText(MaskedTextField.Currency, digits),
  },
  Title: FormTitle,
} as const;

/** A field for codes in capitals. It converts what the guest types. */
export function TextFieldUppercase({ value, ...props }: TextFieldProps) {
  return <TextField value={value?.toUpperCase()} formatText={(text) => text.toUpperCase()} {...props} />;
}

type DollarFieldProps = Omit<MaskedTextFieldProps, 'value'> & {
  /** In dollars, such as 12.5. For 0, the field is empty, so that its placeholder is visible. */
  value?: number | '';
};

/** The currency field for an amount in dollars. */
function DollarField({ value, ...props }: DollarFieldProps) {
  return <MaskedTextField.Currency value={value ? String(Math.round(value * 100)) : ''} {...props} />;
}

type FormSubtitleProps = {
  /** "row" puts a text and a link on one line. */
  direction?: 'column' | 'row';
  children?: ReactNode;
};

function FormSubtitle({ direction = 'column', children }: FormSubtitleProps) {
  return <View style={{ flexDirection: direction, paddingBottom: SIZES[10] }}>{children}</View>;
}

/** A large button with space above it. `style` applies to both, since a width has to be set on both. */
function FormSubmitButton(props: ButtonProps) {
  return (
    <View style={[styles.room, props.style]}>
      <Button size="large" {...props} />
    </View>
  );
}

function FormTitle({ children, ...props }: TitleTextProps) {
  return (
    <View style={styles.title}>
      {children ? (
        <TitleText size={3} role="heading" aria-level={1} {...props}>
          {children}
        </TitleText>
      ) : null}
    </View>
  );
}

type FormGroupProps = {
  /** Data attributes for the browser's element. */
  dataSet?: Record<string, string>;
  children?: ReactNode;
};

/** A field, or a few related ones, with space below. */
function FormGroup({ dataSet, children }: FormGroupProps) {
  return (
    <View {...(dataSet && { dataSet })} style={styles.group}>
      {children}
    </View>
  );
}

type ChoiceField = Pick<FormField, 'value' | 'onChange' | 'onBlur'> & {
  /** Stores a value and marks the field as visited. Choices have no blur event that would make a form check them. */
  onChoose: (value: unknown) => void;
};

/** Connects a control for choices to the form. The caller's own props replace those from the form. */
function bindChoice<ControlProps extends object, Given extends keyof ControlProps>(
  Control: ComponentType<ControlProps>,
  getGivenProps: (field: ChoiceField) => Pick<ControlProps, Given>,
) {
  type Props = Omit<ControlProps, Given> & Partial<Pick<ControlProps, Given>>;

  return bindControl<ControlProps, Props>(Control, ({ value, onChange, onBlur }, props: Props) => {
    const onChoose = (chosen: unknown) => {
      onChange(chosen);
      onBlur();
    };
    return { ...getGivenProps({ value, onChange, onBlur, onChoose }), ...props } as ControlProps;
  });
}

type LabelProps = { label?: string; labelStyle?: StyleProp<TextStyle> };

/** Gives a field a fixed label above it, in place of one that moves inside. */
function withLabelAbove<FieldProps extends { accessibilityLabel?: string }>(Field: ComponentType<FieldProps>) {
  return function FieldWithLabelAbove(props: Omit<FieldProps, keyof LabelProps> & LabelProps) {
    const { label, labelStyle, ...fieldProps } = props;
    if (!label) return <Field {...(fieldProps as FieldProps)} />;
    return (
      <View style={styles.field}>
        <BodyText sizeMatch={['18']} style={labelStyle}>
          {label}
        </BodyText>
        <Field accessibilityLabel={label} {...(fieldProps as FieldProps)} />
      </View>
    );
  };
}

/** The props that all text fields share. */
type TextControlProps = {
  value?: unknown;
  /** Masked fields also report the plain digits. */
  onChangeText?: (text: string, digits: string) => void;
  onBlur?: (event: never) => void;
  notice?: string;
  noticePalette?: TagAlertPalette;
};

/** The differences between the text fields. */
type TextDifferences = {
  /** When true, the caller's `onChangeText` is called after the form's. Otherwise it replaces the form's. */
  tellsCaller?: boolean;
  /** Keeps the keyboard from correcting or capitalising the text. */
  isVerbatim?: boolean;
  /** When true, the field itself looks invalid. Otherwise only its notice tells. */
  showsInvalid?: boolean;
  /** Converts what the field reports to the form's value. By default, that is the text. */
  read?: (text: string, digits: string) => unknown;
};

/** Connects a text field to the form. The caller's own props replace those from the form. */
function bindText<ControlProps extends TextControlProps>(
  Control: ComponentType<ControlProps>,
  { tellsCaller, isVerbatim, showsInvalid, read = (text) => text }: TextDifferences,
) {
  const getControlProps = (field: FormField, props: ControlProps) => {
    const { value, isInvalid, errorMessage, onChange, onBlur } = field;
    const onChangeText = (text: string, digits: string) => {
      onChange(read(text, digits));
      if (tellsCaller) props.onChangeText?.(text, digits);
    };
    return {
      // With `undefined`, the field would keep its text when the form is reset.
      value: value ?? '',
      noticePalette: isInvalid ? 'caution' : undefined,
      onChangeText,
      onBlur,
      ref: (input: TextInputInstance | null) => field.ref(input && { focus: () => showTextField(input) }),
      ...(showsInvalid && { invalid: isInvalid }),
      ...(isVerbatim && { autoCorrect: false, autoCapitalize: 'none' }),
      ...props,
      ...(tellsCaller && { onChangeText }),
      notice: props.notice || errorMessage,
    };
  };
  return bindControl(Control, getControlProps, { isTextField: true });
}

/** Focuses the field. A browser would scroll only to its text, and not to the notice below it. */
function showTextField(input: TextInputInstance): void {
  input.focus();
  getBrowserElement(input)?.scrollIntoView?.({ block: 'center' });
}

const styles = StyleSheet.create({
  room: { paddingTop: SIZES[10] },
  title: { paddingBottom: SIZES[4] },
  group: { paddingBottom: SIZES[5] },
  field: { gap: SIZES[1] },
});
