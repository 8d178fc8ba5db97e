import {TinyColor} from '@ctrl/tinycolor'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {makeMutable, type SharedValue, useDerivedValue} from 'react-native-reanimated'
import {useSelector} from 'react-redux'

import {ArcSlider} from '@/components/ArcSlider/ArcSlider'
import {ARC_STROKE_WIDTH} from '@/components/ArcSlider/arc'
import {useArcSliderWidth} from '@/components/ArcSlider/useArcSliderWidth'
import {Button} from '@/components/Button/Button'
import {useSharedState} from '@/components/Motion/useSharedState'
import {RectButton} from '@/components/Pressable/RectButton'
import {fitToScale} from '@/components/Slider/scale'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {showAlert} from '@/platform/dialogs/dialogs'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {readFigure, toWholeDistance} from '@/state/preferredUnits/formFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {useRequest} from '@/state/requests/useRequest'
import {saveSpeedBands} from '@/state/speedBands/actions'
import type {SpeedBands} from '@/state/speedBands/reducer'
import {DEFAULT_SPEED_BAND_COLOR} from '@/state/trips/actions'
import {useTheme} from '@/themes/useTheme'
import {BandLayer} from './BandLayer'
import {BandReadout} from './BandReadout'
import {getNextColor, limitsBetween, MOST_BANDS, nextSpeed} from './bandPlaces'

interface Band {
  color: string
  /** In the user's units. Fingers change it, and whoever needs it reads it as it is then. */
  speed: SharedValue<number>
  /** In miles per hour, as the form found it. */
  before?: number
}

interface SpeedBandsFormProps {
  vehicleId: string
  record: SpeedBands
  close: () => void
}

export function SpeedBandsForm({vehicleId, record, close}: SpeedBandsFormProps) {
  const theme = useTheme()
  const width = useArcSliderWidth()
  const userId = useSelector(getAuthorizedUserId)
  const [units] = useState(usePreferredUnits())
  const highest = toWholeDistance(120, units)
  const spacing = toWholeDistance(15, units)
  const unit = units.toPreferredUnit('MPH')

  const [bands, setBands] = useState<readonly Band[]>(() =>
    record.bands.map(({color, speed}) => ({
      color,
      speed: makeMutable(units.toPreferredDistance(speed)),
      before: speed,
    })),
  )
  const [selectedIndex, select] = useState(bands.length - 1)
  const selected = bands[selectedIndex]
  const color = selected?.color ?? DEFAULT_SPEED_BAND_COLOR

  const last = bands.at(-1)?.speed
  const hasRoom = useSharedState(
    useDerivedValue(() => last === undefined || last.get() <= highest - 1),
  )

  const {send, isSending} = useRequest('speedBands', {
    onSuccess: close,
    onError: () => showAlert('Oops', 'Unable to save. Please try again.'),
  })
  const save = () => {
    const {_id, __v} = record
    const stored = bands.map(({before, color, speed}) => ({
      color,
      speed: readFigure(speed.get(), {
        before,
        show: units.toPreferredDistance,
        store: units.fromPreferredDistance,
      }),
    }))
    send(saveSpeedBands({vehicleId, userId, _id, __v, bands: stored}))
  }
  useTopBarButton({
    id: 'speedBandsSaveButton',
    text: 'Save',
    state: isSending ? 'busy' : 'enabled',
    onPress: save,
  })

  const add = () => {
    const speed = nextSpeed(last?.get(), {highest, spacing})
    if (speed === null) return
    setBands([...bands, {color: getNextColor(bands), speed: makeMutable(speed)}])
    select(bands.length)
  }
  const remove = () => {
    setBands(bands.filter(band => band !== selected))
    select(bands.length - 2)
  }
  const step = (by: 1 | -1) => {
    const [previous, next] = [bands[selectedIndex - 1], bands[selectedIndex + 1]]
    const range = limitsBetween(previous?.speed.get(), next?.speed.get(), highest)
    selected?.speed.set(fitToScale(selected.speed.get() + by, {range}))
  }
  const openColor = () => {
    const paint = (color: string) =>
      setBands(bands.map(band => (band === selected ? {...band, color} : band)))
    ThrottleNavigation.showModal({
      stack: {
        id: 'SpeedBandsCustomColorStack',
        children: [screen('SpeedBandsCustomColorScreen', {color, onSubmit: paint})],
      },
    })
  }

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
            highest={highest}
            onSelect={() => select(index)}
          />
        ))}
      </ArcSlider>
      <BandReadout
        color={color}
        speed={selected?.speed}
        unit={unit}
        onStep={step}
        style={{width: width - 2 * ARC_STROKE_WIDTH, marginTop: -width / 5}}
      />
      <View style={styles.buttons}>
        <Button disabled={!selected} onPress={remove} style={styles.button}>
          Remove Band
        </Button>
        <Button
          disabled={bands.length >= MOST_BANDS || !hasRoom}
          onPress={add}
          style={styles.button}
        >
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
