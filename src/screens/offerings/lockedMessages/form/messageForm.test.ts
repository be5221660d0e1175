import type { LockedMessageRecord } from '@/api/account/lockedMessages';

import { checkForm, emptyForm, formOf, type MessageForm, periodOptions, requestOf } from './messageForm';

const valid: MessageForm = { ...emptyForm, teaser: 'Teaser', price: '99', text: 'Secret' };
const clip = { url: 'clip', audioid: 1 };
const TOO_LOW = 'View price can not be less than ₹1';

test.each<[Partial<MessageForm>, string | undefined]>([
  [{ teaser: ' ', price: '' }, 'Please enter teaser text.'],
  [{ price: '' }, TOO_LOW],
  [{ price: '0' }, TOO_LOW],
  [{ price: '.5' }, TOO_LOW],
  [{ price: '  ' }, 'Please enter view price'],
  [{ price: '450001' }, 'View price can not be more than ₹4,50,000'],
  [{ price: '4,50,000' }, undefined],
  [{ text: ' \n' }, 'Please add locked message or image/video/file/audio!'],
  [{ text: '', attachments: { ...emptyForm.attachments, audio: [clip] } }, undefined],
  [{ reward: { ...valid.reward, isActive: true } }, 'Please enter % reward'],
  [{ reward: { ...valid.reward, affiliationCut: '4' } }, undefined],
])('sending %j: %s', (fields, problem) => {
  expect(checkForm('SendLockedMessage', { ...valid, ...fields })?.message).toBe(problem);
});

test('editing checks the teaser after the price', () => {
  expect(checkForm('EditLockedMessage', emptyForm)?.message).toBe(TOO_LOW);
  expect(checkForm('EditLockedMessage', { ...valid, teaser: ' ' })?.message).toBe('Please attach a visible message!');
});

test.each([
  ['1,00,000', 100000],
  [' 1 000 ', 1000],
  ['12.5', 12],
])('the price "%s" is sent as %d', (price, amount) => {
  expect(requestOf({ ...valid, price }).messagePrice).toBe(amount);
});

const sentBack = (record: Partial<LockedMessageRecord>) =>
  JSON.parse(JSON.stringify(requestOf(formOf(record as LockedMessageRecord))));

test('a loaded message goes back as it came', () => {
  const audio = [{ ...clip, _id: 'kept' }];
  expect(
    sentBack({
      locked_message_price: '49.50',
      visible_message_flag: true,
      visible_message_text: 'Teaser',
      locked_message_audio: audio,
      expire_message_flag: true,
      expire_message_period: 0,
      expire_message_public_flag: true,
    }),
  ).toEqual({
    messagePrice: 49.5,
    messageText: null,
    imagesArray: null,
    fileArray: null,
    videoArray: null,
    audioArray: audio,
    visibleMessageAttachedFlag: true,
    visibleMessageText: 'Teaser',
    isSwitchExpire: true,
    isSwitchExpirePublic: true,
    expiryPeriod: 0,
    affiliateData: { discountType: 'percentage' },
  });
});

test('an expired message stays expired when it is saved', () => {
  const expired = { messageExpired: true, expire_message_flag: true, expire_message_period: 604800000 };
  expect(sentBack(expired)).toMatchObject({ isSwitchExpire: true, expiryPeriod: 0 });
  expect(sentBack({ ...expired, messageExpired: false }).expiryPeriod).toBe(604800000);
});

test('expiry settings are ignored while expiry is off', () => {
  expect(sentBack({ expire_message_period: 5, expire_message_public_flag: true })).toMatchObject({
    expiryPeriod: 604800000,
    isSwitchExpirePublic: false,
  });
});

test('an unknown period is offered as "Unchanged"', () => {
  expect(periodOptions('EditLockedMessage', 5)[0]).toEqual({ label: 'Unchanged', value: 5 });
  expect(periodOptions('EditLockedMessage', 0)[0]).toEqual({ label: 'Now', value: 0 });
});
