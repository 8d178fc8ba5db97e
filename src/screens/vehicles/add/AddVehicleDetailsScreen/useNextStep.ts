import type {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import type {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {useTransparentTopBarOptions} from '@/navigation/options/transparentTopBar'
import {screen} from '@/navigation/rootLayout'
import {fonts} from '@/themes/fontFamilies'

type Push = typeof ForwardNavigation.push | typeof ThrottleNavigation.push

const skipButton = {
  id: 'skipButton',
  text: 'Skip',
  fontFamily: fonts.helveticaNowRegular,
  closesModal: true,
}

/** Returns the function that opens the next step: the emblem, or directly the device if the user has already
 * chosen a picture. */
export function useNextStep(vehicleId: string, {hasChosenPicture}: {hasChosenPicture: boolean}) {
  const componentId = useHostComponentId()
  const options = useTransparentTopBarOptions()

  return (push: Push) => {
    if (hasChosenPicture) {
      void push(componentId, screen('AssociateImeiScreen', {vehicleId}, options))
      return
    }
    const withSkipButton = {topBar: {...options.topBar, rightButtons: [skipButton]}}
    const onSuccessOrSkip = () =>
      void push(componentId, screen('AssociateImeiScreen', {vehicleId}, withSkipButton))
    const inputs = {vehicleId, onSuccessOrSkip}
    void push(componentId, screen('NewVehicleAvatarBuilderScreen', inputs, options))
  }
}
