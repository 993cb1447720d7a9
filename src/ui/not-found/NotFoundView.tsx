import { useResponsive } from '@/plinth/theme';

import { LoadingAnimation } from '../loading/LoadingAnimation';
import { useOnMount } from '../page/useOnMount';
import { NotFoundContent } from './NotFoundContent';
import { NotFoundViewCta } from './NotFoundViewCta';
import { NotFoundViewDescription } from './NotFoundViewDescription';
import { NotFoundViewImage } from './NotFoundViewImage';
import type { NotFoundViewProps } from './NotFoundViewProps';
import { NotFoundViewTitle } from './NotFoundViewTitle';
import { NotFoundViewWrapper } from './NotFoundViewWrapper';
import { usePermanentRedirects } from './usePermanentRedirects';

type Props = NotFoundViewProps & {
  /** Set on XS, unless said otherwise. */
  withoutFooter?: boolean;
};

function WholeNotFoundView({ withoutFooter, onMount, ...content }: Props) {
  const { isXS } = useResponsive().currentBreakpoint;
  useOnMount(onMount);

  if (usePermanentRedirects()) return <LoadingAnimation />;
  return (
    <NotFoundViewWrapper withoutFooter={withoutFooter ?? isXS}>
      <NotFoundContent {...content} />
    </NotFoundViewWrapper>
  );
}

/** A page that has nothing to show. Its parts are there for pages that say so in their own way. */
export const NotFoundView = Object.assign(WholeNotFoundView, {
  Wrapper: NotFoundViewWrapper,
  Image: NotFoundViewImage,
  Title: NotFoundViewTitle,
  Description: NotFoundViewDescription,
  Cta: NotFoundViewCta,
});
