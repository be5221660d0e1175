import { defineConfig } from '@playwright/test';

import config from '../../playwright.config';

export default defineConfig(config, { testDir: '.', testMatch: 'take.ts', workers: 1, use: { trace: 'off' } });
