import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {displayHelpCenter, displayMessenger} from '@/state/intercom/actions'
import {useTheme} from '@/themes/useTheme'

import {MenuIcon} from './MenuIcon'
import {MenuRow, rowStyles} from './MenuRow'
import {MenuSection} from './MenuSection'

export function SupportSection() {
  const dispatch = useDispatch()
  return (
    <MenuSection title="Support">
      <MenuRow
        icon={<MenuIcon name="chat" />}
        title="Need Help?"
        subtitle="We're a team of actual humans!"
        onPress={() => dispatch(displayMessenger())}
      />
      <MenuRow
        icon={<MenuIcon name="heart" />}
        title="We Listen"
        subtitle="Feedback, Comments"
        onPress={() => ThrottleNavigation.showOverlay(screen('BugReportingBottomCardSheetOverlay'))}
      />
      <ArticlesRow onPress={() => dispatch(displayHelpCenter())} />
    </MenuSection>
  )
}

/** Looks like a search field, but a press opens the help centre, which has one. */
function ArticlesRow({onPress}: {onPress: () => void}) {
  const theme = useTheme()
  return (
    <View style={[rowStyles.row, styles.articles, {backgroundColor: theme['surface/card']}]}>
      <View style={rowStyles.icon}>
        <MenuIcon name="book" />
      </View>
      <View style={rowStyles.texts}>
        <Text>Articles, Tips, Tutorials</Text>
        <BorderlessButton
          onPress={onPress}
          style={[
            styles.field,
            {backgroundColor: theme['surface/input'], borderColor: theme['border/primary']},
          ]}
        >
          <Text style={{flex: 1, color: theme['text/body-2']}}>Search Help Center...</Text>
          <Icon name="search" size={20} color={theme['icon/alerts']} />
        </BorderlessButton>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  articles: {alignItems: 'flex-start'},
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginTop: 10,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    opacity: 0.7,
  },
})
