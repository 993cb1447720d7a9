/*
 * Draws a dialog's title between an optional back arrow and a close button, and keeps the bar
 * clear of the system's bar at the top.
 */
import { StyleSheet, View } from 'react-native';

import { useContainerSpacing } from '../container/useContainerSpacing';
import { useInsets } from '../headers/useInsets';
import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { DisplayText, type DisplayTextProps } from '../text/DisplayText';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { type ModalPalette, modalTextColors } from './modalPalettes';

export type ModalHeaderProps = DisplayTextProps & {
  palette?: ModalPalette;
  /** Of the close button, and of the back arrow. */
  accessibilityLabel?: string;
  onClose?: () => void;
  /** Shows a back arrow. */
  onGoBack?: () => void;
};

/**
 * Gives both buttons the same size, and holds them at the top when a long title wraps.
 */
function HeaderButton(props: Pick<IconLinkProps, 'name' | 'color' | 'accessibilityLabel' | 'onPress'>) {
  return <IconLink {...props} width={SIZES[6]} height={SIZES[6]} style={styles.button} />;
}

/** A bar with the title of a dialog and the button that closes it. */
export function ModalHeader({
  palette = 'primary',
  accessibilityLabel,
  onClose,
  onGoBack,
  style,
  ...props
}: ModalHeaderProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const containerSpacing = useContainerSpacing();
  const { top } = useInsets();
  // May be empty for a palette; then neither the title nor the buttons get a colour from here.
  const color = modalTextColors[palette];
  const button = { color, accessibilityLabel };
  // `paddingTop` overrides the bar's `paddingVertical` at the top only: with an inset of 0 both
  // ends have `SIZES[6]`, with 40 the top has 40 more. A caller's `style` replaces the title's
  // palette colour, and its props can change the heading level.
  return (
    <View style={[styles.bar, { paddingTop: SIZES[6] + top, paddingHorizontal: isXS ? containerSpacing : SIZES[6] }]}>
      {onGoBack && <HeaderButton {...button} name="IconArrowLeft" onPress={() => onGoBack()} />}
      <View style={styles.title}>
        <DisplayText
          role="heading"
          aria-level={2}
          sizeMatch={['32']}
          {...props}
          style={style ?? (color && { color })}
        />
      </View>
      <HeaderButton {...button} name="IconClose" onPress={() => onClose?.()} />
    </View>
  );
}

/**
 * `flexShrink` makes a long title wrap instead of pushing the close button out of the bar.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', gap: SIZES[4], paddingVertical: SIZES[6] },
  title: { flexShrink: 1 },
  button: { alignSelf: 'flex-start' },
});
