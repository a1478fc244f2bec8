/*
 * Builds the row and the full-screen editor of a form field that holds a list of words. The rules
 * are fixed when the field is created and the marketplace comes with each entry, so one field
 * serves them all. The row rewrites an untidy stored value as a list, while the editor's notes
 * only read it. Both draw their chips by the same limit and refusal, which grey a word out but do
 * not remove it.
 */
import { isEqual } from 'es-toolkit'
import { useEffect } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { normalizeTags } from '#/core/forms/tags'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { DropdownField } from '#/forms/fields/dropdown/DropdownField'
import type { RenderOption } from '#/forms/fields/dropdown/DropdownOption'
import { DropdownList } from '#/forms/fields/dropdown/list/DropdownList'
import { Option } from '#/forms/fields/dropdown/Option'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteTidied } from '#/forms/values/useWriteDerived'
import type { MarketplaceOrGeneral } from '#/model/marketplaces/marketplaces'

interface WordsFieldProps extends FieldProps {
  marketplace: MarketplaceOrGeneral
}

interface Rules {
  /** The default label. In lower case it names the words in the warning. */
  noun: string
  /**
   * Undefined means no limit, but 0 is a limit and would turn every word grey.
   */
  limitOn: (marketplace: MarketplaceOrGeneral) => number | undefined
  help: (limit: number) => string
  refusal?: { appliesTo: (word: string) => boolean; warning: (marketplaceName: string) => string }
  isCounted?: boolean
}

/** Older items hold their words as one text with commas. */
function useTidyWords(name: string) {
  const value = useFieldValue(name)
  const write = useWriteTidied()

  useEffect(() => {
    const words = normalizeTags(value)
    // An undefined value stays undefined, so merely showing the row does not fill in an empty
    // list. The comparison keeps a written list, which comes back here as the new value, from
    // being written again and again.
    if (value !== undefined && !isEqual(words, value)) write(name, words)
  }, [name, value, write])
}

/** A field of freely typed words. Those that the marketplace will not use turn grey, but all are kept. */
export function createWordsField({
  noun,
  limitOn,
  help,
  refusal,
  isCounted,
}: Rules): IsolatedField<WordsFieldProps> {
  function chipsOn(marketplace: MarketplaceOrGeneral, canRemove: boolean): RenderOption {
    // With a limit of 3, the words at indexes 0 to 2 stay as they are and the one at 3 turns grey.
    // Without a limit, no index reaches infinity.
    const limit = limitOn(marketplace) ?? Number.POSITIVE_INFINITY
    return ({ label, index }) => (
      <Option
        label={label}
        disabled={(index ?? 0) >= limit || refusal?.appliesTo(label)}
        hasClose={canRemove && index !== undefined}
        testID={`${label}-option`}
      />
    )
  }

  function Notes({ name, marketplace }: WordsFieldProps) {
    // Tidied here as well, so that the count is one of words even while the stored value is still
    // a single text.
    const words = normalizeTags(useFieldValue(name))
    const limit = limitOn(marketplace)
    const place = marketplaceNames(marketplace)
    return (
      <Container gap="x2">
        {refusal && words.some(refusal.appliesTo) && <Alert warning text={refusal.warning(place)} />}
        {limit !== undefined && words.length > limit && (
          <Alert
            warning
            text={`On ${place} the maximum number of ${noun.toLowerCase()} is ${limit}. Only the first ${limit} will be used.`}
          />
        )}
        {isCounted && <Txt.Hint>{`${words.length} ${noun}`}</Txt.Hint>}
      </Container>
    )
  }

  function View(field: WordsFieldProps) {
    useTidyWords(field.name)
    // The entry is spread after the label, so a label of its own replaces the noun.
    return (
      <DropdownField.View
        label={noun}
        {...field}
        multiple
        allowCustom
        renderOption={chipsOn(field.marketplace, false)}
      />
    )
  }

  function Screen(field: WordsFieldProps) {
    const limit = limitOn(field.marketplace)
    // The help with the limit stands after the spread and so replaces the entry's own, which shows
    // only where there is no limit.
    return (
      <DropdownList
        {...field}
        autoFocus
        multiple
        allowCustom
        commitOnComma
        textWhenCustom="Create: "
        helperText={limit === undefined ? field.helperText : help(limit)}
        renderOption={chipsOn(field.marketplace, true)}
        footer={<Notes {...field} />}
      />
    )
  }

  return { View, Screen }
}
