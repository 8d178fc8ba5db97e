const {transformSync} = require('esbuild')

/** For tests without the application's own code. Node.js runs what it knows itself many times faster than what it is
 * spelt out to for phones: the simulated service paints and calculates a lot. */
module.exports = {
  process: (sourceText, sourcePath) =>
    transformSync(sourceText, {
      format: 'cjs',
      loader: sourcePath.endsWith('ts') ? 'ts' : 'js',
      platform: 'node',
      sourcefile: sourcePath,
      sourcemap: 'inline',
      target: 'node20',
    }),
}
