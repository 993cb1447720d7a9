/*
 * Adds the kind of list to what the search views share.
 */
import type { LocationSearchViewProps } from '../../LocationSearchViewProps';
import type { ResultsVariation } from './ResultsVariation';

export interface LocationResultsListsProps extends LocationSearchViewProps {
  variation: ResultsVariation;
}
