import {CodeGenerator, type ConfigPlugin, withAppDelegate} from 'expo/config-plugins'

/** Starts Firebase on iOS. Its own plugin looks for the line that starts React Native, which now stands in the code of the
 * scene, and adds nothing but the import. From its release 27 on it finds the place itself. */
const withStartedFirebase: ConfigPlugin = before =>
  withAppDelegate(before, mod => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      tag: 'firebase-start',
      src: mod.modResults.contents,
      newSrc: '    FirebaseApp.configure()',
      anchor: /let delegate = ReactNativeDelegate\(\)/,
      offset: 0,
      comment: '//',
    }).contents
    return mod
  })

export default withStartedFirebase
