import { createContext } from 'react';

/** False around animations that have been scrolled away. */
export const InSight = createContext(true);
