import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { theme } from '@/plinth/theme';

import { Main } from '../page/PageWrapper';
import { NotFoundContent, type NotFoundViewProps, notFoundContent } from './NotFoundParts';

/** The same content without a page around it. It doesn't scroll or redirect, and calls each new `onMount`. */
export function NotFoundViewV2({ onMount, ...content }: NotFoundViewProps) {
  useEffect(() => {
    onMount?.();
  }, [onMount]);
  return (
    <Main style={[notFoundContent, styles.ground]}>
      <NotFoundContent {...content} />
    </Main>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: theme.colors.APP_BACKGROUND } });
