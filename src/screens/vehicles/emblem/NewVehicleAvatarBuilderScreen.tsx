import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {useTransparentTopBarEffect} from '@/navigation/options/transparentTopBar'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {AvatarBuilderView} from './AvatarBuilderView'
import {useEmblem} from './useEmblem'

const SKIP = 'NewVehicleAvatarBuilderScreenSkipButton'

/** Chooses the emblem of a new vehicle, before its device is added. */
export const NewVehicleAvatarBuilderScreen: NavigationComponent = () => {
  const theme = useTheme()
  const {vehicleId, onSuccessOrSkip} = useGlobalNavigationProps('NewVehicleAvatarBuilderScreen')
  const {colors, toRequest} = useEmblem(vehicleId)
  const {bottom} = useSafeAreaInsets()
  useTransparentTopBarEffect()
  useTopBarButtonPress(SKIP, () => onSuccessOrSkip?.())
  const {send, isSending} = useRequest({
    onSuccess: () => onSuccessOrSkip?.(),
    onError: () => showAlert('Uh Oh', 'Something went wrong, please try again.'),
  })

  return (
    <>
      <AvatarBuilderView
        vehicleId={vehicleId}
        colors={colors}
        bottomInset={0}
        onTemplateImageLoadError={() =>
          showAlert('Image Issue', 'Could not load template image, please try again.')
        }
      />
      <View
        style={[
          styles.bar,
          {
            paddingBottom: bottom + 15,
            borderColor: theme['border/primary'],
            backgroundColor: theme['background/modal'],
          },
        ]}
      >
        <Button loading={isSending} onPress={() => send(toRequest())}>
          Next
        </Button>
      </View>
    </>
  )
}
NewVehicleAvatarBuilderScreen.navigationOptions = {
  topBar: {
    title: {text: 'Customize Emblem'},
    subtitle: {text: 'Personalize Your Look'},
    rightButtons: [{id: SKIP, text: 'Skip', fontFamily: fonts.helveticaNowRegular}],
  },
}

const styles = StyleSheet.create({
  bar: {paddingTop: 15, paddingHorizontal: 30, borderTopWidth: StyleSheet.hairlineWidth},
})
