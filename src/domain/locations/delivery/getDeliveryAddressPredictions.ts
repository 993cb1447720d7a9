/*
 * Gives the address suggestions of two services one shape and puts the customer's own name on
 * those already saved. Each lookup starts its service's request and hands the promise, with a
 * matching formatter, to `nameSuggestions`, which loads the saved addresses meanwhile and joins
 * the two. If either request rejects, so does the whole result.
 */
import type { Client } from 'urql';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { slugify } from '@/common/text/text';
import { convertRadarAddress, getShortDescription } from '@/domain/addresses/search/AddressSuggestion';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { fetchPredictions, type GooglePrediction } from '@/services/places/fetchPredictions';
import { fetchRadarPredictions, type RadarAddress } from '@/services/places/fetchRadarPredictions';

import type { DeliveryAddressPrediction } from '../predictionTexts';
import { findExistingDeliveryAddress, getCustomerDeliveryAddresses } from './existingDeliveryAddress';

type Format<Prediction> = (
  prediction: Prediction,
  savedAddresses: readonly AddressFragment[],
) => DeliveryAddressPrediction;

/** Adds the customer's own names to the suggestions that are saved addresses. */
async function nameSuggestions<Prediction>(
  client: Client,
  found: Promise<readonly Prediction[] | undefined>,
  format: Format<Prediction>,
): Promise<DeliveryAddressPrediction[]> {
  const [predictions, savedAddresses] = await Promise.all([found, getCustomerDeliveryAddresses(client)]);
  // A missing list is a failure, but an empty one is an answer: it passes this check and gives an
  // empty result.
  if (!predictions) throw new Error('Failed to fetch delivery address predictions');
  return predictions.map((prediction) => format(prediction, savedAddresses));
}

const formatDeliveryAddressPrediction: Format<GooglePrediction> = (prediction, savedAddresses) => {
  const { place_id: id, matched_substrings: matchedSubstrings, description } = prediction;
  // Google's suggestions are matched by place id alone; without a saved match the name is an empty
  // string.
  const name = savedAddresses.find(({ googlePlaceId }) => googlePlaceId === id)?.name ?? '';
  return { id, name, address: getShortDescription(prediction), matchedSubstrings, description };
};

const formatRadarDeliveryAddressPrediction: Format<RadarAddress> = (radarAddress, savedAddresses) => {
  // The country code replaces the converted country before the comparison, so saved addresses are
  // matched against the code.
  const address = { ...convertRadarAddress(radarAddress), country: radarAddress.countryCode ?? '' };
  const savedAddress = findExistingDeliveryAddress(savedAddresses, address);
  // The spread comes first so that the fields below win. An unsaved address has no id, so its id
  // is derived from its full text.
  return {
    ...address,
    id: savedAddress?.id ?? slugify(address.formattedAddress),
    name: savedAddress?.name ?? '',
    address: withoutCountryTerm(radarAddress),
  };
};

/** Google's suggestions of street addresses for a typed text. */
export function getDeliveryAddressPredictions(client: Client, input: string): Promise<DeliveryAddressPrediction[]> {
  const found = fetchPredictions({ input, apiKey: getEnvVars().GOOGLE_API_KEY });
  return nameSuggestions(
    client,
    found.then(({ predictions }) => predictions),
    formatDeliveryAddressPrediction,
  );
}

/** Gets Radar's suggestions, those near the customer first. */
export function getRadarDeliveryAddressPredictions(
  client: Client,
  query: string,
  near?: string,
): Promise<DeliveryAddressPrediction[]> {
  const found = fetchRadarPredictions({ query, apiKey: getEnvVars().RADAR_SDK_KEY, near });
  return nameSuggestions(
    client,
    found.then(({ addresses }) => addresses),
    formatRadarDeliveryAddressPrediction,
  );
}

type Address = Pick<RadarAddress, 'formattedAddress' | 'country' | 'countryCode'>;

/** Removes the country from the end of an address, as all guests order from their own. */
export function withoutCountryTerm({ formattedAddress, country, countryCode }: Address): string {
  // The space before the name keeps a word that merely ends in the same letters whole. From '48
  // Perry St, New York, NY 10014 USA' the term 'USA' is cut, then the space left behind. Missing
  // names are skipped, as they would be searched for as the word 'undefined'.
  const term = ['USA', country, countryCode].find((name) => name && formattedAddress.endsWith(` ${name}`));
  return term ? formattedAddress.slice(0, -term.length).replace(/[,\s]+$/, '') : formattedAddress;
}
