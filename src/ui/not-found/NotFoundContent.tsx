/*
 * Stacks the picture, title, description and button of the not-found view and passes each its own
 * props, without a wrapper of its own.
 */
import { NotFoundViewCta } from './NotFoundViewCta';
import { NotFoundViewDescription } from './NotFoundViewDescription';
import { NotFoundViewImage } from './NotFoundViewImage';
import type { NotFoundViewProps } from './NotFoundViewProps';
import { NotFoundViewTitle } from './NotFoundViewTitle';

type Props = Omit<NotFoundViewProps, 'onMount'>;

/**
 * The fragment leaves the layout to the parent. Texts that are undefined reach the parts as such,
 * and those fill in their defaults.
 */
export function NotFoundContent({ illustration, title, description, btnLabel, withoutCta = false, onBtnPress }: Props) {
  return (
    <>
      <NotFoundViewImage illustration={illustration} />
      <NotFoundViewTitle title={title} />
      <NotFoundViewDescription description={description} />
      {!withoutCta && <NotFoundViewCta btnLabel={btnLabel} onBtnPress={onBtnPress} />}
    </>
  );
}
