import type { ComponentProps, ReactNode } from 'react';
import { type DimensionValue, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { BodyText } from '../text/BodyText';
import { canHover } from '../theme/canHover';
import { focusRing } from '../theme/focusRing';
import { getAriaState } from '../theme/getAriaState';
import { getTouchReach } from '../theme/getTouchReach';
import { RADIUS } from '../theme/radius';
import { BusyContent } from './BusyContent';
import { ButtonIcon } from './ButtonIcon';
import type { ButtonPalette } from './ButtonPalette';
import { type ButtonSize, buttonSizes } from './buttonSizes';
import { getButtonLook } from './getButtonLook';
import { isPressy, type UiEventState } from './isPressy';

export type ButtonProps = Omit<ComponentProps<typeof Pressable>, 'children' | 'style' | 'disabled'> & {
  palette?: ButtonPalette;
  size?: ButtonSize;
  /** Shows dots in place of the content and takes no presses, in the colours of a button at rest. */
  isLoading?: boolean;
  disabled?: boolean;
  width?: DimensionValue;
  leftIcon?: IconName;
  centerIcon?: IconName;
  rightIcon?: IconName;
  /** Draws what comes last in the row. */
  rightElement?: (state: UiEventState) => ReactNode;
  children?: ReactNode;
  /** Of the visible box: the area that takes the touches may be larger. */
  style?: StyleProp<ViewStyle>;
};

export function Button({
  palette = 'primary',
  size = 'medium',
  isLoading = false,
  disabled = false,
  width,
  leftIcon,
  centerIcon,
  rightIcon,
  rightElement,
  children,
  style,
  accessibilityState,
  ...props
}: ButtonProps) {
  const { height, label, iconWidth } = buttonSizes[size];
  const isBlocked = disabled || isLoading;
  const ownHeight = StyleSheet.flatten(style)?.height;
  const drawnHeight = typeof ownHeight === 'number' ? ownHeight : height;

  const renderContent = (state: UiEventState) => {
    const isPressed = isPressy(canHover ? state : { pressed: state.pressed });
    const look = getButtonLook(palette, size, { disabled, pressed: isPressed });
    const content = (
      <>
        {leftIcon && <ButtonIcon name={leftIcon} color={look.color} width={24} side="left" />}
        {centerIcon && <ButtonIcon name={centerIcon} color={look.color} width={iconWidth} />}
        {children !== undefined && (
          <BodyText sizeMatch={[label]} style={look.label}>
            {children}
          </BodyText>
        )}
        {rightIcon && <ButtonIcon name={rightIcon} color={look.color} width={iconWidth} side="right" />}
        {rightElement?.(state)}
      </>
    );
    return (
      <View style={[look.box, drawnHeight !== height && { minHeight: drawnHeight }, style]}>
        {isLoading && !disabled ? <BusyContent color={look.color}>{content}</BusyContent> : content}
      </View>
    );
  };

  return (
    <Pressable
      accessible
      accessibilityRole="button"
      {...props}
      {...getAriaState({ disabled: isBlocked, busy: isLoading, ...accessibilityState })}
      {...(isLoading && { 'aria-label': 'loading...' })}
      disabled={isBlocked}
      style={[styles.pressable, getTouchReach(drawnHeight, width !== undefined), width !== undefined && { width }]}
    >
      {renderContent}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressable: { display: 'flex', borderRadius: RADIUS['3xLarge'], pointerEvents: 'box-only', ...focusRing },
});
