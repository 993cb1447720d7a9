/*
 * Shows one family of components at a time under a row of tabs. The pages found in the folders
 * come first and those handed in by the caller follow. The title kept in state picks the page to
 * render, and pressing a tab changes that title. On the smallest breakpoint the tabs scroll
 * sideways; otherwise they wrap.
 */
import { type ComponentType, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { BodyText, TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { useFluidSize } from '../theme/fluidSizes';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useOrderAppFonts } from '../theme/useOrderAppFonts';
import { useResponsive } from '../theme/useResponsive';

/**
 * What a gallery file has to export. The title is the tab's text, its React key and the key for
 * finding the page, so two pages should not share one.
 */
export type FamilyPage = { title: string; default: ComponentType };

const context = require.context('..', true, /\.gallery\.tsx$/);

/** The gallery pages of all families: the files that end with `.gallery.tsx`. */
const ownFamilies = context.keys().map((path) => context<FamilyPage>(path));

type GalleryProps = {
  /** The title of the family to open with. */
  initialTitle?: string;
  /** The gallery pages of the layers above. */
  otherFamilies?: readonly FamilyPage[];
};

export function Gallery({ initialTitle, otherFamilies = [] }: GalleryProps) {
  const [areFontsLoaded, fontError] = useOrderAppFonts();
  // `initialTitle` counts only on the first render; after that, the tabs decide.
  const [openTitle, setOpenTitle] = useState(initialTitle);
  const margin = useFluidSize()(SIZES[4], SIZES[10]);
  const { isXS } = useResponsive().currentBreakpoint;
  const families = [...ownFamilies, ...otherFamilies];
  // An unknown or missing title opens the first page. The tabs compare with the title of the page
  // found here, so the right one is marked even then.
  const family = families.find(({ title }) => title === openTitle) ?? families[0];

  // A font error also lets the page through, so that failed fonts don't leave it blank.
  if (!family || !(areFontsLoaded || fontError)) return null;
  const { title: currentTitle, default: Family } = family;
  return (
    <ScrollView role="main" style={styles.page} contentContainerStyle={[styles.content, { padding: margin }]}>
      <ScrollView horizontal={isXS} style={styles.tabRow} showsHorizontalScrollIndicator={false}>
        <View role="tablist" style={[styles.tabs, !isXS && styles.wrapped]}>
          {families.map(({ title }) => (
            <Pressable
              key={title}
              role="tab"
              aria-selected={title === currentTitle}
              onPress={() => setOpenTitle(title)}
              style={[styles.tab, title === currentTitle && styles.currentTab]}
            >
              <BodyText size={4}>{title}</BodyText>
            </Pressable>
          ))}
        </View>
      </ScrollView>
      <TitleText size={3} role="heading" aria-level={1}>
        {currentTitle}
      </TitleText>
      <Family />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.APP_BACKGROUND },
  content: { gap: SIZES[10] },
  tabRow: { flexGrow: 0 },
  tabs: { flexDirection: 'row', gap: SIZES[1] },
  wrapped: { flexWrap: 'wrap' },
  tab: { minHeight: SIZES[11], justifyContent: 'center', paddingHorizontal: SIZES[4], borderRadius: RADIUS.xlarge },
  currentTab: { backgroundColor: COLORS.CUCUMBER },
});
