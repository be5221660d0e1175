import type { ExternalOfferingRecord } from '../../src/api/community/externalOfferings';
import type { NewsItemRecord } from '../../src/api/community/news';
import type { Area } from '../area';
import type { StoredPost } from '../posts/store';
import { club, coaching } from './club';
import { type KeptEvent, sampleEvents } from './eventRecords';
import { eventAnswers, registrationPage } from './events';
import { externalOfferingAnswers, sampleExternalOfferings, shopPage } from './externalOfferings';
import { forumAnswers, sampleForum } from './forum';
import { jobAnswers, type KeptJob, sampleJobs } from './jobs';
import { newsAnswers, sampleNews } from './news';
import { partnerPages } from './partnerPages';

export type PluginsSlice = {
  events: KeptEvent[];
  externalOfferings: ExternalOfferingRecord[];
  news: NewsItemRecord[];
  jobs: KeptJob[];
  forumPosts: StoredPost[];
};

export const pluginsArea = {
  seed: () => ({
    events: sampleEvents(),
    externalOfferings: sampleExternalOfferings(),
    news: sampleNews(),
    jobs: sampleJobs(),
    forumPosts: sampleForum(),
  }),
  accountAnswers: [forumAnswers],
  communityAnswers: [
    eventAnswers,
    externalOfferingAnswers,
    newsAnswers,
    jobAnswers,
    { getDevaDaveUserSecret: (_body, { member }) => ({ secret: `secret-${member().id}` }) },
  ],
  pages: { ...partnerPages, '/pages/shop/:slug': shopPage, '/wdp/:code': registrationPage },
  states: { club, coaching },
} satisfies Area<PluginsSlice>;
