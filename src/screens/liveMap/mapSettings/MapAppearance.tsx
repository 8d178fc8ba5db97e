import {useDispatch} from 'react-redux'

import {setPreferredTripMapType} from '@/state/map/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {MapTileButton} from './MapTileButton'
import {TileSection} from './TileSection'

export function MapAppearance() {
  const theme = useTheme()
  const dispatch = useDispatch()
  const chosen = useSelector(({map}: RootState) => map.preferredTripMapType)
  const appearances = [
    {type: 'standard', label: 'Road', picture: theme['map-settings/road-map']},
    {type: 'satellite', label: 'Satellite', picture: 'satellite-map'},
    {type: 'hybrid', label: 'Hybrid', picture: 'hybrid-map'},
  ] as const
  return (
    <TileSection title="Map Appearance">
      {appearances.map(({label, picture, type}) => (
        <MapTileButton
          key={type}
          isWide
          isOn={type === chosen}
          label={label}
          onPress={() => dispatch(setPreferredTripMapType(type))}
          picture={picture}
        />
      ))}
    </TileSection>
  )
}
