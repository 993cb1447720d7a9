import type { ComponentType, ReactNode } from 'react';
import {
  type ControllerRenderProps,
  type FieldPath,
  type FieldValues,
  type UseControllerProps,
  useController,
} from 'react-hook-form';

/** Which value of which form a control is for. */
type FieldProps<Values extends FieldValues, Output> = Pick<
  UseControllerProps<Values, FieldPath<Values>, Output>,
  'name' | 'control' | 'rules'
> & {
  /** For a control that does not take the value as the form holds it. */
  transformValue?: (value: unknown) => unknown;
};

export type BoundControl<Props> = <Values extends FieldValues, Output = Values>(
  props: FieldProps<Values, Output> & Props,
) => ReactNode;

export type FormField = Pick<ControllerRenderProps, 'value' | 'onChange' | 'onBlur'> & {
  isInvalid: boolean;
  errorMessage?: string;
};

/** Ties a control to a value of a form. What it gets of the form, and what of its caller, is for `getControlProps`. */
export function bindControl<ControlProps extends object, Props extends object>(
  Control: ComponentType<ControlProps>,
  getControlProps: (field: FormField, props: Props) => ControlProps,
): BoundControl<Props> {
  return function BoundControl({ name, control, rules, transformValue, ...props }) {
    const { field, fieldState } = useController({ name, control, rules });
    const boundField = {
      value: transformValue ? transformValue(field.value) : field.value,
      onChange: field.onChange,
      onBlur: field.onBlur,
      isInvalid: fieldState.invalid,
      errorMessage: fieldState.error?.message,
    };
    return <Control {...getControlProps(boundField, props as Props)} />;
  };
}
