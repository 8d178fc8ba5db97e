import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {SingleLineText} from '@/components/Text/SingleLineText'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {Icon} from '@/icons/Icon'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {Heading, HelpLink, HelpPage, Paragraph} from './HelpPage'

export const UnresponsiveScreen: NavigationComponent = () => {
  return (
    <HelpPage>
      <Heading fontSize={16}>It's been too long!</Heading>
      <Paragraph>
        Your app is ok. However, it appears data from the device has stopped sending as expected.
      </Paragraph>
      <Paragraph>
        Here are a few things to check so you can get Quorvel sending data again!
      </Paragraph>
      <View style={styles.questions}>
        {questions.map(question => (
          <CellButton key={question.title} {...question} />
        ))}
      </View>
      <HelpLink url="/en/articles/1741009-how-can-i-tell-if-quorvel-has-been-unplugged-or-removed">
        Concerned your device may have been unplugged?
      </HelpLink>
    </HelpPage>
  )
}
UnresponsiveScreen.navigationOptions = {
  topBar: {leftButtons: [cancelButton('unresponsiveScreenCloseButton', 'Close')]},
}

interface Question {
  title: string
  message: string
  answer: {title: string; text: string}
}

const questions: Question[] = [
  {
    title: 'Is Quorvel receiving power?',
    message: 'Quorvel requires power from the OBD port.',
    answer: {
      title: 'Is Quorvel receiving power?',
      text: "\nTo confirm Quorvel is receiving power, check for lights dimly glowing inside the device when the vehicle is first started.\n\nDon't worry about the color or sequence… lights simply confirm the device is receiving power.\n\nAlso, like every electric circuit in your vehicle, the OBD port is protected with a fuse. Although rare, the fuse on the OBD port may be blown.",
    },
  },
  {
    title: 'Is the vehicle turned off?',
    message: 'Quorvel attempted to send data.',
    answer: {
      title: 'Is the vehicle turned off?',
      text: "\nWhen a trip ends, Quorvel makes a few attempts to send data. Then to protect your vehicle's battery, Quorvel will stop trying and enter a low power sleep mode.\n\nDon’t worry, Quorvel internally stores any data in the event there are cell signal issues and will send the data as soon as the vehicle is driven again.\n\nJust like the challenges we occasionally experience making voice calls on a cell phone; Quorvel has similar challenges with sending data.",
    },
  },
  {
    title: 'Is it something else?',
    message: 'Quorvel may need to be reset.',
    answer: {
      title: 'Quorvel may need to be reset',
      text: '\nJust like your computer and your smartphone occasionally restarting Quorvel can be helpful.\nWhile the vehicle is off, remove Quorvel. After 2-3 minutes, reinstall Quorvel. Everything should reset after the next drive.\n\nWhen Quorvel is reinstalled the device needs to re-initialize on the next drive before data will resume.  Expect a delay of about 10 minutes before you begin seeing data.',
    },
  },
]

function CellButton({answer, message, title}: Question) {
  const theme = useTheme()
  return (
    <RectButton
      onPress={() => showAlert(answer.title, answer.text)}
      style={[styles.cell, {borderColor: theme['border/primary']}]}
    >
      <View style={styles.texts}>
        <SingleLineText style={styles.title}>{title}</SingleLineText>
        <Text style={styles.message}>{message}</Text>
      </View>
      <Icon name="disclosure" color={theme['icon/alerts']} />
    </RectButton>
  )
}

const styles = StyleSheet.create({
  questions: {gap: 10, marginVertical: 10},
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    padding: 15,
    borderWidth: 1,
    borderRadius: 15,
    overflow: 'hidden',
  },
  texts: {flex: 1, gap: 3},
  title: {fontFamily: fonts.helveticaNowBold},
  message: {lineHeight: 18},
})
