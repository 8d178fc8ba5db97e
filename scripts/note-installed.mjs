// The last step of an installation. What was interrupted before is installed anew.
import {writeFileSync} from 'node:fs'

writeFileSync('node_modules/.installed', '')
