import type { ComponentProps } from 'react';

import { LoadingAnimation as BrandAnimation } from '@/plinth/loading';

import { NAVBAR_HEADER_HEIGHT, TAB_BAR_HEIGHT } from '../navbar/barHeights';

type Props = Omit<ComponentProps<typeof BrandAnimation>, 'topOffset' | 'bottomOffset'>;

/** The loading screen. With `withNavbarOffset`, the animation is centered between the app's own bars. */
export function LoadingAnimation(props: Props) {
  return <BrandAnimation {...props} topOffset={NAVBAR_HEADER_HEIGHT} bottomOffset={TAB_BAR_HEIGHT} />;
}
