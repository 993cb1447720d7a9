export { LoadingDot, LoadingDots } from '../motion/LoadingDots';
export { type ReduceMotionStatus, useReduceMotionStatus } from '../motion/useReduceMotionStatus';
export { FlappyBowl } from './FlappyBowl';
export { LoadingAnimation } from './LoadingAnimation';
export { LoadingAnimationBackgroundPulse } from './LoadingAnimationBackgroundPulse';
export { LoadingPlaceholder } from './LoadingPlaceholder';
export { OstrelLogoSvg } from './OstrelLogoSvg';
