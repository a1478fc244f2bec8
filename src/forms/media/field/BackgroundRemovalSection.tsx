/*
 * Shows the button that opens the background removal screen for one photo field, handing over only
 * the field's name.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useMediaSelector } from '../store/mediaContexts'
import { fieldRoot, isBusy } from '../store/mediaSelectors'

export function BackgroundRemovalSection({ fieldName }: { fieldName: string }) {
  const navigation = useAppNavigation()
  // The field needs a photo of its own, but `isBusy` is asked about the whole state, not about
  // this field.
  const disabled = useMediaSelector(
    (state) => fieldRoot(state, fieldName).media.length === 0 || isBusy(state),
  )
  return (
    <Btn
      outlineBlue
      text="Remove Background"
      testID="goto-remove-background-button"
      disabled={disabled}
      onPress={() => navigation.navigate('BackgroundRemoval', { fieldName })}
    />
  )
}
