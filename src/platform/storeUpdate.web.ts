/** Browsers have no app store. Set this localStorage key to "true" to simulate an available update. */
export const hasStoreUpdate = async () => localStorage.getItem('developer.storeUpdate') === 'true';

export async function startStoreUpdate() {
  localStorage.removeItem('developer.storeUpdate');
  window.location.reload();
}
