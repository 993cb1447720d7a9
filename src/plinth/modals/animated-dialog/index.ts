export {
  AnimatedDialog,
  AnimatedDialogOverlay,
  type AnimatedDialogOverlayProps,
  type AnimatedDialogProps,
} from './AnimatedDialog';
export {
  AnimatedDialogScrollView,
  AnimatedDialogScrollViewMounted,
  type AnimatedDialogScrollViewMountedProps,
  AnimatedDialogView,
} from './AnimatedDialogViews';
export {
  ANIMATED_DIALOG_ANIMATION_CONFIG,
  ANIMATED_DIALOG_ITEM_PADDING_STYLE,
  ANIMATED_DIALOG_ITEM_TRANSITION,
  ANIMATED_DIALOG_ITEM_TRANSITION_DELAY,
} from './dialogAnimation';
export { FadeIn, type FadeInProps } from './FadeIn';
