export { Container, type ContainerProps, type ContainerSize, useContainerMaxWidth } from './Container';
export { useContainerSpacing } from './useContainerSpacing';
