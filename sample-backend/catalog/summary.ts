// The one response behind the "Products" and "Purchases" tabs of builds that aren't white-label.
import type { AccountAnswers } from '../answer';
import { isCreator } from '../offerings/sales';
import { cover } from '../pictures';

const EARNINGS = {
  user_total_earnings: 1234567.5,
  subscription_earning: 642300,
  locked_message_earning: 48917.5,
  tip_earning: 12450,
  webinar_earning: 131900,
  course_earning: 399000,
};

export const summaryAnswers: AccountAnswers = {
  fetchMoreScreen(_body, { state, member }) {
    const { id } = member();
    const { automationGroups, webinars, courses } = state;
    const owns = isCreator(state, member());
    const groups = (all: typeof automationGroups) =>
      all.map(({ _id, c_n, c_pic, c_type }) => ({ _id, c_n, c_pic, c_type }));
    const messages = (isListed: (message: (typeof state.lockedMessages)[number]) => boolean) =>
      state.lockedMessages
        .filter(isListed)
        .map(({ id: _id, price, createdAt }) => ({ _id, locked_message_price: price, created_at: createdAt }));
    const sessions = (all: typeof webinars) => all.map(({ _id, title, date }) => ({ _id, title, date }));
    const classes = (all: typeof courses) => all.map(({ _id, title, lessons }) => ({ _id, title, lessons }));
    return {
      fetchEarnings: owns ? EARNINGS : { user_total_earnings: 0 },
      fetchMakeMoney: [
        { _id: 'make-groups', type: 'ZovePay', image: cover('talk') },
        { _id: 'make-webinars', type: 'Webinar', image: cover('live') },
        { _id: 'make-courses', type: 'Courses', image: cover('students') },
      ],
      fetchUserCreatedAutomationGroups: groups(owns ? automationGroups : []),
      fetchUserCreatedLockedMessages: messages(({ creatorId }) => creatorId === id),
      fetchUserCreatedWebinars: sessions(owns ? webinars : []),
      fetchUserCreatedCourses: classes(owns ? courses : []),
      fetchUserJoinedAutomationGroups: groups(automationGroups.filter(({ buyers }) => buyers[id])),
      fetchUserPurchasedLockedMessages: messages(({ buyers }) => buyers.includes(id)),
      fetchUserPurchasedWebinars: sessions(webinars.filter(({ buyers }) => buyers.includes(id))),
      fetchUserPurchasedCourses: classes(courses.filter(({ buyers }) => buyers[id])),
    };
  },
};
