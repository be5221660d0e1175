import { isOnHost } from '@/platform/address';

const PLAIN_HOST = /^[a-z\d-]+(\.[a-z\d-]+)*$/i;

type Login = { domain?: string; segment: string; secret?: string; path?: string };

/** The partner's auto-login URL. Undefined if a part is missing or the domain is no plain host name. */
export function loginUrl({ domain = '', segment, secret, path }: Login) {
  if (!PLAIN_HOST.test(domain) || !segment || !secret) return undefined;
  return `https://${domain}/${segment}/${secret}${path ? `?redirectPath=${path}` : ''}`;
}

/** Returns a push's domain if it is on one of the known hosts. A push alone must not decide who gets the secret. */
export const trustedDomain = (domain = '', known: (string | undefined)[]) =>
  known.some((host) => isOnHost(domain, host)) ? domain : undefined;
