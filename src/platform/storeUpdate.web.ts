/** A browser has no store: a developer sets this key of localStorage to "true" to see the app ask for an update. */
export const hasStoreUpdate = async () => localStorage.getItem('developer.storeUpdate') === 'true';

export async function startStoreUpdate() {
  localStorage.removeItem('developer.storeUpdate');
  window.location.reload();
}
