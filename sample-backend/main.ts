import { CODE } from './account/signIn';
import { BLOCKED, PAID, SILENT } from './chat/people';
import { brand } from './brand';
import { SampleBackend } from './server';

const port = Number(process.env.PORT || 8787);

/** The sample members to suggest, by id. */
const GOOD_FOR = {
  [brand.created_by]: 'the creator: runs the community',
  'member-reader': "an ordinary member who hasn't paid",
  [PAID]: 'has paid: a subscription and the master package',
  'member-new': 'new: goes through the first sign-in',
  'member-moderator': 'a moderator: handles reports',
  'member-assistant': 'an assistant moderator',
  [SILENT]: 'may not write to other members',
  [BLOCKED]: 'blocked in a direct chat',
};

void (async () => {
  const backend = new SampleBackend();
  await backend.start(port);
  const rows = Object.entries(GOOD_FOR).map(([id, goodFor]) => {
    const { phone, firstName } = backend.state.members.find((member) => member.id === id)!;
    return `  ${phone.replace('+91', '+91 ')}  ${firstName.padEnd(7)} ${goodFor}`;
  });
  if (process.env.APP_URL) console.log(`\nThe app is ready: ${process.env.APP_URL}`);
  console.log(`\nSign in with one of these numbers and the code ${CODE}:\n${rows.join('\n')}`);
  console.log(`The password is ${CODE} too; user names are the first names in lower case.`);
})();
