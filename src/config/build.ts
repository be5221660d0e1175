import { buildDefaults, buildSettings, getConfig, KEY_NOT_FOUND } from '@/platform/buildValues';

export function getFinalConfig(key: string) {
  const value = getConfig(key);
  return value === KEY_NOT_FOUND ? buildDefaults[key] : value;
}

/** Per-brand build settings. Flags are strings: only "true" enables one. */
export const buildConfig = {
  app_name: getFinalConfig('app_name'),
  account: getFinalConfig('account'),
  accountType: getFinalConfig('accountType'),
  created_by: getFinalConfig('created_by'),
  community_id: getFinalConfig('community_id'),
  applicationId: getFinalConfig('applicationId'),
  intro_images_count: getFinalConfig('intro_images_count') ?? 4,
  custom_theme: getFinalConfig('custom_theme') ?? 'false',
  myCommunity: getFinalConfig('myCommunity') ?? 'false',
  deepLinkURL: buildSettings.linkHost,
  WEGLicenseCode: getFinalConfig('WEGLicenseCode') ?? 'not_exists',
  supportMailAddress: getFinalConfig('support_mail_address'),
  versionName: getFinalConfig('versionName'),
} as const;

export const isMultiCommunity = buildConfig.myCommunity === 'true';
