import {CodeGenerator, type ConfigPlugin, withMainActivity} from 'expo/config-plugins'

/** Under this number react-native-image-crop-picker opens the photo library. */
const REQUEST = 61110

/** Android may end the application while the user picks a photo. It then starts the application again and hands the photo
 * over at once, when none of the application's code runs yet: it finds the photo here. */
const withPickedPhoto: ConfigPlugin = before =>
  withMainActivity(before, mod => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      tag: 'picked-photo',
      src: mod.modResults.contents,
      newSrc: `  override fun onActivityResult(requestCode: Int, resultCode: Int, data: android.content.Intent?) {
    val photo = data?.data ?: data?.clipData?.getItemAt(0)?.uri
    if (requestCode == ${REQUEST} && photo != null) {
      getSharedPreferences("PickedPhoto", android.content.Context.MODE_PRIVATE)
        .edit()
        .putString("photo", "\${System.currentTimeMillis()} $photo")
        .apply()
    }
    super.onActivityResult(requestCode, resultCode, data)
  }
`,
      anchor: /override fun onCreate\(/,
      offset: 0,
      comment: '//',
    }).contents
    return mod
  })

export default withPickedPhoto
