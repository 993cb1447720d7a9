import { MenuMoreInfoButtonCopyAddress } from './MenuMoreInfoButtonCopyAddress';
import { MenuMoreInfoButtonDirection } from './MenuMoreInfoButtonDirection';
import { MenuMoreInfoButtonsContainer } from './MenuMoreInfoButtonsContainer';
import { MenuMoreInfoContactUs } from './MenuMoreInfoContactUs';
import { MenuMoreInfoContainer } from './MenuMoreInfoContainer';
import { MenuMoreInfoContentContainer } from './MenuMoreInfoContentContainer';
import { MenuMoreInfoHeading } from './MenuMoreInfoHeading';
import { MenuMoreInfoModalCloseButton } from './MenuMoreInfoModalCloseButton';
import { MenuMoreInfoModalHeader } from './MenuMoreInfoModalHeader';
import { MenuMoreInfoNotice } from './MenuMoreInfoNotice';
import { MenuMoreInfoRestaurantAddress } from './MenuMoreInfoRestaurantAddress';
import { MenuMoreInfoRestaurantPhoneNumber } from './MenuMoreInfoRestaurantPhoneNumber';
import { MenuMoreInfoText } from './MenuMoreInfoText';
import { MenuMoreInfoTextLink } from './MenuMoreInfoTextLink';
import { MenuMoreInfoTimetable } from './MenuMoreInfoTimetable';

/** The parts of the dialog about a store. */
export const MenuMoreInfo = {
  Container: MenuMoreInfoContainer,
  ModalHeader: MenuMoreInfoModalHeader,
  Heading: MenuMoreInfoHeading,
  ModalCloseButton: MenuMoreInfoModalCloseButton,
  ContentContainer: MenuMoreInfoContentContainer,
  Timetable: MenuMoreInfoTimetable,
  RestaurantAddress: MenuMoreInfoRestaurantAddress,
  RestaurantPhoneNumber: MenuMoreInfoRestaurantPhoneNumber,
  ContactUs: MenuMoreInfoContactUs,
  Text: MenuMoreInfoText,
  TextLink: MenuMoreInfoTextLink,
  Notice: MenuMoreInfoNotice,
  ButtonsContainer: MenuMoreInfoButtonsContainer,
  Button: { Direction: MenuMoreInfoButtonDirection, CopyAddress: MenuMoreInfoButtonCopyAddress },
};
