import {useEffect, useRef, useState} from 'react'
import {ScrollView} from 'react-native'
import {applyMiddleware, createStore, isAction, type Middleware} from 'redux'
import {object, string} from 'yup'

import {
  type BottomCardSheetHandle,
  BottomCardSheetOverlay,
} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {TextButton} from '@/components/Button/TextButton'
import {ColorPickerWithSample} from '@/components/ColorPicker/ColorPicker'
import {usePickedColor} from '@/components/ColorPicker/usePickedColor'
import {LabelWithRequiredIndicator} from '@/components/Form/LabelWithRequiredIndicator'
import {showNotSaved} from '@/components/Form/showNotSaved'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'
import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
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
import {FullScreenLoadingOverlay} from '@/screens/shell/FullScreenLoadingOverlay'
import {HexColorInputScreen} from '@/screens/shell/HexColorInputScreen/HexColorInputScreen'
import {setAppInstanceId} from '@/state/globalNavigationProps/actions'
import {createPlainAction, createStatusAction, isRequestAction} from '@/state/requests/actions'
import {useRequest} from '@/state/requests/useRequest'
import {rootReducer} from '@/state/rootReducer'
import {defineStore, getStore} from '@/state/store'
import {UPSERT_RENEWAL} from '@/state/vehicles/actions'

import {registerNavigationComponents} from '../../registry/registerNavigationComponents'
import {NavigationComponentRegistry} from '../../registry/topBarComponents'
import {overlayChain, screenChain, topBarComponentChain} from '../../wrappers/chains'

const schema = object({name: string().required()})

const saveName = createPlainAction(UPSERT_RENEWAL, (name: string) => ({request: {url: name}}))

const REFUSED = 'Refused'

/** Replaces the service: answers after a second, and refuses one name. */
const answerRequests: Middleware = () => next => (action: unknown) => {
  const result = next(action)
  if (isAction(action) && isRequestAction(action)) {
    const outcome = action.payload?.request.url === REFUSED ? 'ERROR' : 'SUCCESS'
    setTimeout(() => next(createStatusAction(outcome, {action, payload: {}})), 1000)
  }
  return result
}

/** A form whose button is in the top bar, and what opens over it. */
function RenewalScreen() {
  const [saved, setSaved] = useState('nothing')
  const form = useRequestForm({
    initialValues: {name: ''},
    schema,
    fields: {name: {submits: true}},
    toRequest: ({name}) => saveName(name),
    onSuccess(_, sent) {
      setSaved(sent.name)
      form.reset(sent)
    },
    onError: showNotSaved,
  })
  const deletion = useRequest({
    onSuccess: () => setSaved('nothing'),
    onError: showNotSaved,
  })
  useBusyOverlay(deletion.isSending)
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
        <TextButton style={{margin: 20}} onPress={() => deletion.send(saveName(''))}>
          Delete, with everything out of reach
        </TextButton>
        <TextButton style={{margin: 20}} onPress={() => deletion.send(saveName(REFUSED))}>
          Fail to delete
        </TextButton>
      </ScrollView>
    </PageSheetKeyboardAvoidingView>
  )
}
RenewalScreen.navigationOptions = {topBar: {title: {text: 'Renewal'}}}

function ColorScreen() {
  const color = usePickedColor('#1F69F2')
  return (
    <ScrollView contentContainerStyle={{alignItems: 'center', paddingVertical: 30}}>
      <ColorPickerWithSample color={color} />
    </ScrollView>
  )
}
ColorScreen.navigationOptions = {topBar: {title: {text: 'Colour'}}}

function CardOverlay() {
  const card = useRef<BottomCardSheetHandle>(null)
  return (
    <BottomCardSheetOverlay ref={card} name="Vehicle Location" height={260}>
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
  defineStore(() => ({store: createStore(rootReducer, applyMiddleware(answerRequests))}))
  getStore().dispatch(setAppInstanceId('gallery'))
  registerNavigationComponents(...topBarComponentChain)(NavigationComponentRegistry)
  registerNavigationComponents(...screenChain)({
    RenewalScreen: () => RenewalScreen,
    ColorScreen: () => ColorScreen,
    HexColorInputScreen: () => HexColorInputScreen,
  })
  registerNavigationComponents(...overlayChain)({
    CardOverlay: () => CardOverlay,
    FullScreenLoadingOverlay: () => FullScreenLoadingOverlay,
  })
  setDefaultOptions({themeNamePreference: 'quorvel'})
  void screenHost.setRoot({
    stack: {children: [{component: {name: 'RenewalScreen', id: 'RenewalScreen'}}]},
  })
}

/** Components that appear only inside a screen of the application. */
export function ScreenExhibit() {
  useEffect(openScreen, [])
  return <HostedScreens />
}
