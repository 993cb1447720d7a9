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
import { BodyText, TitleText } from '../text/texts';
import { SIZES } from '../theme/sizes';
import { bindControl, type FormField } from './binding/bindControl';
import { BirthdayPicker } from './controls/BirthdayPicker';
import { Picker } from './controls/Picker';
import { ResponsiveSelect } from './controls/ResponsiveSelect';
import { Stepper, type StepperProps } from './controls/Stepper';
import { FormContainer } from './layout/FormContainer';

type BoundStepperProps = Partial<StepperProps> & { incrementAmount?: number; decrementAmount?: number };

/** The form does the counting, for the control only says in which direction. */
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

/** The caller's `onChangeText` is told of each text after the form. */
const echoing = { tellsCaller: true, isVerbatim: true, showsInvalid: true };

/** The same for masked fields, which are only marked by their notice. */
const masked = { tellsCaller: true, isVerbatim: true };

const digits = { ...masked, read: (_text: string, digitsAlone: string) => digitsAlone };

/** A form has 12.5 for "$12.50": whoever sends cents rounds. */
const dollars = { ...masked, read: (_text: string, cents: string) => Number(cents) / 100 };

/** The caller's `onChangeText` replaces the form's. */
const replaceable = { showsInvalid: true };

/** All that a form is made of: controls that keep a value of the form by its `name`, and the pieces of its page. */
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
  // Flipping it is no visit.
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

/** For codes that are written in capitals, however they are typed. */
export function TextFieldUppercase({ value, ...props }: TextFieldProps) {
  return <TextField value={value?.toUpperCase()} formatText={(text) => text.toUpperCase()} {...props} />;
}

type DollarFieldProps = Omit<MaskedTextFieldProps, 'value'> & {
  /** In dollars, such as 12.5. Nothing is shown for 0, so that the placeholder can ask for an amount. */
  value?: number | '';
};

/** The currency field for an amount that is not kept in cents. */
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

/** A large button with room above. Its `style` counts for that room too: a width has to hold for both. */
function FormSubmitButton(props: ButtonProps) {
  return (
    <View style={[styles.room, props.style]}>
      <Button size="large" {...props} />
    </View>
  );
}

function FormTitle({ children }: { children?: ReactNode }) {
  return (
    <View style={styles.title}>
      {children ? (
        <TitleText size={3} role="heading" aria-level={1}>
          {children}
        </TitleText>
      ) : null}
    </View>
  );
}

type FormGroupProps = {
  /** Marks the group in a browser. */
  dataSet?: Record<string, string>;
  children?: ReactNode;
};

/** One field, or a few that belong together, with room below. */
function FormGroup({ dataSet, children }: FormGroupProps) {
  return (
    <View {...(dataSet && { dataSet })} style={styles.group}>
      {children}
    </View>
  );
}

type ChoiceField = Pick<FormField, 'value' | 'onChange' | 'onBlur'> & {
  /** Stores a value. As nobody leaves a choice, each pick counts as a visit, which a form may validate after. */
  onChoose: (value: unknown) => void;
};

/** For controls that report a chosen value. The caller's own properties replace those that the form gives. */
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

/** Gives a field a label that stands over it, in place of one that moves inside it. */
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
      // Without a value the field would keep its text when the form is reset.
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

/** A browser would scroll no further than to the text, and the notice stands below it. Phones scroll by themselves. */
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
