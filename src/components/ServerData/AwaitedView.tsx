import {StyleSheet, View, type ViewProps} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import type {Fetch} from '@/state/requests/useFetchWhile'
import {fonts} from '@/themes/fontFamilies'

export interface AwaitedViewProps extends ViewProps {
  /** The name of the data within a sentence: "the care plan". */
  name: string
  /** Without it, the view shows a spinner. */
  fetch?: Pick<Fetch, 'status' | 'retry'>
  /** Also shows the name while loading, if the rest of the screen does not say what is loading. */
  isNamed?: boolean
  /** Says that the data no longer exists, instead of a failure that the user could repeat. */
  gone?: string | false
}

/** Shown in place of data: a spinner, or a failure message with a button to try again, unless the data is gone. */
export const AwaitedView = ({
  name,
  fetch,
  isNamed = false,
  gone = false,
  style,
  ...props
}: AwaitedViewProps) => (
  <View {...props} style={[styles.area, style]}>
    {gone ? (
      <FailureText>{gone}</FailureText>
    ) : fetch && fetch.status !== 'loading' ? (
      <>
        <FailureText>{`${name.charAt(0).toUpperCase()}${name.slice(1)} could not be loaded.`}</FailureText>
        <Button onPress={fetch.retry} style={styles.button}>
          Try Again
        </Button>
      </>
    ) : (
      <>
        <ActivityIndicator size="large" aria-label={`Loading ${name}`} />
        {isNamed && <Text>Loading {name}</Text>}
      </>
    )}
  </View>
)

const FailureText = ({children}: {children: string}) => (
  <Text role="alert" style={styles.title}>
    {children}
  </Text>
)

const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    gap: 10,
  },
  // As wide as the buttons of empty screens.
  button: {width: '100%', maxWidth: 340},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18, textAlign: 'center'},
})
