import { design, type Item, type Page } from '../design';
import { asCards, money, titled } from './content';
import { heading, lessonsPage } from './parts';

const categories = ['Learn Investing', 'Learn Trading', 'Learn Fundamentals'];
const ages = ['2 days ago', '1 week ago', '3 weeks ago'];

const category = ({ title }: Item): Page<'lessons'> => {
  const first = Math.max(0, categories.indexOf(title)) * 3;
  const items = asCards(money.slice(first, first + 3), ({ about, score }, index) => ({
    about,
    rating: score,
    lines: [
      [
        ages[index]!,
        index === 1
          ? { glyph: 'heart-outline', color: '#e75480', label: 'Not liked' }
          : { glyph: 'heart', color: '#e75480', label: 'Liked' },
      ],
    ],
  }));
  return {
    fixed: 1,
    sections: [
      { kind: 'top', title, edge: 'rule' },
      {
        kind: 'cards',
        as: 'column',
        card: 'picture',
        size: [0, 220],
        fill: 'surface',
        title: 'on',
        isVeiled: true,
        items,
        opens: 'lessons',
      },
    ],
  };
};

export const carousel = design({
  name: 'Carousel',
  shows: 'A carousel that scales, and round category tiles',
  colors: { page: '#ffffff', surface: '#ffffff', band: '#1f3a93', accent: '#1f3a93' },
  pages: {
    home: {
      sections: [
        {
          kind: 'top',
          over: 'Welcome to, ',
          title: 'Penny Orchard',
          person: { picture: 'anika', size: 70 },
          fill: ['band', '#5b3fc4'],
          height: 200,
          edge: 'round',
        },
        heading('Trending Courses'),
        { kind: 'carousel', items: asCards(money.slice(0, 4)), opens: 'lessons' },
        heading('Categories'),
        { kind: 'circles', items: titled(categories, () => ({})), opens: 'category' },
        heading('Popular Courses'),
        {
          kind: 'cards',
          as: 'row',
          card: 'picture',
          size: [300, 0],
          title: 'on',
          isVeiled: true,
          items: asCards(money.slice(4, 8)),
          opens: 'lessons',
        },
      ],
    },
    category,
    lessons: lessonsPage,
  },
});
