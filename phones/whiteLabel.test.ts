import { walk } from './walk';

walk('signIn', 'main', 'tabs');
