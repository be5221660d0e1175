import { Dimensions } from 'react-native';

const atLaunch = Dimensions.get('window');

// The app is locked to portrait, but a push can start it on Android while the phone is in landscape.
export const width = Math.min(atLaunch.width, atLaunch.height);
export const height = Math.max(atLaunch.width, atLaunch.height);

const wp = (percent: number) => Math.round((percent * width) / 100);

/** A carousel shows one item at a time, as wide as the window. */
export const sliderWidth = width;
export const itemWidth = wp(100);

export const HEADER_HEIGHT = 50;

/** True on the smallest phones, which are 320 points wide. */
export const isNarrow = width < 360;
