export const triedSignInLook: string | null = globalThis.localStorage?.getItem('developer.signInLook');
