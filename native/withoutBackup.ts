import {mkdirSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
} from 'expo/config-plugins'

const {ensureToolsAvailable, getMainApplicationOrThrow} = AndroidConfig.Manifest

/** Everywhere that an application can keep something. */
const domains = [
  ...['root', 'file', 'database', 'sharedpref', 'external'],
  ...['device_root', 'device_file', 'device_database', 'device_sharedpref'],
]
const exclusions = domains.map(domain => `    <exclude domain="${domain}" path="."/>`).join('\n')

const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${exclusions}
  </cloud-backup>
  <device-transfer>
${exclusions}
  </device-transfer>
</data-extraction-rules>
`

/** From Android 12 on, an application without backups is still copied from one phone to the next, unless its rules
 * exclude everything. Android cannot build the application when a library of it asks for something else, unless it is
 * told whose word counts. */
const withoutBackup: ConfigPlugin = before =>
  withDangerousMod(
    withAndroidManifest({...before, android: {...before.android, allowBackup: false}}, mod => {
      mod.modResults = ensureToolsAvailable(mod.modResults)
      const {$: attributes} = getMainApplicationOrThrow(mod.modResults)
      attributes['android:dataExtractionRules'] = '@xml/data_extraction_rules'
      attributes['tools:replace'] = 'android:allowBackup,android:dataExtractionRules'
      return mod
    }),
    [
      'android',
      mod => {
        const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml')
        mkdirSync(folder, {recursive: true})
        writeFileSync(join(folder, 'data_extraction_rules.xml'), rules)
        return mod
      },
    ],
  )

export default withoutBackup
