import {useRef, useState} from 'react'
import {View, type ViewInstance} from 'react-native'

import {ActionMenu} from '@/components/ActionSheet/ActionMenu'
import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {TextButton} from '@/components/Button/TextButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

export function DialogExhibit() {
  const theme = useTheme()
  const button = useRef<ViewInstance>(null)
  const showActionSheet = useActionSheet()
  const [chosen, setChosen] = useState('nothing')
  const option = (title: string) => ({title, onPress: () => setChosen(title)})
  const options = [option('Tag'), {...option('Delete'), isDestructive: true}]
  return (
    <View style={{gap: 12, alignItems: 'flex-start'}}>
      <Text>Chosen: {chosen}</Text>
      <TextButton
        ref={button}
        onPress={() =>
          showActionSheet({
            title: 'September 4, 2026',
            message: '8:30 PM to 9:05 PM',
            options,
            anchor: button,
          })
        }
      >
        Open an action sheet
      </TextButton>
      <ActionMenu label="Trip options" title="Trip" items={options}>
        <Icon name="more" color={theme['text/body']} />
      </ActionMenu>
    </View>
  )
}
