import { boughtShelves, createdShelves, earningsOf } from './shelves';

const courses = [1, 2, 3, 4, 5].map((number) => ({ _id: `c${number}`, title: `Course ${number}`, lessons: [{}] }));

test.each([
  [false, 'Purchased Courses'],
  [true, 'Joined Courses'],
])('five bought courses show as two, with iOS %s', (isIos, title) => {
  expect(boughtShelves({ fetchUserPurchasedCourses: courses, fetchUserPurchasedWebinars: [] }, isIos)).toMatchObject([
    { title, tiles: [{ opens: { params: { _id: 'c1' } } }, { id: 'c2' }], viewAll: { name: 'CoursePurchases' } },
  ]);
});

test('each kind of created offering leads to its full list', () => {
  const created = {
    fetchUserCreatedLockedMessages: [{ _id: 'm', locked_message_price: 99, created_at: '' }],
    fetchUserCreatedWebinars: [{ _id: 'w', title: '', date: '' }],
    fetchUserCreatedCourses: courses,
  };
  expect(createdShelves(created).map(({ viewAll }) => viewAll?.name)).toEqual([
    'LockedMessagesOfferings',
    'EventsScreen',
    'CourseOfferings',
  ]);
});

test('earnings need a total, and leave out what is zero', () => {
  const amounts = (user_total_earnings: number) =>
    earningsOf({ fetchEarnings: { user_total_earnings, tip_earning: 0, course_earning: 9 } }).map(
      ({ amount }) => amount,
    );
  expect(amounts(1234567.5)).toEqual(['₹12,34,567.5', '₹9']);
  expect(amounts(0)).toEqual([]);
});
