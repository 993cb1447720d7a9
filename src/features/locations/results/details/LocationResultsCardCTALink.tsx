import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';

import { LocationResultsCardCTAButton, type LocationResultsCardCTAButtonProps } from './LocationResultsCardCTAButton';

type Props = Omit<LocationResultsCardCTAButtonProps, 'onPress'> & { href: string };

/** Leads to another app, such as the phone's dialer. */
export function LocationResultsCardCTALink({ href, ...props }: Props) {
  return <LocationResultsCardCTAButton {...props} onPress={() => tryToOpenUrl(href)} />;
}
