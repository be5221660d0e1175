/** The origin that the browser loaded the app from. Empty on phones. */
export const pageOrigin: string = '';
