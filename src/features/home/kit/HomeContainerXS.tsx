import { PageWrapper, type PageWrapperProps } from '@/ui/page/PageWrapper';

/** Fills the phone's screen up to its edges. On a very low one, or with very large texts, it scrolls. */
export function HomeContainerXS(props: PageWrapperProps) {
  return <PageWrapper {...props} safeAreaEdges={[]} alwaysBounceVertical={false} />;
}
