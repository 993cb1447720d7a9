import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import type { ComponentType, ReactNode } from 'react';
import { type Control, type UseControllerProps, useForm } from 'react-hook-form';

import { Form } from './Form';

type Values = { field: unknown };
type FieldProps = Pick<UseControllerProps<Values>, 'rules'> & {
  name: 'field';
  control: Control<Values>;
  accessibilityLabel: string;
  notice?: string;
  onChangeText?: (text: string) => void;
};

/** Draws a control inside a form that validates each field when the guest leaves it. */
function renderInForm(initialValue: unknown, draw: (control: Control<Values>) => ReactNode) {
  const { result } = renderHook(() => {
    const form = useForm<Values>({ mode: 'onBlur', defaultValues: { field: initialValue } });
    const { touchedFields, errors } = form.formState;
    return { ...form, isTouched: touchedFields.field === true, error: errors.field?.message };
  });
  render(draw(result.current.control));
  return { read: () => result.current.getValues('field'), result };
}

const getInput = () => screen.getByLabelText<HTMLInputElement>('Field');
const type = (text: string) => fireEvent.change(getInput(), { target: { value: text } });
/** The form validates asynchronously. */
const settle = () => act(async () => {});

describe.each<[string, ComponentType<FieldProps>, string, unknown, 'echo' | 'replace']>([
  ['TextField', Form.TextField, 'Ada', 'Ada', 'echo'],
  ['TextFieldWithBackground', Form.TextFieldWithBackground, 'Ada', 'Ada', 'echo'],
  ['TextFieldDateWithBackground', Form.TextFieldDateWithBackground, '12/31/2024', '12/31/2024', 'echo'],
  ['TextFieldCurrencyWithBackground', Form.TextFieldCurrencyWithBackground, '$1,234.50', 1234.5, 'echo'],
  ['MaskedTextField', Form.MaskedTextField.Currency, '$12.50', '1250', 'echo'],
  ['NumberFieldWithBackground', Form.NumberFieldWithBackground, '12.50', '12.50', 'echo'],
  ['NumberField', Form.NumberField, '12.50', '12.50', 'replace'],
  ['TextFieldPassword', Form.TextFieldPassword, 'avocado', 'avocado', 'replace'],
  ['TextFieldZipCode', Form.TextFieldZipCode, '10001', '10001', 'replace'],
  ['TextFieldUppercase', Form.TextFieldUppercase, 'AB1', 'AB1', 'replace'],
])('%s', (_name, Field, text, value, callerDoes) => {
  const props = { name: 'field', accessibilityLabel: 'Field' } as const;

  it('shows what the form holds, and nothing once the form is reset', () => {
    const { read, result } = renderInForm(undefined, (control) => <Field {...props} control={control} />);
    type(text);
    expect([read(), getInput().value]).toEqual([value, text]);
    act(() => result.current.reset());
    expect([read(), getInput().value]).toEqual([undefined, '']);
    act(() => result.current.setValue('field', value));
    expect(getInput().value).toBe(text);
  });

  it(`lets a caller ${callerDoes} the form's handler`, () => {
    const onChangeText = jest.fn();
    const { read } = renderInForm('', (control) => <Field {...props} control={control} onChangeText={onChangeText} />);
    type(text);
    expect(onChangeText.mock.lastCall?.[0]).toBe(text);
    expect(read()).toBe(callerDoes === 'echo' ? value : '');
  });
});

it('keeps a code in capitals, whatever is typed', () => {
  const { read } = renderInForm('ab', (control) => (
    <Form.TextFieldUppercase name="field" control={control} accessibilityLabel="Field" />
  ));
  expect(getInput().value).toBe('AB');
  type('Ab');
  expect([read(), getInput().value]).toEqual(['AB', 'AB']);
});

it.each([undefined, 'Ask the host.'])('shows why a field is invalid, unless the caller says it: %s', async (notice) => {
  renderInForm('', (control) => (
    <Form.TextFieldWithBackground
      name="field"
      control={control}
      rules={{ required: 'A name is required.' }}
      label="Field"
      notice={notice}
    />
  ));
  fireEvent.blur(getInput());
  await settle();
  expect(screen.getByText(notice ?? 'A name is required.')).toBeTruthy();
  expect(getInput().getAttribute('aria-invalid')).toBe('true');
});

it.each<[what: string, field: (props: { name: 'field'; control: Control<Values>; rules: object }) => ReactNode]>([
  ['text', (props) => <Form.TextField {...props} label="Field" />],
  ['amount', (props) => <Form.MaskedTextField.Currency {...props} />],
  ['box to tick', (props) => <Form.Checkbox {...props} />],
  ['list', (props) => <Form.Select {...props} options={[]} />],
])('leads a refused form to the first invalid field, a %s, and says why', async (_, drawField) => {
  const { result } = renderInForm(undefined, (control) => (
    <>
      <button type="submit">Submit</button>
      {drawField({ name: 'field', control, rules: { required: 'Please fill this in.' } })}
    </>
  ));
  await act(() => result.current.handleSubmit(() => {})());
  await settle();
  const field = screen.getByText('Submit').nextElementSibling;
  expect(field?.contains(document.activeElement)).toBe(true);
  expect(screen.getByText('Please fill this in.')).toBeTruthy();
});

describe('what is chosen', () => {
  it('is stored before the form checks it, and counts as a visit', async () => {
    const { read, result } = renderInForm(false, (control) => (
      <Form.Checkbox name="field" control={control} rules={{ required: 'Please accept.' }} />
    ));
    fireEvent.click(screen.getByRole('checkbox'));
    await settle();
    expect([read(), result.current.isTouched, result.current.error]).toEqual([true, true, undefined]);
    fireEvent.click(screen.getByRole('checkbox'));
    await settle();
    expect([read(), result.current.error]).toEqual([false, 'Please accept.']);
  });

  it('does not count as a visit for a switch', async () => {
    const { read, result } = renderInForm(false, (control) => <Form.Switch name="field" control={control} />);
    fireEvent.click(screen.getByRole('switch'));
    await settle();
    expect([read(), result.current.isTouched]).toEqual([true, false]);
  });

  it('is not stored where the caller has its own handler', () => {
    const onChange = jest.fn();
    const { read } = renderInForm(false, (control) => (
      <Form.Checkbox name="field" control={control} onChange={onChange} />
    ));
    fireEvent.click(screen.getByRole('checkbox'));
    expect([read(), onChange.mock.calls]).toEqual([false, [[true]]]);
  });
});

it.each([
  ['3', 'Increase', 8],
  [0, 'Decrease', -1],
  ['', 'Increase', 5],
])('steps from %j by "%s" to %j', (before, name, after) => {
  const { read } = renderInForm(before, (control) => (
    <Form.Stepper name="field" control={control} incrementAmount={5} />
  ));
  fireEvent.click(screen.getByRole('button', { name }));
  expect(read()).toBe(after);
});
