import type { Yoga } from 'yoga-layout/load';

declare const outside: { yoga: Yoga };

/** React Native's layout engine. Jest's sandbox can't load it, so `environment.js` does. */
export const { yoga } = outside;
