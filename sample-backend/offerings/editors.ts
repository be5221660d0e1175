// Creating and editing channels, groups, automation groups and webinars.
import { randomUUID } from 'node:crypto';

import type { AutomationEdit } from '../../src/api/account/automationGroups';
import type { WebinarInput } from '../../src/api/account/webinars';
import type { OfferedPlan, PlanInput, RewardInput } from '../../src/api/records';
import type { AccountAnswers, Call } from '../answer';
import { changeData, createChat } from '../chat/changes';
import { refuse } from '../chat/store';
import { keep } from '../uploads';
import { ownChat } from './chatRecords';
import { groupById, keptGroup, submitted } from './groupRecords';
import { affiliateProgramme, asOwner } from './sales';
import { keptWebinar, webinarById } from './webinarRecords';

export const newCode = () => randomUUID().slice(0, 8);

const storedPlan = ({ planID = newCode(), channelPrice, channelDays, ...plan }: PlanInput): OfferedPlan => ({
  ...plan,
  planID,
  channelPrice: Number(channelPrice),
  channelDays: Number(channelDays) || undefined,
});

export function storedReward(id: string, type: string, reward: Partial<RewardInput>, prices: number[]) {
  const { isActive, affiliationCut } = reward;
  const cut = Number(affiliationCut);
  if (!cut) return undefined;
  return { ...affiliateProgramme(id, type, Math.max(...prices), cut), isActive: !!isActive };
}

function storedPricing(id: string, type: string, plans: PlanInput[], reward: RewardInput) {
  const c_plan_array = plans.map(storedPlan);
  const prices = c_plan_array.map(({ channelPrice }) => channelPrice);
  return { c_plan_array, affiliateData: storedReward(id, type, reward, prices) };
}

const chatTexts = (name: string, description: string | null, logo: string | null) => ({
  name,
  c_des: description ?? '',
  image: logo ?? undefined,
});

const chatKinds = {
  channel: { type: 'BroadcastChannel', link: 'jc', offeringType: 'ZoveChannelChat' },
  group: { type: 'Groups', link: 'jg', offeringType: 'ZoveGroupChat' },
} as const;

type ChatKind = (typeof chatKinds)[keyof typeof chatKinds];

const addChat =
  ({ type, link, offeringType }: ChatKind): AccountAnswers['createChannel'] =>
  (body, { state, member }) => {
    const { channelName, channelDescription, channelLogo, channelPaidFlag: isPaid } = body;
    const id = newCode();
    const c_url = `community.example/${link}${isPaid ? 'p' : ''}/`;
    if (body.channelPaidFlag) {
      const pricing = storedPricing(id, offeringType, body.paymentPeriods, body.affiliateData);
      state.chatRecords[id] = { ...pricing, c_earnings: {}, creatorAffiliateEarning: {} };
    }
    createChat(
      state,
      {
        id,
        type: isPaid ? `${type}Paid` : type,
        created_by_id: member().id,
        ...chatTexts(channelName, channelDescription, channelLogo),
        c_view: 'Private',
        c_url,
        c_url_idf: id,
        urlText: c_url,
        urlIdentifier: id,
        ...(isPaid && { c_paid_flag: true, c_plan_zove: true }),
      },
      [],
    );
    return {
      channelID: id,
      viewFlag: 'Private',
      urlText: c_url,
      urlIdentifier: id,
      paidFlag: isPaid,
      is_redirection_needed_on_package_crud_page: isPaid,
    };
  };

const editPaidChat =
  ({ offeringType }: ChatKind): AccountAnswers['editPaidChannel'] =>
  (body, call) => {
    const { state } = call;
    const { channelID: id } = body;
    const chat = ownChat(call, id);
    if (!body.channelPaidFlag) return refuse(400, 'A paid chat cannot become free.');
    const { c_des, ...others } = state.chatRecords[id] ?? {};
    state.chatRecords[id] = { ...others, ...storedPricing(id, offeringType, body.plans, body.affiliateData) };
    changeData(state, chat, chatTexts(body.title, body.description, body.coverPic));
    return {};
  };

const editChat: AccountAnswers['editChannel'] = (body, call) => {
  changeData(
    call.state,
    ownChat(call, body.channelID),
    body.updateType === 'updateviewflag'
      ? { c_view: body.viewFlag, c_view_privacy: body.viewFlagPrivacy }
      : {
          ...chatTexts(body.channelName, body.channelDescription, body.channelLogo),
          c_m_price: body.channelMonthlyPrice ?? undefined,
          c_free_a_d: body.channelFreePeriod ?? undefined,
        },
  );
  return {};
};

const sharedFields = (body: Pick<WebinarInput, 'channelWelcomeMessage' | 'channelPrefix' | 'faqs'>) => ({
  c_welcome_msg: body.channelWelcomeMessage ?? undefined,
  c_prefix: body.channelPrefix ?? undefined,
  faqs: body.faqs,
});

const groupFields = (id: string, body: Omit<AutomationEdit, 'channelID'>) => ({
  c_n: body.title,
  c_des: body.description ?? undefined,
  c_pic: body.coverPic ?? undefined,
  ...sharedFields(body),
  ...storedPricing(id, 'automationgroups', body.plans, body.affiliateData),
});

const webinarFields = (id: string, body: WebinarInput) => ({
  title: body.title,
  description: body.description ?? '',
  pic: body.pic ?? undefined,
  date: body.date,
  fees: Number(body.fees) || 0,
  perks: body.perks,
  state: body.state,
  ...sharedFields(body),
  affiliateData: storedReward(id, 'webinars', body.affiliateData, [Number(body.fees) || 0]),
});

function editGroup(body: AutomationEdit, call: Call) {
  Object.assign(groupById(asOwner(call), body.channelID), groupFields(body.channelID, body));
  return { message: 'Changes saved' };
}

const uploadLogo = (form: FormData, call: Call) => ({ logourl: keep(form, call) });

export const editorAnswers: AccountAnswers = {
  createChannel: addChat(chatKinds.channel),
  createGroup: addChat(chatKinds.group),
  editPaidChannel: editPaidChat(chatKinds.channel),
  editPaidGroup: editPaidChat(chatKinds.group),
  editChannel: editChat,
  editGroup: editChat,
  uploadChannelLogo: uploadLogo,
  uploadGroupLogo: uploadLogo,

  createAutomationChannel(body, call) {
    const group = keptGroup(newCode(), body.type, {});
    asOwner(call).automationGroups.unshift(submitted({ ...group, ...groupFields(group._id, body) }));
    return { channelID: group._id, is_redirection_needed_on_package_crud_page: false };
  },
  editAutomationChannel: editGroup,
  editAutomationChat: editGroup,

  createWebinarRequest(body, call) {
    const webinar = keptWebinar(newCode(), { isEditable: true, isNew: true });
    asOwner(call).webinars.unshift(submitted({ ...webinar, ...webinarFields(webinar._id, body) }));
    return { webinarID: webinar._id, is_redirection_needed_on_package_crud_page: false };
  },
  editWebinarDetails(body, call) {
    Object.assign(webinarById(asOwner(call), body.webinarID), webinarFields(body.webinarID, body));
    return { message: 'Changes saved' };
  },
};
