import type { LocationResultsListsProps } from './LocationResultsListsProps';
import { LocationResultsListsV2Locations } from './LocationResultsListsV2Locations';

/** On wider screens the whole list stands beside the map. */
export function LocationResultsListsV2SM(props: LocationResultsListsProps) {
  return <LocationResultsListsV2Locations {...props} />;
}
