import { theme } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

/** The screen that the app shows while it starts. In a browser, the page draws the same before the script runs. */
export function LoadingView() {
  return <LoadingAnimation withNavbarOffset backgroundColor={theme.colors.APP_BACKGROUND} />;
}
