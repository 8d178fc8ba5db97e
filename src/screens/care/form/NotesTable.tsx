import {type RefObject, useEffect, useRef} from 'react'
import {Keyboard, type ScrollViewInstance, StyleSheet, View} from 'react-native'

import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

interface NotesTableProps extends TextInputProps {
  /** The enclosing scroll view, which scrolls the notes above the keyboard. */
  page: RefObject<ScrollViewInstance | null>
}

/** The field for notes. */
export function NotesTable({onBlur, page, ...props}: NotesTableProps) {
  const top = useRef(0)
  const isFocused = useRef(false)
  useEffect(() => {
    // Until then, the page has no room to scroll that far.
    const opening = Keyboard.addListener('keyboardDidShow', () => {
      if (isFocused.current) page.current?.scrollTo({y: top.current, animated: true})
    })
    return () => opening.remove()
  }, [page])
  return (
    <View onLayout={({nativeEvent}) => (top.current = nativeEvent.layout.y)}>
      <TableViewHeading>Additional Notes</TableViewHeading>
      <TableView>
        <TableViewCell>
          <TextInput
            multiline
            accessibilityLabel="Text input field"
            {...props}
            onFocus={() => {
              isFocused.current = true
              // The keyboard may already be open for another field.
              page.current?.scrollTo({y: top.current, animated: true})
            }}
            onBlur={event => {
              isFocused.current = false
              onBlur?.(event)
            }}
            style={styles.notes}
          />
        </TableViewCell>
      </TableView>
    </View>
  )
}

const styles = StyleSheet.create({
  notes: {flex: 1, height: 200, paddingVertical: 15, textAlignVertical: 'top'},
})
