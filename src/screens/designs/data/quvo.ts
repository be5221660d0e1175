import { design } from '../design';
import { veiledProfile } from './profiles';

export const quvo = design({
  name: 'Quvo',
  shows: 'A profile on a faded picture',
  colors: { page: '#ffffff', surface: '#ffffff', band: '#ffd9a0', accent: '#7c4a80' },
  pages: { profile: veiledProfile('hills') },
});
