/*
 * Draws the page for an address that doesn't exist, or the loading animation while an old address
 * is being redirected. Texts and button settings pass unchanged to `NotFoundContent`, while
 * `onMount` and the footer choice are handled here. A page with other texts can build its own
 * content from the parts on `NotFoundView`; the wrapper alone neither redirects nor calls
 * `onMount`.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { theme, useResponsive } from '@/plinth/theme';

import { LoadingAnimation } from '../loading/LoadingAnimation';
import { PageWrapper } from '../page/PageWrapper';
import { useOnMount } from '../page/useOnMount';
import {
  NotFoundContent,
  NotFoundViewCta,
  NotFoundViewDescription,
  NotFoundViewImage,
  type NotFoundViewProps,
  NotFoundViewTitle,
  notFoundContent,
} from './NotFoundParts';
import { usePermanentRedirects } from './usePermanentRedirects';

type Props = NotFoundViewProps & {
  /** The default is true on XS. */
  withoutFooter?: boolean;
};

function WholeNotFoundView({ withoutFooter, onMount, ...content }: Props) {
  const { isXS } = useResponsive().currentBreakpoint;
  useOnMount(onMount);

  // The hook runs on each render because its call is the condition itself. Hooks must stay above
  // this return: one added below would be skipped during a redirect, and React needs the same
  // hooks each time.
  if (usePermanentRedirects()) return <LoadingAnimation />;
  // Only a missing `withoutFooter` falls back to the breakpoint, so an explicit `false` keeps the
  // footer on XS too.
  return (
    <NotFoundViewWrapper withoutFooter={withoutFooter ?? isXS}>
      <NotFoundContent {...content} />
    </NotFoundViewWrapper>
  );
}

/** The page for an address that doesn't exist. Its parts are for pages with other texts. */
export const NotFoundView = Object.assign(WholeNotFoundView, {
  Wrapper: NotFoundViewWrapper,
  Image: NotFoundViewImage,
  Title: NotFoundViewTitle,
  Description: NotFoundViewDescription,
  Cta: NotFoundViewCta,
});

/**
 * `Object.assign` above already uses this function, which works because declarations are hoisted.
 * A `const` would not be initialized there yet.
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

const styles = StyleSheet.create({ page: { flexGrow: 1, backgroundColor: theme.colors.APP_BACKGROUND } });
