// Each test's backend also serves the exported app, so these URLs are same-origin.
export const testBuild = {
  API_URL: '',
  GATEWAY_URL: '/gateway',
  LOGS_URL: '/logs',
  PLAYBACK_ALERT_URL: '/playback-alerts',
  PLACES_URL: '/places',
  PLACES_KEY: 'sample',
  LINK_HOST: 'community.example',
  WEB_URL: 'https://community.example',
  INVITE_LINK: 'https://community.example/join',
  OFFERING_HOST: 'offers.example',
  PAYMENT_HOST: 'pay.example',
  EVENT_HOST: 'events.example',
  COACHING_LOGIN_SEGMENT: 'auto-login',
  BRAND: 'sample',
  DEVELOPER_TOOLS: 'true',
  LOCAL_CHAT: 'true',
};
