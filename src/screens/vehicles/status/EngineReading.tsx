import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import type {Vehicle} from '@/state/vehicles/vehicle'
import type {TroubleCode} from '@/state/vehicles/vehicleDocument'
import {useTheme} from '@/themes/useTheme'

import {PartDisc} from './PartDisc'
import {VehicleStatInfo} from './VehicleStatInfo'

export const EngineReading = ({vehicle: {qualifiedDtcList: codes}}: {vehicle: Vehicle}) =>
  codes.length > 0 ? (
    <View style={styles.codes}>
      {codes.map((code, index) => (
        <TroubleCodeCard key={index} {...code} />
      ))}
    </View>
  ) : (
    <View style={styles.reading}>
      <VehicleStatInfo
        Icon={<PartDisc icon="engine" color="generic/green" />}
        title="All Good!"
        subtitle={'No trouble codes were found.\nYouʼre good to go!'}
      />
    </View>
  )

function TroubleCodeCard({code, name = []}: TroubleCode) {
  const theme = useTheme()
  return (
    <View style={[styles.card, {backgroundColor: theme['surface/cell']}]}>
      <Icon name="engine" size={50} color={theme['generic/amber']} />
      <Text selectable style={styles.texts}>
        <Text style={styles.code}>{code || 'Unknown code'}</Text>
        {name.length > 0 && `\n${name.join(', ')}`}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  reading: {alignItems: 'center'},
  codes: {flexGrow: 1, alignSelf: 'stretch', gap: 10, paddingHorizontal: 15},
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    padding: 15,
    borderRadius: 10,
    boxShadow: '0 1px 4px #00000026',
  },
  texts: {flex: 1, lineHeight: 20},
  code: {fontSize: 20, lineHeight: 26},
})
