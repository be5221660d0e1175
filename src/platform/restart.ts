import { reloadAppAsync } from 'expo';
import { isEnabled, reloadAsync } from 'expo-updates';

/** Restarts into a downloaded update if there is one; `reloadAppAsync` would run the current bundle again. */
export const restartApp = () => void (isEnabled ? reloadAsync().catch(() => reloadAppAsync()) : reloadAppAsync());
