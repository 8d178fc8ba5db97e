import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {DeleteButton} from '@/components/Button/DeleteButton'
import {Page} from '@/components/Layout/Page'
import {Text} from '@/components/Text/Text'

interface PersonPageProps {
  name: string
  detail: string
  /** The label of the button that removes the person. */
  removal: string
  /** Whether a request is running, so that presses are blocked. */
  isBusy: boolean
  onRemove: () => void
  children?: ReactNode
}

/** A user or an invited person. */
export function PersonPage({children, detail, isBusy, name, onRemove, removal}: PersonPageProps) {
  return (
    <Page contentContainerStyle={styles.page}>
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
    </Page>
  )
}

const styles = StyleSheet.create({
  page: {flexGrow: 1, gap: 25, paddingTop: 25, paddingBottom: 20},
  person: {gap: 6, paddingHorizontal: 15},
  name: {fontSize: 18, textAlign: 'center'},
  detail: {textAlign: 'center'},
  removal: {marginTop: 'auto'},
})
