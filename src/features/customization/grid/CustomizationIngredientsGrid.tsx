import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { A11Y_SELECTORS, getA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useContainerSpacing } from '@/plinth/container';
import {
  Scrollspy,
  type ScrollspyNavItemPressableProps,
  type ScrollspyNavItemProps,
  type ScrollspyNavProps,
  type ScrollspyScrollViewProps,
  type ScrollspyTargetProps,
} from '@/plinth/scrollspy';
import { HStack } from '@/plinth/stacks';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { useFloatingScrollPadding } from '@/ui/floating-buttons/FloatingGround';
import { FLOATING_ROOM } from '../frame/CustomizationFrame';

/** The parts of the grid with all available ingredients, and of the navigation between its groups. */
export const CustomizationIngredientsGrid = {
  Nav: CustomizationIngredientsGridNav,
  NavItem: CustomizationIngredientsGridNavItemCustom,
  Container: CustomizationIngredientsGridContainer,
  Section: CustomizationIngredientsGridSection,
  SectionStack: CustomizationIngredientsGridSectionStack,
};

const messages = {
  ingredientKind: {
    id: '/Q1Pql',
    defaultMessage:
      '{ingredient_kind, select, bases {Bases} toppings {Toppings} premiums {Premiums} dressings {Dressings} bread {Bread} other {{ingredient_kind}}}',
  },
  scrollTo: { id: 'r+/4yB', defaultMessage: 'Scroll to "{ingredient_kind}"' },
};

const navSelector = getA11ySelector(A11Y_SELECTORS.CUSTOMIZATION.NAV);

function CustomizationIngredientsGridNav(props: ScrollspyNavProps) {
  const spacing = useContainerSpacing();
  const paddingVertical = useResponsive().match([theme.spacing[4], theme.spacing[6]]);
  return (
    <View style={[styles.nav, { paddingVertical }]}>
      <Scrollspy.Nav gap={theme.spacing[4]} stagePadding={spacing} {...navSelector.props} {...props} />
    </View>
  );
}

type CustomizationIngredientsGridNavItemProps = Omit<ScrollspyNavItemPressableProps, 'children'> & {
  ingredientKindName: string;
};

/** A button of the navigation, whose background fades in and out. */
function CustomizationIngredientsGridNavItemCustom({
  ingredientKindName,
  isActive,
  ...props
}: CustomizationIngredientsGridNavItemProps) {
  const { formatMessage } = useIntl();
  const kind = { ingredient_kind: ingredientKindName };
  return (
    <Scrollspy.NavItemPressable
      accessibilityLabel={formatMessage(messages.scrollTo, kind)}
      isActive={isActive}
      {...props}
    >
      <Animated.View style={[styles.pill, isActive && styles.activePill]}>
        <BodyText sizeMatch={['20']} style={isActive ? styles.activeText : styles.text}>
          {formatMessage(messages.ingredientKind, kind)}
        </BodyText>
      </Animated.View>
    </Scrollspy.NavItemPressable>
  );
}

/** A button of the navigation without an animation. */
export function CustomizationIngredientsGridNavItem({
  ingredientKindName,
  ...props
}: Omit<ScrollspyNavItemProps, 'children'> & { ingredientKindName: string }) {
  const { formatMessage } = useIntl();
  const kind = { ingredient_kind: ingredientKindName };
  return (
    <Scrollspy.NavItem accessibilityLabel={formatMessage(messages.scrollTo, kind)} {...props}>
      {formatMessage(messages.ingredientKind, kind)}
    </Scrollspy.NavItem>
  );
}

function CustomizationIngredientsGridContainer({ contentContainerStyle, ...props }: ScrollspyScrollViewProps) {
  return (
    <View style={styles.container}>
      <Scrollspy.ScrollView
        {...props}
        style={useFloatingScrollPadding()}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      />
    </View>
  );
}

type CustomizationIngredientsGridSectionProps = ScrollspyTargetProps & {
  ingredientKindName: string;
  /** The text beside the title. */
  subheading?: ReactNode;
  helperText?: string | null;
  /** Whether a line separates it from the content below. */
  withBorder?: boolean;
};

function CustomizationIngredientsGridSection({
  ingredientKindName,
  subheading,
  helperText,
  withBorder = false,
  children,
  ...props
}: CustomizationIngredientsGridSectionProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const paddingHorizontal = useContainerSpacing();
  return (
    <Scrollspy.Target
      {...props}
      style={{ paddingHorizontal, paddingTop: match([theme.spacing[8], theme.spacing[10]]) }}
    >
      <View style={styles.titleRow}>
        <DisplayText bold role="heading" aria-level={2} sizeMatch={['24']} style={styles.title}>
          {formatMessage(messages.ingredientKind, { ingredient_kind: ingredientKindName })}
        </DisplayText>
        {subheading ? (
          <BodyText sizeMatch={['16', '18']} bold={match([false, true])} style={match([styles.quiet, styles.strong])}>
            {subheading}
          </BodyText>
        ) : null}
      </View>
      {helperText ? <BodyText style={styles.helperText}>{helperText}</BodyText> : null}
      <View style={[styles.cards, withBorder && styles.border]}>{children}</View>
    </Scrollspy.Target>
  );
}

function CustomizationIngredientsGridSectionStack({ children }: { children: ReactNode }) {
  const { match } = useResponsive();
  const rowGap = match([theme.spacing[4], theme.spacing[6]]);
  return (
    <HStack itemsPerRow={match([3, 2, 4, 5])} gap={match([theme.spacing[2], theme.spacing[4]])} style={{ rowGap }}>
      {children}
    </HStack>
  );
}

const styles = StyleSheet.create({
  nav: { borderBottomWidth: 1, borderBottomColor: theme.colors.DARK_KALE, backgroundColor: theme.colors.CREAM },
  pill: {
    paddingVertical: theme.spacing[3],
    paddingHorizontal: theme.spacing[6],
    borderRadius: theme.radius.xlarge,
    backgroundColor: theme.colors.OPACITY.KALE.TRANSPARENT,
    transitionProperty: 'backgroundColor',
    transitionDuration: `${theme.transitions.base}ms`,
  },
  activePill: { backgroundColor: theme.colors.KALE },
  text: { color: theme.colors.DARK_KALE },
  activeText: { color: theme.colors.OATMEAL },
  container: { flex: 1, backgroundColor: theme.colors.OATMEAL },
  content: { maxWidth: 1040, paddingBottom: FLOATING_ROOM },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: theme.spacing[4],
  },
  title: { flexShrink: 1 },
  quiet: { flexShrink: 0, color: theme.colors.CHARCOAL },
  strong: { flexShrink: 0, color: theme.colors.BLACK },
  helperText: { color: theme.colors.OPACITY.DARK_KALE.DARKER },
  cards: { marginTop: theme.spacing[4] },
  border: { paddingBottom: theme.spacing[6], borderBottomWidth: 1, borderBottomColor: theme.colors.GRAY },
});
