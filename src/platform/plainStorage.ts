import AsyncStorage from '@react-native-async-storage/async-storage';

// Key prefix, because in a browser the app shares localStorage with other code.
const OWN = 'app/';

export const plainStorage = {
  getItem: (key: string) => AsyncStorage.getItem(OWN + key),
  setItem: (key: string, value: string) => AsyncStorage.setItem(OWN + key, value),
  removeItem: (key: string) => AsyncStorage.removeItem(OWN + key),
  async removeAll(startingWith = '', except: string[] = []) {
    const spared = new Set(except.map((key) => OWN + key));
    const keys = await AsyncStorage.getAllKeys();
    await AsyncStorage.multiRemove(keys.filter((key) => key.startsWith(OWN + startingWith) && !spared.has(key)));
  },
};
