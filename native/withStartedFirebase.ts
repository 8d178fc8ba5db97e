import {writeFileSync} from 'node:fs'
import {CodeGenerator, type ConfigPlugin, IOSConfig, withDangerousMod} from 'expo/config-plugins'

/** Starts Firebase on iOS. Its own plugin looks for the line that starts React Native, which now stands in the code of the
 * scene. It runs after this one, and only adds what is missing. From its release 27 on it finds the place itself. */
const withStartedFirebase: ConfigPlugin = before =>
  withDangerousMod(before, [
    'ios',
    mod => {
      const {path, contents} = IOSConfig.Paths.getAppDelegate(mod.modRequest.projectRoot)
      const started = CodeGenerator.mergeContents({
        tag: 'firebase-start',
        src: contents,
        newSrc: '    FirebaseApp.configure()',
        anchor: /let delegate = ReactNativeDelegate\(\)/,
        offset: 0,
        comment: '//',
      })
      writeFileSync(path, started.contents)
      return mod
    },
  ])

export default withStartedFirebase
