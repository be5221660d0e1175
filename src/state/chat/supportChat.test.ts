const service = { init: jest.fn(), showFAQs: jest.fn(), resetUser: jest.fn() };
const goToChatWithCreator = jest.fn();
const FreshchatConfig = jest.fn();

/** Reloads the module with these build settings. */
function start(settings = {}) {
  jest.resetModules();
  Object.assign(process.env, settings);
  jest.doMock('./goToChatWithCreator', () => ({ goToChatWithCreator }));
  jest.doMock('react-native-freshchat-sdk', () => ({ Freshchat: service, FreshchatConfig }), { virtual: true });
  return require('./supportChat') as typeof import('./supportChat');
}

test('without support chat keys, opens the chat with the creator', async () => {
  await start().supportChat.openFAQs();
  expect(goToChatWithCreator).toHaveBeenCalledTimes(1);
  expect(service.init).not.toHaveBeenCalled();
});

test('with keys, opens the support chat and resets it on sign-out', async () => {
  const { supportChat, resetSupportUser } = start({
    SUPPORT_CHAT_APP_ID: 'id',
    SUPPORT_CHAT_APP_KEY: 'key',
    SUPPORT_CHAT_DOMAIN: 'eu.example',
  });
  expect(FreshchatConfig).toHaveBeenCalledWith('id', 'key');
  expect(service.init).toHaveBeenCalledWith({ domain: 'eu.example' });
  await supportChat.openFAQs();
  expect(service.showFAQs).toHaveBeenCalledTimes(1);
  resetSupportUser();
  expect(service.resetUser).toHaveBeenCalledTimes(1);
});
