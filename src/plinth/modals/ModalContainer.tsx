/*
 * Works out a dialog's place and limits from the breakpoint, its size and the caller's own
 * measures, and hands them as one style list to `ModalAnimatedContent`, which does the moving.
 */
import { type DimensionValue, type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';

import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { Z_INDEX } from '../theme/zIndex';
import { ModalAnimatedContent } from './ModalAnimatedContent';
import { getOffsetSize, type ModalOffset, type ModalSize, ModalSizesStyles } from './modalLook';

export type ModalContainerProps = ViewProps & {
  size?: ModalSize;
  fitHeight?: boolean;
  offset?: ModalOffset;
  maxWidth?: DimensionValue;
  maxHeight?: DimensionValue;
  containerStyle?: StyleProp<ViewStyle>;
  isModalShown: boolean;
  isAnimated?: boolean;
};

/** Sets a dialog's position and maximum size. */
export function ModalContainer({
  size = 'small',
  fitHeight = false,
  offset,
  maxWidth,
  maxHeight,
  containerStyle,
  isAnimated = false,
  ...props
}: ModalContainerProps) {
  // The height matters only on screens wider than a phone's, where a low window gets less room
  // above and below.
  const { currentBreakpoint, currentHeight } = useResponsive();
  const { isXS } = currentBreakpoint;
  // Stays undefined without an `offset`, which leaves the offset styles out altogether.
  const share = offset && getOffsetSize(offset);
  // The order is the rule of precedence: the named size overrides the placement, `fitHeight` and
  // `offset` override the size, and `maxWidth`, `maxHeight` and finally `containerStyle` override
  // all before them.
  return (
    <ModalAnimatedContent
      {...props}
      isAnimated={isAnimated}
      style={[
        styles.container,
        isXS ? styles.bottom : [styles.middle, currentHeight.isXS && styles.inLowWindow],
        ModalSizesStyles[size],
        isXS && styles.wide,
        fitHeight && styles.fitted,
        share !== undefined && [styles.offset, { width: share, height: share, maxWidth }],
        maxWidth !== undefined && { maxWidth },
        maxHeight !== undefined && { maxHeight },
        containerStyle,
      ]}
    />
  );
}

/**
 * `fitted` clears `paddingTop` as well as `paddingVertical`, since `bottom` sets the former, which
 * would outlast a general 0.
 */
const styles = StyleSheet.create({
  // The height of a size is that of the dialog, without the room that is kept free around it.
  container: {
    boxSizing: 'content-box',
    flexShrink: 1,
    maxWidth: '100%',
    alignSelf: 'center',
    zIndex: Z_INDEX.modal,
    pointerEvents: 'box-none',
  },
  bottom: { justifyContent: 'flex-end', paddingTop: SIZES[20] },
  middle: { justifyContent: 'center', paddingVertical: SIZES[20] },
  // A turned phone has no height to spare.
  inLowWindow: { paddingVertical: SIZES[6] },
  wide: { width: '100%' },
  fitted: { maxHeight: '100%', paddingVertical: 0, paddingTop: 0 },
  offset: { boxSizing: 'border-box', maxHeight: '100%', justifyContent: 'center' },
});
