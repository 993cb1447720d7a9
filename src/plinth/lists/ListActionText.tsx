import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../text/BodyText';

export function ListActionText({ style, ...props }: BodyTextProps) {
  return props.children ? <BodyText size={4} {...props} style={[styles.text, style]} /> : null;
}

// Beside an icon a phone's text would leave the row.
const styles = StyleSheet.create({ text: { flexShrink: 1 } });
