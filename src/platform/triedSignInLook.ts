/** The sign-in look chosen on the page for developers. Only the browser has one. */
export const triedSignInLook: string | null = null;
