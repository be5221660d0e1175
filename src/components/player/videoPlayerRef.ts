import { createRef } from 'react';

import type { Playback } from './playback';

/** The feed's video that is on screen: whatever must silence it finds it here. */
export const videoPlayerRef = createRef<Playback>();
