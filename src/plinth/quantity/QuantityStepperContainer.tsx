import { StyleSheet, View, type ViewProps } from 'react-native';

/** What the floating stepper is anchored to: as large as the toggle in it. */
export function QuantityStepperContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.anchor, style]} />;
}

const styles = StyleSheet.create({ anchor: { alignSelf: 'center', flexShrink: 0 } });
