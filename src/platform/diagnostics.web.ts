export const getDeviceDetails = (): object => ({});

export const getNetworkDetails = async (): Promise<object> => ({ isConnected: navigator.onLine });
