import { post } from '../row';

type ChatProperty = {
  channelID: string;
  type: 'freechannels' | 'paidchannels' | 'freegroups' | 'paidgroups';
};

export const trackingRows = {
  sendLogs: post('/', { changes: [], via: 'logsClient' }),
  addClevertapProperty: post<ChatProperty>('/api/account/addclevertapproperty', { changes: [] }),
  removeClevertapProperty: post<ChatProperty>('/api/account/removeclevertapproperty', { changes: [] }),
};
