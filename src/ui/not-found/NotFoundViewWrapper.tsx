/*
 * Puts its children in the middle of a scrolling page.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';

import { PageWrapper } from '../page/PageWrapper';
import { notFoundContent } from './notFoundContent';

/**
 * The given edges replace the page's default of right and left, so this page keeps clear of the
 * top one only.
 */
export function NotFoundViewWrapper({ withoutFooter, children }: PropsWithChildren<{ withoutFooter?: boolean }>) {
  return (
    <PageWrapper safeAreaEdges={['top']} withoutFooter={withoutFooter} contentContainerStyle={styles.page}>
      <View testID="not-found-view" style={notFoundContent}>
        {children}
      </View>
    </PageWrapper>
  );
}

/**
 * `PageWrapper` puts this style on both the scrolled content and the main element in it, so both
 * grow and have the background.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1, backgroundColor: theme.colors.APP_BACKGROUND } });
