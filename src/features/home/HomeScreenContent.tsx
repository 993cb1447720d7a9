/*
 * Shows the loading animation until the home content has arrived, then hands it to the layout for
 * the current width, along with callbacks that track presses.
 */
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

import { useHomeContent } from './content/useHomeContent';
import { HomeScreenContentSM } from './HomeScreenContentSM';
import { HomeScreenContentXS } from './HomeScreenContentXS';

export function HomeScreenContent() {
  const { track } = useTelemetry();
  const { isXS } = useResponsive().currentBreakpoint;
  const { homeContent, isFetchingHomeContent } = useHomeContent();
  if (isFetchingHomeContent) return <LoadingAnimation />;

  // These callbacks only track. The bag's goes to the phone layout alone, as the wide one takes no
  // such prop.
  const ctaPressed = () => track('home.hero.cta_tapped');
  const bagPressed = () => track('home.bag.cta_tapped');
  return isXS ? (
    <HomeScreenContentXS homeContent={homeContent} ctaPressed={ctaPressed} bagPressed={bagPressed} />
  ) : (
    <HomeScreenContentSM homeContent={homeContent} ctaPressed={ctaPressed} />
  );
}
