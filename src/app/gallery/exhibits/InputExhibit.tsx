import {useState} from 'react'
import {View} from 'react-native'

import {LabelWithRequiredIndicator} from '@/components/Form/LabelWithRequiredIndicator'
import {CurrencyInput} from '@/components/NumberInput/CurrencyInput'
import {RightAlignedIntegerInput} from '@/components/NumberInput/IntegerInput'
import {PhoneNumberTextInput} from '@/components/PhoneNumberInput/PhoneNumberTextInput'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {PasswordInput} from '@/components/TextInput/PasswordInput'
import {RightAlignedTextInput} from '@/components/TextInput/RightAlignedTextInput'
import {TextInput} from '@/components/TextInput/TextInput'

export function InputExhibit() {
  const [name, setName] = useState('Red Truck')
  const [odometer, setOdometer] = useState<number | ''>(12345)
  const [cents, setCents] = useState(150000)
  const [phone, setPhone] = useState('')
  const [password, setPassword] = useState('correct horse')
  return (
    <View style={{gap: 12}}>
      <TextInput placeholder="Email" accessibilityLabel="Email" />
      <PasswordInput accessibilityLabel="Password" value={password} onChangeText={setPassword} />
      <PhoneNumberTextInput placeholder="Mobile Number" value={phone} onChangeText={setPhone} />
      <TableView style={{marginHorizontal: -20}}>
        <TableViewCell>
          <LabelWithRequiredIndicator>Nickname</LabelWithRequiredIndicator>
          <RightAlignedTextInput
            placeholder="Not Provided"
            value={name}
            onChangeText={setName}
            style={{flex: 1}}
          />
        </TableViewCell>
        <TableViewCell>
          <LabelText>License Plate</LabelText>
          <RightAlignedTextInput placeholder="Not Provided" style={{flex: 1}} />
        </TableViewCell>
        <TableViewCell>
          <LabelText>Odometer</LabelText>
          <RightAlignedIntegerInput value={odometer} onChangeText={setOdometer} style={{flex: 1}} />
        </TableViewCell>
        <TableViewCell>
          <LabelText>Cost of Service</LabelText>
          <CurrencyInput value={cents} onValueChange={setCents} style={{flex: 1}} />
        </TableViewCell>
        <TableViewCell>
          <PasswordInput placeholder="New Password" style={{flex: 1}} />
        </TableViewCell>
        <TableViewCell>
          <TextInput
            multiline
            placeholder="Notes"
            accessibilityHint="Enter service notes"
            style={{flex: 1, height: 100, paddingVertical: 15, textAlignVertical: 'top'}}
          />
        </TableViewCell>
      </TableView>
    </View>
  )
}
