export const getDeviceDetails = async (): Promise<object> => ({});

export const getNetworkDetails = async (): Promise<object> => ({ isConnected: navigator.onLine });
