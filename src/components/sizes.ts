import { Dimensions } from 'react-native';

/** The window size at launch. The app is locked to portrait, so it doesn't change. */
export const { width, height } = Dimensions.get('window');

const wp = (percent: number) => Math.round((percent * width) / 100);

/** A carousel shows one item at a time, as wide as the window. */
export const sliderWidth = width;
export const itemWidth = wp(100);
