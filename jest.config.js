const {omit} = require('es-toolkit')

// Options that Jest takes for all projects only.
const web = omit(require('jest-expo/web/jest-preset'), ['passWithNoTests', 'watchPlugins'])

const atOneMoment = '<rootDir>/test/moment.ts'

const inPlainNode = {
  testEnvironment: 'node',
  setupFiles: [atOneMoment],
  // A look-up of `Math` is slow in tests, and the simulated service calculates its roads and pictures.
  sandboxInjectedGlobals: ['Math'],
  transform: {'\\.[jt]sx?$': '<rootDir>/scripts/compile-for-node.cjs'},
  // The packages that cut the map into tiles, and those that lay out the phones, come as modules only.
  transformIgnorePatterns: [
    '/node_modules/(?!(@maplibre|@mapbox|pbf|yoga-layout|fontkit|restructure|unicode-\\w+|dfa|brotli)/)',
  ],
}

/** Everything is tested as the browser build runs it; the simulated service runs in plain Node.js. */
module.exports = {
  // Everything is tested at once, also on small machines: a test fails for what it finds, not for its time.
  testTimeout: 60_000,
  projects: [
    {
      ...web,
      displayName: 'application',
      rootDir: __dirname,
      testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
      transformIgnorePatterns: [],
      // The simulated service runs here too.
      sandboxInjectedGlobals: ['Math'],
      moduleNameMapper: {
        ...web.moduleNameMapper,
        '^@/(.*)$': '<rootDir>/src/$1',
        // Metro takes it for a file to be fetched, and Jest for code to be run.
        '\\.wasm$': '<rootDir>/assets/icon.png',
        // Drawings import it by its former name, which the bundler knows.
        '^@react-native/assets-registry/registry$':
          'react-native-web/dist/cjs/modules/AssetRegistry',
        // The simulated service runs within tests of the application, and serves sockets there.
        '^ws$': '<rootDir>/node_modules/ws/index.js',
      },
      setupFiles: [atOneMoment, ...(web.setupFiles ?? []), '<rootDir>/test/browser-globals.js'],
      setupFilesAfterEnv: ['<rootDir>/test/patience.js'],
    },
    {
      displayName: 'simulator',
      rootDir: __dirname,
      testMatch: ['<rootDir>/simulator/**/*.test.ts'],
      ...inPlainNode,
    },
    {
      displayName: 'native',
      rootDir: __dirname,
      testMatch: ['<rootDir>/test/native/**/*.test.ts'],
      ...inPlainNode,
    },
    {
      displayName: 'browser',
      rootDir: __dirname,
      testMatch: ['<rootDir>/test/browser/**/*.test.ts'],
      ...inPlainNode,
    },
    {
      displayName: 'other browsers',
      rootDir: __dirname,
      testMatch: ['<rootDir>/test/otherBrowsers/**/*.test.ts'],
      ...inPlainNode,
    },
    {
      displayName: 'tour',
      rootDir: __dirname,
      testMatch: ['<rootDir>/test/tour/**/*.test.ts'],
      ...inPlainNode,
    },
    {
      displayName: 'phones',
      rootDir: __dirname,
      testMatch: ['<rootDir>/test/phone/**/*.test.ts'],
      ...inPlainNode,
    },
  ],
}
