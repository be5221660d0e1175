import { brand } from '../brand';
import { BLOCKED, PAID, SILENT } from '../chat/people';
import type { Face } from '../pictures';
import { CROWD } from './crowd';

/** The ids of the members who have a portrait and write the sample content, by first name. */
export const cast: Record<Face, string> = {
  ishaan: brand.created_by,
  meera: 'member-moderator',
  kabir: 'member-reader',
  tara: 'member-assistant',
  asha: 'member-asha',
  rohan: 'member-rohan',
  vikram: BLOCKED,
  leela: PAID,
  omar: SILENT,
  nisha: CROWD[0]!.id,
  farhan: CROWD[1]!.id,
  sana: CROWD[2]!.id,
};

export const faceOf = (id: string) => (Object.keys(cast) as Face[]).find((face) => cast[face] === id);

/** Whom to sign in as. `npm start` prints this list, and `npm run screenshots` writes it into the README. */
export const SIGN_INS = [
  { number: '5550000001', name: 'Ishaan', goodFor: 'the creator: runs the community and sells in it' },
  { number: '5550000003', name: 'Kabir', goodFor: 'a member with many chats and a few purchases' },
  { number: '5550000012', name: 'Leela', goodFor: 'has paid for the membership and every paid chat' },
  { number: '5550000004', name: '(new)', goodFor: 'signs in for the first time and has no name yet' },
  { number: '5550000002', name: 'Meera', goodFor: 'a moderator: gets reports and answers support chats' },
  { number: '5550000005', name: 'Tara', goodFor: 'an assistant moderator' },
  { number: '5550000013', name: 'Omar', goodFor: 'may not message other members until he buys the membership' },
  { number: '5550000007', name: 'Rohan', goodFor: 'has the Course tab, and a side panel in place of the feeds' },
  { number: '5550000011', name: 'Vikram', goodFor: 'is blocked in his direct chat with Kabir' },
];
