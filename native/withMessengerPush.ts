import {readFileSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {
  CodeGenerator,
  type ConfigPlugin,
  withAppDelegate,
  withFinalizedMod,
} from 'expo/config-plugins'

/** Has push tokens reach both the support messenger and the application. The messenger's own plugin leaves one
 * of them out on each system. */
const withMessengerPush: ConfigPlugin = config => withAndroidService(withIosToken(config))

/** Android gives a token to one service only, which is the messenger's. That hands it on to the class that it
 * extends. */
const withAndroidService: ConfigPlugin = before =>
  withFinalizedMod(before, [
    'android',
    mod => {
      const file = join(
        mod.modRequest.platformProjectRoot,
        'app/src/main/java',
        ...(mod.android?.package ?? '').split('.'),
        'IntercomFirebaseMessagingService.kt',
      )
      const service = readFileSync(file, 'utf8')
      const handingOn = service
        .replace(
          'import com.google.firebase.messaging.FirebaseMessagingService',
          'import io.invertase.firebase.messaging.ReactNativeFirebaseMessagingService',
        )
        .replace(' : FirebaseMessagingService()', ' : ReactNativeFirebaseMessagingService()')
      writeFileSync(file, handingOn)
      return mod
    },
  ])

const withIosToken: ConfigPlugin = before =>
  withAppDelegate(before, mod => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      tag: 'messenger-push-token',
      src: mod.modResults.contents,
      newSrc: `
  public override func application(
    _ application: UIApplication,
    didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data
  ) {
    IntercomModule.setDeviceToken(deviceToken)
    super.application(application, didRegisterForRemoteNotificationsWithDeviceToken: deviceToken)
  }`,
      // The messenger's own plugin takes the first method of the class for the one that starts the application.
      anchor: /return super\.application\(application, didFinishLaunchingWithOptions/,
      offset: 2,
      comment: '//',
    }).contents
    return mod
  })

export default withMessengerPush
