/*
 * Holds the building blocks of the dietary preferences form and of the dialog and screen around
 * it. None of them stores a choice: they draw the props they get and pass presses on. Tiles and
 * chips both rest on PreferencePressable, which hands them a label and a color to draw, and both
 * give way to a placeholder while loading. Tiles go into the grid, chips into the wrapping rows.
 * Where a caller's style is accepted it comes last in the list, so it wins over the built-in ones.
 */
import type { ComponentProps, PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { type GestureResponderEvent, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { HapticFeedbackStyle, triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';
import { webOnlyStyles } from '@/device/platform/platform';
import { Button, type ButtonProps } from '@/plinth/buttons';
import { useContainerSpacing } from '@/plinth/container';
import { Icon, IconLink, type IconLinkProps } from '@/plinth/icons';
import { ContentfulImage } from '@/plinth/images';
import { LoadingPlaceholder } from '@/plinth/loading';
import { useKeptInView } from '@/plinth/notices';
import { HStack } from '@/plinth/stacks';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { canHover } from '@/plinth/theme/canHover';
import { focusRing } from '@/plinth/theme/focusRing';

import { type PreferenceButtonProps, PreferencePressable } from './PreferencePressable';

/** The parts of the menu's dialog and the account's screen. Those with "V2" show allergens. */
export const MenuDietaryPreferences = {
  Toggle: MenuDietaryPreferencesToggle,
  Container: MenuDietaryPreferencesContainer,
  Heading: MenuDietaryPreferencesHeading,
  Description: MenuDietaryPreferencesDescription,
  ButtonsContainer: MenuDietaryPreferencesButtonsContainer,
  ButtonsContainerV2: MenuDietaryPreferencesButtonsContainerV2,
  Button: MenuDietaryPreferencesButton,
  ButtonV2: MenuDietaryPreferencesButtonV2,
  Notices: MenuDietaryPreferencesNotices,
  SubmitButton: MenuDietaryPreferencesSubmitButton,
  ModalCloseButton: MenuDietaryPreferencesModalCloseButton,
  ModalHeader: MenuDietaryPreferencesModalHeader,
};

/**
 * The collection above names these functions before their definitions, which works because
 * function declarations are hoisted. An arrow function in a constant would throw there when the
 * module loads.
 */
export function MenuDietaryPreferencesModalHeader({ children }: PropsWithChildren) {
  return <View style={{ alignItems: 'flex-end' }}>{children}</View>;
}

export function MenuDietaryPreferencesDescription({ children }: PropsWithChildren) {
  return <BodyText sizeMatch={['16']}>{children}</BodyText>;
}

export function MenuDietaryPreferencesHeading({ children }: PropsWithChildren) {
  return (
    <DisplayText role="heading" aria-level={2} sizeMatch={['32']}>
      {children}
    </DisplayText>
  );
}

export function MenuDietaryPreferencesNotices({ children }: PropsWithChildren) {
  return (
    <BodyText sizeMatch={['14']} style={{ color: theme.colors.CHARCOAL }}>
      {children}
    </BodyText>
  );
}

/** Rows of chips, each as wide as its name. */
export function MenuDietaryPreferencesButtonsContainerV2({ children }: PropsWithChildren) {
  return <View style={styles.rows}>{children}</View>;
}

/** A grid of tiles. */
export function MenuDietaryPreferencesButtonsContainer({ children }: PropsWithChildren) {
  const { match } = useResponsive();
  return (
    <HStack itemsPerRow={match([2, 3])} gap={theme.spacing[3]}>
      {children}
    </HStack>
  );
}

/**
 * A caller may change the label, palette and size, since its props come after them, but not the
 * icon, because name follows the props.
 */
export function MenuDietaryPreferencesModalCloseButton({ style, ...props }: Omit<IconLinkProps, 'name'>) {
  const { formatMessage } = useIntl();
  return (
    <IconLink
      accessibilityLabel={formatMessage({ id: 'sFmkk6', defaultMessage: 'Close dietary preferences modal' })}
      palette="muted"
      width={40}
      height={40}
      {...props}
      name="IconClose"
      style={[{ alignSelf: 'flex-end' }, style]}
    />
  );
}

type Props = PropsWithChildren<{
  /** For a caller that already keeps its content away from the edges. */
  withoutHorizontalSpacing?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * The spacing hook runs even when its result goes unused, as hooks can't be conditional. The false
 * that withoutHorizontalSpacing then leaves in the style list is ignored. The caller's style can
 * override both the gap and the padding.
 */
export function MenuDietaryPreferencesContainer({ withoutHorizontalSpacing = false, style, children }: Props) {
  const spacing = useContainerSpacing();
  return (
    <View style={[styles.column, !withoutHorizontalSpacing && { paddingHorizontal: spacing }, style]}>{children}</View>
  );
}

/**
 * Shared by the tile and its placeholder, so the grid keeps its height when loading ends, unless a
 * label needs more room.
 */
const HEIGHT = 72;

/** A tile that fills its place in the grid. */
export function MenuDietaryPreferencesButton({ isLoading = false, style, ...props }: PreferenceButtonProps) {
  // The placeholder replaces the whole control, so nothing can be ticked until loading ends.
  if (isLoading) return <LoadingPlaceholder rowHeight={HEIGHT} palette="cream" />;
  return (
    <PreferencePressable {...props} style={[styles.tile, style]}>
      {(label, color) => (
        <BodyText sizeMatch={['18']} numberOfLines={2} style={[styles.label, { color }]}>
          {label}
        </BodyText>
      )}
    </PreferencePressable>
  );
}

/**
 * Leaves out what the component sets itself. The label comes as a string instead of children, and
 * isDisabled decides the palette as well as the disabled state.
 */
type MenuDietaryPreferencesSubmitButtonProps = Omit<ButtonProps, 'children' | 'disabled' | 'palette' | 'size'> & {
  label: string;
  isDisabled?: boolean;
};

export function MenuDietaryPreferencesSubmitButton({
  label,
  isDisabled = false,
  onPress,
  style,
  ...props
}: MenuDietaryPreferencesSubmitButtonProps) {
  // The feedback comes first, so it is triggered even if the handler is missing or throws.
  const press = (event: GestureResponderEvent) => {
    triggerHapticFeedback(HapticFeedbackStyle.Medium);
    onPress?.(event);
  };

  // Other props, such as the form's isLoading, pass through to Button. They are spread first, so
  // they can't override the size, the palette or the press handler that wraps the caller's.
  return (
    <Button
      {...props}
      size="large-wide"
      palette={isDisabled ? 'outline' : 'kale'}
      disabled={isDisabled}
      onPress={press}
      style={[styles.button, style]}
    >
      {label}
    </Button>
  );
}

type MenuDietaryPreferencesButtonV2Props = PreferenceButtonProps & {
  /** The address of a picture. It is drawn in one color, so only its shape is visible. */
  icon?: string;
};

/**
 * Both the size requested for the picture and the size at which it is drawn, so that the two stay
 * equal.
 */
const ICON_SIZE = 20;

/** A chip as wide as its icon and name. */
export function MenuDietaryPreferencesButtonV2({
  icon,
  isLoading = false,
  style,
  ...props
}: MenuDietaryPreferencesButtonV2Props) {
  // Each placeholder is 100 wide whatever the name, so the rows may wrap differently once the real
  // chips appear.
  if (isLoading) {
    return <LoadingPlaceholder columnWidth={100} rowHeight={42} borderRadius={theme.radius.xlarge} palette="cream" />;
  }
  // The picture and the text take the same color, so they change together. Without an address only
  // the text is drawn.
  return (
    <PreferencePressable {...props} style={[styles.chip, style]}>
      {(label, color) => (
        <>
          {icon && (
            <ContentfulImage
              baseUrl={icon}
              options={{ w: ICON_SIZE, h: ICON_SIZE, fm: 'webp' }}
              tintColor={color}
              style={styles.icon}
            />
          )}
          <BodyText sizeMatch={['18']} numberOfLines={1} style={[styles.buttonV2Label, { color }]}>
            {label}
          </BodyText>
        </>
      )}
    </PreferencePressable>
  );
}

/**
 * A style function, which Pressable would accept, is ruled out here: the toggle puts the caller's
 * style into the list that its own function returns, where a function wouldn't be called.
 */
type MenuDietaryPreferencesToggleProps = Omit<ComponentProps<typeof Pressable>, 'children' | 'style'> & {
  style?: StyleProp<ViewStyle>;
};

/**
 * React Native's own state has no hovered; it is there on the web only, hence optional.
 */
type PressableState = { pressed: boolean; hovered?: boolean };

/** The way from the menu to the dietary preferences. */
export function MenuDietaryPreferencesToggle({ onPress, style, ...props }: MenuDietaryPreferencesToggleProps) {
  const { formatMessage } = useIntl();
  const row = useKeptInView();

  // The caller's handler runs before the feedback, the other way round from the submit button, so
  // a handler that throws leaves the feedback out.
  const press = (event: GestureResponderEvent) => {
    onPress?.(event);
    triggerHapticFeedback(HapticFeedbackStyle.Soft);
  };

  // onPress and style follow the spread props, so a caller can't replace the feedback or the state
  // styles by accident, whereas role comes before them and can be changed. Later styles win, so a
  // background from the caller also covers the hover color.
  return (
    <Pressable
      ref={row}
      role="button"
      {...props}
      onPress={press}
      style={({ pressed, hovered }: PressableState) => [
        styles.row,
        browserStyle,
        hovered && canHover && styles.hovered,
        pressed && styles.pressed,
        style,
      ]}
    >
      <BodyText sizeMatch={['16', '18']} style={styles.text}>
        {formatMessage({ id: 'bua4rU', defaultMessage: 'Set your dietary preferences here or in your account.' })}
      </BodyText>
      <View style={styles.badge}>
        <Icon name="IconArrowRight" width={24} height={24} color={theme.colors.KALE} />
      </View>
    </Pressable>
  );
}

/**
 * Built once and shared by all toggles. It may stand below the component because it is read on
 * rendering, when the module has finished loading.
 */
const browserStyle = [focusRing, webOnlyStyles({ transition: theme.transitions.presets.colorsAndOpacity })];

/**
 * A chip is at most as wide as its container and its label may shrink, so a long name is cut short
 * instead of running over the edge. In the toggle the text takes the free space, which moves the
 * badge to the end of the row. The badge's radius is half its size, 20 of 40, which makes it a
 * circle.
 */
const styles = StyleSheet.create({
  rows: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing[3] },
  column: { gap: theme.spacing[6] },
  tile: { minHeight: HEIGHT, padding: theme.spacing[3], borderRadius: theme.radius.medium },
  label: { textAlign: 'center' },
  button: { minWidth: 230 },
  chip: {
    maxWidth: '100%',
    minHeight: theme.spacing[12],
    gap: 6,
    paddingHorizontal: theme.spacing[4],
    paddingVertical: theme.spacing[2],
    borderRadius: theme.radius.xlarge,
  },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  buttonV2Label: { flexShrink: 1 },
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[4],
    padding: theme.spacing[4],
    borderRadius: theme.radius.large,
    backgroundColor: theme.colors.CUCUMBER,
  },
  hovered: { backgroundColor: theme.colors.CUCUMBER_HOVER },
  pressed: { opacity: 0.7 },
  text: { flex: 1, color: theme.colors.KALE },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: theme.colors.CREAM,
  },
});
