import type { WebinarRecord } from '@/api/account/webinars';
import { rewardOf } from '@/features/selling/reward';

import { type AutomationForm, checkEditedAutomation, checkNewAutomation, newAutomationForm } from './automationRules';
import { checkChat, checkNameForm, nameBody, nameFormOf, newChatBody, newChatForm } from './chatRules';
import { pricingOf } from './plans/planList';
import {
  checkEditedWebinar,
  checkNewWebinar,
  needsFee,
  newWebinarForm,
  webinarBody,
  type WebinarForm,
  webinarFormOf,
} from './webinarRules';

const emptyReward = { ...rewardOf(), isActive: true };
const lifetime = pricingOf([{ channelPrice: 999, channelPeriod: 'one time' }]);
const NO_REWARD = 'Please enter % reward';

test('a chat validates and sends its prices and reward only if it is paid', () => {
  const free = { ...newChatForm, title: ' Notes ', ...lifetime, reward: emptyReward };
  expect(checkChat({ ...free, title: '  ' }, 'group')?.message).toBe('Please set group name');
  expect(checkChat({ ...free, isPaid: true }, 'group')?.message).toBe(NO_REWARD);
  expect(checkChat(free, 'group')?.message).toBeUndefined();
  expect(newChatBody(free)).toEqual({
    channelName: ' Notes ',
    channelDescription: null,
    channelLogo: null,
    channelPaidFlag: false,
  });
});

describe('the legacy price', () => {
  const form = nameFormOf('Notes', undefined, { c_paid_flag: true, c_m_price: 499.5, c_free_a_d: 7 });

  test.each([
    ['', '', 'Please set monthly access price'],
    ['12abc', '', 'Please set monthly access price'],
    ['4', '31', 'Maximum allowed free access period is 30 days!'],
    ['5', '7 days', 'Maximum allowed free access period is 30 days!'],
    ['5', '-1', 'Maximum allowed free access period is 30 days!'],
    ['4.9', '30', 'Access price can not be less than ₹5'],
    ['5001', '', 'Access price can not be more than ₹5000'],
    ['5000.9', '0', undefined],
  ])('%j with a trial of %j', (monthlyPrice, trialDays, message) => {
    expect(checkNameForm({ ...form, monthlyPrice, trialDays })?.message).toBe(message);
  });

  test('is sent as it came, or else as a whole number', () => {
    expect(nameBody(form, 'id')).toMatchObject({ channelMonthlyPrice: 499.5, channelFreePeriod: 7 });
    expect(nameBody({ ...form, monthlyPrice: '599.5' }, 'id').channelMonthlyPrice).toBe(599);
  });
});

const faq = (que: string, ans: string) => ({ que, ans });
const unpriced = pricingOf();
const NO_PRICE = ' Please select an access price';

test.each<[Partial<AutomationForm>, string | undefined, string?]>([
  [{}, undefined],
  [{ title: ' ' }, 'Please set chat service title'],
  [{ oneTimePrice: '0' }, ' One time Access Price should be in range ₹1 to ₹4,50,000.'],
  [unpriced, 'Access Price should be in range ₹1 to ₹4,50,000.', NO_PRICE],
  [{ ...unpriced, reward: emptyReward }, NO_REWARD, NO_PRICE],
  [
    pricingOf([{ channelPrice: 9, channelPeriod: 'custom' }]),
    'Please set number of days greater than 0',
    'Please set number of days',
  ],
  [{ faqs: [faq('Why?', ' ')] }, ' Please add answer in FAQ section'],
  [{ faqs: [faq('', 'So.')] }, ' Please add question in FAQ section'],
  [{ faqs: [faq('Why?', 'So.'), faq('', '')] }, ' Please add all question and answer in FAQ section'],
])('automation form, case %#', (...[changes, whenNew, whenEdited = whenNew]) => {
  const form = { ...newAutomationForm, title: 'Desk', ...lifetime, ...changes };
  expect(checkNewAutomation(form, 'whatsapp_chat')?.message).toBe(whenNew);
  expect(checkEditedAutomation(form, 'whatsapp_chat')?.message).toBe(whenEdited);
});

describe('a webinar', () => {
  const now = new Date(2024, 4, 8, 10, 30, 45);
  const at = (hours: number, minutes: number) => new Date(2000, 0, 1, hours, minutes);
  const NO_FEE = ' Please add webinar price range ₹1 to ₹4,50,000';
  const RANGE = 'Webinar price should be in range ₹1 to ₹4,50,000';
  const PAST = ' Webinar Time should be future time.';

  test.each<[Partial<WebinarForm>, string | undefined, string?]>([
    [{}, undefined],
    [{ title: ' ' }, 'Please set webinar title'],
    [{ day: null, fee: null }, ' Please add start date of webinar', NO_FEE],
    [{ time: null }, ' Please add start time of webinar'],
    [{ time: at(10, 29) }, PAST],
    [{ day: new Date(2024, 4, 7), time: at(23, 0) }, PAST],
    [{ day: new Date(2024, 4, 9), time: at(0, 0) }, undefined],
    [{ fee: '0' }, RANGE],
    [{ fee: '12abc' }, RANGE],
    [{ fee: null, availability: 'only_for_premium_members' }, undefined],
    [{ perks: ['Slides', ' '] }, ' Please enter all perks or remove the blank ones'],
    [{ reward: { ...emptyReward, affiliationCut: 'x' } }, 'Affiliate reward must be number'],
  ])('case %#', (...[changes, whenNew, whenEdited = whenNew]) => {
    const form = { ...newWebinarForm, title: 'Budget', day: now, time: at(10, 30), fee: '299', ...changes };
    expect(checkNewWebinar(form, now)?.message).toBe(whenNew);
    expect(checkEditedWebinar(form, now)?.message).toBe(whenEdited);
  });

  test('keeps its past start, picture and availability when saved untouched', () => {
    const none = {
      free_for_premium_users: false,
      available_for_all_users: false,
      only_for_premium_members: false,
      is_free: false,
    };
    const state = { ...none, available_for_all_users: true };
    const record = {
      title: 'Budget',
      pic: 'a.png',
      fees: 299,
      date: '2024-05-01T20:15:30.500Z',
      state,
    } as WebinarRecord;
    const form = webinarFormOf(record, true);
    expect(checkEditedWebinar(form, now)?.message).toBeUndefined();
    expect(webinarBody(form)).toMatchObject({
      date: record.date,
      pic: 'a.png',
      fees: '299',
      state,
      perks: [],
      faqs: [],
    });
    expect(webinarBody({ ...form, fee: '1,299' }).fees).toBe('1299');
    expect(webinarBody(webinarFormOf({ ...record, state: undefined }, true)).state).toEqual(none);
    expect(webinarFormOf({ ...record, date: '' }, true)).toMatchObject({ logo: 'a.png', day: null });
  });

  test('only for premium members asks for a fee where the creator has no choice', () => {
    const record = { state: { only_for_premium_members: true, is_free: true } } as WebinarRecord;
    expect([true, false].map((hasChoice) => needsFee(webinarFormOf(record, hasChoice)))).toEqual([false, true]);
    expect(webinarBody({ ...webinarFormOf(record, false), day: now, time: now }).state).toMatchObject({
      free_for_premium_users: true,
      only_for_premium_members: false,
      is_free: false,
    });
  });
});
