/*
 * Renders a whole list row as one button: the icon, then a column of title, children and notice,
 * then an optional caret. Pressable hands its hover and press state to the render function, which
 * underlines the title while either is true. The title also supplies the defaults for the test ID,
 * the accessible name and the hint.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import type { UiEventState } from '../buttons/isPressy';
import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import type { TagAlertPalette } from '../tags/TagAlert';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { linkKeyProps } from '../theme/keyProps';
import { RADIUS } from '../theme/radius';
import { ListAction } from './ListAction';

export type ListActionPressableProps = Pick<
  ComponentProps<typeof Pressable>,
  'ref' | 'testID' | 'accessibilityRole' | 'accessibilityLabel' | 'accessibilityHint' | 'onPress'
> & {
  /** The text, which is also the row's accessible name when the caller gives none; the same applies to its hint. */
  title: string;
  boldTitle?: boolean;
  notice?: string;
  noticePalette?: TagAlertPalette;
  iconName?: IconName;
  withCaret?: boolean;
  children?: ReactNode;
};

/**
 * The defaults stand in only for undefined, so an empty label from the caller is kept. With the
 * title Home and nothing else given, label and hint are both Home and the test ID is
 * ot-list-action-pressable-Home.
 */
export function ListActionPressable({
  title,
  boldTitle = true,
  notice,
  noticePalette,
  iconName,
  withCaret = false,
  testID = `ot-list-action-pressable-${title}`,
  accessibilityLabel = title,
  accessibilityHint = title,
  children,
  ...props
}: ListActionPressableProps) {
  // A role in props replaces the button role, because props are spread after it. The test ID,
  // label, hint and style come after the spread and so have the last word.
  return (
    <Pressable
      accessibilityRole="button"
      {...linkKeyProps}
      {...props}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      style={[styles.pressable, focusRing]}
    >
      {({ hovered, pressed }: UiEventState) => (
        <ListAction.Wrapper>
          <ListAction.Icon iconName={iconName} />
          <ListAction.Content>
            <ListAction.Title bold={boldTitle} underline={Boolean(hovered || pressed)}>
              {title}
            </ListAction.Title>
            {children}
            <ListAction.Notice palette={noticePalette}>{notice}</ListAction.Notice>
          </ListAction.Content>
          {withCaret && <Icon name="IconCaretRight" width={18} height={18} color={COLORS.NEUTRAL_2} />}
        </ListAction.Wrapper>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressable: { borderRadius: RADIUS.small } });
