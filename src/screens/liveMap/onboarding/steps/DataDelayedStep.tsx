import {useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {InlineLink} from '@/components/Link/InlineLink'
import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'

import {SilentDevice} from './pictures'
import {PictureBox, Step, Title} from './Step'

interface DataDelayedStepProps {
  onChat: () => void
}

/** The device has not reported in time. */
export function DataDelayedStep({onChat}: DataDelayedStepProps) {
  const [isTroubleshooting, setIsTroubleshooting] = useState(false)
  const help = (
    <Text style={[styles.text, styles.atEnd]}>
      {'Still not working? We can help!\nUse the button below to chat with our team.'}
    </Text>
  )
  const chat = <Button onPress={onChat}>Chat with us</Button>
  if (isTroubleshooting) {
    return (
      <Step key="troubleshooting" onBack={() => setIsTroubleshooting(false)} callToAction={chat}>
        <View style={styles.besideBack}>
          <Title>Let’s check a few things</Title>
        </View>
        {QUESTIONS.map(question => (
          <Question key={question.heading} {...question} />
        ))}
        {help}
      </Step>
    )
  }
  return (
    <Step callToAction={chat}>
      <PictureBox>
        <SilentDevice />
      </PictureBox>
      <Title>We haven’t heard from Quorvel, yet.</Title>
      <Text style={styles.text}>
        Driving the vehicle is required for Quorvel to activate. If you haven’t already, take a
        short 10-15 minute drive.
      </Text>
      {help}
      <TextButton onPress={() => setIsTroubleshooting(true)}>Troubleshooting Steps ›</TextButton>
    </Step>
  )
}

const QUESTIONS = [
  {
    heading: 'Is Quorvel getting power?',
    answer:
      'When the vehicle is first started, lights will be visible inside Quorvel for the first few seconds. The colors are not important; just look for lights.',
    link: 'Check for Lights ›',
    article: '/en/articles/6476707',
  },
  {
    heading: 'How is Quorvel plugged in?',
    answer:
      'First, ensure Quorvel is firmly seated in the OBDII port. Are you using an OBD extension cable or splitter? There are a few things to know!',
    link: 'Learn More ›',
    article: '/en/articles/7170816',
  },
  {
    heading: 'Was the IMEI entered correctly?',
    answer:
      "If you were unable to scan the device during setup, it's possible the IMEI was entered incorrectly.",
    link: 'IMEI Help ›',
    article: '/en/articles/2510414',
  },
]

function Question({answer, article, heading, link}: (typeof QUESTIONS)[number]) {
  return (
    <View style={styles.question}>
      <Text role="heading" style={styles.heading}>
        {heading}
      </Text>
      <Text style={styles.answer}>
        {answer} <InlineLink url={article}>{link}</InlineLink>
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  text: {lineHeight: 20, textAlign: 'center'},
  atEnd: {marginTop: 'auto'},
  besideBack: {paddingTop: 20, paddingHorizontal: 20},
  question: {gap: 5},
  heading: {fontFamily: fonts.helveticaNowBold, fontSize: 16},
  answer: {lineHeight: 20},
})
