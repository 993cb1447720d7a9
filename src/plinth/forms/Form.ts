/*
 * Builds one object whose entries are controls tied to a value of a form, or layout pieces passed
 * through as they are. The binding happens once, when the module loads, so each entry stays the
 * same component from render to render; a binding made during a render would be a new component
 * type each time, and React would remount the field. Text fields go through `bindText` with one of
 * the option sets below, which settle who hears of a change, how an invalid value shows and what
 * is stored. Choices go through `bindChoice`, with a small mapping onto the props that each
 * control expects.
 */
import { Checkbox } from '../choices/Checkbox';
import { Chip } from '../choices/Chip';
import { Switch } from '../choices/Switch';
import { MaskedTextField } from '../fields/masked/MaskedTextField';
import { NumberField } from '../fields/NumberField';
import { NumberFieldCode } from '../fields/NumberFieldCode';
import { NumberFieldWithBackground } from '../fields/NumberFieldWithBackground';
import { TextFieldPhoneNumber } from '../fields/phone-number/TextFieldPhoneNumber';
import { TextField } from '../fields/TextField';
import { TextFieldPassword } from '../fields/TextFieldPassword';
import { TextFieldWithBackground } from '../fields/TextFieldWithBackground';
import { TextFieldZipCode } from '../fields/TextFieldZipCode';
import { TextFieldZipCodeWithBackground } from '../fields/TextFieldZipCodeWithBackground';
import { PickersGroup } from '../pickers/PickersGroup';
import { Select } from '../select/Select';
import { BoundStepper } from './binding/BoundStepper';
import { bindChoice } from './binding/bindChoice';
import { bindText } from './binding/bindText';
import { BirthdayPicker } from './controls/BirthdayPicker';
import { DollarField } from './controls/DollarField';
import { Picker } from './controls/Picker';
import { ResponsiveSelect } from './controls/ResponsiveSelect';
import { TextFieldUppercase } from './controls/TextFieldUppercase';
import { withLabelAbove } from './controls/withLabelAbove';
import { FormContainer } from './layout/FormContainer';
import { FormGroup } from './layout/FormGroup';
import { FormSubmitButton } from './layout/FormSubmitButton';
import { FormSubtitle } from './layout/FormSubtitle';
import { FormTitle } from './layout/FormTitle';

/** The caller's `onChangeText` is told of each text after the form. */
const echoing = { tellsCaller: true, isVerbatim: true, showsInvalid: true };
/** The same for masked fields, which are only marked by their notice. */
const masked = { tellsCaller: true, isVerbatim: true };
/**
 * Here the form stores the second argument, the bare digits, and not the formatted text. When a
 * field reports "$12.50" with "1250", the form gets the string "1250", where `dollars` below would
 * give it the number 12.5. As it stays a string, leading zeros survive. The same digits go back to
 * the field as its `value`, unless a `transformValue` changes them, and the form's rules are
 * checked against them too. The caller's `onChangeText` still receives both the text and the
 * digits, since `tellsCaller` comes along with the spread of `masked`.
 */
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
