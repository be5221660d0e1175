import { View } from '@/components/View';

/** A white page. */
export const SplashScreen = () => <View style={{ flex: 1 }} />;
