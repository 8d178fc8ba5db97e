import {useEffect, useRef, useState} from 'react'
import {ScrollView} from 'react-native'
import {useSharedValue} from 'react-native-reanimated'
import {createStore} from 'redux'
import {object, string} from 'yup'

import {
  type BottomCardSheetHandle,
  BottomCardSheetOverlay,
} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {TextButton} from '@/components/Button/TextButton'
import {LabelWithRequiredIndicator} from '@/components/Form/LabelWithRequiredIndicator'
import {useForm} from '@/components/Form/useForm'
import {AnimatedHsvPickerWithHsvDisplayView} from '@/components/HsvPicker/AnimatedHsvPickerView'
import {hexToHsv} from '@/components/HsvPicker/hsvColor'
import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'
import {Header} from '@/components/Sheet/Header'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {Text} from '@/components/Text/Text'
import {RightAlignedTextInput} from '@/components/TextInput/RightAlignedTextInput'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {HostedScreens} from '@/navigation/host/HostedScreens'
import {screenHost} from '@/navigation/host/screenHost'
import {setDefaultOptions} from '@/navigation/options/setDefaultOptions'
import {HexColorInputScreen} from '@/screens/shell/HexColorInputScreen/HexColorInputScreen'
import {setAppInstanceId} from '@/state/globalNavigationProps/actions'
import {rootReducer} from '@/state/rootReducer'
import {defineStore, getStore} from '@/state/store'
import {registerNavigationComponents} from '../../registry/registerNavigationComponents'
import {NavigationComponentRegistry} from '../../registry/topBarComponents'
import {overlayChain, screenChain, topBarComponentChain} from '../../wrappers/chains'

const schema = object({name: string().required()})

/** A form whose button is in the top bar, and a card that opens over it. */
function RenewalScreen() {
  const [saved, setSaved] = useState('nothing')
  const form = useForm({
    initialValues: {name: ''},
    schema,
    fields: {name: {submits: true}},
    onSubmit({name}) {
      setTimeout(() => {
        setSaved(name)
        form.reset({name})
      }, 1000)
    },
  })
  useTopBarButton({id: 'save', text: 'Save', state: form.submitState, onPress: form.submit})
  return (
    <PageSheetKeyboardAvoidingView>
      <ScrollView keyboardShouldPersistTaps="handled">
        <TableViewHeading>Saved: {saved}</TableViewHeading>
        <TableView>
          <TableViewCell>
            <LabelWithRequiredIndicator>Name</LabelWithRequiredIndicator>
            <RightAlignedTextInput
              {...form.input('name')}
              placeholder="Renewal Name"
              style={{flex: 1}}
            />
          </TableViewCell>
        </TableView>
        <TextButton
          style={{margin: 20}}
          onPress={() =>
            screenHost.showOverlay({component: {name: 'CardOverlay', id: 'CardOverlay'}})
          }
        >
          Open a card
        </TextButton>
        <TextButton
          style={{margin: 20}}
          onPress={() => screenHost.push('RenewalScreen', {component: {name: 'ColorScreen'}})}
        >
          Pick a colour
        </TextButton>
      </ScrollView>
    </PageSheetKeyboardAvoidingView>
  )
}
RenewalScreen.navigationOptions = {topBar: {title: {text: 'Renewal'}}}

function ColorScreen() {
  const color = useSharedValue(hexToHsv('#1F69F2'))
  return (
    <ScrollView contentContainerStyle={{alignItems: 'center', paddingVertical: 30}}>
      <AnimatedHsvPickerWithHsvDisplayView animatedSelectedHsvObject={color} />
    </ScrollView>
  )
}
ColorScreen.navigationOptions = {topBar: {title: {text: 'Colour'}}}

function CardOverlay() {
  const card = useRef<BottomCardSheetHandle>(null)
  return (
    <BottomCardSheetOverlay ref={card} height={260}>
      <Header
        title="Vehicle Location"
        subtitle="400 South State Street, Chicago"
        onClosePress={() => card.current?.dismiss()}
        style={{height: 100}}
      />
      <Text style={{padding: 20}}>Drag it down, or press beside it.</Text>
    </BottomCardSheetOverlay>
  )
}
CardOverlay.navigationOptions = BottomCardSheetOverlay.navigationOptions

function openScreen() {
  defineStore(() => ({store: createStore(rootReducer)}))
  getStore().dispatch(setAppInstanceId('gallery'))
  registerNavigationComponents(...topBarComponentChain)(NavigationComponentRegistry)
  registerNavigationComponents(...screenChain)({RenewalScreen, ColorScreen, HexColorInputScreen})
  registerNavigationComponents(...overlayChain)({CardOverlay})
  setDefaultOptions({themeNamePreference: 'quorvel'})
  void screenHost.setRoot({
    stack: {children: [{component: {name: 'RenewalScreen', id: 'RenewalScreen'}}]},
  })
}

/** What is only to be seen inside a screen of the application. */
export function ScreenExhibit() {
  useEffect(openScreen, [])
  return <HostedScreens />
}
