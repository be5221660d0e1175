import { firstBlank, firstProblem, type Problem, problemAt } from '@/components/forms/problems';
import { isURL } from '@/lib/format/checks';
import { isOpenableLink } from '@/lib/format/links';
import { isBlank } from '@/lib/format/typedNumbers';

import { type Form, linkOn, type ListName } from './form';
import { featuredIn, gapIn, questions, testimonials } from './sections';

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

function linkProblem(form: Form) {
  const isWrong = (site: Parameters<typeof linkOn>[0]) => !!form[site] && !linkOn(site, form);
  const website = form.user_website.findIndex((link) => !isOpenableLink(link));
  return firstProblem<Form>(
    [!isNameOn('instagram', form.user_instagram) && 'user_instagram', 'Please add correct Instagram Username'],
    [!isNameOn('twitter', form.user_twitter) && 'user_twitter', 'Please add correct Twitter Username'],
    [isWrong('user_facebook') && 'user_facebook', 'Please add correct Facebook Link'],
    [isWrong('user_linkedIn') && 'user_linkedIn', 'Please add correct LinkedIn Link'],
    [isWrong('user_youtube') && 'user_youtube', 'Please add correct Youtube Link'],
    [website >= 0 && `user_website.${website}`, `Please add correct address in Link ${website + 1}`],
  );
}

function mentionProblem(list: Form['user_featured_in']) {
  for (const [index, { entry }] of list.entries()) {
    if (!entry.url) continue;
    const number = index + 1;
    if (!isURL(entry.url))
      return { place: `${index}.url`, message: `Please add a valid url in Featured In.${number}.` };
    if (!entry.image) return { place: `${index}.image`, message: `Please upload image in Featured In ${number}.` };
  }
  return undefined;
}

const inList = (name: ListName, problem?: { place: string; message: string }) =>
  problem && problemAt(`${name}.${problem.place}`, problem.message);

/** Returns the first problem. A stored user name can't be changed, so it isn't validated. */
export const problemOf = (form: Form): Problem<Form> | undefined =>
  firstProblem<Form>([firstBlank(form, 'f_n'), 'Please set first name']) ??
  problemAt('u_n', form.storedName ? undefined : refusalOfUserName(form.u_n)) ??
  linkProblem(form) ??
  inList('user_faq', gapIn(questions, form.user_faq)) ??
  inList('user_featured_in', gapIn(featuredIn, form.user_featured_in)) ??
  inList('user_featured_in', mentionProblem(form.user_featured_in)) ??
  inList('user_testimonials', gapIn(testimonials, form.user_testimonials));
