import { SIGN_INS } from './account/cast';
import { CODE } from './account/signIn';
import { SampleBackend } from './server';

const port = Number(process.env.PORT || 8787);

void (async () => {
  const backend = new SampleBackend();
  await backend.start(port);
  const rows = SIGN_INS.map(({ number, name, goodFor }) => `  +91 ${number}  ${name.padEnd(7)} ${goodFor}`);
  if (process.env.APP_URL) console.log(`\nThe app is ready: ${process.env.APP_URL}`);
  console.log(`\nSign in with one of these numbers and the code ${CODE}:\n${rows.join('\n')}`);
  console.log(`The password is ${CODE} too; user names are the first names in lower case.`);
})();
