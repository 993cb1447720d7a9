/*
 * Makes a component that draws a given label as text over the field and also uses it as the
 * field's accessible name. Without a label, the field is rendered alone. Call it outside of
 * rendering: a new component type on each render would make React mount the field anew and lose
 * its state.
 */
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { SIZES } from '../../theme/sizes';

type LabelProps = { label?: string; labelStyle?: StyleProp<TextStyle> };

/** Gives a field a label that stands over it, in place of one that moves inside it. */
export function withLabelAbove<FieldProps extends { accessibilityLabel?: string }>(Field: ComponentType<FieldProps>) {
  return function FieldWithLabelAbove(props: Omit<FieldProps, keyof LabelProps> & LabelProps) {
    // The label is taken out here so that the field doesn't get it too. An `accessibilityLabel`
    // among the remaining props is spread later and so replaces the label as the name.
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

const styles = StyleSheet.create({ field: { gap: SIZES[1] } });
