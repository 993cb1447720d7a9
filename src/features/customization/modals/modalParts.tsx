import { StyleSheet, View, type ViewProps } from 'react-native';

import { Button, type ButtonProps } from '@/plinth/buttons';
import { useModalBottomSpacingStyle } from '@/plinth/modals';
import { DisplayText, type DisplayTextProps } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

/** Replaces each "(name)" in a text of the brand by the value with that name. */
export function fillTokens(text = '', values: Readonly<Record<string, string>>): string {
  // The function is needed because `replaceAll` would treat "$&" in a plain value as a pattern.
  return Object.entries(values).reduce((filled, [name, value]) => filled.replaceAll(`(${name})`, () => value), text);
}

type ModalContentSize = 'md' | 'lg';

export function CustomizationModalContentContainer({
  size = 'md',
  style,
  ...props
}: ViewProps & { size?: ModalContentSize }) {
  const { match } = useResponsive();
  const padding =
    size === 'lg'
      ? { paddingHorizontal: theme.spacing[6], paddingVertical: theme.spacing[10] }
      : { paddingHorizontal: match([theme.spacing[4], theme.spacing[6]]), paddingVertical: theme.spacing[6] };
  return <View {...props} style={[styles.content, padding, style]} />;
}

export function CustomizationModalHeading(props: DisplayTextProps) {
  return <DisplayText role="heading" aria-level={2} sizeMatch={['24', '32']} {...props} />;
}

/** Two answers side by side, or one in the middle. */
export function ModalButtons({ style, ...props }: ViewProps) {
  const { match } = useResponsive();
  const bottomSpacing = useModalBottomSpacingStyle();
  const sides = { paddingHorizontal: match([theme.spacing[4], theme.spacing[6]]) };
  return <View {...props} style={[styles.buttons, sides, bottomSpacing, style]} />;
}

/** A button as wide as the other one in its row. A long label continues in a second line. */
export function ModalButton(props: ButtonProps) {
  return (
    <View style={styles.half}>
      <Button size="large-wide" {...props} style={[styles.button, props.style]} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: theme.spacing[4] },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: theme.spacing[4] },
  half: { flex: 1, maxWidth: 320 },
  button: { paddingHorizontal: theme.spacing[2] },
});
