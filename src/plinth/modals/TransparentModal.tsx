import { type ReactNode, useRef } from 'react';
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

import { webOnlyProps } from '@/device/platform/platform';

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

type Edge = keyof EdgeInsets;

export type TransparentModalProps = RouteDialogProps & {
  /** The edges at which a phone's page keeps clear of the system's bars. */
  mobileEdges?: readonly Edge[];
};

/** The frame of a route that is a page on a phone and a dialog over the last page on wider screens. */
export function TransparentModal({ mobileEdges = ['right', 'left'], ...props }: TransparentModalProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const insets = useInsets();
  if (!isXS) return <RouteDialog {...props} />;

  const getRoom = (edge: Edge) => (mobileEdges.includes(edge) ? insets[edge] : 0);
  const room = {
    paddingTop: getRoom('top'),
    paddingRight: getRoom('right'),
    paddingBottom: getRoom('bottom'),
    paddingLeft: getRoom('left'),
  };
  const { accessibilityLabel, children, style, testID } = props;
  const region = accessibilityLabel ? webOnlyProps({ role: 'region', 'aria-label': accessibilityLabel }) : {};
  return (
    <View testID={testID} {...region} style={[styles.page, room, style]}>
      {children}
    </View>
  );
}

type RouteDialogProps = {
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
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onClose?: () => void;
};

const EXPONENTIAL_OUT = [0.16, 1, 0.3, 1] as const;

function RouteDialog({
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
  style,
  testID,
  onClose,
}: RouteDialogProps) {
  const screen = useRef<HostInstance>(null);
  const panel = useRef<HostInstance>(null);
  useHeldFocus(screen, true);
  useCloseRequest(screen, true, onClose);

  const isLow = useIsScreenLow();
  const isCard = size !== 'drawer' && size !== 'full';
  const isCapped = fitHeight || dialogMaxWidth !== undefined || dialogMaxHeight !== undefined;
  const share = offset && getOffsetSize(offset);
  const away = size === 'drawer' ? 'translateX(480px)' : 'translateY(15px)';
  return (
    <View
      ref={screen}
      testID={testID}
      {...focusableRegion.props}
      role="dialog"
      aria-modal
      accessibilityLabel={accessibilityLabel}
      style={[styles.screen, focusableRegion.style, style]}
    >
      <ModalBackdrop
        opacity={transparent ? 0 : undefined}
        backdropAccessibilityLabel={backdropAccessibilityLabel}
        testID="ot-transparent-modal.backdrop"
        onPress={() => onClose?.()}
      />
      <View style={[styles.wrapper, isCard && [styles.margins, isLow && styles.lowMargins]]}>
        <EntranceView
          ref={panel}
          from={disableAnimation ? {} : { transform: away }}
          duration={1000}
          curve={EXPONENTIAL_OUT}
          style={[
            styles.dialog,
            isCard && styles.rounded,
            ModalSizesStyles[size],
            isCapped && styles.capped,
            dialogMaxWidth !== undefined && { width: '100%', maxWidth: dialogMaxWidth },
            dialogMaxHeight !== undefined && { height: '100%', maxHeight: dialogMaxHeight },
            share !== undefined && { width: share, height: share, maxHeight: share },
          ]}
        >
          <ScrollView style={!transparent && styles.ground} contentContainerStyle={styles.content}>
            <DialogFrame view={panel} isUp coversAll={false}>
              {children}
            </DialogFrame>
          </ScrollView>
        </EntranceView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.APP_BACKGROUND },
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
