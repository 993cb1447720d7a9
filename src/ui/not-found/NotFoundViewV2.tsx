import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { theme } from '@/plinth/theme';

import { NotFoundContent, type NotFoundViewProps, notFoundContent } from './NotFoundParts';

/** The same content without a page around it. It doesn't redirect, and calls each new `onMount`. */
export function NotFoundViewV2({ onMount, ...content }: NotFoundViewProps) {
  useEffect(() => {
    onMount?.();
  }, [onMount]);
  return (
    <ScrollView role="main" style={styles.ground} contentContainerStyle={notFoundContent}>
      <NotFoundContent {...content} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: theme.colors.APP_BACKGROUND } });
