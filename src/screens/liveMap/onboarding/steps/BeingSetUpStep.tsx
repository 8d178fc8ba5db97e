import {StyleSheet} from 'react-native'

import {Text} from '@/components/Text/Text'

import {SilentDevice} from './pictures'
import {PictureBox, Step, Title} from './Step'

/** For users who can only view the vehicle: others install the device. */
export const BeingSetUpStep = () => (
  <Step>
    <PictureBox>
      <SilentDevice />
    </PictureBox>
    <Title>Still Being Set Up</Title>
    <Text style={styles.text}>
      This vehicle is getting a new device. Once its setup is finished, you will see here where the
      vehicle is and how it is doing.
    </Text>
  </Step>
)

const styles = StyleSheet.create({text: {lineHeight: 20, textAlign: 'center'}})
