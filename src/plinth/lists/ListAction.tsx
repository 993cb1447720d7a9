/*
 * Builds list rows from small parts: a frame that follows pointer and touch, an icon column and a
 * content column. `Row` sets them in that order, and `ListActionInfo` and `ListActionRow` fill the
 * content with optional texts and a control. A missing text is passed on as it is, and the part
 * that gets it draws nothing, so callers need no checks. Only the frame keeps state, and it uses
 * it for its own tint.
 */
import { useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import type { IconName } from '../icons/allIcons';
import { Icon, type IconProps } from '../icons/Icon';
import { FadeView } from '../images/FadeView';
import { TagAlert, type TagAlertProps } from '../tags/TagAlert';
import { BodyText, type BodyTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { usePressableState } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

export type ListActionProps = ListActionWrapperProps & { iconName?: IconName };

function Row({ iconName, children, ...props }: ListActionProps) {
  return (
    <ListActionWrapper {...props}>
      <ListActionIcon iconName={iconName} />
      <ListActionContent>{children}</ListActionContent>
    </ListActionWrapper>
  );
}

/** A row of a settings list. Its parts can build other kinds of rows, and each draws nothing when it is empty. */
export const ListAction = Object.assign(Row, {
  Wrapper: ListActionWrapper,
  Icon: ListActionIcon,
  Content: ListActionContent,
  Title: ListActionTitle,
  Text: ListActionText,
  Tag: ListActionTag,
  Notice: ListActionNotice,
});

/**
 * This and the other parts have to stay function declarations. `ListAction` above collects them
 * while the module loads, which works because declarations are hoisted; a `const` would not be set
 * yet.
 */
function ListActionNotice({ palette = 'neutral', ...props }: TagAlertProps) {
  return props.children ? <TagAlert palette={palette} {...props} /> : null;
}

/**
 * The check for empty content is left to `ListActionText`, so a title without children draws
 * nothing either.
 */
function ListActionTitle({ bold = true, ...props }: BodyTextProps) {
  return <ListActionText bold={bold} {...props} />;
}

/**
 * Looks at its own children, not at what they draw. A row whose title and notice are both empty
 * still has those elements as children, so its column stays.
 */
function ListActionContent({ style, ...props }: ViewProps) {
  return props.children ? <View {...props} style={[styles.column, style]} /> : null;
}

/**
 * `size` comes before the spread, so a caller can change it, while `style` is added to the part's
 * own.
 */
function ListActionText({ style, ...props }: BodyTextProps) {
  return props.children ? <BodyText size={4} {...props} style={[styles.text, style]} /> : null;
}

/** A short, unobtrusive text beside the title. */
function ListActionTag({ style, ...props }: BodyTextProps) {
  return props.children ? <BodyText size={5} {...props} style={[styles.tag, style]} /> : null;
}

type ListActionIconProps = Omit<IconProps, 'name'> & { iconName?: IconName };

function ListActionIcon({ iconName, ...props }: ListActionIconProps) {
  // Leaves out the whole column, so that a row without an icon has no gap at its start.
  if (!iconName) return null;
  return (
    <View style={styles.iconColumn}>
      <Icon name={iconName} {...props} />
    </View>
  );
}

type ListActionWrapperProps = ViewProps & {
  /** Tints the row under the pointer or the finger, for a row that can be pressed. */
  hasPressableStyles?: boolean;
};

/** The frame of a row. */
function ListActionWrapper({ hasPressableStyles = false, style, children, ...props }: ListActionWrapperProps) {
  const frame = useRef<HostInstance>(null);
  const { isHovered, isActive } = usePressableState(frame);
  // On a phone, `usePressableState` reports no presses, so the row follows its touches itself.
  const [isTouched, setIsTouched] = useState(false);
  // Either source is enough: `isActive` from the hook, or a touch that has begun and has neither
  // ended nor been cancelled.
  const isPressed = isActive || isTouched;
  // A row without `hasPressableStyles` still follows its touches, but never shows a tint for them.
  const isTinted = hasPressableStyles && (isHovered || isPressed);
  // The order of the props matters. Touch handlers come before the spread, so a caller's own
  // replace them and then the row no longer notes that touch. `ref` comes after it, as the hook
  // needs this very frame.
  return (
    <View
      testID="ot-list-action-wrapper"
      onTouchStart={() => setIsTouched(true)}
      onTouchEnd={() => setIsTouched(false)}
      onTouchCancel={() => setIsTouched(false)}
      {...props}
      ref={frame}
      style={[styles.frame, isTinted && withoutSelection, style]}
    >
      <View style={styles.row}>
        <FadeView show={isTinted} style={[styles.tint, isPressed && styles.pressedTint]} />
        {children}
      </View>
    </View>
  );
}

/**
 * Keeps a press with the mouse from selecting the row's text in a browser. It applies only while
 * the row is tinted, so text in other rows can still be selected.
 */
const withoutSelection = webOnlyStyles({ userSelect: 'none' });

export type ListActionInfoProps = ListActionProps & { title?: string; notice?: string };

/**
 * Whatever the caller passes goes between title and notice, in the same column.
 */
export function ListActionInfo({ title, notice, children, ...props }: ListActionInfoProps) {
  return (
    <ListAction {...props}>
      <ListAction.Title>{title}</ListAction.Title>
      {children}
      <ListAction.Notice>{notice}</ListAction.Notice>
    </ListAction>
  );
}

export type ListActionRowTexts = { title?: string; text?: string; notice?: string };

/** A row with texts at one end, and their control at the other. */
export function ListActionRow({ title, text, notice, children, ...props }: ListActionProps & ListActionRowTexts) {
  // The texts take all the width that the control leaves, which pushes the control to the far end
  // even when the texts are empty.
  return (
    <ListAction {...props}>
      <View style={styles.ends}>
        <View style={styles.texts}>
          <ListAction.Title>{title}</ListAction.Title>
          <ListAction.Text>{text}</ListAction.Text>
          <ListAction.Notice>{notice}</ListAction.Notice>
        </View>
        {children}
      </View>
    </ListAction>
  );
}

/**
 * The tint reaches past the row by `SIZES[1]` on each side without moving anything, as it is
 * positioned absolutely, and it lets presses through to the row. `pressedTint` is laid over `tint`
 * and replaces only its colour.
 */
const styles = StyleSheet.create({
  column: { flex: 1 },
  text: { flexShrink: 1 },
  tag: { marginHorizontal: SIZES[2], color: COLORS.CHARCOAL },
  iconColumn: { flexShrink: 0, paddingRight: SIZES[4] },
  frame: { paddingVertical: SIZES[6] },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  tint: {
    position: 'absolute',
    inset: -SIZES[1],
    borderRadius: RADIUS.small,
    pointerEvents: 'none',
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  pressedTint: { backgroundColor: OPACITY.DARK_KALE.LIGHTEST },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flex: 1, paddingRight: SIZES[2] },
});
