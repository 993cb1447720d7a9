import './firstFiles';
// The phone's script engine lacks parts of Intl that messages with plurals need.
import './installIntl';

import { LogBox } from 'react-native';

import { keepHistoryInStep } from '@/device/links/keepHistoryInStep';
import { loadScriptsPatiently } from '@/domain/app-updates/loadScriptsPatiently';
import { closeOnBack } from '@/plinth/focus/closeOnBack';
import { addSnapPixelScript } from '@/services/advertising/snapPixel';
import { injectAppsFlyerSmartScript } from '@/services/attribution/appsFlyer';
import { loadOneTrust } from '@/services/consent/consent';
import { initDatadog } from '@/services/monitoring/initDatadog';

// Everything that starts once, before the first render. The app waits for none of it.
LogBox.ignoreAllLogs();
loadScriptsPatiently();
keepHistoryInStep();
closeOnBack();
loadOneTrust();
injectAppsFlyerSmartScript();
addSnapPixelScript();
initDatadog();
