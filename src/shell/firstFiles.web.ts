import { loadOrderAppFonts } from '@/plinth/theme/useOrderAppFonts.web';

import { loadFirstScreen } from './effects/firstScreen.web';

// The network would have nothing to do while a slow phone works through the first script. Whoever needs the files
// later deals with a failure.
loadOrderAppFonts().catch(() => {});
loadFirstScreen(window.location.pathname).catch(() => {});
