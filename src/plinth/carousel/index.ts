export { Carousel, type CarouselCommands, CarouselItem, type CarouselProps } from './Carousel';
export type { DotColors } from './CarouselDots';
export { CarouselDots, type CarouselDotsProps, DotsIndicator, type DotsIndicatorProps } from './CarouselDots';
