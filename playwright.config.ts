import { defineConfig } from '@playwright/test';

import { findChromium } from './scripts/chromium.mjs';

const disabledFeatures = [
  // The address bar's popups cost two more renderer processes in every test.
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  // It starts another one ahead, for a site that hardly any test opens.
  'SpareRendererForSitePerProcess',
  // Playwright's own list: Chromium reads only the last --disable-features.
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsUpgrades',
  'HttpsFirstBalancedModeAutoEnable',
  'LensOverlay',
  'MediaRouter',
  'PaintHolding',
  'SuppressFullscreenFromUnfocusedView',
  'ThirdPartyStoragePartitioning',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'TcpPortRandomizationWin',
  'OptimizationHints',
  'NetworkTimeServiceQuerying',
  'AimEnabled',
  'PreconnectToSearch',
  // A page that a test serves while offline couldn't connect to the sample backend.
  'LocalNetworkAccessChecks',
  'LocalNetworkAccessChecksWebSockets',
];

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  reporter: 'list',
  // Generous timeouts, because other checks run on the machine at the same time.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    screenshot: 'only-on-failure',
    trace: process.env.CI ? 'off' : 'retain-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      // Playwright's own browser, if there is no other: all of it, not the shell that lacks the PDF viewer.
      channel: 'chromium',
      args: [
        // Software rendering is much cheaper than an emulated GPU.
        '--disable-gpu',
        // Most pages are closed before optimised code would pay.
        '--js-flags=--no-turbofan,--no-maglev',
        '--disable-quic',
        '--disable-background-networking',
        '--disable-component-update',
        `--disable-features=${disabledFeatures.join(',')}`,
        // A fake microphone that beeps and needs no permission prompt.
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
      ],
    },
  },
});
