// URLs that a build reads from environment variables.
Object.assign(process.env, {
  API_URL: 'https://api.test',
  GATEWAY_URL: 'https://gateway.test',
  LOGS_URL: 'https://logs.test/t/token',
  PLAYBACK_ALERT_URL: 'https://alerts.test/services/a',
  PLAYBACK_ALERT_MEMBERS: 'U1,U2',
});

jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: require('./app.config').default },
}));

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-secure-store', () => {
  const entries = new Map();
  return {
    __esModule: true,
    getItemAsync: async (key) => entries.get(key) ?? null,
    setItemAsync: async (key, value) => void entries.set(key, value),
    deleteItemAsync: async (key) => void entries.delete(key),
  };
});

jest.mock('expo-application', () => ({
  applicationId: 'com.dez.tnbdkwqxe',
  nativeApplicationVersion: '0.9.5',
  nativeBuildVersion: '18',
  getIosIdForVendorAsync: async () => 'this-phone',
}));

jest.mock('expo-network', () => ({
  getNetworkStateAsync: jest.fn(async () => ({ isInternetReachable: true })),
  addNetworkStateListener: jest.fn(() => ({ remove() {} })),
}));
