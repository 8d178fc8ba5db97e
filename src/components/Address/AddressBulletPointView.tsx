import {View, type ViewProps} from 'react-native'

interface AddressBulletPointViewProps extends ViewProps {
  color: string
  size?: number
  /** For a trip that is still in progress. */
  hollow?: boolean
}

/** Marks where a trip began or ended. */
export const AddressBulletPointView = ({
  color,
  size = 14,
  hollow = false,
  style,
  ...props
}: AddressBulletPointViewProps) => (
  <View
    {...props}
    style={[
      {
        width: size,
        height: size,
        borderRadius: size / 2,
        boxShadow: '0 1px 2px #00000033',
      },
      hollow ? {borderWidth: 2, borderColor: color} : {backgroundColor: color},
      style,
    ]}
  />
)
