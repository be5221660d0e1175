import type Client from 'react-native-webengage';

/** The service has no part in a browser. */
export const openAnalytics = async (): Promise<Client | undefined> => undefined;
