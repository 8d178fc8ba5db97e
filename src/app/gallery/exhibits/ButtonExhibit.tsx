import {useState} from 'react'
import {View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {Checkbox} from '@/components/Checkbox/Checkbox'
import {CircleCheckbox} from '@/components/Checkbox/CircleCheckbox'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Switch} from '@/components/Switch/Switch'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

export function ButtonExhibit() {
  const theme = useTheme()
  const [isOn, setIsOn] = useState(true)
  const outlined = {
    backgroundColor: 'transparent',
    borderWidth: 1,
    borderColor: theme['button/secondary'],
    color: theme['button/secondary-text'],
  }
  return (
    <View style={{gap: 12}}>
      <Button onPress={() => setIsOn(!isOn)}>Sign In</Button>
      <Button disabled>Disabled</Button>
      <Button loading>Saving</Button>
      <Button style={outlined}>Outlined</Button>
      <View style={{flexDirection: 'row', gap: 12}}>
        <Button style={{flex: 1, borderRadius: 24}}>Add Renewals</Button>
        <Button as={BorderlessButton} aria-label="Share" style={{width: 48}}>
          <Icon name="share" color={theme['generic/white']} />
        </Button>
      </View>
      <View style={{flexDirection: 'row', justifyContent: 'space-between'}}>
        <TextButton>Reset Password</TextButton>
        <TextButton loading>Enable All</TextButton>
        <TextButton style={{color: theme['generic/red']}}>Delete</TextButton>
      </View>
      <Checkbox isChecked={isOn} label="Set up Touch ID" onPress={() => setIsOn(!isOn)} />
      <Checkbox isChecked={!isOn} label="Remember me" onPress={() => setIsOn(!isOn)} />
      <View style={{flexDirection: 'row', gap: 12, alignItems: 'center'}}>
        <CircleCheckbox selected={isOn} />
        <CircleCheckbox selected={!isOn} />
        <Switch accessibilityLabel="First" value={isOn} onValueChange={setIsOn} />
        <Switch accessibilityLabel="Second" value={!isOn} onValueChange={on => setIsOn(!on)} />
        <Switch accessibilityLabel="Third" value disabled />
      </View>
    </View>
  )
}
