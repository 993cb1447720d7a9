import { theme } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

/** What the app shows while it starts. The page of the browser app draws the same before the script runs. */
export function LoadingView() {
  return <LoadingAnimation withNavbarOffset backgroundColor={theme.colors.APP_BACKGROUND} />;
}
