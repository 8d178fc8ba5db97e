import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import {WebPage} from '@/platform/webPage/WebPage'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** In milliseconds: a page that says nothing for so long after it has loaded is an error page, which browsers do not
 * always tell. */
const SILENCE = 10_000

/** A silent page has loaded, and has not yet said that it is ready. */
type Phase = 'loading' | 'silent' | 'shown' | 'failed'

interface ServicePageProps {
  /** The address of the page. An open page keeps the address with which it was opened: each renewed session
   * changes the address, and reloading would lose what the user has typed. */
  address: string
  /** Whether the page is ready once this address is loaded. Otherwise the page sends a message when it is. */
  isReadyAt: (address: string) => boolean
  /** The page asks to be closed. */
  onDismiss: () => void
}

/** Shows a page of the service's web application as a screen. */
export function ServicePage({address, isReadyAt, onDismiss}: ServicePageProps) {
  const [opened, setOpened] = useState({address, attempt: 1})
  const [phase, setPhase] = useState<Phase>('loading')
  useEffect(() => {
    if (phase !== 'silent') return
    const timer = setTimeout(() => setPhase('failed'), SILENCE)
    return () => clearTimeout(timer)
  }, [phase])

  const hear = (message: string) => {
    if (message === 'loadEnd') setPhase('shown')
    if (message === 'dismissModal') onDismiss()
  }
  const reload = () => {
    setPhase('loading')
    setOpened({address, attempt: opened.attempt + 1})
  }
  const isCovered = phase !== 'shown'
  // Nobody knows here whether something is typed on the page.
  useUnsavedChanges(!isCovered)
  return (
    <View style={styles.screen}>
      <View {...(isCovered && outOfReach)} style={styles.screen}>
        <WebPage
          key={opened.attempt}
          uri={opened.address}
          onMessage={hear}
          onLoadStart={() => setPhase('loading')}
          onLoadEnd={loaded =>
            setPhase(before => {
              if (before === 'failed') return before
              if (isReadyAt(loaded)) return 'shown'
              return before === 'loading' ? 'silent' : before
            })
          }
          onFail={() => setPhase('failed')}
        />
      </View>
      {isCovered && <Cover onReload={phase === 'failed' ? reload : undefined} />}
    </View>
  )
}

/** A spinner, or the message that the page could not be loaded. */
function Cover({onReload}: {onReload: (() => void) | undefined}) {
  const theme = useTheme()
  const {topBarHeight} = useNavigationConstants()
  const color = theme['generic/white']
  return (
    <View
      style={[
        StyleSheet.absoluteFill,
        styles.cover,
        // Centred in the whole window, including the top bar.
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
