/** Only the browser simulates a device. */
export const Device = () => null;
