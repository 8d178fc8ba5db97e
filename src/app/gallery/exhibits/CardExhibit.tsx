import {View} from 'react-native'

import {ApiNoticeBannerCard} from '@/components/ApiNoticeBannerCard/ApiNoticeBannerCard'
import {
  InfoCard,
  InfoCardDivider,
  InfoCardLabelText,
  InfoCardValueText,
} from '@/components/InfoCard/InfoCard'
import {ImpactDetectionBanner} from '@/components/MessageBanner/ImpactDetectionBanner'
import {PaymentFailureBanner} from '@/components/MessageBanner/PaymentFailureBanner'
import {NotificationRuleRow} from '@/components/NotificationRules/NotificationRuleRow'
import {pluralizeByCount} from '@/platform/text/pluralizeByCount'

const impact = {
  _id: '1',
  viewed: false,
  createdAt: '2026-09-04T20:30:00Z',
  content: {title: 'Possible Impact', payload: 'The red truck may have been in an accident.'},
}
const payment = {
  ...impact,
  content: {title: 'Payment Failed', payload: 'We were unable to charge your card.'},
  meta: {nextPaymentAttempt: 1_788_600_000, card: {brand: 'Visa', last4: '4242'}},
}
const notice = {
  id: '1',
  subject: 'Delayed locations',
  link: 'https://status.example.com',
  updated_at: '2026-09-04T20:30:00Z',
  updates: [{content: 'Some vehicles report later than usual. We are looking into it.'}],
}
const habits = {'Hard Braking': 1, 'Rapid Acceleration': 3}
const nothing = () => {}

export function CardExhibit() {
  return (
    <View style={{gap: 16}}>
      <ImpactDetectionBanner message={impact} onPress={nothing} onDismiss={nothing} />
      <ImpactDetectionBanner message={impact} onPress={nothing} />
      <PaymentFailureBanner message={payment} onPress={nothing} onDismiss={nothing} />
      <ApiNoticeBannerCard notice={notice} onPress={nothing} />
      <NotificationRuleRow
        title="Hard Braking"
        value="Moderate"
        enabled
        icon="hardBraking"
        onPress={nothing}
      />
      <InfoCard title="Habits" style={{margin: 0}}>
        {Object.entries(habits).map(([habit, count], index) => (
          <View key={habit}>
            {index > 0 && <InfoCardDivider />}
            <View
              style={{flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 12}}
            >
              <InfoCardLabelText>{habit}</InfoCardLabelText>
              <InfoCardLabelText>
                <InfoCardValueText>{count} </InfoCardValueText>
                {pluralizeByCount(count)('time')}
              </InfoCardLabelText>
            </View>
          </View>
        ))}
      </InfoCard>
    </View>
  )
}
