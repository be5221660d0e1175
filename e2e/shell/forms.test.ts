import type { Locator, Page } from '@playwright/test';

import { BROKERAGE_ID } from '../../sample-backend/account/brokers';
import { verifiedInvoicing } from '../../sample-backend/creator/invoices';
import type { SampleBackend } from '../../sample-backend/server';
import {
  button,
  enter,
  exactText,
  expect,
  field,
  members,
  namesOf,
  open,
  pickFile,
  pickPicture,
  radio,
  test,
} from '../app';
import { ownWebinar } from '../helpers/editors';
import { enterWith } from '../helpers/posts';
import { stops } from '../visits/all';
import { resolve } from '../visits/visit';

type Row = {
  /** Replaces the params of the first visit. */
  params?: object | ((state: SampleBackend['state']) => object);
  /** Sets what the backend has stored. */
  store?: (state: SampleBackend['state']) => void;
  /** Texts by their field's label, which the form needs before it can be sent. By default its first control is changed. */
  fill?: Record<string, string>;
  /** A choice that the form needs too. */
  choose?: string;
  /** The field whose sheet has that choice. */
  opener?: string;
  /** It has switches or choices alone. */
  hasNoText?: boolean;
  /** Some controls set others, so that changing them back doesn't restore the form. The last ones don't. */
  cascades?: boolean;
  /** The button that picks a picture, if the form needs one. */
  picture?: string;
  /** Whatever else it needs. */
  prepare?: (page: Page) => Promise<void>;
  /** The button that sends the form; "Save" by default. */
  send?: string;
  /** The endpoint that it sends to. */
  to: string;
  /** The form's `subject`, which names a failure after the form was left. */
  subject: string;
  /** What a member who has left is told about a failure, if the form has a message of its own. */
  failed?: string;
  /** What a member who has left is told about a success. */
  done: string;
};

const picture = 'Upload image';

/** Every form by its route. */
const areas: Record<string, Record<string, Row>> = {
  account: {
    UserProfileSettings: {
      to: 'updateUserProfileDetails',
      subject: 'Profile',
      done: 'Successfully updated your profile!',
    },
    AccountSettings: {
      hasNoText: true,
      to: 'updateAccountSettings',
      subject: 'Account settings',
      done: 'Successfully updated your account settings!',
    },
    UserBioSettings: {
      to: 'updateUserProfileDetails',
      subject: 'Profile',
      done: 'Successfully updated your profile!',
    },
    ProfileIntroSettings: {
      hasNoText: true,
      fill: {},
      choose: 'Video',
      to: 'uploadProfileIntroSettings',
      subject: 'Profile intro',
      done: 'Profile intro: Successfully updated your preferences!',
    },
    Interests: {
      hasNoText: true,
      send: 'Next',
      to: 'updateUserProfileDetails',
      subject: 'Interests',
      done: 'Your interests are saved',
    },
    BrokerDetails: {
      fill: { 'Brokerage id': BROKERAGE_ID },
      to: 'validateBrokerAffiliate',
      subject: 'Brokerage ID',
      failed: 'Brokerage ID is not yet affiliated with us or you are not actively using it.',
      done: 'Your brokerage ID is valid',
    },
  },
  chat: {
    SendPoll: {
      fill: { 'Poll question': 'Tea?', 'Option 1': 'Yes', 'Option 2': 'No' },
      to: 'chat.sendMessage',
      subject: 'Poll',
      done: 'Poll created successfully!',
    },
    AddChannelCategory: {
      to: 'addCategoryToChannel',
      subject: 'Category',
      done: 'Successfully updated channel category',
    },
    EditChannelSettings: {
      params: { channelID: 'channel-public', source: 'Edit', viewFlag: 'Public', viewFlagPrivacy: 'Public' },
      hasNoText: true,
      fill: {},
      choose: 'Private Channel',
      to: 'editChannel',
      subject: 'Settings',
      done: 'Successfully updated channel settings',
    },
    AddAdminsFromSubscribersGroup: {
      params: { channelID: 'group-walkers', channelType: 'Groups' },
      hasNoText: true,
      to: 'addAdminsToGroup',
      subject: 'Admins',
      done: 'Admins: Successfully added',
    },
  },
  community: {
    CommunityProfile: {
      send: 'Save Changes',
      to: 'editCommunityProfileDetails',
      subject: 'Community profile',
      done: 'Successfully updated your community profile!',
    },
    CommunityGuidelines: {
      send: 'Done',
      to: 'editCommunityGuidelines',
      subject: 'Guidelines',
      done: 'Guidelines saved',
    },
    AddFeed: {
      params: { item: { id: 'space-markets' } },
      to: 'updateFeedSpace',
      subject: 'Feed Space',
      failed: 'Feed Space update failed, please try again.',
      done: 'Successfully edited the Feed Space!!',
    },
    CommunitySettings: {
      hasNoText: true,
      cascades: true,
      to: 'updateCommunityPermissions',
      subject: 'Settings',
      done: 'Settings updated successfully',
    },
    ModeratorSettings: {
      hasNoText: true,
      cascades: true,
      to: 'saveModeratorRoles',
      subject: 'Moderator permissions',
      done: 'Successfully updated moderator permissions!',
    },
    MiscSettings: {
      hasNoText: true,
      to: 'saveDeviceLimit',
      subject: 'Device limits',
      done: 'Successfully updated device limits!!',
    },
    LBSettings: {
      to: 'saveLBsettings',
      subject: 'Leaderboard settings',
      done: 'Successfully updated leaderboard settings!',
    },
    TestimonialForm: {
      fill: { 'Enter Name': 'Asha', 'Enter Designation': 'Baker', 'Testimonial Text': 'Thanks! '.repeat(20) },
      choose: '4 stars',
      send: 'Create & share testimonial',
      to: 'createTestimonial',
      subject: 'Testimonial',
      done: 'Testimonial sent for review.',
    },
    AddNewBanner: {
      params: {
        editBanner: {
          id: 'banner-letter',
          image: '/media/banner-course.webp',
          offering_type: 'external',
          offering: 'https://letter.test',
          spaces: ['space-markets'],
        },
      },
      fill: { 'Enter URL': 'https://letter.test/1' },
      send: 'Update banner',
      to: 'editFeedBannersV2',
      subject: 'Banner',
      done: 'Your Banner has been updated successfully',
    },
  },
  creator: {
    AddCollabNumberScreen: {
      params: {},
      fill: { Name: 'Asha', 'Phone Number': '98765' },
      send: 'Continue',
      to: 'sendOTPCollab',
      subject: 'Collaborator',
      done: 'Collaborator: The code was sent, but the number is not verified',
    },
    Invoice: {
      store: (state) => void (state.invoicing = { ...verifiedInvoicing(), vendor_gst_status: 'failed' }),
      fill: { Email: 'books@example.com' },
      to: 'uploadGSTDetails',
      subject: 'Invoice',
      failed: 'Unable to upload Invoice details.',
      done: 'Invoice: Your GST certificate was uploaded successfully.',
    },
    GSTDetails: {
      store: (state) => void (state.invoicing = {}),
      fill: { 'Email address': 'books@example.com' },
      picture: 'Click to upload GST certificate image',
      to: 'uploadGSTCertificate',
      subject: 'GST certificate',
      done: 'GST certificate: Uploaded, but not sent for verification',
    },
    SendTipScreen: {
      fill: { 'Gift amount': '100' },
      send: 'SEND GIFT',
      to: 'startSendTipPayment',
      subject: 'Gift',
      done: 'Payment cancelled. Your gift was not sent.',
    },
  },
  learning: {
    AddNewCourse: {
      fill: {
        'Course title': 'Gold',
        Description: 'Coins and bonds',
        'Title of Lesson 1': 'Why gold',
        'Description of Lesson 1': 'A short history',
        'Course fee': '499',
      },
      async prepare(page) {
        await button(page, 'Upload your course cover image/trailer').click();
        await pickFile(page, 'Upload cover pic');
        await expect(button(page, 'Remove cover')).toBeVisible();
        await pickFile(page, 'Upload file', 'sample-backend/media/document.pdf');
        await expect(button(page, 'Open file of Lesson 1')).toBeVisible();
      },
      to: 'createCourseV2',
      subject: 'Course',
      done: 'New course created Successfully',
    },
    EditCourse: { to: 'updateCoursev2', subject: 'Course', done: 'Course updated Successfully' },
  },
  offerings: {
    AddChannel: {
      fill: { 'Channel name': 'Closing bell' },
      to: 'createChannel',
      subject: 'Channel',
      done: 'Channel: Successfully added',
    },
    AddGroup: {
      fill: { 'Group name': 'Closing bell' },
      to: 'createGroup',
      subject: 'Group',
      done: 'Group: Successfully added',
    },
    AddWhatsAppGroup: {
      fill: { 'Chat service title': 'Ask the desk', Price: '499' },
      to: 'createAutomationChannel',
      subject: 'WhatsApp chat',
      done: 'Your automated WhatsApp chat request is submitted successfully with us!',
    },
    EditPaidChannel: { to: 'editPaidChannel', subject: 'Channel', done: 'Channel edited successfully' },
    EditPaidGroup: { to: 'editPaidGroup', subject: 'Group', done: 'Group edited successfully' },
    EditWhatsAppGroup: {
      to: 'editAutomationChannel',
      subject: 'WhatsApp group',
      done: 'WhatsApp group: Successfully edited',
    },
    EditChannelNameDescription: { to: 'editChannel', subject: 'Channel', done: 'Successfully updated channel!' },
    EditGroupNameDescription: { to: 'editGroup', subject: 'Group', done: 'Successfully updated group!' },
    SendLockedMessage: {
      params: { channelID: 'group-free', channelType: 'Groups' },
      fill: { 'Teaser text': 'A teaser', 'Unlock price': '99', 'Add locked content': 'The secret' },
      to: 'sendLockedMessage',
      subject: 'Locked message',
      done: 'Locked message sent!',
    },
    EditLockedMessage: {
      to: 'editLockedMessage',
      subject: 'Locked message',
      done: 'Locked message: Edited successfully!',
    },
    LockedMessageComment: {
      fill: { Comment: 'Well put' },
      to: 'submitLockedMessageComment',
      subject: 'Comment',
      failed: 'Unable to add comment. Please try again later',
      done: 'Comment: Added successfully!',
    },
    FreeProduct: {
      fill: { 'Teaser text': 'A gift', 'Add locked content': 'The secret' },
      to: 'addFreeProduct',
      subject: 'Product',
      failed: 'Product: Unable to send locked message. Please try again later!',
      done: 'Product added successfully',
    },
    AddOffer: {
      fill: { 'Coupon code': 'Bell10', 'Discount value': '10' },
      to: 'submitLockedMessageOffer',
      subject: 'Offer',
      done: 'Offer: Added successfully!',
    },
    AddOfferSubscription: {
      fill: { 'Coupon code': 'Bell10', 'Discount value': '10' },
      to: 'submitSubscriptionCourseOffer',
      subject: 'Offer',
      done: 'Offer: Added successfully!',
    },
    SendEmail: {
      fill: { 'Email text': 'File by Friday' },
      to: 'sendEmailToChannel',
      subject: 'Email',
      done: 'Email sent successfully',
    },
  },
  plugins: {
    EventsCreate: {
      fill: {
        'Enter Title': 'Picnic',
        'Enter Description': 'By the lake',
        'Enter Location': 'Pashan',
        'Enter Location Map URL': 'maps.test',
        'Select Date-Time': '2099-03-04T17:05',
        'Enter Price': '499',
      },
      picture,
      to: 'addEvent',
      subject: 'Event',
      done: 'Successfully added the event!',
    },
    CreateNews: {
      params: {
        article: {
          _id: 'news-founders',
          title: 'Founders',
          description: 'Meet',
          link_url: 'a.test',
          spaces: ['space-markets'],
        },
      },
      picture,
      to: 'newsUpdateV2',
      subject: 'Article',
      done: 'Successfully updated the news article!',
    },
    AddOppurtunity: { to: 'jobOppurtunityUpdateV2', subject: 'Job', done: 'Job: Successfully updated' },
    AddExternalProducts: {
      params: {},
      fill: { 'Enter URL': 'letter.test', 'Enter Title': 'Letter' },
      picture,
      to: 'externalProductsCreate',
      subject: 'External product',
      done: 'External product: Successfully added',
    },
    AddExclusiveContent: {
      fill: { 'Enter URL': 'letter.test', 'Enter Title': 'Letter' },
      picture,
      to: 'externalProductsCreate',
      subject: 'Exclusive Content',
      done: 'Exclusive Content: Successfully added',
    },
  },
  services: {
    AddNewServicePersonalInteraction: {
      params: { id: '1v1-tax' },
      to: 'editNewService',
      subject: 'Service',
      done: 'Service updated successfully!',
    },
    AddNewServiceAvailabilityPersonalInteraction: {
      hasNoText: true,
      send: 'SAVE',
      to: 'editNewPersonalInteractionService',
      subject: 'Schedule',
      done: 'Schedule saved successfully!',
    },
  },
  posts: {
    SharePost: {
      send: 'Post',
      to: 'createPostV2',
      subject: 'Post',
      done: 'Post added successfully in Markets space',
    },
    CommunityInteraction: {
      send: 'Post Question',
      to: 'createQuestionV2',
      subject: 'Question',
      done: 'Question added successfully in Markets space',
    },
    CommunityPoll: {
      fill: { Question: 'Which one?', 'Option 1': 'Gold', 'Option 2': 'Bonds' },
      send: 'Post Poll',
      to: 'createPollV2',
      subject: 'Poll',
      done: 'Poll added successfully in Markets space',
    },
    CommunityQuestion: {
      fill: { Question: 'Which is no index?', 'Option 1': 'Gold', 'Option 2': 'Nifty' },
      opener: 'Select the right answer',
      choose: 'Gold',
      send: 'Post Quiz',
      to: 'createQnAV2',
      subject: 'Quiz',
      done: 'Quiz added successfully in Markets space',
    },
  },
  // A second form of a route that offerings have above.
  webinars: {
    EditWhatsAppGroup: {
      params: (state) => ({ type: 'webinar', channelData: ownWebinar(state, 'webinar-budget') }),
      cascades: true,
      to: 'editWebinarDetails',
      subject: 'Webinar',
      done: 'Webinar updated successfully!',
    },
  },
};

/** Controls of values that can be changed and changed back. */
const KINDS = ['textbox', 'switch', 'checkbox'] as const;
type Kind = (typeof KINDS)[number] | 'radio';

/** A reward refuses the digit that makes it too high, and a date can't lose its last one. */
const UNSTEADY = '[aria-label="Select all"], [aria-label="Reward %"], [type="date"]';

const controls = (page: Page, kind: Kind) =>
  page
    .getByRole(kind, { disabled: false })
    .and(page.locator(`:not([readonly], [placeholder^="Search"], ${UNSTEADY})`))
    .filter({ visible: true });

const firstControl = (page: Page) =>
  controls(page, 'textbox')
    .or(controls(page, 'switch'))
    .or(controls(page, 'checkbox'))
    .or(controls(page, 'radio'))
    .first();

const back = (page: Page) =>
  button(page, /^(Back|Close)$/)
    .filter({ visible: true })
    .last()
    .click();

const isOpen = async (page: Page, route: string) => (await namesOf(page)).at(-1) === route;
const expectClosed = (page: Page, route: string) =>
  expect.poll(() => isOpen(page, route), `${route} closes`).toBe(false);

async function openForm(page: Page, { state }: SampleBackend, route: string, row: Opened) {
  row.store?.(state);
  const { params } = stops.find((stop) => stop.route === route)!;
  await open(page, route, resolve(row.params ?? params, state, new URL(page.url()).origin));
  await expect(firstControl(page), route).toBeVisible();
}

async function change(control: Locator, kind: Kind) {
  if (kind !== 'textbox') return control.click();
  await control.press('End');
  await control.press('1');
}

const changeBack = (control: Locator, kind: Kind) =>
  kind === 'textbox' ? control.press('Backspace') : control.click();

type Opened = Pick<Row, 'params' | 'store' | 'hasNoText' | 'cascades'>;

async function asksOnlyAboutChanges(page: Page, backend: SampleBackend, route: string, row: Opened) {
  await openForm(page, backend, route, row);
  for (const kind of KINDS) {
    const all = await controls(page, kind).all();
    for (const control of row.cascades ? all.slice(-1) : all) {
      await change(control, kind);
      await changeBack(control, kind);
    }
  }
  await back(page);
  await expectClosed(page, route);

  await openForm(page, backend, route, row);
  let lastKind: Kind = 'textbox';
  for (const kind of [...KINDS, 'radio'] as const) {
    const control = controls(page, kind).last();
    if (!(await control.count())) continue;
    lastKind = kind;
    await change(control, kind);
    await back(page);
    await button(page, /^(Cancel|No ! STAY HERE)$/).click();
    expect(await isOpen(page, route), `${route}: ${kind}`).toBe(true);
    if (kind !== 'radio') await changeBack(control, kind);
  }
  const kind = row.hasNoText ? lastKind : 'textbox';
  const last = controls(page, kind).last();
  // Another choice can have hidden the field.
  if (await last.count()) await change(last, kind);
  await back(page);
  await button(page, /^(Discard|Yes ! GO BACK)$/).click();
  await expectClosed(page, route);
}

async function fillIn(page: Page, { fill, choose, opener, picture: upload, prepare, hasNoText }: Row) {
  await prepare?.(page);
  if (upload) {
    await pickFile(page, upload);
    await expect(page.getByLabel('Uploading image')).toBeHidden();
  }
  for (const [label, text] of Object.entries(fill ?? {}))
    await page.getByLabel(label, { exact: true }).last().fill(text);
  if (opener) await button(page, opener).click();
  if (choose) await radio(page, choose).click();
  if (!fill) await change(firstControl(page), hasNoText ? 'switch' : 'textbox');
}

/** What the first control shows. */
const shown = (page: Page) =>
  firstControl(page).evaluate((control) => {
    const { type, checked, value, ariaChecked } = control as HTMLInputElement;
    return type === 'checkbox' ? checked : (value ?? ariaChecked);
  });

async function leaveWhileSending(page: Page, route: string) {
  await back(page);
  await expect(exactText(page, "This is still being sent. You can leave; we'll tell you how it ends.")).toBeVisible();
  await button(page, 'Leave').click();
  await expectClosed(page, route);
}

async function tellsHowSendingEnds(page: Page, backend: SampleBackend, route: string, row: Row) {
  const send = () => button(page, row.send ?? 'Save').click();
  const leave = () => leaveWhileSending(page, route);
  await openForm(page, backend, route, row);
  await fillIn(page, row);
  const entered = await shown(page);
  const refuse = backend.hold(row.to, { status: 500, body: { message: 'Not today.' } });
  await send();
  await back(page);
  await button(page, 'Stay').click();
  expect(await isOpen(page, route)).toBe(true);
  await leave();
  refuse();
  await expect(exactText(page, row.failed ?? `${row.subject}: Not today.`)).toBeVisible();

  await openForm(page, backend, route, row);
  expect(await shown(page), `${route} has what wasn't saved`).toBe(entered);
  const accept = backend.hold(row.to);
  await send();
  await leave();
  accept();
  await expect(exactText(page, row.done)).toBeVisible();
}

const checks = {
  'leaving asks once about a change, and never without one': asksOnlyAboutChanges,
  'leaving goes on sending, and the outcome is told': tellsHowSendingEnds,
};

for (const [area, forms] of Object.entries(areas)) {
  for (const [title, check] of Object.entries(checks)) {
    test(`${area}: ${title}`, async ({ page, backend }) => {
      test.setTimeout(60_000 + Object.keys(forms).length * 30_000);
      await enter(page, members.creator);
      for (const [route, row] of Object.entries(forms)) await test.step(route, () => check(page, backend, route, row));
    });
  }
}

test('a form that is opened again while its save runs has what was saved', async ({ page, backend }) => {
  test.setTimeout(90_000);
  await enter(page, members.creator);
  const { account, community, services } = areas;
  const rows = Object.entries({ ...account, ...community, ...services });
  for (const name of ['UserProfileSettings', 'CommunityProfile', 'AddNewServicePersonalInteraction'])
    await test.step(name, async () => {
      const [route, row] = rows.find(([key]) => key === name)!;
      await openForm(page, backend, route, row);
      const before = await shown(page);
      await fillIn(page, row);
      const entered = await shown(page);
      const accept = backend.hold(row.to);
      await button(page, row.send ?? 'Save').click();
      await leaveWhileSending(page, route);

      await openForm(page, backend, route, row);
      expect(await shown(page)).toBe(before);
      accept();
      await expect.poll(() => shown(page)).toBe(entered);
      await back(page);
      await expectClosed(page, route);
    });
});

test('leaving asks while a picture uploads', async ({ page, backend }) => {
  await enter(page, members.creator);
  for (const route of ['UserProfileSettings', 'UserBioSettings']) {
    await open(page, route);
    backend.hold('uploadUserProfilePic');
    await pickPicture(page, 'Change the picture');
    await expect.poll(() => backend.callsOf('uploadUserProfilePic').length, route).toBeGreaterThan(0);
    await back(page);
    await button(page, 'Discard').click();
    await expectClosed(page, route);
  }
});

test('a form that sends nothing itself asks too', async ({ page, backend }) => {
  test.setTimeout(90_000);
  backend.reset('accessNew');
  await enter(page, members.creator);
  for (const route of ['AddNewServiceAskQuestionPersonalInteraction', 'SolveQueriesScreen'])
    await test.step(route, () => asksOnlyAboutChanges(page, backend, route, {}));
  await test.step('AskQuestion', () => asksOnlyAboutChanges(page, backend, 'AskQuestion', { hasNoText: true }));
});

test('an order asks until it is as it was', async ({ page, backend }) => {
  await enter(page, members.creator);
  const { params } = stops.find(({ route }) => route === 'SortBanner')!;
  await open(page, 'SortBanner', resolve(params, backend.state, ''));
  await button(page, 'Move down').first().click();
  await back(page);
  await button(page, 'Cancel').click();
  await button(page, 'Move up').nth(1).click();
  await back(page);
  await expectClosed(page, 'SortBanner');
});

test('a refused save shows the field that it is about', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'UserProfileSettings');
  const firstName = field(page, 'First name');
  await firstName.fill('');
  await button(page, 'Add More Links').click();
  await button(page, 'Save').click();
  await expect(exactText(page, 'Please set first name')).toBeVisible();
  await expect(firstName).toBeFocused();
  await expect(firstName).toBeInViewport();
  await firstName.fill('Ishaan');
  await button(page, 'Save').click();
  await expect(field(page, 'Link to any website').last()).toBeFocused();

  // There is no cursor in a choice of feeds.
  await open(page, 'AddOppurtunity', {
    currentItem: { _id: 'job-analyst', title: 'a', description: 'b', price_range: 1 },
  });
  const feeds = page.getByRole('checkbox', { name: 'Markets' });
  await expect(field(page, 'Enter Title')).toBeVisible();
  await page.setViewportSize({ width: 390, height: 500 });
  await expect(feeds).not.toBeInViewport();
  await button(page, 'Save').last().click();
  await expect(exactText(page, 'Please select at least one feed.')).toBeVisible();
  await expect(feeds).toBeInViewport();
});

test('a button that closes a sheet asks first, however often it is pressed', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'UserProfileSettings');
  await button(page, 'Edit').click();
  const sheet = page.getByTestId('sheet');
  const address = sheet.getByRole('textbox');
  await expect(address).toBeFocused();
  await address.fill('asha@example.org');
  for (let time = 0; time < 2; time++) {
    await button(sheet, 'Close').click();
    await button(page, 'Cancel').click();
    await expect(address).toHaveValue('asha@example.org');
  }
  // A link that opens another screen hides the sheet too.
  await open(page, 'AccountSettings');
  await button(page, 'Cancel').click();
  await expect(address).toHaveValue('asha@example.org');
  expect((await namesOf(page)).at(-1)).toBe('UserProfileSettings');
  await button(sheet, 'Close').click();
  await button(page, 'Discard').click();
  await expect(sheet).toBeHidden();
});

test('the share sheet asks before anything discards a note', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a3');
  const note = page.getByPlaceholder('Say something about this...');
  const pressBackdrop = () => page.mouse.click(195, 20);

  await button(page, 'Share').click();
  await expect(note).toBeFocused();
  await pressBackdrop();
  await expect(note).toBeHidden();

  await button(page, 'Share').click();
  await expect(note).toBeFocused();
  await note.fill('Read this');
  for (const leave of [
    pressBackdrop,
    () => page.keyboard.press('Escape'),
    () => button(page, 'Copy Link').click(),
    () => button(page, 'Share Link').click(),
    () => open(page, 'NotificationCenter'),
  ]) {
    await leave();
    await button(page, 'Cancel').click();
    await expect(note).toHaveValue('Read this');
  }
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  await button(page, 'Copy Link').click();
  await button(page, 'Discard').click();
  await expect(exactText(page, 'Link copied!')).toBeVisible();
  await expect(note).toBeHidden();
});

test('"Next" in a lesson asks before it drops a comment', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'Lessons', { refCode: 'stock-picking', moduleId: 'picking-ideas', lessonId: 'picking-ideas-2' });
  await button(page, 'Add a comment').click();
  const comment = page.getByPlaceholder('Write a comment');
  await comment.fill('Unsent');
  await button(page, 'Show the lesson').click();
  await button(page, 'Next').click();
  await button(page, 'Cancel').click();
  await button(page, 'Add a comment').click();
  await expect(comment).toHaveValue('Unsent');
});
