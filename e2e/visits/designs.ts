import type { DesignsRoutes } from '../../src/navigation/params/designs';
import type { Visit, Visits } from './visit';

/** Samples can't be opened by route name. */
const pressing = (shows: string, ...names: string[]): Visit<undefined> => ({
  shows,
  via: { route: 'NetworkLogs', press: ['Sample designs', ...names] },
});

export const designsSignInVisits = {
  SampleDesigns: pressing('Back to sign-in'),
  SampleDesign: pressing('Courses:', 'Yelvorn: Home'),
} satisfies Visits<DesignsRoutes>;

export const designsVisits = {
  SampleDesigns: pressing('A plain list of dated courses'),
  // Between them, these pages have every kind of section.
  SampleDesign: [
    pressing('Learn Trading', 'Carousel: Home'),
    pressing('Show answer', 'Gaxo: Home'),
    pressing('Total: 6 Chapters', 'Gaxo: Cohort'),
    pressing('Anika Verlund', 'Gaxo: Profile'),
    pressing('ODI 1 of 9', 'Jexa, Navy: Home'),
    pressing('When do you learn best?', 'Kubrox: Home'),
    pressing('Views: 180', 'Oltz: Home'),
    pressing('@joren', 'Qobra, Dark: Home', 'Feed'),
    pressing('19th Mar', 'Sorq, Slate: Home'),
    pressing('Check Stocks', 'Traskon: Home'),
    pressing('Watch Lessons', 'Qumb: Home'),
    pressing('Reading Candlesticks', 'Xerv, Grey: Home', 'Learning'),
    pressing('Welcome and overview', 'Zuket: Course', 'Welcome and overview'),
  ],
} satisfies Visits<DesignsRoutes>;
