import { type ComponentType, createContext, type ReactNode, type RefObject, use, useRef } from 'react';
import {
  type ControllerRenderProps,
  type FieldPath,
  type FieldValues,
  type UseControllerProps,
  useController,
} from 'react-hook-form';
import { type HostInstance, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { useSpokenChanges } from '@/device/useSpokenChanges';

import { TagAlert } from '../../tags/TagAlert';
import { SIZES } from '../../theme/sizes';
import { showField } from './showField';

/** Names the form and the value that a control is for. */
type FieldProps<Values extends FieldValues, Output> = Pick<
  UseControllerProps<Values, FieldPath<Values>, Output>,
  'name' | 'control' | 'rules'
> & {
  /** Converts the form's value for a control that needs another type. */
  transformValue?: (value: unknown) => unknown;
  /** The screen itself explains why the value is invalid. */
  hidesError?: boolean;
};

type BoundControl<Props> = <Values extends FieldValues, Output = Values>(
  props: FieldProps<Values, Output> & Props,
) => ReactNode;

export type FormField = Pick<ControllerRenderProps, 'value' | 'onChange' | 'onBlur' | 'ref'> & {
  isInvalid: boolean;
  errorMessage?: string;
};

type Binding = {
  /** For a control that takes the field's `ref`, and explains itself why its value is invalid. */
  isTextField?: boolean;
};

/**
 * Connects a control to a value of a form. `getControlProps` combines the form's props with the caller's. When the form
 * is refused, the focus moves to the first invalid control.
 */
export function bindControl<ControlProps extends object, Props extends object>(
  Control: ComponentType<ControlProps>,
  getControlProps: (field: FormField, props: Props) => ControlProps,
  { isTextField = false }: Binding = {},
): BoundControl<Props> {
  return function BoundControl({ name, control, rules, transformValue, hidesError = false, ...props }) {
    const { field, fieldState } = useController({ name, control, rules });
    const errorMessage = hidesError ? undefined : fieldState.error?.message;
    const boundField = {
      value: transformValue ? transformValue(field.value) : field.value,
      onChange: field.onChange,
      onBlur: field.onBlur,
      ref: field.ref,
      isInvalid: fieldState.invalid,
      errorMessage,
    };
    const boundControl = <Control {...getControlProps(boundField, props as Props)} />;
    if (isTextField) return boundControl;
    return (
      <ChoiceFrame register={field.ref} errorMessage={errorMessage}>
        {boundControl}
      </ChoiceFrame>
    );
  };
}

/** The scroll view of the form's page, which scrolls to an invalid control. */
export const FormScrollContext = createContext<RefObject<ScrollViewInstance | null>>({ current: null });

type ChoiceFrameProps = {
  /** Gives the form an object with which it can focus the control. */
  register: ControllerRenderProps['ref'];
  errorMessage?: string;
  children: ReactNode;
};

function ChoiceFrame({ register, errorMessage, children }: ChoiceFrameProps) {
  const scrollView = use(FormScrollContext);
  useSpokenChanges(errorMessage);
  const frame = useRef<HostInstance>(null);
  const registerFrame = (view: HostInstance | null) => {
    frame.current = view;
    register(view && { focus: () => frame.current && showField(frame.current, scrollView.current) });
  };
  return (
    <View ref={registerFrame}>
      {children}
      {/* This view is always there, since a screen reader only notices changes inside an existing one. */}
      <View aria-live="polite" style={errorMessage ? styles.error : undefined}>
        {errorMessage ? <TagAlert palette="caution">{errorMessage}</TagAlert> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ error: { paddingTop: SIZES[2] } });
