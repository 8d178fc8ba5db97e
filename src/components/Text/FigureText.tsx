import {PlatformText} from '@/platform/text/PlatformText'
import {fonts} from '@/themes/fontFamilies'

import {Text, type TextProps} from './Text'

/** A number that is a word of its own, which the one in "km/100l" is not. */
const NUMBER = /((?<!\S)\d[\d.,]*%?(?!\S))/

/** "1 hr 5 min": the numbers stand out from their units. */
export const FigureText = ({children, ...props}: TextProps & {children: string}) => (
  <Text {...props}>
    {children.split(NUMBER).map((part, index) =>
      index % 2 === 0 ? (
        part
      ) : (
        <PlatformText key={index} style={{fontFamily: fonts.helveticaNowBold}}>
          {part}
        </PlatformText>
      ),
    )}
  </Text>
)
