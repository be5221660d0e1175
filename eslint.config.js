const { readdirSync } = require('node:fs');
const { join } = require('node:path');
const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const globals = require('globals');

// A layer may import only from layers later in this list.
const layers = ['app', 'screens', 'features', 'components', 'state', 'navigation', 'lib', 'api', 'config', 'platform'];
const areas = readdirSync(join(__dirname, 'src/screens'));

const layerZones = layers.slice(1).map((layer, above) => ({
  target: `./src/${layer}`,
  from: layers.slice(0, above + 1).map((higher) => `./src/${higher}`),
  message: `${layer}/ may not import from a layer above it.`,
}));
const areaZones = areas.map((area) => ({
  target: `./src/screens/${area}`,
  from: './src/screens',
  except: [`./${area}`],
  message: 'An area opens the screens of another by route name.',
}));

// Whoever comes back from a sales page may have paid, which only `salesPage.ts` follows.
const salesZone = {
  target: ['./src/screens', './src/features', './src/components'],
  from: ['./src/platform/openOutside.ts', './src/state/auth/tokenFor.ts'],
  message: 'Open a sales page with the functions of @/state/links/salesPage, and other URLs with openLinkOrWarn.',
};

// Its theme isn't around the app, since evaluating it would delay the first post.
const paperZone = {
  target: ['./src/app', './src/screens', './src/features'],
  from: './node_modules/react-native-paper',
  message: 'Take the piece from components/, which puts it into `PaperTheme`.',
};

// Sample designs must never pass for the live app: they render only inside their frame, and know nothing of the app.
const samples = 'src/screens/designs';
const sampleZones = [
  {
    target: ['./src/!(screens)/**', `./${samples}/!(SampleFrame.tsx)`, `./${samples}/!(sections)/**`],
    from: `./${samples}/sections`,
  },
  {
    target: ['./src/!(screens)/**', `./${samples}/!(SampleFrame.tsx)`, `./${samples}/!(data)/**`],
    from: `./${samples}/data`,
  },
].map((zone) => ({ ...zone, message: 'Only SampleFrame.tsx may import sections and designs.' }));
const openToSamples = [
  'react',
  'react-native(-reanimated|-svg|-gifted-charts)?',
  'expo-(asset|image|linear-gradient)',
  '@expo/vector-icons/\\w+',
  '@/components/(buttons/Touchable|pictures/Image|player/VideoPlayer)',
  '@/config/(readable|textStyles)',
  '@/lib/format/\\w+',
  // Relative imports that stay in the folder.
  '\\./[\\w/]+',
  '\\.\\./(design|prices|rules|media/[\\w.]+|(data|sections)/\\w+)',
];
const sampleImports = (...more) => [
  'error',
  {
    paths: [
      {
        name: 'react-native',
        importNames: ['Alert', 'Linking', 'Modal', 'Share', 'TextInput'],
        message: 'A sample has no fields, dialogs or outside links.',
      },
    ],
    patterns: [
      {
        regex: `^(?!(${[...openToSamples, ...more].join('|')})$)`,
        message: 'A sample uses nothing of the live app: no state, API, storage, theme, wording or navigation.',
      },
    ],
  },
];

// The browser's globals that React Native has too. It has `window` and `navigator`, but almost none of their members.
const onPhones =
  `AbortController AbortSignal Blob File FileReader FormData Headers Request Response TextDecoder TextEncoder
  URL URLSearchParams WebSocket XMLHttpRequest Intl atob btoa console fetch performance queueMicrotask structuredClone
  setTimeout clearTimeout setInterval clearInterval requestAnimationFrame cancelAnimationFrame
  requestIdleCallback cancelIdleCallback`.split(/\s+/);
const browserOnly = Object.keys(globals.browser).filter((name) => !onPhones.includes(name));

module.exports = defineConfig([
  { ignores: ['node_modules', 'dist', '.expo', 'ios', 'android', 'test-results', '**/*.json'] },
  ...expo,
  {
    files: ['**/*.ts', '**/*.tsx'],
    languageOptions: {
      parserOptions: { project: ['tsconfig.json', 'tsconfig.node.json'], tsconfigRootDir: __dirname },
    },
    settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } },
    rules: {
      // The only rule that needs types. Reading them takes as long as all other rules together.
      '@typescript-eslint/no-floating-promises': 'error',
      'import/no-restricted-paths': [
        'error',
        { basePath: __dirname, zones: [...layerZones, ...areaZones, ...sampleZones, salesZone, paperZone] },
      ],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { args: 'after-used', ignoreRestSiblings: true }],
      'no-restricted-imports': [
        'error',
        {
          name: 'react-native-paper',
          importNames: ['Portal', 'Menu'],
          message: "Its host isn't there: take the app's own.",
        },
        { name: 'expo-image', importNames: ['Image'], message: 'Use components/pictures/Image.' },
        { name: '@react-native-community/slider', message: 'Screen readers need components/Slider.' },
      ],
      // Calls such as `axios.create` on the default export are the usual style.
      'import/no-named-as-default-member': 'off',
    },
  },
  {
    files: ['**/*.{ts,tsx,mjs}'],
    rules: {
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', 'parent'],
          pathGroups: [
            { pattern: '@/**', group: 'internal' },
            { pattern: './**', group: 'parent', position: 'after' },
          ],
          distinctGroup: false,
          pathGroupsExcludedImportTypes: ['builtin'],
          'newlines-between': 'always',
          alphabetize: { order: 'asc', caseInsensitive: true },
          named: { enabled: true, types: 'mixed' },
        },
      ],
    },
  },
  {
    // With inline requires, a module that registers itself on import may never be evaluated on a phone.
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['src/app/listeners.ts', '**/*.test.ts', '**/*.test.tsx'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              regex: '/(signOut|session)$',
              importNames: ['onSignOut', 'onTokenRefused'],
              message: 'Export the callback and register it in app/listeners.ts.',
            },
          ],
        },
      ],
    },
  },
  {
    // Hermes, the phones' JavaScript engine, lacks these. The types and the browser have them.
    files: ['index.ts', 'src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['**/*.web.*', '**/*.test.*'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...browserOnly.map((name) => ({ name, message: 'Phones lack it: use it in a `.web` file.' })),
      ],
      'no-restricted-properties': [
        'error',
        { property: 'toSorted', message: 'Hermes lacks it: use `[...list].sort()`.' },
        ...browserOnly.map((property) => ({ object: 'globalThis', property, message: 'Phones lack it.' })),
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector: "MemberExpression[object.name='Intl'][property.name!=/^(NumberFormat|DateTimeFormat|Collator)$/]",
          message: 'Hermes has only NumberFormat, DateTimeFormat and Collator.',
        },
        {
          selector:
            "JSXOpeningElement[name.name='View']:has(> JSXAttribute[name.name=/^(aria-hidden|pointerEvents)$/] > JSXExpressionContainer):not(:has(> JSXAttribute[name.name='collapsable']))",
          message:
            'Add `collapsable={false}`: otherwise a change moves all native views below it (see phones/native/moves.js).',
        },
      ],
    },
  },
  { files: [`${samples}/**/*.{ts,tsx}`], rules: { '@typescript-eslint/no-restricted-imports': sampleImports() } },
  {
    files: [`${samples}/SampleFrame.tsx`],
    rules: {
      '@typescript-eslint/no-restricted-imports': sampleImports(
        '@react-navigation/native',
        '@/navigation/params/designs',
        '@/state/auth/session',
      ),
    },
  },
  {
    // Playwright's fixtures take an empty pattern and a function named "use".
    files: ['e2e/**'],
    rules: { 'no-empty-pattern': 'off', 'react-hooks/rules-of-hooks': 'off' },
  },
  {
    // Tests use `require` to reload modules that are configured on import.
    files: ['**/*.test.ts', '**/*.test.tsx'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    // These files require proprietary packages that may not be installed.
    files: ['src/platform/supportChat.ts', 'src/platform/chat/hosted.ts'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    // The endpoint builder turns rows of every type into functions.
    files: ['src/api/endpoint.ts'],
    rules: { '@typescript-eslint/no-explicit-any': 'off' },
  },
  { files: ['scripts/**', '*.config.js'], languageOptions: { globals: globals.node } },
  {
    files: ['jest.setup.js', 'phones/**/*.js'],
    languageOptions: { globals: { ...globals.node, ...globals.jest, outside: 'readonly' } },
  },
]);
