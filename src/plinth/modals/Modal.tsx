/*
 * Shows a dialog in a window of its own and keeps it mounted while it closes. `BareModal` feeds
 * `visible` to a state machine, draws from the states that come back, and returns the window's
 * show and dismiss events to that machine. `chooseAnimation` settles whether the window or the
 * container inside it slides. Within the window, `ModalWrapper` places the dialog,
 * `ModalContainer` limits its size and `ModalContent` paints the panel around the children, with
 * the backdrop as a sibling of the container.
 */
import { type ReactNode, type Ref, useRef } from 'react';
import { type HostInstance, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { useInsets } from '../headers/useInsets';
import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { DialogFrame } from '../notices/noticeRoom';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { GestureRoot } from './GestureRoot';
import { ModalBackdrop } from './ModalBackdrop';
import { ModalContainer, type ModalContainerProps } from './ModalContainer';
import { ModalFloatingCloseBtn } from './ModalFloatingCloseBtn';
import { ModalFooter, ModalHeader, ModalImage, ModalRow } from './ModalParts';
import { useActiveModalRecord } from './ModalProvider';
import { ModalBodyText, ModalHeadline, ModalSubhead } from './ModalTexts';
import { ModalWindow } from './ModalWindow';
import type { ModalWindowProps } from './ModalWindowProps';
import { type ModalPalette, type ModalSize, modalGrounds, modalIconColors } from './modalLook';
import {
  type ModalAnimationType,
  type ModalLifecycleCallbacks,
  useModalMachineIntegration,
} from './useModalMachineIntegration';

/**
 * The omitted props are those that `BareModal` works out or uses itself: `onShow` and `onDismiss`
 * drive the state machine, and callers get the lifecycle callbacks instead. Other view props go to
 * the window, not to the container.
 */
export type ModalProps = Omit<ModalWindowProps, 'visible' | 'animationType' | 'onShow' | 'onDismiss' | 'id'> &
  Omit<ModalContainerProps, keyof ViewProps | 'isModalShown' | 'isAnimated'> &
  ModalLifecycleCallbacks & {
    visible: boolean;
    /** The dialog's id in the modal context. */
    id?: string;
    /**
     * Colours the panel only. Parts among the children take a palette of their own.
     */
    palette?: ModalPalette;
    /**
     * Left out, it is 'slide' on a phone and 'fade' on a wider screen.
     */
    animationType?: ModalAnimationType;
    backdropOpacity?: number;
    backdropAccessibilityLabel?: string;
    /** Removes the backdrop. */
    transparent?: boolean;
    /**
     * Left out, it counts as true, the default of `ModalContent`.
     */
    withSafeAreaView?: boolean;
    /**
     * Goes to the panel, whereas `containerStyle` goes to the container around it.
     */
    contentContainerStyle?: StyleProp<ViewStyle>;
    /** Content over the whole window, including the dialog. */
    overlay?: ReactNode;
  };

/**
 * The default of `closesOnBack` reads `onRequestClose`, so `onRequestClose` must stay before it in
 * the parameter list. With a handler the back action closes the dialog by default; without one it
 * doesn't.
 */
function BareModal({
  visible,
  id,
  size = 'small',
  palette,
  animationType,
  backdropOpacity,
  backdropAccessibilityLabel,
  transparent = false,
  fitHeight,
  offset,
  maxWidth,
  maxHeight,
  withSafeAreaView,
  containerStyle,
  contentContainerStyle,
  onRequestClose,
  closesOnBack = onRequestClose !== undefined,
  onShowing,
  onShown,
  onDismissing,
  onDismissed,
  overlay,
  children,
  ...props
}: ModalProps) {
  const panel = useRef<HostInstance>(null);
  const { isXS } = useResponsive().currentBreakpoint;
  // The state machine gets `windowType`, not the caller's `animationType`, because it must follow
  // the animation that the window really plays. For a sheet that is 'fade'.
  const { isSheet, windowType } = chooseAnimation({ size, transparent, isXS, animationType });
  const { modalState, modalServiceHelpers } = useModalMachineIntegration({
    visible,
    animationType: windowType,
    onShowing,
    onShown,
    onDismissing,
    onDismissed,
  });
  const { isShown, isDismissing } = modalState;
  const isUp = modalState.isShowing || isShown;
  // The dialog is recorded once it is shown, not while it is still showing, and stays recorded
  // until its dismissal is over. This hook has to stay above the early return, since hooks must
  // run in the same order at each render.
  useActiveModalRecord(isShown || isDismissing, id);

  // While the dialog is dismissing, the window stays mounted with `visible` false, so that it can
  // play its way out and report `onDismiss`. Returning null as soon as `visible` turns false would
  // cut both off.
  if (!isUp && !isDismissing) return null;
  // Drops the event, so the caller's handler runs without arguments, and does nothing without a
  // handler. The backdrop gets this function only if there is a handler, because any `onPress`
  // makes it a button.
  const requestClose = () => onRequestClose?.();
  return (
    <ModalWindow
      {...props}
      visible={isUp}
      animationType={windowType}
      onRequestClose={requestClose}
      closesOnBack={closesOnBack}
      onShow={modalServiceHelpers.sendShowEvent}
      onDismiss={modalServiceHelpers.sendDismissEvent}
    >
      <ModalWrapper onAccessibilityEscape={requestClose}>
        <ModalContainer
          {...{ size, fitHeight, offset, maxWidth, maxHeight, containerStyle }}
          isModalShown={isUp}
          isAnimated={isSheet}
        >
          <ModalContent
            ref={panel}
            palette={palette}
            shouldFitToFill={size === 'full' || size === 'drawer'}
            withSafeAreaView={withSafeAreaView}
            style={contentContainerStyle}
          >
            <DialogFrame view={panel} isUp={isUp}>
              {children}
            </DialogFrame>
          </ModalContent>
        </ModalContainer>
        {!transparent && (
          <ModalBackdrop
            opacity={backdropOpacity}
            backdropAccessibilityLabel={backdropAccessibilityLabel}
            onPress={onRequestClose && requestClose}
          />
        )}
        {isUp && overlay}
      </ModalWrapper>
    </ModalWindow>
  );
}

/** A dialog: a sheet at the bottom of a phone, a card in the middle of a wider screen. Its members build its content. */
export const Modal = Object.assign(BareModal, {
  Row: ModalRow,
  CloseBtn: ModalCloseBtn,
  Header: ModalHeader,
  Headline: ModalHeadline,
  Subhead: ModalSubhead,
  FloatingCloseBtn: ModalFloatingCloseBtn,
  BodyText: ModalBodyText,
  Image: ModalImage,
  Footer: ModalFooter,
  WithTelemetry: BareModal,
});

type Choice = { size: ModalSize; transparent: boolean; isXS: boolean; animationType?: ModalAnimationType };

/** Small dialogs slide in by themselves over a backdrop that fades in; larger ones move together with their window. */
export function chooseAnimation({ size, transparent, isXS, animationType }: Choice) {
  const requestedType = animationType ?? (isXS ? 'slide' : 'fade');
  // The breakpoint counts only through the default above: a caller who asks for 'slide' on a wide
  // screen gets a sheet for a small or medium dialog, too.
  const isSheet = !transparent && (size === 'small' || size === 'medium') && requestedType === 'slide';
  // If the window itself slid, it would carry the backdrop along. A small dialog on a phone gives
  // `isSheet` true and 'fade'; a full one gives false and 'slide', and moves with its window.
  return { isSheet, windowType: isSheet ? 'fade' : requestedType };
}

/** Fills the window, and places the dialog: at the bottom on phones, in the middle on wider screens. */
export function ModalWrapper({ style, ...props }: ViewProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  // The wrapper takes no presses itself ('box-none'), but its children do. The caller's `style`
  // comes last and can change the placement.
  return <GestureRoot {...props} style={[styles.wrapper, isXS ? styles.bottom : styles.middle, style]} />;
}

export type ModalCloseBtnProps = Omit<IconLinkProps, 'name' | 'palette'> & { palette?: ModalPalette | 'muted' };

const colors = { ...modalIconColors, muted: COLORS.CHARCOAL };

/** A close button with its own row. */
export function ModalCloseBtn({ palette = 'primary', style, ...props }: ModalCloseBtnProps) {
  const { match } = useResponsive();
  // `name` and `palette` follow the spread and can't be replaced; the label and the colour precede
  // it and can.
  return (
    <ModalRow style={[styles.row, { paddingTop: match([SIZES[4], SIZES[6]]) }, style]}>
      <IconLink
        accessibilityLabel="Close dialog"
        color={colors[palette]}
        {...props}
        name="IconClose"
        palette="muted"
        style={style}
      />
    </ModalRow>
  );
}

export type ModalContentProps = ViewProps & {
  /**
   * `BareModal` uses it to hand the panel to `DialogFrame`. It reaches the view with the other
   * props.
   */
  ref?: Ref<HostInstance>;
  palette?: ModalPalette;
  /** Whether it fills its whole container, without round corners and shadow. */
  shouldFitToFill?: boolean;
  /** Keeps the content clear of the system's bar at the bottom. */
  withSafeAreaView?: boolean;
};

/** A dialog's panel. */
export function ModalContent({
  palette = 'primary',
  shouldFitToFill = false,
  withSafeAreaView = true,
  style,
  ...props
}: ModalContentProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const insets = useInsets();
  // Later styles win: `filling` must follow `sheet` or `card` to undo their corners and shadow,
  // and a `paddingBottom` in the caller's `style` replaces the inset.
  return (
    <View
      {...props}
      style={[
        styles.panel,
        scrolling,
        isXS ? styles.sheet : styles.card,
        shouldFitToFill && styles.filling,
        { backgroundColor: modalGrounds[palette] },
        withSafeAreaView && { paddingBottom: insets.bottom },
        style,
      ]}
    />
  );
}

/**
 * `filling` resets the two top corners by name as well, because `sheet` sets them singly and a
 * general `borderRadius` of 0 wouldn't override them.
 */
const styles = StyleSheet.create({
  wrapper: { flex: 1, pointerEvents: 'box-none' },
  bottom: { justifyContent: 'flex-end' },
  middle: { justifyContent: 'center' },
  row: { alignItems: 'flex-end', paddingBottom: SIZES[4] },
  panel: { flexShrink: 1, maxHeight: '100%', overflow: 'hidden', backgroundColor: COLORS.APP_BACKGROUND },
  sheet: { ...ELEVATIONS[2], borderTopLeftRadius: RADIUS.large, borderTopRightRadius: RADIUS.large },
  card: { ...ELEVATIONS[3], borderRadius: RADIUS.large },
  filling: {
    flexGrow: 1,
    borderRadius: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    elevation: 0,
    shadowOpacity: 0,
  },
});

// A browser's window may be too low for the dialog. Content that scrolls by itself shrinks before that.
const scrolling = webOnlyStyles({ overflowY: 'auto' });
