import { getFinalConfig } from './build';

const plugin = (text: string) => ({ url: getFinalConfig(`plugin_icon_${text.toLowerCase()}`) ?? '', text });

/** Default feed shortcuts, used when the backend sends none. */
export const pluginsDefault = ['News', 'Events', 'Jobs', 'Forum', 'Calculator'].map(plugin);
