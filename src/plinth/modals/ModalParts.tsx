import type { Ref } from 'react';
import { type HostInstance, StyleSheet, View, type ViewProps } from 'react-native';

import { useContainerSpacing } from '../container/useContainerSpacing';
import { useInsets } from '../headers/useInsets';
import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { Image, type ImageProps } from '../images/Image';
import { useKeptInView } from '../notices/noticeRoom';
import { DisplayText, type DisplayTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { type ModalPalette, modalTextColors } from './modalLook';
import { useModalBottomSpacingStyle } from './useModalBottomSpacingStyle';

export type ModalFooterProps = ViewProps & { withoutTopBorder?: boolean };

/** A dialog's last row, for its buttons. */
export function ModalFooter({ withoutTopBorder = false, style, ...props }: ModalFooterProps) {
  const { match } = useResponsive();
  const bottomSpacing = useModalBottomSpacingStyle();
  const row = useKeptInView();
  const top = withoutTopBorder
    ? { paddingTop: 0 }
    : { paddingTop: match([SIZES[4], SIZES[6]]), borderTopWidth: 1, borderTopColor: COLORS.LIGHT };
  return <ModalRow ref={row} {...props} style={[top, bottomSpacing, style]} />;
}

export type ModalHeaderProps = DisplayTextProps & {
  palette?: ModalPalette;
  /** The label of the close button. The back button gets it, too. */
  accessibilityLabel?: string;
  onClose?: () => void;
  /** With this, there is a back button. */
  onGoBack?: () => void;
};

function HeaderButton(props: Pick<IconLinkProps, 'name' | 'color' | 'accessibilityLabel' | 'onPress'>) {
  return <IconLink {...props} width={SIZES[6]} height={SIZES[6]} style={styles.button} />;
}

/** A bar with a dialog's title and close button. */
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
  const color = modalTextColors[palette];
  const button = { color, accessibilityLabel };
  const bar = useKeptInView();
  return (
    <View
      ref={bar}
      style={[styles.bar, { paddingTop: SIZES[6] + top, paddingHorizontal: isXS ? containerSpacing : SIZES[6] }]}
    >
      {onGoBack && <HeaderButton {...button} name="IconArrowLeft" onPress={() => onGoBack()} />}
      <View style={styles.title}>
        <DisplayText
          role="heading"
          aria-level={2}
          // An empty one only keeps the bar's height.
          aria-hidden={!props.children || undefined}
          sizeMatch={['32']}
          {...props}
          style={style ?? (color && { color })}
        />
      </View>
      <HeaderButton {...button} name="IconClose" onPress={() => onClose?.()} />
    </View>
  );
}

export type ModalImageProps = Omit<ImageProps, 'source'> & { imageUrl: ImageProps['source'] };

export function ModalImage({ imageUrl, style, ...props }: ModalImageProps) {
  return <Image contentFit="contain" {...props} source={imageUrl} style={[styles.image, style]} />;
}

/** A row with the same side padding as all other parts of a dialog. */
export function ModalRow({ style, ...props }: ViewProps & { ref?: Ref<HostInstance> }) {
  const { match } = useResponsive();
  return <View {...props} style={[{ paddingHorizontal: match([SIZES[4], SIZES[6]]) }, style]} />;
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', gap: SIZES[4], paddingVertical: SIZES[6] },
  title: { flexShrink: 1 },
  button: { alignSelf: 'flex-start' },
  image: { width: 200, height: 200, alignSelf: 'center' },
});
