import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '@/plinth/text';

/** One text of several items, which wraps like any other. */
export function MenuHeaderDetailsText({ style, ...props }: BodyTextProps) {
  return <BodyText sizeMatch={['16']} {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({ text: { flexShrink: 1 } });
