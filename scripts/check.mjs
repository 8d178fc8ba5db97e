// Checks types, lint and format, for the time between two edits.
import {installPackages} from './install-missing.mjs'
import {checkSources} from './steps.mjs'

installPackages()
const results = await Promise.all(checkSources())
process.exit(results.every(Boolean) ? 0 : 1)
