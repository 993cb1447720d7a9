export { AnimatedDialog, type AnimatedDialogProps } from './AnimatedDialog';
export { AnimatedDialogOverlay, type AnimatedDialogOverlayProps } from './AnimatedDialogOverlay';
export { AnimatedDialogScrollView } from './AnimatedDialogScrollView';
export {
  AnimatedDialogScrollViewMounted,
  type AnimatedDialogScrollViewMountedProps,
} from './AnimatedDialogScrollViewMounted';
export { AnimatedDialogView } from './AnimatedDialogView';
export {
  ANIMATED_DIALOG_ANIMATION_CONFIG,
  ANIMATED_DIALOG_ITEM_PADDING_STYLE,
  ANIMATED_DIALOG_ITEM_TRANSITION,
  ANIMATED_DIALOG_ITEM_TRANSITION_DELAY,
} from './animatedDialogConstants';
export { FadeIn, type FadeInProps } from './FadeIn';
