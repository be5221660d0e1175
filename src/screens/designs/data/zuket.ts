import { design } from '../design';
import { asCards, lessonsOf, money } from './content';
import { heading, readingPage, screenerPage } from './parts';
import { labelledProfile } from './profiles';

export const zuket = design({
  name: 'Zuket',
  shows: 'A list of classes under a large logo',
  colors: { page: '#f1efff', surface: '#ffffff', band: '#4b3fc7', accent: '#4b3fc7' },
  pages: {
    home: {
      fixed: 1,
      sections: [
        { kind: 'top', title: 'Zuket Classes', logo: { glyph: 'wallet', size: 100 }, fill: 'band' },
        heading('Classes listing', { isCentered: true }),
        {
          kind: 'cards',
          as: 'column',
          card: 'picture',
          size: [0, 180],
          title: 'above',
          end: 'chevron-forward',
          items: asCards(money.slice(3, 9)),
          opens: 'course',
        },
      ],
    },
    profile: labelledProfile('wallet'),
    cohort: screenerPage,
    course: (course) => ({
      fixed: 1,
      sections: [
        { kind: 'top', title: course.title, fill: 'band' },
        {
          kind: 'cards',
          as: 'column',
          card: 'beside',
          fill: 'surface',
          end: 'play-circle',
          items: lessonsOf(course, 7, () => ({ picture: undefined })),
          opens: 'video',
        },
      ],
    }),
    reading: readingPage,
  },
});
