import { readFileSync } from 'node:fs';
import { join } from 'node:path';

const brand = JSON.parse(readFileSync(join(__dirname, '../brands/sample/brand.json'), 'utf8')).defaults;

export type Role = 'ADMIN' | 'MODERATOR' | 'USER';

export type Member = {
  id: string;
  phone: string;
  email: string;
  firstName: string;
  lastName: string;
  picture: string;
  role: Role;
};

export type State = {
  community: { id: string; name: string; createdBy: string };
  spaces: { space_id: string; name: string; description: string }[];
  members: Member[];
  /** The secret of the last code sent, by phone number. */
  codes: Map<string, string>;
};

const member = (id: string, last: string, firstName: string, lastName: string, role: Role): Member => ({
  id,
  phone: `+9155500000${last}`,
  email: firstName && `${firstName.toLowerCase()}@example.com`,
  firstName,
  lastName,
  picture: '',
  role,
});

const sample = (): State => ({
  community: { id: brand.community_id, name: brand.app_name, createdBy: brand.created_by },
  spaces: [
    { space_id: 'space-markets', name: 'Markets', description: 'What moved today, and why' },
    { space_id: 'space-learning', name: 'Learning', description: 'Questions, courses and reading' },
  ],
  members: [
    member(brand.created_by, '01', 'Ishaan', 'Dravenholt', 'ADMIN'),
    member('member-moderator', '02', 'Meera', 'Joshi', 'MODERATOR'),
    member('member-reader', '03', 'Kabir', 'Sethi', 'USER'),
    member('member-new', '04', '', '', 'USER'),
  ],
  codes: new Map(),
});

/** Named states that a run or a test begins with. */
export const states = {
  sample,
  noSpaces: (): State => ({ ...sample(), spaces: [] }),
};

export type StateName = keyof typeof states;
