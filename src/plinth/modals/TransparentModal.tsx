import { type ReactNode, useRef, useState } from 'react';
import {
  type DimensionValue,
  type HostInstance,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';

import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';

import { focusableRegion } from '../focus/focusableRegion';
import { useCloseRequest } from '../focus/useCloseRequest';
import { useHeldFocus } from '../focus/useHeldFocus';
import { useInsets } from '../headers/useInsets';
import { EntranceView } from '../notices/EntranceView';
import { DialogFrame } from '../notices/noticeRoom';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useIsScreenLow } from '../theme/useIsScreenLow';
import { useResponsive } from '../theme/useResponsive';
import { Z_INDEX } from '../theme/zIndex';
import { ModalBackdrop } from './ModalBackdrop';
import { getOffsetSize, type ModalOffset, type ModalSize, ModalSizesStyles } from './modalLook';
import { PageRegion } from './PageRegion';

type Edge = keyof EdgeInsets;

export type TransparentModalProps = {
  /** The name of the dialog or page. */
  accessibilityLabel?: string;
  children?: ReactNode;
  size?: ModalSize;
  fitHeight?: boolean;
  dialogMaxWidth?: DimensionValue;
  dialogMaxHeight?: DimensionValue;
  offset?: ModalOffset;
  /** Whether it has no background. */
  transparent?: boolean;
  disableAnimation?: boolean;
  backdropAccessibilityLabel?: string;
  /** The edges at which a phone's page keeps clear of the system's bars. */
  mobileEdges?: readonly Edge[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onClose?: () => void;
};

const EXPONENTIAL_OUT = [0.16, 1, 0.3, 1] as const;

/**
 * The frame of a route that is a page on a phone and a dialog over the last page on wider screens. Its content stays at
 * one place in the tree, so that a turned phone keeps what was typed.
 */
export function TransparentModal({
  accessibilityLabel,
  children,
  size = 'small',
  fitHeight = false,
  dialogMaxWidth,
  dialogMaxHeight,
  offset,
  transparent = false,
  disableAnimation = false,
  backdropAccessibilityLabel,
  mobileEdges = ['right', 'left'],
  style,
  testID,
  onClose,
}: TransparentModalProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const insets = useInsets();
  const screen = useRef<HostInstance>(null);
  const panel = useRef<HostInstance>(null);
  useHeldFocus(screen, !isXS, { staysOpen: true });
  useCloseRequest(screen, !isXS, onClose, { closesOnBack: false });

  const isLow = useIsScreenLow();
  const isCard = size !== 'drawer' && size !== 'full';
  const isCapped = fitHeight || dialogMaxWidth !== undefined || dialogMaxHeight !== undefined;
  const share = offset && getOffsetSize(offset);
  const away = size === 'drawer' ? 'translateX(480px)' : 'translateY(15px)';
  // An open page that becomes a dialog doesn't enter once more.
  const [entrance] = useState(isXS || disableAnimation ? {} : { transform: away });

  const getRoom = (edge: Edge) => (mobileEdges.includes(edge) ? insets[edge] : 0);
  const room = {
    paddingTop: getRoom('top'),
    paddingRight: getRoom('right'),
    paddingBottom: getRoom('bottom'),
    paddingLeft: getRoom('left'),
  };
  const dialog = { ...focusableRegion.props, role: 'dialog', 'aria-modal': true, accessibilityLabel } as const;
  return (
    <View
      ref={screen}
      testID={testID}
      {...(!isXS && dialog)}
      style={[isXS ? [styles.page, room] : [styles.screen, focusableRegion.style], style]}
    >
      {!isXS && (
        <ModalBackdrop
          opacity={transparent ? 0 : undefined}
          backdropAccessibilityLabel={backdropAccessibilityLabel}
          testID="ot-transparent-modal.backdrop"
          onPress={() => onClose?.()}
        />
      )}
      <View style={isXS ? styles.fill : [styles.wrapper, isCard && [styles.margins, isLow && styles.lowMargins]]}>
        <EntranceView
          ref={panel}
          from={entrance}
          duration={1000}
          curve={EXPONENTIAL_OUT}
          style={
            isXS
              ? styles.fill
              : [
                  styles.dialog,
                  isCard && styles.rounded,
                  ModalSizesStyles[size],
                  isCapped && styles.capped,
                  dialogMaxWidth !== undefined && { width: '100%', maxWidth: dialogMaxWidth },
                  dialogMaxHeight !== undefined && { height: '100%', maxHeight: dialogMaxHeight },
                  share !== undefined && { width: share, height: share, maxHeight: share },
                ]
          }
        >
          <ScrollView
            // A page scrolls its own content, and presses its buttons also while the keyboard is open.
            scrollEnabled={!isXS}
            // Without scrolling, browsers would also keep two fingers from enlarging the page.
            {...webOnlyProps({ scrollEnabled: true })}
            // With two of them, a press on an iPhone's status bar would scroll neither to the top.
            scrollsToTop={!isXS}
            keyboardShouldPersistTaps="handled"
            style={isXS ? unscrolled : !transparent && styles.ground}
            contentContainerStyle={styles.content}
          >
            <DialogFrame view={panel} isUp coversAll={false} isPage={isXS}>
              <PageRegion label={isXS ? accessibilityLabel : undefined}>{children}</PageRegion>
            </DialogFrame>
          </ScrollView>
        </EntranceView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.APP_BACKGROUND },
  fill: { flex: 1 },
  screen: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  wrapper: { flexGrow: 1, flexShrink: 1, maxHeight: '100%', zIndex: Z_INDEX.modal, pointerEvents: 'box-none' },
  margins: { padding: SIZES[10] },
  lowMargins: { paddingVertical: SIZES[4] },
  // On a low screen it shrinks, and its content scrolls.
  dialog: { ...ELEVATIONS[2], flexShrink: 1, maxWidth: '100%', margin: 'auto', overflow: 'hidden' },
  rounded: { borderRadius: RADIUS.large },
  capped: { maxWidth: '100%', maxHeight: '100%' },
  ground: { backgroundColor: COLORS.APP_BACKGROUND },
  content: { flexGrow: 1, maxHeight: '100%' },
});
const unscrolled = webOnlyStyles({ overflowY: 'hidden' });
