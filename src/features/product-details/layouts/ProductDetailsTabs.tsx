/*
 * Shows a dish's ingredient highlights and its nutrition as tabs, with one panel open at a time.
 * The caller runs useProductDetailsTabs and passes the result back in as a prop, so it can also
 * react to the open tab itself. ProductDetailsTabs makes a record for each tab, drops those with
 * nothing to show, and renders links and panels from that one list. A press on a link calls its
 * record's open function, which sets the state and so swaps the panel.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { ChoicePressable } from '@/plinth/choices/ChoicePressable';
import { FadeView } from '@/plinth/images';
import { getTabKeyProps, getTabProps, type TabItem } from '@/plinth/tabs/tabProps';
import { BodyText } from '@/plinth/text';
import { theme, useUniqueNativeID } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

import type { ProductDetailsMappedContent } from '../data/useProductDetailsContent';
import type { BaseProduct } from '../data/useProductDetailsRemoteData';
import { IngredientHighlights } from '../parts/IngredientHighlights';
import { messages } from '../parts/messages';
import { ProductDetailsContentBlock } from '../parts/ProductDetailsContentBlock';
import { ProductNutritionData } from '../parts/ProductNutritionData';

/** The open tab. At first, it is the highlights, if they have loaded by then. */
export function useProductDetailsTabs({ hasIngredientHighlights }: { hasIngredientHighlights: boolean }) {
  // The argument counts on the first render only, so later changes to the content don't move the
  // guest to another tab.
  const [tab, setTab] = useState(hasIngredientHighlights ? 'ingredient-highlights' : 'nutrition');
  return {
    isIngredientHighlightsTabActive: tab === 'ingredient-highlights',
    isNutritionTabActive: tab === 'nutrition',
    setActiveTabToIngredientHighlights: () => setTab('ingredient-highlights'),
    setActiveTabToNutrition: () => setTab('nutrition'),
  };
}

interface ProductDetailsTabsProps {
  tabs: ReturnType<typeof useProductDetailsTabs>;
  baseProduct: BaseProduct;
  content: ProductDetailsMappedContent;
}

/** Shows what is in the dish: its best ingredients, or its nutrition. */
export function ProductDetailsTabs({ tabs, baseProduct, content }: ProductDetailsTabsProps) {
  const { formatMessage } = useIntl();
  // Link and panel refer to each other by ids built from this prefix. With the prefix "p", the
  // nutrition link is "p-nutrition" and its panel "p-nutrition-panel"; the link is given the
  // panel's id, and the panel names the link as its label. Both places below must keep the same
  // suffix.
  const id = useUniqueNativeID('product-details');
  const { ingredientHighlights } = content;
  // The order here is the order of the tabs on the screen. Both panel elements are created on each
  // render, but the component inside a panel doesn't run until its tab is active.
  const shown = [
    {
      id: `${id}-ingredient-highlights`,
      label: content.ingredientHighlightsTitle || formatMessage(messages.ingredientHighlightsTitle),
      isOffered: ingredientHighlights.length > 0,
      isActive: tabs.isIngredientHighlightsTabActive,
      open: tabs.setActiveTabToIngredientHighlights,
      panel: <IngredientHighlights ingredients={ingredientHighlights} />,
    },
    {
      id: `${id}-nutrition`,
      label: content.nutritionInfoTitle || formatMessage(messages.nutritionInfoTitle),
      isOffered: content.shouldShowNutritionInfoSection,
      isActive: tabs.isNutritionTabActive,
      open: tabs.setActiveTabToNutrition,
      panel: <ProductNutritionData baseProduct={baseProduct} />,
    },
  ].filter(({ isOffered }) => isOffered);
  // Without this, a dish that has neither part would leave a content block with an empty tab list.
  // It stands after the hooks, which must run on every render.
  if (shown.length === 0) return null;
  // A closed panel is unmounted, not hidden, so any state inside it is lost and its FadeView
  // mounts afresh when the tab opens again.
  return (
    <ProductDetailsContentBlock>
      <View role="tablist" {...getTabKeyProps({ opens: true })} style={styles.row}>
        {shown.map((tab) => (
          <ProductDetailsTabLink
            key={tab.id}
            id={tab.id}
            panelId={`${tab.id}-panel`}
            label={tab.label}
            isActive={tab.isActive}
            onOpen={tab.open}
          />
        ))}
      </View>
      {shown.map(
        (tab) =>
          tab.isActive && (
            <FadeView
              key={tab.id}
              show
              duration={theme.transitions.long}
              id={`${tab.id}-panel`}
              role="tabpanel"
              aria-labelledby={tab.id}
            >
              {tab.panel}
            </FadeView>
          ),
      )}
    </ProductDetailsContentBlock>
  );
}

interface ProductDetailsTabLinkProps extends Pick<TabItem, 'id' | 'panelId' | 'label'> {
  isActive: boolean;
  onOpen: () => void;
}

/**
 * Everything but the label goes on to getTabProps, including the ids, the active flag and onOpen.
 */
function ProductDetailsTabLink({ label, ...tab }: ProductDetailsTabLinkProps) {
  // Hovering is kept in state because the pressable gets the events while the underline belongs to
  // the view inside it. It changes the underline alone; the label's color follows the active tab.
  const [isHovered, setIsHovered] = useState(false);
  const { isActive } = tab;
  return (
    <ChoicePressable
      {...getTabProps(tab)}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[styles.tab, focusRing]}
    >
      <View style={[styles.underline, transition, (isActive || isHovered) && styles.underlined]}>
        <BodyText sizeMatch={['22']} style={isActive ? styles.activeLabel : styles.label}>
          {label}
        </BodyText>
      </View>
    </ChoicePressable>
  );
}

const transition = webOnlyStyles({ transition: theme.transitions.presets.colors });

/**
 * Each label has its border from the start, in a transparent color. Marking a tab then changes
 * just the color, so the text doesn't shift and the color can make a smooth transition on the web.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.spacing[8] },
  tab: { minHeight: 44, justifyContent: 'center' },
  underline: { paddingBottom: 2, borderBottomWidth: 1, borderBottomColor: theme.colors.OPACITY.TRANSPARENT },
  underlined: { borderBottomColor: theme.colors.KALE },
  label: { color: theme.colors.CHARCOAL },
  activeLabel: { color: theme.colors.KALE },
});
