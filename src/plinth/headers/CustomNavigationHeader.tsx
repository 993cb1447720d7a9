import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { BodyText, type BodyTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { CustomNavigationHeaderContainer } from './CustomNavigationHeaderContainer';
import { CUSTOM_NAVIGATION_HEADER_HEIGHT, CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING } from './headerSizes';
import { useInsets } from './useInsets';

type ItemProps = { children?: ReactNode };

/** Places its children at one side, over the full height of the row. */
function Template({ position, children }: ItemProps & { position?: 'left' | 'right' }) {
  return <View style={[styles.item, position === 'right' ? styles.right : styles.left]}>{children}</View>;
}

export const CustomNavigationHeaderItem = {
  Template,
  Left: (props: ItemProps) => <Template {...props} position="left" />,
  Right: (props: ItemProps) => <Template {...props} position="right" />,
};

export type CustomNavigationHeaderButtonProps = IconLinkProps;

function HeaderIcon(props: IconLinkProps) {
  return <IconLink palette="muted" iconSize={24} width={36} height={36} {...props} />;
}

export const CustomNavigationHeaderButton = {
  Left: (props: IconLinkProps) => (
    <CustomNavigationHeaderItem.Left>
      <HeaderIcon {...props} />
    </CustomNavigationHeaderItem.Left>
  ),
  Right: (props: IconLinkProps) => (
    <CustomNavigationHeaderItem.Right>
      <HeaderIcon {...props} />
    </CustomNavigationHeaderItem.Right>
  ),
};

/** A header that a screen draws itself, over its scroll view or as the first, sticky child in it. */
export const CustomNavigationHeader = {
  Container: CustomNavigationHeaderContainer,
  Content: CustomNavigationHeaderContent,
  Text: CustomNavigationHeaderText,
  Item: CustomNavigationHeaderItem,
  Button: CustomNavigationHeaderButton,
};

export type CustomNavigationHeaderContentProps = ViewProps & {
  scrollOffsetSV?: SharedValue<number>;
  /** With "opacity", the content appears when the page's own heading scrolls away. With null, it is always visible. */
  transition?: 'opacity' | null;
};

/** The content between the header's buttons. */
export function CustomNavigationHeaderContent({
  scrollOffsetSV,
  transition = 'opacity',
  style,
  ...props
}: CustomNavigationHeaderContentProps) {
  const fade = useOpacityAnimation({ scrollOffsetSV });
  return <Animated.View {...props} style={[transition === 'opacity' ? fade : styles.content, style]} />;
}

/** Shows a title when the page's own heading has scrolled below the header. */
export function useOpacityAnimation({ scrollOffsetSV }: { scrollOffsetSV?: SharedValue<number> }) {
  const headerHeight = CUSTOM_NAVIGATION_HEADER_HEIGHT + useInsets().top;
  const amountNeededToShowHeader = headerHeight * 1.5;
  return useAnimatedStyle(() => ({
    flex: 1,
    opacity: interpolate(scrollOffsetSV?.get() ?? 0, [headerHeight, amountNeededToShowHeader], [0, 1], 'clamp'),
  }));
}

export type CustomNavigationHeaderTextProps = BodyTextProps & {
  textAlignment?: 'center' | 'left' | 'right';
  /** Whether it looks like a link, for titles that can be pressed. */
  isLink?: boolean;
};

export function CustomNavigationHeaderText({
  textAlignment = 'center',
  isLink = false,
  style,
  ...props
}: CustomNavigationHeaderTextProps) {
  return (
    <BodyText
      role={isLink ? undefined : 'heading'}
      sizeMatch={['22']}
      maxFontSizeMultiplier={1}
      underline={isLink}
      {...props}
      style={[styles.title, { textAlign: textAlignment }, isLink && styles.link, style]}
    />
  );
}

const styles = StyleSheet.create({
  item: { position: 'absolute', top: 0, bottom: 0, zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  left: { left: CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING },
  right: { right: CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING },
  content: { flex: 1 },
  title: { flex: 1 },
  link: { color: COLORS.SPINACH },
});
