/** Every query for the backend's record of a channel or group begins with this: editors invalidate it. */
export const chatRecordKey = (channelID: string) => ['chatRecord', channelID] as const;
