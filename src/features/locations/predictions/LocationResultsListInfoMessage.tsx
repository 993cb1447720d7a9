import { useResponsive } from '@/plinth/theme';

import {
  type LocationResultsListInfoMessageProps,
  LocationResultsListInfoMessageSM,
} from './LocationResultsListInfoMessageSM';
import { LocationResultsListInfoMessageXS } from './LocationResultsListInfoMessageXS';

/** A hint, or that nothing was found. On a phone a banner leaves the map in view. */
export function LocationResultsListInfoMessage(props: LocationResultsListInfoMessageProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (isXS) return <LocationResultsListInfoMessageXS title={props.title} text={props.text} />;
  return <LocationResultsListInfoMessageSM {...props} />;
}
