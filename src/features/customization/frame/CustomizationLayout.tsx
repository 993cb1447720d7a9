/*
 * Arranges the parts of the customization screen, which the caller passes in as ready nodes. The
 * breakpoint picks one of two layouts that take the same props. Both create a ref that links the
 * header's skip link to the bar with the main button, and both pass that ref to the header only if
 * there are ingredients to skip.
 */
import { type ComponentProps, type ReactNode, useRef } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { Tabs } from '@/plinth/tabs';
import { theme, useResponsive } from '@/plinth/theme';

import {
  CustomizationAside,
  CustomizationBottomBar,
  CustomizationContainer,
  CustomizationFloatingBar,
  CustomizationScrollView,
  useHeaderScroll,
} from './CustomizationFrame';
import { CustomizationHeader } from './CustomizationHeader';

/**
 * These ids name the tabs. The panel ids are derived from them by adding ".panel".
 */
export const CUSTOMIZATIONS_TABS = {
  ADD_INGREDIENTS: 'product-details-ingredients.add-ingredients',
  REVIEW: 'product-details-ingredients.review',
} as const;

interface Props {
  header: ComponentProps<typeof CustomizationHeader>;
  /** Whether the guest can choose ingredients. A drink has none, so its picture is shown. */
  hasGroups: boolean;
  grid: ReactNode;
  selection: ReactNode;
  picture?: ReactNode;
  mainButton: ReactNode;
  overlay?: ReactNode;
  /**
   * Used only by the tabs on phones, where it falls back to adding ingredients. The wide layout
   * shows both parts at once and ignores it.
   */
  activeTabId?: string;
  /** Opens a tab. While this is missing, the tabs can't be pressed. */
  openTab?: (id: string) => void;
}

/** The selected ingredients and all available ones: side by side on wider screens, in two tabs on phones. */
export function CustomizationLayout(props: Props) {
  const { isXS } = useResponsive().currentBreakpoint;
  // When the width crosses this limit, React mounts the other layout from scratch, so state held
  // inside either one is lost, such as the scroll offset.
  return isXS ? <NarrowLayout {...props} /> : <WideLayout {...props} />;
}

const { ADD_INGREDIENTS, REVIEW } = CUSTOMIZATIONS_TABS;

function NarrowLayout({ header, hasGroups, activeTabId = ADD_INGREDIENTS, openTab, ...parts }: Props) {
  const { formatMessage } = useIntl();
  const mainBar = useRef<HostInstance>(null);
  const isDisabled = openTab === undefined;
  // One list feeds both the button bar and the panels, so that a button and its panel share the
  // same id.
  const tabs = [
    {
      id: ADD_INGREDIENTS,
      panelId: `${ADD_INGREDIENTS}.panel`,
      label: formatMessage({ id: 'wnNKdq', defaultMessage: 'Add ingredients' }),
      isDisabled,
      content: parts.grid,
    },
    {
      id: REVIEW,
      panelId: `${REVIEW}.panel`,
      label: formatMessage({ id: 'FkrzDL', defaultMessage: 'Review' }),
      isDisabled,
      content: <CustomizationScrollView>{parts.selection}</CustomizationScrollView>,
    },
  ];
  // The header stands above the scrolling content here, not over it, so it gets no scroll offset.
  return (
    <CustomizationContainer>
      <View style={styles.top}>
        <CustomizationHeader {...header} mainBar={hasGroups ? mainBar : undefined} />
        {hasGroups && (
          <Tabs.ButtonBar
            tabs={tabs}
            activeTabId={activeTabId}
            onChange={(id) => openTab?.(id)}
            isFluid
            style={styles.tabs}
          />
        )}
      </View>
      <CustomizationAside>
        {hasGroups
          ? tabs.map(({ id, panelId, content }) => (
              <Tabs.Panel key={id} tabId={id} panelId={panelId} isActive={id === activeTabId} style={styles.column}>
                {content}
              </Tabs.Panel>
            ))
          : parts.picture}
      </CustomizationAside>
      <CustomizationFloatingBar ref={mainBar}>{parts.mainButton}</CustomizationFloatingBar>
      {parts.overlay}
    </CustomizationContainer>
  );
}

function WideLayout({ header, hasGroups, ...parts }: Props) {
  const { scrollOffsetSV, onScroll } = useHeaderScroll();
  const mainBar = useRef<HostInstance>(null);
  const hasCalculator = useFeatureFlag('DEZO-4323-order-macronutrients-enabled');
  // The nutrition calculator needs the left column's space, so the button moves to the right one, if there is one.
  const isButtonBeside = hasCalculator && hasGroups;
  // One of the two bars is mounted at a time, and either takes the same ref, so the skip link
  // finds the button in both places. For a drink, `hasGroups` is false and the button stays on the
  // left even with the flag on. The header must remain the scroll view's first child, because
  // index 0 is the one that sticks.
  return (
    <CustomizationContainer>
      <CustomizationAside>
        <CustomizationScrollView onScroll={onScroll} stickyHeaderIndices={[0]}>
          <CustomizationHeader {...header} scrollOffsetSV={scrollOffsetSV} mainBar={hasGroups ? mainBar : undefined} />
          {parts.selection}
        </CustomizationScrollView>
        {!isButtonBeside && <CustomizationFloatingBar ref={mainBar}>{parts.mainButton}</CustomizationFloatingBar>}
      </CustomizationAside>
      <View style={styles.column}>
        {hasGroups ? parts.grid : parts.picture}
        {isButtonBeside && (
          <CustomizationBottomBar ref={mainBar} withGradient>
            {parts.mainButton}
          </CustomizationBottomBar>
        )}
      </View>
      {parts.overlay}
    </CustomizationContainer>
  );
}

const styles = StyleSheet.create({
  top: { backgroundColor: theme.colors.CREAM },
  tabs: { paddingHorizontal: theme.spacing[4] },
  column: { flex: 1 },
});
