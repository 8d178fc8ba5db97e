import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {
  type BottomCardSheetHandle,
  BottomCardSheetOverlay,
} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {Button} from '@/components/Button/Button'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithSwitch} from '@/components/TableView/TableViewCellWithSwitch'
import {Text} from '@/components/Text/Text'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {withTrackScreenViewOnMount} from '@/navigation/wrappers/withTrackScreenViewOnMount'
import {Logger} from '@/platform/logger/Logger'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {messenger} from '@/platform/messenger/messenger'
import {askToFeelShakes} from '@/platform/shake/shake'
import {type TextHeight, useTextHeight} from '@/platform/text/textHeight'
import {setShakeToInvoke} from '@/state/bugReporting/actions'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

const HEIGHT: TextHeight = {lines: 260, room: 200}

const openForm = () =>
  ForwardNavigation.showModal({
    stack: {children: [screen('JotFormScreen', {formPath: 'feedback'})]},
  })

/** Asks for feedback about the application, or opens the support messenger. */
const FeedbackCard: NavigationComponent = () => {
  const theme = useTheme()
  const dispatch = useDispatch()
  const {bottom} = useSafeAreaInsets()
  const card = useRef<BottomCardSheetHandle>(null)
  const shakeToInvoke = useSelector(({bugReporting}: RootState) => bugReporting.shakeToInvoke)
  const switchShaking = async (isOn: boolean) => {
    dispatch(setShakeToInvoke(isOn))
    if (isOn && !(await nullIfItFails(askToFeelShakes))) dispatch(setShakeToInvoke(false))
  }
  const goOnWith = (open: () => Promise<unknown>) => () =>
    card.current?.dismiss(() => void open().catch(Logger.error))
  return (
    <BottomCardSheetOverlay ref={card} name="Feedback" height={useTextHeight(HEIGHT) + bottom}>
      <View style={styles.column}>
        <Text role="heading" style={styles.title}>
          We love feedback!
        </Text>
        <Text style={[styles.text, {marginTop: 10}]}>
          Our Product Team explores and analyzes each submission to understand better how to make
          Quorvel great!
        </Text>
        <Text style={[styles.text, {marginTop: 15}]}>
          <Text style={{fontFamily: fonts.helveticaNowBold}}>
            If you have an issue requiring immediate assistance, please chat with our User
            Experience team.
          </Text>{' '}
          They have the knowledge and tools to investigate and resolve most problems quickly.
        </Text>
        <Button onPress={goOnWith(openForm)} style={styles.feedback}>
          Give Feedback
        </Button>
        <Button
          onPress={goOnWith(messenger.open)}
          style={[styles.chat, {color: theme['text/interactive']}]}
        >
          Chat with us
        </Button>
      </View>
      <TableView style={{paddingBottom: bottom}}>
        <TableViewCellWithSwitch
          value={shakeToInvoke}
          onValueChange={switchShaking}
          style={styles.shaking}
        >
          <Text>Shake device to share your experience</Text>
          <Text style={{fontSize: 12, color: theme['text/body-2']}}>
            This can be changed later in the menu.
          </Text>
        </TableViewCellWithSwitch>
      </TableView>
    </BottomCardSheetOverlay>
  )
}
FeedbackCard.displayName = 'BugReportingBottomCardSheetOverlay'
FeedbackCard.navigationOptions = BottomCardSheetOverlay.navigationOptions

export const BugReportingBottomCardSheetOverlay = withTrackScreenViewOnMount(FeedbackCard)

const styles = StyleSheet.create({
  column: {flexGrow: 1, justifyContent: 'center', padding: 15},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18, textAlign: 'center'},
  text: {lineHeight: 20, textAlign: 'center'},
  feedback: {marginTop: 20, marginHorizontal: 20},
  chat: {marginTop: 10, marginHorizontal: 20, backgroundColor: 'transparent'},
  shaking: {paddingVertical: 20, borderBottomWidth: 0},
})
