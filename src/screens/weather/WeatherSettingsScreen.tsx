import {createNotificationRuleScreen} from '@/components/NotificationRules/createNotificationRuleScreen'
import {switchRules} from '@/components/NotificationRules/switchRules'

export const WeatherSettingsScreen = createNotificationRuleScreen('WeatherSettingsScreen', {
  ...switchRules({rule: 'weather', label: 'Push Notifications'}),
  title: 'NWS',
  buttons: 'weatherSettings',
  explanation:
    'Receive a severe weather alert when the vehicle is in an area where there is severe weather.',
  layout: 'switch',
  article: {
    url: '/en/articles/9719025-weather-alert-notifications',
    text: 'Learn more about Weather Alerts',
  },
})
