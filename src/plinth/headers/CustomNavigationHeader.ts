import { CustomNavigationHeaderButton } from './CustomNavigationHeaderButton';
import { CustomNavigationHeaderContainer } from './CustomNavigationHeaderContainer';
import { CustomNavigationHeaderContent } from './CustomNavigationHeaderContent';
import { CustomNavigationHeaderItem } from './CustomNavigationHeaderItem';
import { CustomNavigationHeaderText } from './CustomNavigationHeaderText';

/** A header that a screen draws itself, over its scroll view or as the first, sticky child in it. */
export const CustomNavigationHeader = {
  Container: CustomNavigationHeaderContainer,
  Content: CustomNavigationHeaderContent,
  Text: CustomNavigationHeaderText,
  Item: CustomNavigationHeaderItem,
  Button: CustomNavigationHeaderButton,
};
