export { Carousel, type CarouselCommands, type CarouselProps } from './Carousel';
export { CarouselDots, type CarouselDotsProps } from './CarouselDots';
export { CarouselItem } from './CarouselItem';
export { DotsIndicator, type DotsIndicatorProps } from './DotsIndicator';
export type { DotColors } from './dotColors';
