import { Paths } from 'expo-file-system';

/** The app's own folder on iOS. Each update gives it another name, and its files move along. */
const OWN_FOLDER = /\/Containers\/Data\/Application\/[\w-]+\//g;

/** Corrects the addresses of the app's own files in a text that an earlier run has stored. */
export const withMovedFiles = (text: string) =>
  text.replace(OWN_FOLDER, (former) => Paths.cache.uri.match(OWN_FOLDER)?.[0] ?? former);
