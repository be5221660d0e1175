import axios from 'axios';

import { buildSettings } from '@/platform/buildValues';
import { withoutGaps } from '@/platform/dictation';

const { placesUrl, placesKey } = buildSettings;

/** Without an API key there is no city autocomplete. */
export const hasPlaces = !!placesUrl && !!placesKey;

type PlacesReply = { predictions?: { description: string }[] };

/** Returns city suggestions such as "Pune, Maharashtra, India". */
export async function findCities(input: string, signal?: AbortSignal) {
  const params = { input: withoutGaps(input), key: placesKey, language: 'en', type: '(cities)' };
  const { data } = await axios.get<PlacesReply>(placesUrl, { params, signal });
  return data.predictions?.map(({ description }) => description) ?? [];
}
