const {pathToFileURL} = require('node:url')
const {transformSync} = require('esbuild')

/** For tests that contain no code of the application. Node.js runs modern syntax much faster than the code
 * compiled for phones, and the simulated service calculates a lot. */
module.exports = {
  process: (sourceText, sourcePath) =>
    transformSync(sourceText, {
      define: {'import.meta.url': JSON.stringify(pathToFileURL(sourcePath).href)},
      format: 'cjs',
      loader: sourcePath.endsWith('ts') ? 'ts' : 'js',
      platform: 'node',
      sourcefile: sourcePath,
      sourcemap: 'inline',
      target: 'node20',
    }),
}
