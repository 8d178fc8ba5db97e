import {FormField} from '@/components/Form/FormField'
import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

interface VehicleTextFieldProps extends TextInputProps {
  /** The name of the detail. */
  label: string
  error?: string
}

/** An input for a detail that only the user knows, such as the nickname. */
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
