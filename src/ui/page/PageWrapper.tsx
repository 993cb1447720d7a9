import { lazy, type PropsWithChildren, Suspense } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';

import {
  KeyboardAvoiderProvider,
  KeyboardAvoiderScrollView,
  type KeyboardAvoiderScrollViewProps,
} from '@/plinth/keyboard';

export type PageWrapperProps = Omit<KeyboardAvoiderScrollViewProps, 'ExistingScrollView'> & {
  safeAreaEdges?: SafeAreaEdges;
  /** Whether the screen's title appears in the header when the page's own heading has scrolled away. */
  withHeaderTitle?: boolean;
  withoutFooter?: boolean;
};

/** This component needs the animation library, so it loads later. The first pages don't use it. */
const ScrollViewWithHeaderTitle = lazy(async () => {
  const { ScrollViewWithHeaderTitle: component } = await import('@/plinth/headers');
  return { default: component };
});

/** A scrolling page, which is at least as high as the screen. The keyboard doesn't cover its fields. */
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

type SafeAreaEdges = 'all' | readonly Edge[];

type SafeAreaProps = PropsWithChildren<{ edges?: SafeAreaEdges; style?: StyleProp<ViewStyle>; testID?: string }>;

const allEdges: readonly Edge[] = ['top', 'right', 'bottom', 'left'];

/** Most pages have bars above and below, which already leave space for the device's own. */
const sideEdges: readonly Edge[] = ['right', 'left'];

/** Keeps its content clear of notches and system bars. */
export function PageWrapperSafeAreaView({ edges = sideEdges, style, ...props }: SafeAreaProps) {
  return <SafeAreaView {...props} edges={edges === 'all' ? allEdges : edges} style={[styles.area, style]} />;
}

/** A page's main content. Screen readers can jump here, past the bars around it. */
export function Main(props: ViewProps) {
  return <View role="main" {...props} />;
}

/** The place of a footer below each page. The app has none so far. */
export function AppFooter() {
  return null;
}

const styles = StyleSheet.create({ content: { flexGrow: 1 }, area: { flexGrow: 1, maxHeight: '100%' } });
