import { getFinalConfig } from './build';

const plugin = (text: string) => ({ url: getFinalConfig(`plugin_icon_${text.toLowerCase()}`) ?? '', text });

/** The feed's shortcuts where the backend sends none. */
export const pluginsDefault = ['News', 'Events', 'Jobs', 'Forum', 'Calculator'].map(plugin);
