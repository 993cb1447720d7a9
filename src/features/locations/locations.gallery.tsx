/*
 * Shows location parts in the gallery with fixed sample data, without a search behind them. Sheet
 * imitates the sheet of results over a map and holds the one piece of state, whether it is open;
 * Card composes a picture and its text for it. The default export arranges these and the remaining
 * parts as labelled specimens, among them the picture with a photo, without one for other
 * channels, and while loading.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { Specimen, Specimens } from '@/plinth/gallery/Specimens';
import { Icon } from '@/plinth/icons';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { TooltipWithBanner } from '@/ui/tooltips/TooltipWithBanner';

import { LocationResultCardContentV2 } from './LocationResultCardContentV2';
import { LocationResultCardFeeDisclosure } from './LocationResultCardFeeDisclosure';
import { LocationResultCardImg } from './results-sheet/LocationResultCardImg';
import {
  LocationResultsBackdrop,
  LocationResultsBottomShadow,
  LocationResultsMoreLocationsToggle,
  LocationResultsOtherLocationsTitle,
  LocationsGroupTitle,
} from './results-sheet/ResultsSheetParts';
import { LOCATION_RESULTS_COLLAPSED_HEIGHT } from './results-sheet/sizes';

/**
 * Exported beside the default component, as the heading for these specimens.
 */
export const title = 'Locations: parts in reserve';

/**
 * The leading slash makes the path replace that of the endpoint, so only the endpoint's origin is
 * kept. This runs when the module loads, so the settings must be readable by then.
 */
const photo = new URL('/pictures/restaurant/hudson-square.webp', getEnvVars().GRAPHQL_ENDPOINT).href;

/**
 * One flag drives the backdrop, the toggle, the height and the second card, so they change
 * together.
 */
function Sheet() {
  const [isOpen, setIsOpen] = useState(false);
  const { isXS } = useResponsive().currentBreakpoint;
  // A key with a hyphen cannot be a variable's name, hence the renaming to height.
  const { 'multiple-results': height } = LOCATION_RESULTS_COLLAPSED_HEIGHT.DEFAULT;
  // The collapsed height holds only on a phone with the sheet closed. Otherwise the style is
  // false, which React Native ignores, and the content sets the height: opening thus makes room
  // for the second card.
  return (
    <View style={styles.map}>
      <LocationResultsBackdrop isVisible={isOpen} />
      <View style={isXS && !isOpen && { height }}>
        <LocationResultsBottomShadow />
        <LocationResultsMoreLocationsToggle isToggled={isOpen} onPress={() => setIsOpen(!isOpen)} />
        <View style={styles.results}>
          <Card name="Hudson Square" />
          {isOpen && <Card name="Lantern Street" />}
        </View>
      </View>
    </View>
  );
}

/**
 * The same photo and address serve for both names.
 */
function Card({ name }: { name: string }) {
  // In the first layout, picture and text stand in a row, and the text needs flex to take the
  // width that is left. In the second, neither style applies and they are stacked.
  const { match } = useResponsive();
  return (
    <View style={[styles.card, match([styles.row, undefined])]}>
      <LocationResultCardImg locationSearchType="pickup" locationName={name} imageUrl={photo} />
      <View style={match([styles.text, undefined])}>
        <LocationResultCardContentV2 locationName={name} locationOrderChannel="pickup" address="318 Hudson Street" />
      </View>
    </View>
  );
}

/**
 * The fee disclosures and the tooltip are shown in their variants side by side; the last tooltip
 * is disabled, so its child appears alone.
 */
export default function LocationsGallery() {
  return (
    <>
      <Specimens title="A sheet of results on a phone">
        <Specimen label="LocationResultsBackdrop, LocationResultsBottomShadow and the toggle" isWide>
          <Sheet />
        </Specimen>
        <Specimen label="LocationsGroupTitle, LocationResultsOtherLocationsTitle" isWide>
          <VStack gap={theme.spacing[3]}>
            <LocationsGroupTitle>Near you</LocationsGroupTitle>
            <LocationResultsOtherLocationsTitle otherLocationSearchType="pickup" />
            <LocationResultsOtherLocationsTitle otherLocationSearchType="outpost" />
          </VStack>
        </Specimen>
        <Specimen label="LocationResultCardFeeDisclosure" isWide>
          <LocationResultCardFeeDisclosure.Delivery />
          <LocationResultCardFeeDisclosure.Outpost />
        </Specimen>
      </Specimens>
      <Specimens title="LocationResultCardImg">
        <Specimen label="a photo" isWide>
          <LocationResultCardImg locationSearchType="pickup" locationName="Hudson Square" imageUrl={photo} />
        </Specimen>
        <Specimen label="delivery" isWide>
          <LocationResultCardImg locationSearchType="delivery" />
        </Specimen>
        <Specimen label="outpost" isWide>
          <LocationResultCardImg locationSearchType="outpost" />
        </Specimen>
        <Specimen label="loading" isWide>
          <LocationResultCardImg locationSearchType="pickup" isLoading />
        </Specimen>
      </Specimens>
      <Specimens title="TooltipWithBanner">
        <Specimen label="beside its child, or in a banner on a phone">
          <TooltipWithBanner label="Orders of your office arrive together.">
            <Icon name="IconHelp" width={24} height={24} />
          </TooltipWithBanner>
        </Specimen>
        <Specimen label="without a hint">
          <TooltipWithBanner disableTooltip label="">
            <BodyText>Outpost</BodyText>
          </TooltipWithBanner>
        </Specimen>
      </Specimens>
    </>
  );
}

/**
 * The map's flex-end pushes the sheet to the lower edge, and its minimum height leaves an area
 * above for the backdrop to cover. Hidden overflow cuts off what would stick out of that frame.
 */
const styles = StyleSheet.create({
  map: { minHeight: 420, justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: theme.colors.CUCUMBER },
  results: { flexGrow: 1, paddingHorizontal: theme.spacing[4], backgroundColor: theme.colors.APP_BACKGROUND },
  card: { paddingVertical: theme.spacing[4] },
  row: { flexDirection: 'row' },
  text: { flex: 1 },
});
