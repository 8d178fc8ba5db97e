import {type ConfigPlugin, withPodfile} from 'expo/config-plugins'

const SETTING = '$RNFirebaseDisableSPM = true'

/** Firebase comes as Swift packages unless it is told otherwise, which cannot be linked into static frameworks. Its
 * packages are part of every build, also of one that has no push messages. */
const withLinkedFirebase: ConfigPlugin = before =>
  withPodfile(before, mod => {
    const {contents} = mod.modResults
    if (!contents.includes(SETTING)) mod.modResults.contents = `${SETTING}\n${contents}`
    return mod
  })

export default withLinkedFirebase
