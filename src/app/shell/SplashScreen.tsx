import { View } from '@/components/View';

/** White until the stored sign-in is read. */
export const SplashScreen = () => <View style={{ flex: 1 }} />;
