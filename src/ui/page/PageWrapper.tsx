import { lazy, Suspense } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import {
  KeyboardAvoiderProvider,
  KeyboardAvoiderScrollView,
  type KeyboardAvoiderScrollViewProps,
} from '@/plinth/keyboard';

import { AppFooter } from './AppFooter';
import { Main } from './Main';
import { PageWrapperSafeAreaView, type SafeAreaEdges } from './PageWrapperSafeAreaView';

export type PageWrapperProps = Omit<KeyboardAvoiderScrollViewProps, 'ExistingScrollView'> & {
  safeAreaEdges?: SafeAreaEdges;
  /** The screen's title goes into the header once the page's own heading has scrolled away. */
  withHeaderTitle?: boolean;
  withoutFooter?: boolean;
};

/** It needs the animation library, which the first pages do without. */
const ScrollViewWithHeaderTitle = lazy(async () => {
  const { ScrollViewWithHeaderTitle: component } = await import('@/plinth/headers');
  return { default: component };
});

/** A page that scrolls, keeps its fields clear of the keyboard and is at least as high as the screen. */
export function PageWrapper({
  children,
  contentContainerStyle,
  safeAreaEdges,
  withHeaderTitle = false,
  withoutFooter = false,
  ...props
}: PageWrapperProps) {
  const contentStyle = [styles.content, contentContainerStyle];
  return (
    <KeyboardAvoiderProvider>
      <Suspense>
        <KeyboardAvoiderScrollView
          {...props}
          ExistingScrollView={withHeaderTitle ? ScrollViewWithHeaderTitle : ScrollView}
          contentContainerStyle={contentStyle}
        >
          <PageWrapperSafeAreaView edges={safeAreaEdges}>
            <Main style={contentStyle}>{children}</Main>
            {!withoutFooter && <AppFooter />}
          </PageWrapperSafeAreaView>
        </KeyboardAvoiderScrollView>
      </Suspense>
    </KeyboardAvoiderProvider>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
