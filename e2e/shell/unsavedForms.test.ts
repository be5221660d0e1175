import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import { button, enter, expect, field, members, namesOf, open, test } from '../app';
import { stops } from '../visits/all';
import { resolve } from '../visits/visit';

type Edit = { type: string } | { press: string };

/** Each form by its route, with a field to type into, or a control to press. Its params are those of its first visit. */
const forms: Record<string, Record<string, Edit>> = {
  account: {
    UserProfileSettings: { type: 'First name' },
    UserBioSettings: { type: 'First name' },
    ProfileIntroSettings: { press: 'Video' },
    AccountSettings: { press: 'Show up in contact lists' },
    Interests: { press: 'Mutual funds' },
    BrokerDetails: { type: 'Brokerage id' },
  },
  chat: {
    SendPoll: { type: 'Poll question' },
    AddChannelCategory: { type: 'Category' },
    EditChannelSettings: { press: 'Private Channel' },
    AddAdminsFromSubscribersGroup: { press: 'Kabir Sethi' },
  },
  community: {
    CommunitySubscription: { type: 'Price in rupees' },
    CommunityProfile: { type: 'Community Name' },
    CommunityGuidelines: { type: 'Community guidelines' },
    AddFeed: { type: 'Feed Name' },
    CommunitySettings: { press: 'Enable user chat support.' },
    ModeratorSettings: { press: 'Edit the guidelines' },
    MiscSettings: { press: 'Increase App limit' },
    AddNewBanner: { press: 'Outside app link' },
    SortBanner: { press: 'Move down' },
    CommNotificationSettings: { type: 'TITLE' },
    LBSettings: { type: 'Coin name' },
    TestimonialForm: { type: 'Enter Name' },
  },
  creator: {
    Invoice: { type: 'HSN code' },
    GSTDetails: { type: 'Email address' },
    SendTipScreen: { type: 'Personal message' },
    AddCollabNumberScreen: { type: 'Name' },
  },
  learning: {
    AddNewCourse: { type: 'Course title' },
    EditCourse: { type: 'Title of Lesson 1' },
  },
  offerings: {
    AddChannel: { type: 'Description' },
    AddGroup: { type: 'Description' },
    AddWhatsAppGroup: { type: 'Description' },
    EditPaidChannel: { type: 'Description' },
    EditWhatsAppGroup: { type: 'Description' },
    EditGroupNameDescription: { type: 'Description' },
    SendLockedMessage: { type: 'Teaser text' },
    EditLockedMessage: { type: 'Teaser text' },
    LockedMessageComment: { type: 'Comment' },
    FreeProduct: { type: 'Teaser text' },
    AddOffer: { type: 'Coupon code' },
    AddOfferSubscription: { type: 'Coupon code' },
    SendEmail: { type: 'Email text' },
  },
  plugins: {
    EventsCreate: { type: 'Enter Title' },
    CreateNews: { type: 'Enter Title' },
    AddOppurtunity: { type: 'Skill 1' },
    AddExternalProducts: { type: 'Enter Title' },
    AddExclusiveContent: { type: 'Enter Title' },
  },
  posts: {
    CommentsScreen: { type: 'Write a comment' },
    CommunityInteraction: { type: 'Question' },
    SharePost: { type: 'Text of the post' },
    CommunityQuestion: { type: 'Option 2' },
    CommunityPoll: { type: 'Option 2' },
    EditPoll: { type: 'Question' },
  },
  services: {
    AskQuestion: { press: 'Under 10,000' },
    AddNewServicePersonalInteraction: { type: 'Name of Service' },
    AddNewServiceAskQuestionPersonalInteraction: { type: 'Question' },
    AddNewServiceAvailabilityPersonalInteraction: { press: 'Sunday' },
    SolveQueriesScreen: { type: 'Answer to query 1' },
  },
};

const TYPED = '12';

const back = (page: Page) =>
  button(page, /^(Back|Close)$/)
    .filter({ visible: true })
    .first()
    .click();
const isOpen = async (page: Page, route: string) => (await namesOf(page)).at(-1) === route;

async function openForm(page: Page, { state }: SampleBackend, route: string, edit: Edit) {
  const { params } = stops.find((stop) => stop.route === route)!;
  await open(page, route, resolve(params, state, new URL(page.url()).origin));
  const control =
    'type' in edit
      ? field(page, edit.type)
      : page.getByRole('main').or(page.locator('body')).getByLabel(edit.press, { exact: true });
  const shown = control.filter({ visible: true }).first();
  await expect(shown, route).toBeVisible();
  return shown;
}

for (const [area, edits] of Object.entries(forms)) {
  test(`${area} forms ask before Back discards what was changed, and only then`, async ({ page, backend }) => {
    test.setTimeout(60_000 + Object.keys(edits).length * 15_000);
    await enter(page, members.creator);

    for (const [route, edit] of Object.entries(edits)) {
      await openForm(page, backend, route, edit);
      await back(page);
      await expect.poll(() => isOpen(page, route), `${route} closes unchanged`).toBe(false);

      const control = await openForm(page, backend, route, edit);
      if ('type' in edit) await control.fill(TYPED);
      else await control.click();
      await back(page);
      await button(page, /^(Cancel|No ! STAY HERE)$/).click();
      expect(await isOpen(page, route), route).toBe(true);
      if ('type' in edit) await expect(control, route).toHaveValue(TYPED);

      await back(page);
      await button(page, /^(Discard|Yes ! GO BACK)$/).click();
      await expect.poll(() => isOpen(page, route), `${route} closes`).toBe(false);
    }
  });
}
