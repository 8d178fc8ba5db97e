/*
 * Lets the user type the last six digits of the device's number, and asks for the whole number
 * only if these are not enough. Both inputs report a complete number by themselves, so there is no
 * button to send it, and both lead to the same associate function. The switch between them is a
 * kept state, which also decides the picture, the text and what the store is told.
 */
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {FormPage} from '@/components/Form/FormPage'
import {ActivationGradient} from '@/components/Gradient/ActivationGradient'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useClose} from '@/navigation/commands/useClose'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {useKeptState} from '@/navigation/host/useKept'
import {useTransparentTopBarEffect} from '@/navigation/options/transparentTopBar'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {
  IMEI_ENTRY_METHODS,
  setImeiEntryMethod,
  setPartialImeiMatch,
} from '@/state/imeiEntry/actions'

import {NumberOnDevice} from '../../pictures'
import {useDeviceAssociation} from '../useDeviceAssociation'
import {LastDigitsInput} from './LastDigitsInput'
import {LAST_DIGITS} from './lastDigits'
import {IMEI_LENGTH, WholeNumberInput} from './WholeNumberInput'

/** Finds the user's device by the last digits of its number, or by the whole number if several devices share
 * these. */
export const ManualIMEIEntryScreen: NavigationComponent = () => {
  const dispatch = useDispatch()
  const entry = useGlobalNavigationProps('ManualIMEIEntryScreen')
  const {screenTopOffset} = useNavigationConstants()
  useTransparentTopBarEffect()
  const close = useClose('modal')
  // Becomes the initial content of the input for the whole number, so that the user only adds the
  // digits in front. After 777303, nine more are needed to reach 15.
  const [lastDigits, setLastDigits] = useKeptState('typed before', () => '')
  const [isWholeNumberNeeded, setIsWholeNumberNeeded] = useKeptState('is longer', () => false)
  const {associate} = useDeviceAssociation({
    ...entry,
    close,
    // Only ever switches to the whole number. Nothing on this screen goes back to the six digits.
    onFullNumberNeeded: () => setIsWholeNumberNeeded(true),
  })
  // Runs again when the whole number is asked for, and partial match then changes from true to
  // false. The entry method stays the same.
  useEffect(() => {
    dispatch(setImeiEntryMethod(IMEI_ENTRY_METHODS.KEYED_IN))
    dispatch(setPartialImeiMatch(!isWholeNumberNeeded))
  }, [dispatch, isWholeNumberNeeded])

  // The top bar lies over the page, so the padding starts below it: an offset of 90 gives 110.
  return (
    <>
      <ActivationGradient />
      <FormPage hasTopBar={false} style={[styles.column, {paddingTop: screenTopOffset + 20}]}>
        <NumberOnDevice width={200} digits={isWholeNumberNeeded ? IMEI_LENGTH : LAST_DIGITS} />
        <Text style={styles.text}>
          Please enter the {isWholeNumberNeeded ? 'full' : 'last 6 digits of the'} IMEI number
          located on the back of your device.
        </Text>
        <View style={styles.input}>
          {isWholeNumberNeeded ? (
            <WholeNumberInput lastDigits={lastDigits} onComplete={associate} />
          ) : (
            <LastDigitsInput
              onComplete={digits => {
                // Kept before the request is sent, because the refusal that asks for the whole
                // number comes later and the other input then starts with these digits.
                setLastDigits(digits)
                associate(digits)
              }}
            />
          )}
        </View>
      </FormPage>
    </>
  )
}
// Lets the gradient continue behind the bar, which is why the page needs its own padding at the
// top.
ManualIMEIEntryScreen.navigationOptions = {
  name: 'Device Number',
  topBar: {
    drawBehind: true,
    background: {color: 'transparent'},
    leftButtons: [cancelButton('closeButton', 'Close')],
  },
}

/**
 * The column centres its children, which would shrink the input to its content. The full width
 * prevents this, and the maximum keeps it from stretching on wide screens.
 */
const styles = StyleSheet.create({
  column: {alignItems: 'center', gap: 20, paddingHorizontal: 20, paddingBottom: 30},
  text: {lineHeight: 20, textAlign: 'center'},
  input: {width: '100%', maxWidth: 400},
})
