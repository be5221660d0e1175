/** Adds values to an address, whatever query it has already. Absent ones count as empty. */
export function withQuery(address: string, values: Record<string, string | undefined>) {
  const [page = '', ...fragment] = address.split('#');
  const query = Object.entries(values).map(
    ([key, value = '']) => `${encodeURIComponent(key)}=${encodeURIComponent(value)}`,
  );
  const joined = /[?&]$/.test(page) ? '' : page.includes('?') ? '&' : '?';
  return [`${page}${joined}${query.join('&')}`, ...fragment].join('#');
}

const OUTSIDE =
  /^(https?|tel|mailto|sms|upi|whatsapp|tg|instagram|twitter|fb|linkedin|youtube|zoomus|itms-apps|market):/i;

/** Web pages, phone numbers, e-mail and well-known apps; anything else could run what a stranger wrote. */
export const leadsOutside = (address: string) => OUTSIDE.test(address.trim());

export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);
