import type Client from 'react-native-webengage';

/** No analytics in browsers. */
export const openAnalytics = async (): Promise<Client | undefined> => undefined;
