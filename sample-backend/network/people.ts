import type { NetworkPerson } from '../../src/api/community/network';
import { cast, faceOf } from '../account/cast';
import { CROWD } from '../account/crowd';
import type { Member } from '../account/members';
import type { CommunityAnswers } from '../answer';
import { addMessage, createChat } from '../chat/changes';
import { pageOf } from '../paging';
import { cover, type Face, type Subject } from '../pictures';
import type { State } from '../state';

/** Two members with the same name. The first has waved to `NEWCOMER`. */
export const NAMESAKES = [CROWD[33]!, CROWD[63]!] as const;
export const NEWCOMER = CROWD.at(-1)!;

type Job = [designation: string, company: string];

const CAST_JOBS: Record<Face, Job> = {
  ishaan: ['Founder', 'Dravenholt Analytics'],
  meera: ['Chartered accountant', 'Joshi & Kale'],
  kabir: ['Software tester', 'Tekdi Labs'],
  tara: ['Community manager', 'Dravenholt Analytics'],
  asha: ['Managing partner', 'Rao & Daughters'],
  rohan: ['Product designer', 'Studio Patang'],
  vikram: ['Trader', 'Self-employed'],
  leela: ['Dentist', 'Kapadia Dental Care'],
  omar: ['Civil engineer', 'Deccan Bridgeworks'],
  nisha: ['Architect', 'Verma Associates'],
  farhan: ['Maths teacher', 'Gomti Public School'],
  sana: ['Baker', 'Marina Crumbs'],
};

const CROWD_JOBS: Job[] = [
  ['Data analyst', 'Monsoon Metrics'],
  ['Nurse', 'Lotus Lane Hospital'],
  ['Sales manager', 'Kaveri Motors'],
  ['Student', ''],
  ['Lawyer', 'Banyan Legal'],
  ['Pilot', 'Air Konkan'],
  ['Pharmacist', 'Tulsi Chemists'],
  ['Backend developer', 'Paperboat Systems'],
  ['Photographer', 'Self-employed'],
  ['Branch manager', 'Sahyadri Savings'],
  ['Chef', 'The Copper Tiffin'],
];

const BADGES: [name: string, picture: Subject][] = [
  ['First SIP', 'savings'],
  ['Tax ready', 'taxes'],
  ['Fund finder', 'funds'],
  ['Bookworm', 'reading'],
  ['Well covered', 'insurance'],
  ['Home maths', 'property'],
  ['Chart reader', 'markets'],
  ['Long view', 'retirement'],
];

/** Adds work, badges and interests to the sample members' profiles, and the namesakes' wave. */
export function addNetworkProfiles(state: State) {
  const { members, interests } = state;
  members.forEach(({ id, firstName, profile }, index) => {
    profile.created_at = profile.joined_community_at;
    if (!firstName) return;
    const face = faceOf(id);
    const [designation, company] = face ? CAST_JOBS[face] : CROWD_JOBS[index % CROWD_JOBS.length]!;
    const earned = BADGES.slice(0, Math.floor((profile.score ?? 0) / 300));
    profile.designation ??= designation;
    profile.company ??= company;
    profile.badges = earned.map(([name, picture]) => ({ name, active_url: cover(picture) }));
    profile.interests ??= [0, 3].map((step) => interests[(index + step) % interests.length]!);
  });

  const [first, second] = NAMESAKES;
  members.find(({ id }) => id === second.id)!.lastName = first.lastName;
  const chat = createChat(state, { type: 'messaging', id: 'direct-wave', created_by_id: first.id }, [NEWCOMER.id]);
  addMessage(state, chat, first.id, { text: '👋' });
}

export const nameOf = ({ firstName, lastName, picture }: Member) => ({
  first_name: firstName,
  last_name: lastName,
  profile_pic_url: picture,
});

const personOf = (member: Member): NetworkPerson => ({
  _id: `follower-${member.id}`,
  user_id: member.id,
  profile_obj: {
    ...nameOf(member),
    company: member.profile.company,
    address: { location: member.profile.address?.location ?? undefined },
  },
});

const LANDED = [cast.rohan, NEWCOMER.id, cast.vikram, cast.sana, ...CROWD.slice(-9, -1).map(({ id }) => id)];

export const peopleAnswers: CommunityAnswers = {
  getNetworkingPeople({ landedReq, discPeopleReq, appliedInt, landedObj, appliedObj }, { state }) {
    const named = state.members.filter(({ firstName }) => firstName);
    const landed = LANDED.flatMap((id) => named.find((member) => member.id === id) ?? []);
    const { interests, locations } = appliedObj;
    const matches = ({ profile }: Member) =>
      (!interests.length || interests.some((name) => profile.interests?.includes(name))) &&
      (!locations.length || locations.includes(profile.address?.location ?? ''));
    return {
      data: {
        ...(landedReq && landedObj && { landedPeople: pageOf(landed, landedObj).map(personOf) }),
        ...(discPeopleReq && {
          discPeople: pageOf(named, appliedObj).map(personOf),
          communityInterests: state.interests.map((value) => ({ key: value.toLowerCase(), value })),
        }),
        ...(appliedInt && { discIntPeople: pageOf(named.filter(matches), appliedObj).map(personOf) }),
      },
    };
  },
};
