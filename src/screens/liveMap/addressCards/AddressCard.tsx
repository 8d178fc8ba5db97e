import {type ReactNode, useRef} from 'react'
import {StyleSheet, View} from 'react-native'

import {
  type BottomCardSheetHandle,
  BottomCardSheetOverlay,
} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {useMapApplications} from '@/components/MapApplications/useMapApplications'
import {RectButton} from '@/components/Pressable/RectButton'
import {Header} from '@/components/Sheet/Header'
import {ItemSeparator} from '@/components/TableView/ItemSeparator'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {copyText} from '@/platform/clipboard/clipboard'
import {showAlert} from '@/platform/dialogs/dialogs'
import {Logger} from '@/platform/logger/Logger'
import type {MapPlace} from '@/platform/mapApplications/mapApplications.types'
import {shareText} from '@/platform/share/share'
import {type TextHeight, useTextHeight} from '@/platform/text/textHeight'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useTheme} from '@/themes/useTheme'

export const ADDRESS_HEIGHT: TextHeight = {lines: 60, room: 40}
const ROW_HEIGHT = 60

export interface AddressCardProps extends MapPlace {
  title: string
  /** Replaces the address, which is the default. */
  subtitle?: ReactNode
  /** Without an address, the actions are disabled. */
  address?: string | null
  heading?: number
}

/** Shows an address, with buttons to open it elsewhere. */
export function AddressCard({
  title,
  address,
  subtitle = address,
  latitude,
  longitude,
  source,
  heading,
}: AddressCardProps) {
  const card = useRef<BottomCardSheetHandle>(null)
  const {bottom} = useSafeAreaInsets()
  const headerHeight = useTextHeight(ADDRESS_HEIGHT)
  const applications = useMapApplications({latitude, longitude, source})
  const dismiss = (callback?: () => void) => card.current?.dismiss(callback)

  const rowCount = applications.length + 3
  const isKnown = Boolean(address)
  return (
    <BottomCardSheetOverlay
      ref={card}
      name={title}
      height={headerHeight + rowCount * ROW_HEIGHT + bottom}
      style={{paddingBottom: bottom}}
    >
      <Header
        title={title}
        subtitle={subtitle}
        onClosePress={() => dismiss()}
        style={{height: headerHeight}}
      />
      {applications.map(({name, open}) => (
        <Row
          key={name}
          label={`Open in ${name}`}
          isEnabled={isKnown}
          onPress={() => void open().catch(Logger.error)}
        />
      ))}
      <Row
        label="Neighborhood View"
        isEnabled={isKnown}
        onPress={() => dismiss(() => showNeighborhood({latitude, longitude, heading}, address!))}
      />
      <Row
        label="Copy Location"
        isEnabled={isKnown}
        onPress={() => {
          copyText(address!).catch(Logger.error)
          dismiss()
        }}
      />
      <Row
        label="Share Location"
        isEnabled={isKnown}
        onPress={() => dismiss(() => void share(address!))}
      />
    </BottomCardSheetOverlay>
  )
}
AddressCard.navigationOptions = BottomCardSheetOverlay.navigationOptions

interface RowProps {
  label: string
  isEnabled: boolean
  onPress: () => void
}

function Row({label, isEnabled, onPress}: RowProps) {
  const theme = useTheme()
  return (
    <View style={styles.row}>
      <ItemSeparator />
      <RectButton disabled={!isEnabled} onPress={onPress} style={styles.button}>
        <Text style={[styles.label, {color: theme[isEnabled ? 'text/link' : 'text/inactive']}]}>
          {label}
        </Text>
      </RectButton>
    </View>
  )
}

function showNeighborhood(
  props: {latitude: number; longitude: number; heading: number | undefined},
  address: string,
) {
  const options = {topBar: {title: {text: address}}}
  ThrottleNavigation.showModal({
    stack: {
      id: 'NeighborhoodViewScreenStack',
      children: [screen('NeighborhoodViewScreen', props, options)],
    },
  })
}

async function share(address: string) {
  try {
    await shareText(address)
  } catch {
    showAlert('Oops!', 'Something went wrong while trying to share this address.')
  }
}

const styles = StyleSheet.create({
  row: {height: ROW_HEIGHT},
  button: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  label: {fontSize: 17},
})
