import {PlatformText} from '@/platform/text/PlatformText'
import {fonts} from '@/themes/fontFamilies'

import {Text, type TextProps} from './Text'

/** A separate number, unlike the one in "km/100l". */
const NUMBER = /((?<!\S)\d[\d.,]*%?(?!\S))/

/** Emphasises numbers over their units, as in "1 hr 5 min". */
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
