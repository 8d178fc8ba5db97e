import {View} from 'react-native'

import {cancelButton} from '@/components/TopBarButton/cancelButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'

import {Heading, HelpPage, Paragraph} from './HelpPage'

export const DelayedScreen: NavigationComponent = () => {
  return (
    <HelpPage>
      <Heading fontSize={16}>Updates seem delayed.</Heading>
      <Paragraph>
        Your app is ok. However, it appears data from the device has stopped sending as expected.
      </Paragraph>
      <Paragraph>Each minute during a drive, the device should send data to Quorvel.</Paragraph>
      <View style={{height: 20}} />
      <Heading>Cell connection problems?</Heading>
      <Paragraph>
        Don’t worry, Quorvel internally stores any data in the event there are cell signal issues
        and will transfer the data as soon as signal improves.
      </Paragraph>
      <Paragraph>
        Just like the challenges we occasionally experience making voice calls on a cell phone;
        Quorvel has similar challenges with sending data.
      </Paragraph>
      <Paragraph>
        Inside Quorvel is a micro-cellular communication chip with an antenna smaller than a postage
        stamp. It’s crazy small! Also, Quorvel is installed under the dash near large metal objects.
        It’s easy to see why Quorvel can struggle sometimes to communicate.
      </Paragraph>
    </HelpPage>
  )
}
DelayedScreen.navigationOptions = {
  topBar: {leftButtons: [cancelButton('delayedScreenCloseButton', 'Close')]},
}
