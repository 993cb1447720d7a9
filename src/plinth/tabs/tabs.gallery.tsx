/*
 * Shows the tab bars in a gallery: one underlined example per palette, then two rows of pills.
 * Each Example keeps its own open tab, so the bars don't influence one another, and it pairs every
 * tab with a panel, of which only the open one renders content.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { type TabPalette, Tabs, tabPalettes } from './Tabs';
import type { TabItem } from './tabProps';

export const title = 'Tabs';

/**
 * The keys are the tab labels and the values the panels' texts; the order here is the order of the
 * tabs.
 */
const texts = {
  Orders: 'Orchard Frost, on its way since 12:40',
  Favorites: 'Copper Kettle, Harbor Rice and 3 more',
  'Group orders': 'Nobody is ordering together today',
};

/**
 * The name keeps ids apart between examples on one page: 'pills' gives pills-0 with pills-panel-0,
 * and so on up to index 2, the one that can be disabled.
 */
const makeTabs = (name: string, isLastDisabled: boolean): TabItem[] =>
  Object.keys(texts).map((label, index) => ({
    id: `${name}-${index}`,
    panelId: `${name}-panel-${index}`,
    label,
    isDisabled: isLastDisabled && index === 2,
  }));

type ExampleProps = { name: string; palette?: TabPalette; hasButtons?: boolean; isFluid?: boolean };

function Example({ name, palette, hasButtons, isFluid }: ExampleProps) {
  // True for dark-kale as well, because it shares its object with premium; without a palette it is
  // undefined, which counts as light.
  const isDark = palette && tabPalettes[palette] === tabPalettes.premium;
  const tabs = makeTabs(name, !isDark);
  // The tabs are built anew on each render, but their ids stay equal, so the stored id keeps
  // matching.
  const [activeTabId, setActiveTabId] = useState(tabs[0]?.id);
  const bar = { tabs, activeTabId, onChange: setActiveTabId };
  return (
    <View style={[styles.example, isDark && styles.dark]}>
      {hasButtons ? <Tabs.ButtonBar {...bar} isFluid={isFluid} /> : <Tabs.Bar {...bar} palette={palette} />}
      {tabs.map(({ id, panelId, label }) => (
        <Tabs.Panel key={id} tabId={id} panelId={panelId} isActive={id === activeTabId}>
          <BodyText style={isDark && styles.light}>{texts[label as keyof typeof texts]}</BodyText>
        </Tabs.Panel>
      ))}
    </View>
  );
}

export default function TabsGallery() {
  return (
    <>
      <Specimens title="Underlined">
        {(Object.keys(tabPalettes) as TabPalette[]).map((palette) => (
          <Specimen key={palette} label={palette}>
            <Example name={palette} palette={palette} />
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="Buttons">
        <Specimen label="as wide as their labels">
          <Example name="pills" hasButtons />
        </Specimen>
        <Specimen label="fluid">
          <Example name="fluid-pills" hasButtons isFluid />
        </Specimen>
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({
  example: { width: 358, maxWidth: '100%', gap: SIZES[5], padding: SIZES[2], borderRadius: RADIUS.medium },
  dark: { backgroundColor: COLORS.DARK_KALE },
  light: { color: COLORS.OATMEAL },
});
