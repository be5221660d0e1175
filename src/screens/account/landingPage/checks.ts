import { isURL } from '@/lib/format/checks';
import { hasWebAddress } from '@/lib/format/links';
import { isBlank } from '@/lib/format/typedNumbers';

import { type Form, linkOn } from './form';
import { featuredIn, questions, refusalOfList, testimonials } from './sections';

/** Checks the format only; availability is checked by the backend. */
export const isUserName = (text: string) => /^\w{5,15}$/.test(text);

function refusalOfUserName(name: string) {
  if (!name || isUserName(name)) return undefined;
  if (name.length < 5) return 'Username can not be less than 5 characters!';
  if (name.length > 15) return 'Username can not be greater than 15 characters!';
  return isBlank(name) ? 'Please set user name' : 'Username can only contain a-z, 0-9 and underscores!';
}

/** Accepts a handle on the site, but not a URL. */
const isNameOn = (site: string, text: string) =>
  !text || (!isBlank(text) && !new RegExp(`https?://|${site}\\.com`, 'i').test(text));

function refusalOfLinks(form: Form) {
  if (!isNameOn('instagram', form.user_instagram)) return 'Please add correct Instagram Username';
  if (!isNameOn('twitter', form.user_twitter)) return 'Please add correct Twitter Username';
  if (form.user_facebook && !linkOn('user_facebook', form)) return 'Please add correct Facebook Link';
  if (form.user_linkedIn && !linkOn('user_linkedIn', form)) return 'Please add correct LinkedIn Link';
  if (form.user_youtube && !linkOn('user_youtube', form)) return 'Please add correct Youtube Link';
  const wrong = form.user_website.findIndex((link) => !hasWebAddress(link));
  return wrong < 0 ? undefined : `Please add correct address in Link ${wrong + 1}`;
}

function refusalOfMentions(list: Form['user_featured_in']) {
  for (const [index, { entry }] of list.entries()) {
    if (!entry.url) continue;
    if (!isURL(entry.url)) return `Please add a valid url in Featured In.${index + 1}.`;
    if (!entry.image) return `Please upload image in Featured In ${index + 1}.`;
  }
  return undefined;
}

/** Returns the first validation error. A locked user name can't be changed, so it isn't validated. */
export function refusalOf(form: Form, name: { isLocked: boolean; isTaken: boolean }) {
  return (
    (isBlank(form.f_n) ? 'Please set first name' : undefined) ??
    (name.isLocked ? undefined : refusalOfUserName(form.u_n)) ??
    (name.isTaken ? 'Username not available. Please select a different username!' : undefined) ??
    refusalOfLinks(form) ??
    refusalOfList(questions, form.user_faq) ??
    refusalOfList(featuredIn, form.user_featured_in) ??
    refusalOfMentions(form.user_featured_in) ??
    refusalOfList(testimonials, form.user_testimonials)
  );
}
