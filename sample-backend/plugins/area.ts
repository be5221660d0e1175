import type { ExternalOfferingRecord } from '../../src/api/community/externalOfferings';
import type { Area } from '../area';
import { type KeptEvent, sampleEvents } from './eventRecords';
import { eventAnswers, registrationPage } from './events';
import { externalOfferingAnswers, sampleExternalOfferings } from './externalOfferings';
import { partnerPages } from './partnerPages';

export type PluginsSlice = {
  events: KeptEvent[];
  externalOfferings: ExternalOfferingRecord[];
};

export const pluginsArea = {
  seed: () => ({
    events: sampleEvents(),
    externalOfferings: sampleExternalOfferings(),
  }),
  accountAnswers: [],
  communityAnswers: [eventAnswers, externalOfferingAnswers],
  pages: { ...partnerPages, '/wdp/:code': registrationPage },
  states: {},
} satisfies Area<PluginsSlice>;
