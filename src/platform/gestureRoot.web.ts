// A browser's gestures need no root, so their library can come with the first of them.
export { View as GestureRoot } from 'react-native';
