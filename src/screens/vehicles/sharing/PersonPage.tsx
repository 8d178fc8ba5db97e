import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'

import {DeleteButton} from '@/components/Button/DeleteButton'
import {Text} from '@/components/Text/Text'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

interface PersonPageProps {
  name: string
  detail: string
  /** What the button at the end does. */
  removal: string
  /** What the user has asked for is under way: he would press in vain. */
  isBusy: boolean
  onRemove: () => void
  children?: ReactNode
}

/** Somebody who has the vehicle, or is to have it. */
export function PersonPage({children, detail, isBusy, name, onRemove, removal}: PersonPageProps) {
  const {bottom} = useSafeAreaInsets()
  return (
    <ScrollView contentContainerStyle={[styles.page, {paddingBottom: bottom + 20}]}>
      <View style={styles.person}>
        <Text role="heading" style={styles.name}>
          {name}
        </Text>
        <Text style={styles.detail}>{detail}</Text>
      </View>
      {children}
      <View style={styles.removal}>
        <DeleteButton disabled={isBusy} onPress={onRemove}>
          {removal}
        </DeleteButton>
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: {flexGrow: 1, gap: 25, paddingTop: 25},
  person: {gap: 6, paddingHorizontal: 15},
  name: {fontSize: 18, textAlign: 'center'},
  detail: {textAlign: 'center'},
  removal: {marginTop: 'auto'},
})
