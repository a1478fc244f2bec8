/*
 * Compares a marketplace's own photos with the general ones and shows a note only while they
 * differ. Both lists are read from the form values by field name, not from the media store.
 * Pressing the x copies the general list over the marketplace's own, which makes the two equal
 * again and so removes the note.
 */
import { cloneDeep, isEqual } from 'es-toolkit'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors } from '#/components/theme'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'

interface Props {
  name: string
  /**
   * Name of the form field that holds the general photos, used both for the comparison and as the
   * source of the revert.
   */
  overrideSource: string
  marketplaceID?: string
}

/** Says that a marketplace's photos are no longer the general ones, and offers the way back. */
export function OverrideNote({ name, overrideSource, marketplaceID }: Props) {
  const own = useFieldValue(name)
  const general = useFieldValue(overrideSource)
  const writeField = useWriteField()
  // The comparison is by content, so two separate lists with equal entries count as unchanged. The
  // revert writes a deep copy, so that the two fields do not share objects and a change inside one
  // cannot reach the other.
  if (isEqual(own, general)) return null

  return (
    <Container
      horizontal
      alignItems="flex-start"
      gap="x3"
      padding="x3"
      borderRadius={borderRadius.strong}
      backgroundColor={colors.blueLightPlus3}
    >
      <Container fill gap="x1">
        <Txt color={colors.blue}>
          <Txt bold>Note:</Txt> Any changes made to your photos will only apply to your{' '}
          <Txt bold>{marketplaceNames(marketplaceID)} listing.</Txt>
        </Txt>
        <Txt color={colors.blue}>To change your photos on all marketplaces, go to the Tralix Form.</Txt>
      </Container>
      <Icon
        name="x"
        size={16}
        color={colors.blue}
        accessibilityLabel="Revert Button"
        onPress={() => writeField(name, cloneDeep(general))}
      />
    </Container>
  )
}
