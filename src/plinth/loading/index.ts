export { FlappyBowl } from './FlappyBowl';
export { LoadingAnimation } from './LoadingAnimation';
export { LoadingAnimationBackgroundPulse } from './LoadingAnimationBackgroundPulse';
export { LoadingDot, LoadingDots } from './LoadingDots';
export { LoadingPlaceholder } from './LoadingPlaceholder';
export { OstrelLogoSvg } from './OstrelLogoSvg';
export { type ReduceMotionStatus, useReduceMotionStatus } from './useReduceMotionStatus';
