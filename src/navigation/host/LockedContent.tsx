import {useEffect} from 'react'
import {Keyboard, StyleSheet, View} from 'react-native'

/** Lies over a screen's content, and takes all touches. */
export function LockedContent() {
  useEffect(() => Keyboard.dismiss(), [])
  return <View collapsable={false} style={[StyleSheet.absoluteFill, styles.cover]} />
}

// Android lets touches through a view without any colour.
const styles = StyleSheet.create({cover: {backgroundColor: '#00000001'}})
