import { carriesWhite, readableUnderWhite as darker } from './readable';

type Build = { os?: 'android' | 'ios'; dev?: boolean; native?: Record<string, string | null>; name?: string };

/** The configuration is computed on import, so the modules are reloaded for each build. */
function start({ os = 'ios', dev = false, native = {}, name = 'Dravenholt Analytics' }: Build) {
  jest.resetModules();
  jest.doMock('@/platform/os', () => ({ os, isIoS: os === 'ios' }));
  jest.doMock('@/platform/buildValues', () => ({
    ...jest.requireActual('@/platform/buildValues'),
    getConfig: (key: string) => (key in native ? native[key] : 'key not found'),
    buildDefaults: { app_name: name, intro_images_count: '4' },
  }));
  jest.replaceProperty(globalThis as { __DEV__?: boolean }, '__DEV__', dev);
  return {
    ...(require('./build') as typeof import('./build')),
    ...(require('./theme') as typeof import('./theme')),
    ...(require('./palette') as typeof import('./palette')),
  };
}

afterEach(() => jest.restoreAllMocks());

test.each<[string, Build, object]>([
  [
    'iOS without a theme: by the first letter of its name',
    {},
    {
      primary_color: '#511BEB',
      secondary_color: darker('#B9A4F7'),
      header_color: '#511BEB',
      inactiveGradient_color: '#999999',
    },
  ],
  ['a letter past the table', { name: 'Wren' }, { primary_color: '#B00708' }],
  ['a letter with an accent', { name: 'Élan' }, { primary_color: darker('#2089B2') }],
  ['no letter at all', { name: '9 to 5' }, { primary_color: '#6a1b9a', header_color: '#6a1b9a' }],
  [
    'iOS with a theme of its own',
    { native: { custom_theme: 'true', primary_color: '#123456' } },
    { primary_color: '#123456', header_color: '#000000' },
  ],
  [
    'Android without colours',
    { os: 'android' },
    { primary_color: '#6a1b9a', inactiveGradient_color: '#615D5D', header_color: '#000000' },
  ],
  ['development', { dev: true, native: { primary_color: '#123456' } }, { primary_color: '#6a1b9a' }],
])('theme of %s', (_name, build, colors) => {
  const { themeColors, palette } = start(build);
  expect(themeColors).toMatchObject(colors);
  expect(palette.tagsBg).toBe(themeColors.primary_color);
});

test.each([...'abcdefghijklmnopqr'])(
  'white is readable on the accents of an iPhone app that begins with %s',
  (name) => {
    const { splash_background_color, inactiveGradient_color, ...accents } = start({ name }).themeColors;
    expect(Object.values(accents).filter((color) => !carriesWhite(color))).toEqual([]);
  },
);

test("a build's value overrides its defaults, even when empty; null uses the final fallback", () => {
  const { buildConfig, isMultiCommunity } = start({
    native: { myCommunity: 'true', custom_theme: '', intro_images_count: null },
  });
  expect(isMultiCommunity).toBe(true);
  expect(buildConfig).toMatchObject({ custom_theme: '', intro_images_count: 4, WEGLicenseCode: 'not_exists' });
  expect(start({}).buildConfig).toMatchObject({ myCommunity: 'false', intro_images_count: '4' });
});
