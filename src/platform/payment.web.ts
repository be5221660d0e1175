import { buildSettings } from './buildValues';
import type { Pay } from './types';

const TITLE = 'Stand-in checkout';
const CARD = 'width: 240px; padding: 24px; border: 0; border-radius: 12px; font: 16px/22px sans-serif';
const BUTTON = 'flex: 1; min-height: 44px; border: 1px solid #ccc; border-radius: 8px; background: none; font: inherit';

/** Resolves with the label of the pressed button, or "" after Escape. */
function ask() {
  const dialog = document.createElement('dialog');
  const buttons = ['Pay', 'Cancel', 'Fail'].map((name) => `<button value="${name}" style="${BUTTON}">${name}</button>`);
  dialog.ariaLabel = TITLE;
  dialog.style.cssText = CARD;
  dialog.innerHTML = `<b>${TITLE}</b><p>No money moves. Choose how this payment ends.</p>
    <form method="dialog" style="display: flex; gap: 8px">${buttons.join('')}</form>`;
  document.body.append(dialog);
  dialog.showModal();
  return new Promise<string>((resolve) => {
    dialog.onclose = () => {
      dialog.remove();
      resolve(dialog.returnValue);
    };
  });
}

/** The payment SDK is phone-only. On web, builds with developer tools show a mock dialog; other builds fail. */
export const pay: Pay = async ({ order_id }) => {
  const choice = __DEV__ || buildSettings.developerTools === 'true' ? await ask() : 'Fail';
  if (choice !== 'Pay') return { outcome: choice === 'Fail' ? 'failed' : 'cancelled' };
  const receipt = {
    razorpay_payment_id: 'pay_stand_in',
    razorpay_order_id: order_id ?? undefined,
    razorpay_signature: 'stand-in',
  };
  return { outcome: 'paid', receipt };
};
