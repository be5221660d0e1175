// Android's root crashes unless the native module is loaded, which only the package's index does by itself
// (react-native-gesture-handler 3.3.0).
import 'react-native-gesture-handler/src/RNGestureHandlerModule';

// Its own file: the package's index loads every gesture before the first post.
export { default as GestureRoot } from 'react-native-gesture-handler/src/components/GestureHandlerRootView';
