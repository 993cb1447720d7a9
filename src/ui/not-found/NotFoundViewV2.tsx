import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';

import { NotFoundContent } from './NotFoundContent';
import type { NotFoundViewProps } from './NotFoundViewProps';
import { notFoundContent } from './notFoundContent';

/** For places that have a page of their own already, such as a dialog. It calls each new `onMount`. */
export function NotFoundViewV2({ onMount, ...content }: NotFoundViewProps) {
  useEffect(() => {
    onMount?.();
  }, [onMount]);
  return (
    <View style={[notFoundContent, styles.ground]}>
      <NotFoundContent {...content} />
    </View>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: theme.colors.APP_BACKGROUND } });
