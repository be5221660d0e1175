import type { ServerResponse } from 'node:http';

const cities = [
  'Pune, Maharashtra, India',
  'Puri, Odisha, India',
  'Puducherry, India',
  'Mumbai, Maharashtra, India',
  'Munich, Germany',
  'Singapore',
  'San Francisco, CA, USA',
];

/** Stands in for the places service. */
export function sendPlaces({ pathname, searchParams }: URL, response: ServerResponse) {
  if (pathname !== '/places') return false;
  const text = (searchParams.get('input') ?? '').toLowerCase();
  const found = cities.filter((city) => city.toLowerCase().startsWith(text));
  response.writeHead(200, { 'Content-Type': 'application/json' });
  response.end(JSON.stringify({ predictions: found.map((description) => ({ description })) }));
  return true;
}
