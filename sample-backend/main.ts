import { SampleBackend } from './server';
import { CODE } from './account/signIn';

const port = Number(process.env.PORT || 8787);

void (async () => {
  const backend = new SampleBackend();
  await backend.start(port);
  const members = backend.state.members.map(
    ({ phone, firstName, role }) =>
      `  ${phone.replace('+91', '+91 ')}  ${firstName || 'new, without a name'} (${role})`,
  );
  console.log(
    [
      'Sample members:',
      ...members,
      `The code is always ${CODE}, and so is the password; user names are the first names in lower case.`,
    ].join('\n'),
  );
})();
