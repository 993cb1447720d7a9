import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logger } from '@/common/logger/logger';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';

import { fetchGooglePlacesAddress } from '../fetchGooglePlacesAddress';
import type { AddressToOpen } from '../rules/getAddressStartValues';
import type { AddressSuggestion } from './AddressSuggestion';
import { findGoogleAddresses } from './findGoogleAddresses';
import { findRadarAddresses } from './findRadarAddresses';
import type { SelectedAddress } from './SelectedAddress';
import { SHORTEST_SEARCH, useAddressAutocomplete } from './useAddressAutocomplete';

interface Options {
  /** What the form opens with. */
  address?: AddressToOpen;
  isRadarUsed: boolean;
  /** Puts an address into the form. */
  onFound: (address: SelectedAddress) => void;
}

/** What the field stands for: a text to search, or an address, which is `awaited` until it is known what it consists of. */
type Content = { status: 'searched' | 'failed' } | { status: 'awaited' | 'chosen'; text: string };

const log = logger.extend('useAddressSearch');

async function lookUp(getAddress: AddressSuggestion['getAddress']): Promise<SelectedAddress | undefined> {
  try {
    return await getAddress();
  } catch (error) {
    log.error(error);
  }
}

/** The search for an address, from the first letter until it is in the form. */
export function useAddressSearch({ address, isRadarUsed, onFound }: Options) {
  const autocomplete = useAddressAutocomplete(isRadarUsed ? findRadarAddresses : findGoogleAddresses);
  const { searchString, noResults } = autocomplete;
  const [content, setContent] = useState<Content>(
    address ? { status: 'chosen', text: formatGoogleAddress(address) } : { status: 'searched' },
  );
  const [hasPicked, setHasPicked] = useState(false);
  const latestQuestion = useRef(0);

  const knownText = 'text' in content ? content.text : undefined;
  const isSearching = knownText === undefined;

  /** The answer counts only as long as the customer neither types nor picks anything else. */
  async function ask(getAddress: AddressSuggestion['getAddress'], onAnswer: (found?: SelectedAddress) => void) {
    latestQuestion.current += 1;
    const question = latestQuestion.current;
    const found = await lookUp(getAddress);
    if (question === latestQuestion.current) onAnswer(found);
  }

  function choose(found: SelectedAddress): void {
    autocomplete.clearAutoCompleteResults();
    setContent({ status: 'chosen', text: found.formattedAddress });
    onFound(found);
  }

  function search(text: string): void {
    latestQuestion.current += 1;
    setContent({ status: 'searched' });
    autocomplete.setSearchString(text);
  }

  function pick({ text, getAddress }: AddressSuggestion): void {
    setContent({ status: 'awaited', text });
    ask(getAddress, (found) => {
      if (!found) return setContent({ status: 'failed' });
      choose(found);
      setHasPicked(true);
    });
  }

  // Places change their names and zip codes. A less complete answer is no improvement.
  const refreshAddress = useEffectEvent(() => {
    const placeId = address?.googlePlaceId;
    if (!placeId || isRadarUsed) return;
    const getAddress = () => fetchGooglePlacesAddress({ placeId, apiKey: getEnvVars().GOOGLE_API_KEY });
    ask(getAddress, (found) => {
      if (found?.zipCode && !found.isStreetIncomplete) choose(found);
    });
  });
  useEffect(() => refreshAddress(), []);

  return {
    text: knownText ?? searchString,
    suggestions: autocomplete.suggestions,
    loading: autocomplete.loading,
    hasFailed: content.status === 'failed' || Boolean(autocomplete.error),
    noResults: isSearching && noResults,
    isListOpen: isSearching && searchString.length >= SHORTEST_SEARCH && !noResults,
    /** An emptied field leaves a saved address where it is, unless another one has taken its place in the form. */
    isPlaceChosen:
      content.status === 'chosen' || (isSearching && searchString === '' && Boolean(address?.id) && !hasPicked),
    search,
    /** From the keyboard; what the field shows of a chosen address needs no search. */
    submit: (text: string) => isSearching && search(text),
    pick,
  };
}
