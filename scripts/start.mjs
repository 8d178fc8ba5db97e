// Builds the application when its sources have changed, then serves it with the simulated service.
import {buildForBrowser} from './build.mjs'
import {installPackages} from './install-missing.mjs'
import {runTool} from './run-tool.mjs'

installPackages()
await runTool('tsx', ['simulator/main.ts', await buildForBrowser()])
