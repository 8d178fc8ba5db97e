module.exports = api => {
  const isForBrowsers = api.caller(caller => caller?.platform === 'web')
  const isForIOS = api.caller(caller => caller?.platform === 'ios')
  const isForTests = api.caller(caller => caller?.bundler === 'jest')
  // The plugin below changes the options it is given, by which the tests' cache knows compiled files.
  if (isForTests) {
    return {presets: ['babel-preset-expo'], plugins: ['./scripts/import-at-once.cjs']}
  }
  return {
    plugins: [require('./scripts/import-functions-directly.cjs')],
    overrides: [
      ...(isForIOS ? [{test: './src', plugins: ['./scripts/continuous-corners.cjs']}] : []),
      // The registries name all modules of screens, each of which runs when its screen is opened.
      {
        test: file => /registry[\\/](screens|overlays)\.ts$/.test(file),
        plugins: [['@babel/plugin-transform-modules-commonjs', {lazy: () => true}]],
      },
    ],
    presets: [
      // Presets run from the last to the first, and this plugin has to come last. A browser has no second
      // thread to send animations to, so it needs no copy of their source.
      {plugins: [['react-native-worklets/plugin', {omitNativeOnlyData: isForBrowsers}]]},
      ['babel-preset-expo', {worklets: false, reanimated: false}],
    ],
  }
}
