import { navigate } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';

import type { Destination } from './settingsRules';

export const follow = (to: Destination) => (typeof to === 'string' ? showSnackbar(to) : navigate(to.name, to.params));
