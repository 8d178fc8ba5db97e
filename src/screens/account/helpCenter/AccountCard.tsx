import {StyleSheet, View} from 'react-native'

import {SingleLineText} from '@/components/Text/SingleLineText'
import {Icon} from '@/icons/Icon'
import {selectUserAccount} from '@/state/user/selectors'
import {useFreshAccount} from '@/state/user/useFreshAccount'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {PressableRow, RowSubtitle} from './MenuRow'
import {MenuSection} from './MenuSection'
import {openFromMenu} from './openFromMenu'

/** The signed-in user. A press opens his profile. */
export function AccountCard() {
  const theme = useTheme()
  useFreshAccount()
  const {fullName, email} = useSelector(selectUserAccount) ?? {}
  const color = theme['icon/side-menu']
  return (
    <MenuSection>
      <PressableRow
        icon={
          <View style={[styles.badge, {borderColor: color}]}>
            <Icon name="person" size={16} color={color} />
          </View>
        }
        onPress={() => openFromMenu('AccountScreen')}
      >
        {/* The name is a blank when the sign-in provider does not share it. */}
        {fullName?.trim() && (
          <SingleLineText style={{fontFamily: fonts.helveticaNowBold}}>{fullName}</SingleLineText>
        )}
        {email && <SingleLineText>{email}</SingleLineText>}
        <RowSubtitle>Profile, Email, Password, Security</RowSubtitle>
      </PressableRow>
    </MenuSection>
  )
}

const styles = StyleSheet.create({
  badge: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 15,
  },
})
