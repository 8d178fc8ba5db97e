import {useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import {WebPage} from '@/platform/webPage/WebPage'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface ServicePageProps {
  /** Where the page is now. One that is open stays where it was opened: a new address, as each renewed session gives
   * it, would throw away what the user has typed. */
  address: string
  /** Whether the page can be seen once this address is loaded. If not, it says itself when it is ready. */
  isReadyAt: (address: string) => boolean
  /** The page wants to be closed. */
  onDismiss: () => void
}

/** A page of the service's web application, in place of a screen of the application's own. */
export function ServicePage({address, isReadyAt, onDismiss}: ServicePageProps) {
  const [opened, setOpened] = useState({address, attempt: 1})
  const [isLoading, setIsLoading] = useState(true)
  const [hasFailed, setHasFailed] = useState(false)

  const hear = (message: string) => {
    if (message === 'loadEnd') setIsLoading(false)
    if (message === 'dismissModal') onDismiss()
  }
  const reload = () => {
    setIsLoading(true)
    setHasFailed(false)
    setOpened({address, attempt: opened.attempt + 1})
  }
  const isCovered = isLoading || hasFailed
  return (
    <View style={styles.screen}>
      <View {...(isCovered && outOfReach)} style={styles.screen}>
        <WebPage
          key={opened.attempt}
          uri={opened.address}
          onMessage={hear}
          onLoadStart={() => setIsLoading(true)}
          onLoadEnd={loaded => {
            if (isReadyAt(loaded)) setIsLoading(false)
          }}
          onFail={() => setHasFailed(true)}
        />
      </View>
      {isCovered && <Cover onReload={hasFailed ? reload : undefined} />}
    </View>
  )
}

/** A spinner, or that the page did not load. */
function Cover({onReload}: {onReload: (() => void) | undefined}) {
  const theme = useTheme()
  const {topBarHeight} = useNavigationConstants()
  const color = theme['generic/white']
  return (
    <View
      style={[
        StyleSheet.absoluteFill,
        styles.cover,
        // In the middle of the whole window, of which the bar takes the top.
        {paddingBottom: topBarHeight, backgroundColor: theme.webViewBackground},
      ]}
    >
      {onReload ? (
        <>
          <Text role="alert" style={[styles.title, {color}]}>
            Oh no!
          </Text>
          <Text style={[styles.explanation, {color}]}>The screen didnʼt load correctly.</Text>
          <Button onPress={onReload} style={styles.button}>
            Reload
          </Button>
        </>
      ) : (
        <ActivityIndicator size="large" color={color} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1},
  cover: {alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 24},
  explanation: {marginTop: 5, marginBottom: 20, textAlign: 'center'},
  button: {width: '100%', maxWidth: 200},
})
