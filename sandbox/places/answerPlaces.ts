/*
 * Routes an address search by its exact path to the function that answers it, and sends the
 * returned object as JSON with status 200. An unknown path throws before anything is sent, which
 * leaves the error response to the caller.
 */
import type { ServerResponse } from 'node:http';

import { BadRequest } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import { geocode, predict } from './googleAnswers.ts';
import { autocomplete } from './radarAnswers.ts';

/** The two services that find addresses, each with its own paths and answers. */
const answers: Readonly<Record<string, (search: URLSearchParams) => object>> = {
  '/places/google/place/autocomplete/json': predict,
  '/places/google/geocode/json': geocode,
  '/places/radar/search/autocomplete': autocomplete,
};

export function answerPlaces({ pathname, searchParams }: URL, response: ServerResponse): void {
  const answer = answers[pathname];
  if (!answer) throw new BadRequest(404, 'There is no such search.');
  sendJson(response, 200, answer(searchParams));
}
