import {type RefObject, useRef} from 'react'
import {type ScrollView, StyleSheet, View} from 'react-native'

import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

interface NotesTableProps extends TextInputProps {
  /** The enclosing scroll view, which scrolls the notes above the keyboard. */
  page: RefObject<ScrollView | null>
}

/** The field for notes. */
export function NotesTable({page, ...props}: NotesTableProps) {
  const top = useRef(0)
  return (
    <View onLayout={({nativeEvent}) => (top.current = nativeEvent.layout.y)}>
      <TableViewHeading>Additional Notes</TableViewHeading>
      <TableView>
        <TableViewCell>
          <TextInput
            multiline
            accessibilityLabel="Text input field"
            {...props}
            onFocus={() => page.current?.scrollTo({y: top.current, animated: true})}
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
