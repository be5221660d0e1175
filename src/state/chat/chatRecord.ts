/** Query key prefix for the backend's record of a channel or group. Editors invalidate it. */
export const chatRecordKey = (channelID: string) => ['chatRecord', channelID] as const;
