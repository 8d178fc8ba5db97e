import {StyleSheet} from 'react-native'

import {ColorPickerWithSample} from '@/components/ColorPicker/ColorPicker'
import {usePickedColor} from '@/components/ColorPicker/usePickedColor'
import {Page} from '@/components/Layout/Page'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {defaultSpeedBandsColors} from './bandColors'

/** Selects any colour for a speed band. */
export function SpeedBandsCustomColorScreen() {
  const {color, onSubmit} = useGlobalNavigationProps('SpeedBandsCustomColorScreen')
  const picked = usePickedColor(color)
  const close = useClose('modal')
  useTopBarButton({
    id: 'speedBandsCustomColorScreenSaveButton',
    text: 'Apply',
    state: 'enabled',
    onPress() {
      onSubmit(picked.readHex())
      close()
    },
  })
  return (
    <Page contentContainerStyle={styles.screen}>
      <TableViewHeading>Color</TableViewHeading>
      <TableView>
        <TableViewCell style={styles.cell}>
          <ColorPickerWithSample color={picked} swatches={defaultSpeedBandsColors} />
        </TableViewCell>
      </TableView>
    </Page>
  )
}
SpeedBandsCustomColorScreen.navigationOptions = {
  topBar: {
    title: {text: 'Custom Color'},
    leftButtons: [cancelButton('speedBandsCustomColorScreenCancelButton')],
  },
}

const styles = StyleSheet.create({
  screen: {paddingVertical: 20},
  cell: {justifyContent: 'center', paddingVertical: 20},
})
