export { BoundScrollContext, BoundScrollProvider, BoundScrollView } from './BoundScrollProvider';
export { HStack, type HStackProps } from './HStack';
export { VStack, type VStackProps } from './VStack';
