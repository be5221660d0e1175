import { navigate } from '@/navigation/rootNavigation';
import { say } from '@/state/say';

import type { Destination } from './settingsRules';

export const follow = (to: Destination) => (typeof to === 'string' ? say(to) : navigate(to.name, to.params));
