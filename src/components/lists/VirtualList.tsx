/** `LegendList`. Import it from here: the browser's version needs a wrapper. */
export { LegendList as VirtualList } from '@legendapp/list/react-native';
