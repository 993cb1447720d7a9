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

/** Which value of which form a control is for. */
type FieldProps<Values extends FieldValues, Output> = Pick<
  UseControllerProps<Values, FieldPath<Values>, Output>,
  'name' | 'control' | 'rules'
> & {
  /** For a control that does not take the value as the form holds it. */
  transformValue?: (value: unknown) => unknown;
  /** The screen says itself why the value is refused. */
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
  /** The control takes the field's `ref`, and says itself why its value is refused. */
  isTextField?: boolean;
};

/**
 * Ties a control to a value of a form. What it gets of the form, and what of its caller, is for `getControlProps`. A
 * refused form leads to the first control whose value is invalid.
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

/** The page of the form, which scrolls to the control that it leads to. */
export const FormScrollContext = createContext<RefObject<ScrollViewInstance | null>>({ current: null });

type ChoiceFrameProps = {
  /** Tells the form how to lead to the control. */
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
      {/* Always there, so that a screen reader notices what appears in it. */}
      <View aria-live="polite" style={errorMessage ? styles.error : undefined}>
        {errorMessage ? <TagAlert palette="caution">{errorMessage}</TagAlert> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ error: { paddingTop: SIZES[2] } });
