import {FormField} from '@/components/Form/FormField'
import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

interface VehicleTextFieldProps extends TextInputProps {
  /** What the text tells of the vehicle. */
  label: string
  error?: string
}

/** Takes what the service cannot know of a vehicle, such as its name. */
export const VehicleTextField = ({label, error, ...props}: VehicleTextFieldProps) => (
  <FormField label={label} error={error}>
    <TextInput
      accessibilityLabel="Text input field"
      accessibilityHint={`Enter vehicle ${label.toLowerCase()}`}
      placeholder={label}
      autoCorrect={false}
      {...props}
    />
  </FormField>
)
