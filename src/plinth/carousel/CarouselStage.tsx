/*
 * Lays the slides out in one animated row, of which the caller moves the whole by style and spaces
 * the single slides by itemStyle. The layout callback sits on the row itself, so the caller
 * measures the same width that each slide's 100% refers to.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

import { getItems } from '../stacks/getItems';
import { CarouselItem } from './CarouselItem';

type AnimatedViewStyle = ComponentProps<typeof Animated.View>['style'];

export type CarouselStageProps = Pick<ViewProps, 'onLayout'> & {
  activeSlideIndex: number;
  style?: AnimatedViewStyle;
  itemStyle?: AnimatedViewStyle;
  children?: ReactNode;
};

/** The row of slides. Only the active one is there for the keyboard and the screen reader. */
export function CarouselStage({ activeSlideIndex, style, itemStyle, onLayout, children }: CarouselStageProps) {
  return (
    <Animated.View onLayout={onLayout} style={[styles.row, style]}>
      {getItems(children).map(({ key, child }, index) => {
        // Inactive slides stay mounted, and with stagePadding parts of them are even visible. So
        // they are hidden from assistive technology by aria-hidden, and inert keeps the focus out
        // of them on the web.
        const isHidden = index !== activeSlideIndex;
        return (
          <CarouselItem key={key} aria-hidden={isHidden} {...webOnlyProps({ inert: isHidden })} style={itemStyle}>
            {child}
          </CarouselItem>
        );
      })}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
