import {TinyColor} from '@ctrl/tinycolor'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {ArcSlider} from '@/components/ArcSlider/ArcSlider'
import {ARC_STROKE_WIDTH} from '@/components/ArcSlider/arc'
import {useArcSliderWidth} from '@/components/ArcSlider/useArcSliderWidth'
import {Button} from '@/components/Button/Button'
import type {Edited} from '@/components/Form/EditedRecord'
import {showNotSaved} from '@/components/Form/showNotSaved'
import {useRecordSave} from '@/components/Form/useRecordSave'
import {RectButton} from '@/components/Pressable/RectButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {saveSpeedBands} from '@/state/speedBands/actions'
import type {SpeedBands} from '@/state/speedBands/reducer'
import {DEFAULT_SPEED_BAND_COLOR} from '@/state/trips/trip'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {BandLayer} from './BandLayer'
import {BandReadout} from './BandReadout'
import {useBands} from './useBands'

interface SpeedBandsFormProps {
  vehicleId: string
  edited: Edited<SpeedBands>
  close: () => void
}

export function SpeedBandsForm({vehicleId, edited, close}: SpeedBandsFormProps) {
  const theme = useTheme()
  const width = useArcSliderWidth()
  const userId = useSelector(getAuthorizedUserId)
  const [units] = useState(usePreferredUnits())
  const unit = units.toPreferredUnit('MPH')
  const {bands, selected, ...form} = useBands(edited.record.bands, units)
  const color = selected?.color ?? DEFAULT_SPEED_BAND_COLOR

  const {save, isSaving} = useRecordSave({
    edited,
    isChanged: form.isChanged,
    toValues: (record?: SpeedBands) => ({bands: record?.bands ?? []}),
    toRequest: ({bands}, record) => saveSpeedBands({...record, vehicleId, userId, bands}),
    onSuccess: close,
    onFailure: error => error && showNotSaved(),
  })
  useTopBarButton({
    id: 'speedBandsSaveButton',
    text: 'Save',
    state: isSaving ? 'busy' : 'enabled',
    onPress: () => save({before: {bands: edited.record.bands}, after: {bands: form.read()}}),
  })
  const openColor = () =>
    ThrottleNavigation.showModal({
      stack: {
        id: 'SpeedBandsCustomColorStack',
        children: [screen('SpeedBandsCustomColorScreen', {color, onSubmit: form.paint})],
      },
    })

  return (
    <>
      <ArcSlider width={width} trackColor={DEFAULT_SPEED_BAND_COLOR}>
        {bands.map((band, index) => (
          <BandLayer
            key={index}
            {...band}
            label={`Band ${index + 1}`}
            unit={unit}
            previous={bands[index - 1]?.speed}
            next={bands[index + 1]?.speed}
            highest={form.highest}
            onSelect={() => form.select(index)}
          />
        ))}
      </ArcSlider>
      <BandReadout
        color={color}
        speed={selected?.speed}
        unit={unit}
        onStep={form.step}
        style={{width: width - 2 * ARC_STROKE_WIDTH, marginTop: -width / 5}}
      />
      <View style={styles.buttons}>
        <Button
          // Each press removes another band, and the second of two taps must not.
          id={`remove-one-of-${bands.length}`}
          disabled={!selected}
          onPress={form.remove}
          style={styles.button}
        >
          Remove Band
        </Button>
        <Button disabled={!form.canAdd} onPress={form.add} style={styles.button}>
          Add New Band
        </Button>
      </View>
      {selected && (
        <RectButton
          aria-label="Color of the band"
          onPress={openColor}
          style={[styles.swatch, {backgroundColor: color, borderColor: theme['generic/white']}]}
        >
          <Icon
            name="pencil"
            color={theme[new TinyColor(color).isLight() ? 'generic/black' : 'generic/white']}
          />
        </RectButton>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    alignSelf: 'center',
    gap: 15,
    width: '100%',
    maxWidth: 430,
    marginTop: 25,
    paddingHorizontal: 15,
  },
  button: {flex: 1, textTransform: 'uppercase'},
  swatch: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 125,
    height: 75,
    marginTop: 25,
    borderWidth: 5,
    borderRadius: 10,
  },
})
