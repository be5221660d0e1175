// Its own file: the package's index loads every gesture before the first post.
export { default as GestureRoot } from 'react-native-gesture-handler/src/components/GestureHandlerRootView';
