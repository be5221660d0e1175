/** A browser keeps each page's data out of the app's reach. */
export const clearWebData = async () => {};
