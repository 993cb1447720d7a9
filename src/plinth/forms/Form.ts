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
import { bindChoice } from './binding/bindChoice';
import { bindStepper } from './binding/bindStepper';
import { bindText } from './binding/bindText';
import { BirthdayPicker } from './controls/BirthdayPicker';
import { DollarField } from './controls/DollarField';
import { Picker } from './controls/Picker';
import { ResponsiveSelect } from './controls/ResponsiveSelect';
import { Stepper } from './controls/Stepper';
import { TextFieldUppercase } from './controls/TextFieldUppercase';
import { withLabelAbove } from './controls/withLabelAbove';
import { FormContainer } from './layout/FormContainer';
import { FormGroup } from './layout/FormGroup';
import { FormSubmitButton } from './layout/FormSubmitButton';
import { FormSubtitle } from './layout/FormSubtitle';
import { FormTitle } from './layout/FormTitle';

/** Fields whose caller can listen in. */
const text = { tellsCaller: true, isVerbatim: true, showsInvalid: true };
/** The same for fields that can only be marked by their notice. */
const maskedText = { tellsCaller: true, isVerbatim: true };
const digits = { ...maskedText, read: (_text: string, digitsAlone: string) => digitsAlone };
const dollars = { ...maskedText, read: (_text: string, cents: string) => Number(cents) / 100 };
/** Fields that know their keyboard, and whose caller can only take over. */
const ownText = { showsInvalid: true };

/** All that a form is made of: controls that keep a value of the form by its `name`, and the pieces of its page. */
export const Form = {
  Chip: bindChoice(Chip, ({ value, onChoose }) => ({ value, onChange: onChoose })),
  ChipMenu: bindChoice(Chip.Menu, ({ value, onChoose }) => ({ value, onChange: onChoose })),
  Container: FormContainer,
  Group: FormGroup,
  NumberField: bindText(NumberField, ownText),
  NumberFieldCode: bindText(NumberFieldCode, ownText),
  NumberFieldWithBackground: bindText(withLabelAbove(NumberFieldWithBackground), text),
  BirthdayPicker: bindChoice(BirthdayPicker, ({ value, onChoose }) => ({ value, onChange: onChoose })),
  Picker: bindChoice(Picker, ({ value, onChoose }) => ({ value, onSubmit: onChoose })),
  PickersGroup: bindChoice(PickersGroup, ({ value, onChoose }) => ({ value, onSubmit: onChoose })),
  ResponsiveSelect: bindChoice(ResponsiveSelect, ({ value, onChoose }) => ({ value, onSelect: onChoose })),
  Select: bindChoice(Select, ({ value, onChoose }) => ({ value, onSelect: onChoose })),
  SubmitButton: FormSubmitButton,
  Subtitle: FormSubtitle,
  Stepper: bindStepper(Stepper),
  // Not a choice that a form would validate at once.
  Switch: bindChoice(Switch, ({ value, onChange }) => ({ value, onChange })),
  Checkbox: bindChoice(Checkbox, ({ value, onChoose, onBlur }) => ({ checked: value, onChange: onChoose, onBlur })),
  TextField: bindText(TextField, text),
  TextFieldWithBackground: bindText(withLabelAbove(TextFieldWithBackground), text),
  TextFieldZipCodeWithBackground: bindText(withLabelAbove(TextFieldZipCodeWithBackground), text),
  TextFieldDateWithBackground: bindText(withLabelAbove(MaskedTextField.Date), maskedText),
  TextFieldCurrencyWithBackground: bindText(withLabelAbove(DollarField), dollars),
  TextFieldPassword: bindText(TextFieldPassword, ownText),
  TextFieldZipCode: bindText(TextFieldZipCode, ownText),
  TextFieldUppercase: bindText(TextFieldUppercase, { isVerbatim: true, showsInvalid: true }),
  TextFieldPhoneNumber: bindText(TextFieldPhoneNumber, ownText),
  MaskedTextField: {
    Raw: bindText(MaskedTextField.Raw, digits),
    Currency: bindText(MaskedTextField.Currency, digits),
  },
  Title: FormTitle,
} as const;
