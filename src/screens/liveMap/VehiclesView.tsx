import {StyleSheet, View} from 'react-native'

import {VehicleSwitcherCardsBottomSheet} from './cards/VehicleSwitcherCardsBottomSheet'
import {VehicleSwitcherCardsBottomSheetProvider} from './cards/VehicleSwitcherCardsBottomSheetProvider'
import {VehicleSwitcherCardsProvider} from './cards/VehicleSwitcherCardsProvider'
import {CameraButtons} from './controls/CameraButtons'
import {DirectionsButton} from './controls/DirectionsButton'
import {VehicleNote} from './controls/VehicleNote'
import {VehiclesMapViewSettingsButton} from './controls/VehiclesMapViewSettingsButton'
import {EmptyMapView} from './EmptyMapView'
import {LegendColumn} from './LegendColumn'
import {VehiclesRealtimeUpdatesSubscriber} from './live/VehiclesRealtimeUpdatesSubscriber'
import {VehiclesMapView} from './map/VehiclesMapView'
import {VehiclesMapViewProvider} from './map/VehiclesMapViewProvider'
import {NewDeviceOnboardingCards} from './onboarding/NewDeviceOnboardingCards'
import {BelowTrips} from './sheets/BelowTrips'
import {SheetTransitions} from './sheets/SheetTransitions'
import {SingleVehicleBottomSheet} from './sheets/SingleVehicleBottomSheet'
import {SingleVehicleBottomSheetProvider} from './sheets/SingleVehicleBottomSheetProvider'
import {TopBarLinearGradientUnderlay} from './TopBarLinearGradientUnderlay'
import {TripBottomSheet} from './trips/TripBottomSheet'
import {TripDetailsProvider} from './trips/TripDetailsProvider'
import {TripsBottomSheet} from './trips/TripsBottomSheet'
import {TripTimelineProvider} from './trips/TripTimelineProvider'

/** The live map with its controls, cards and sheets. Each provider uses those around it, and renders its
 * children only once: a change only reaches components that read it. */
export const VehiclesView = () => (
  <VehicleSwitcherCardsProvider>
    <VehiclesMapViewProvider>
      <VehicleSwitcherCardsBottomSheetProvider>
        <TripTimelineProvider>
          <TripDetailsProvider>
            <SingleVehicleBottomSheetProvider>
              <VehiclesRealtimeUpdatesSubscriber />
              <SheetTransitions />
              <View style={styles.fill}>
                <BelowTrips>
                  <VehiclesMapView />
                  <EmptyMapView />
                  <TopBarLinearGradientUnderlay />
                  <LegendColumn />
                  <DirectionsButton />
                  <VehiclesMapViewSettingsButton />
                  <CameraButtons />
                  <VehicleNote />
                </BelowTrips>
                <VehicleSwitcherCardsBottomSheet />
                <SingleVehicleBottomSheet />
                <TripsBottomSheet />
                <TripBottomSheet />
                <NewDeviceOnboardingCards />
              </View>
            </SingleVehicleBottomSheetProvider>
          </TripDetailsProvider>
        </TripTimelineProvider>
      </VehicleSwitcherCardsBottomSheetProvider>
    </VehiclesMapViewProvider>
  </VehicleSwitcherCardsProvider>
)

const styles = StyleSheet.create({fill: {flex: 1}})
