export { Container, type ContainerProps } from './Container';
export { type ContainerSize, useContainerMaxWidth } from './useContainerMaxWidth';
export { useContainerSpacing } from './useContainerSpacing';
