// The payment host's pages, below /checkout. Paying costs nothing here.
import type { IncomingMessage, ServerResponse } from 'node:http';

import { periodLabel, priceToPay, rupees } from '../../src/features/selling/prices';
import { Refusal } from '../answer';
import { addMembers } from '../chat/changes';
import { refuse } from '../chat/store';
import { plainPage } from '../pages';
import type { Member, State } from '../state';
import { chatByCode, couponOf, recordOf } from './records';

type Sale = { title: string; price: string; complete: () => void };

function trial({ chat }: State, query: URLSearchParams): Sale {
  const complete = () => (chat.paidUsers = chat.paidUsers.filter((id) => id !== query.get('otherUserId')));
  return { title: 'Free trial', price: rupees(5), complete };
}

function subscription(state: State, buyer: Member, code: string, query: URLSearchParams): Sale {
  const chat = chatByCode(state, code);
  const { c_n, c_plan_array } = recordOf(state, chat, buyer);
  const plan = c_plan_array?.find(({ planID }) => planID === query.get('planID')) ?? refuse(404, 'No such plan');
  return {
    title: c_n,
    price: `${rupees(priceToPay(plan.channelPrice, couponOf(query.get('code') ?? '')))} ${periodLabel(plan)}`,
    complete: () => addMembers(state, chat, [buyer.id]),
  };
}

const escaped = (text: string) => text.replace(/[&<]/g, (char) => `&#${char.charCodeAt(0)};`);

type Visit = { state: State; memberOf: (token?: string) => Member | undefined };

function pageFor(isPaying: boolean, { pathname, searchParams }: URL, { state, memberOf }: Visit) {
  const buyer = memberOf(searchParams.get('authToken') ?? undefined) ?? refuse(401, 'Please sign in');
  const { title, price, complete } =
    pathname === '/checkout/chat'
      ? trial(state, searchParams)
      : subscription(state, buyer, pathname.split('/').at(-1)!, searchParams);
  if (!isPaying) return plainPage(escaped(title), `<form method="post"><button>Pay ${price}</button></form>`);
  complete();
  return plainPage('Thank you', '<p>You are in. Close this page and go back to the app.</p>');
}

export function sendCheckout({ method }: IncomingMessage, url: URL, response: ServerResponse, visit: Visit) {
  if (!url.pathname.startsWith('/checkout/')) return false;
  response.setHeader('Content-Type', 'text/html; charset=utf-8');
  try {
    response.end(pageFor(method === 'POST', url, visit));
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    response.writeHead(error.status).end(plainPage((error.body as { message: string }).message, ''));
  }
  return true;
}
