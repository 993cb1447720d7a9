import { MenuHeaderAlert } from './MenuHeaderAlert';
import { MenuHeaderAlertsContainer } from './MenuHeaderAlertsContainer';
import { MenuHeaderChangeLocationButton } from './MenuHeaderChangeLocationButton';
import { MenuHeaderContainer } from './MenuHeaderContainer';
import { MenuHeaderContentContainer } from './MenuHeaderContentContainer';
import { MenuHeaderDetailsLocationText } from './MenuHeaderDetailsLocationText';
import { MenuHeaderDetailsStoreHoursText } from './MenuHeaderDetailsStoreHoursText';
import { MenuHeaderDetailsText } from './MenuHeaderDetailsText';
import { MenuHeaderDetailsTextItem } from './MenuHeaderDetailsTextItem';
import { MenuHeaderMoreInfoButton } from './MenuHeaderMoreInfoButton';

/** The band at the top of a menu: its parts, from the outside in. */
export const MenuHeader = {
  Container: MenuHeaderContainer,
  DetailsText: MenuHeaderDetailsText,
  DetailsTextItem: MenuHeaderDetailsTextItem,
  DetailsLocationText: MenuHeaderDetailsLocationText,
  DetailsStoreHoursText: MenuHeaderDetailsStoreHoursText,
  ChangeLocationButton: MenuHeaderChangeLocationButton,
  MoreInfoButton: MenuHeaderMoreInfoButton,
  ContentContainer: MenuHeaderContentContainer,
  AlertsContainer: MenuHeaderAlertsContainer,
  Alert: MenuHeaderAlert,
};
