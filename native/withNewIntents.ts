import {CodeGenerator, type ConfigPlugin, withMainActivity} from 'expo/config-plugins'

const {mergeContents} = CodeGenerator

/** Whoever comes back after Android has ended the application gets it with the link or notification that first opened
 * it, and a new one only arrives later. The application's code reads either from the activity. */
const withNewIntents: ConfigPlugin = before =>
  withMainActivity(before, mod => {
    const withoutOld = mergeContents({
      tag: 'old-intent',
      src: mod.modResults.contents,
      newSrc: `    val isFromRecents = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecents) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }`,
      anchor: /super\.onCreate\(/,
      offset: 0,
      comment: '//',
    }).contents
    mod.modResults.contents = mergeContents({
      tag: 'new-intent',
      src: withoutOld,
      newSrc: `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
      anchor: /override fun onCreate\(/,
      offset: 0,
      comment: '//',
    }).contents
    return mod
  })

export default withNewIntents
