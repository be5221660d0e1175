import type { Page } from '../pages';

const cities = [
  'Pune, Maharashtra, India',
  'Puri, Odisha, India',
  'Puducherry, India',
  'Mumbai, Maharashtra, India',
  'Munich, Germany',
  'Singapore',
  'San Francisco, CA, USA',
];

/** A fake of the city autocomplete service. */
export const placesPage: Page = ({ url }) => {
  const text = (url.searchParams.get('input') ?? '').toLowerCase();
  const found = cities.filter((city) => city.toLowerCase().startsWith(text));
  return Response.json({ predictions: found.map((description) => ({ description })) });
};
