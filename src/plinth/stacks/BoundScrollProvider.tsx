/*
 * Passes one ref through context: the provider creates it, the scroll view attaches itself to it,
 * and other elements under the provider can scroll through it.
 */
import { type ComponentProps, createContext, type PropsWithChildren, use, useRef } from 'react';
import { ScrollView, type ScrollViewInstance } from 'react-native';

/** A scroll view that elements outside of it may scroll. */
export const BoundScrollContext = createContext<{ current: ScrollViewInstance | null }>({ current: null });

export function BoundScrollProvider({ children }: PropsWithChildren) {
  // Null until a BoundScrollView has mounted, so readers must check it.
  const scrollView = useRef<ScrollViewInstance>(null);
  return <BoundScrollContext value={scrollView}>{children}</BoundScrollContext>;
}

export function BoundScrollView(props: ComponentProps<typeof ScrollView>) {
  return <ScrollView {...props} ref={use(BoundScrollContext)} />;
}
