import { reportChange } from '@/api';

/** Refetches every list that shows events, after one was saved, deleted or registered for. */
export const refreshEvents = () => reportChange(['events']);
