/*
 * Draws the category fields of one marketplace listing, from the choice of the category to the
 * rows. The section reads the category from the form and has `useCategorySpecificsEffect` load its
 * fields into the store; the inner component reads them back from there and shows a failure, a
 * spinner or the groups. Since the store may still hold the fields of another listing, what is
 * read is checked against the marketplace and category on screen. The reload button only raises a
 * counter in the store, to which the loading effect responds.
 */
import isEmpty from 'es-toolkit/compat/isEmpty'
import { type ReactNode, useState } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { Alert } from '#/components/messages/Alert'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { marketplacePath } from '#/model/fieldPaths'
import { EbayCategoryEffects } from './ebay/EbayCategoryEffects'
import { RenderFields, type SpecificsLook } from './RenderFields'
import { useCategorySpecificsActions, useCategorySpecificsState } from './store/categorySpecificsStore'
import { isOwnedBy, specificsFor } from './store/specificsFor'
import { useCategorySpecificsEffect } from './useCategorySpecificsEffect'

const TEXTS = errorMessagesDict.category

interface Props extends SpecificsLook {
  /** Also asks for the fields of the category's ancestors. */
  useSpecificsFromParent?: boolean
}

/** The fields that a marketplace asks for in its listing's category. It needs a `CategorySpecificsProvider`. */
export function CategorySpecificsSection({ useSpecificsFromParent, ...look }: Props) {
  const { marketplaceID } = look
  const category = useCategoryValue(marketplacePath[marketplaceID].getOverrideName('categoryV2'))
  // A category that is no leaf counts as none: the effect then requests nothing, the reload button
  // is disabled, and the alert takes the place of the fields.
  const categoryID = category?.isLeaf ? category.id : undefined
  useCategorySpecificsEffect({ marketplaceID, categoryID, useSpecificsFromParent })

  return (
    <Container gap="x2">
      <SpecificsReload disabled={!categoryID || Boolean(look.readonly)} />
      {categoryID ? (
        <CategorySpecificsFields {...look} categoryID={categoryID} />
      ) : (
        <Alert warning testID="error-message" text={TEXTS.emptyCategoryToSpecifics} />
      )}
    </Container>
  )
}

/**
 * It stands outside the fields, so it stays on screen while they load and after a failure, when a
 * retry is wanted.
 */
function SpecificsReload({ disabled }: { disabled: boolean }) {
  const { reload } = useCategorySpecificsActions()
  return (
    <Container horizontal alignItems="center" justifyContent="space-between">
      <Txt.Caption role="heading" aria-level={3}>
        CATEGORY SPECIFICS
      </Txt.Caption>
      <Btn
        small
        icon
        outlineBlackLightPlus1
        iconName="rotate-cw"
        accessibilityLabel="Reload category specifics"
        testID="reload-category-specifics"
        disabled={disabled}
        onPress={() => reload()}
      />
    </Container>
  )
}

function CategorySpecificsFields(props: SpecificsLook & { categoryID: string }) {
  const { marketplaceID, categoryID } = props
  const state = useCategorySpecificsState()
  const groups = specificsFor(state, marketplaceID, categoryID)

  // This must come before the check of `groups`, which are undefined after a failure too: the
  // spinner would hide the message. The failure of another category is passed over, as its message
  // does not concern this one.
  if (state.status === 'error' && isOwnedBy(state, marketplaceID, categoryID)) {
    return <Alert warning testID="error-message" text={state.error?.message} />
  }
  // Besides loading, this covers the first render after a change of category, when the effect has
  // not run yet and the store still holds the previous owner's fields.
  if (!groups) {
    return (
      <Container centered padding="x6">
        <CustomLoader height={32} testID="loading-spinner" />
      </Container>
    )
  }

  const hasRequiredFields = !isEmpty(groups.required)
  const hasOptionalFields = !isEmpty(groups.optional)
  return (
    <>
      {marketplaceID === 'ebay' && <EbayCategoryEffects categoryId={categoryID} groups={groups} />}
      {!hasRequiredFields && !hasOptionalFields && (
        <Alert info iconName="info-circle" testID="info-message" text={TEXTS.emptyCategorySpecifics} />
      )}
      {hasRequiredFields && <RenderFields {...props} groups={groups} group="required" />}
      {hasOptionalFields && (
        <OptionalFieldContainer>
          <RenderFields {...props} groups={groups} group="optional" />
        </OptionalFieldContainer>
      )}
    </>
  )
}

/** Closed, its fields are not on the walk from editor to editor either. */
function OptionalFieldContainer({ children }: { children: ReactNode }) {
  // The state is local, so it is lost when the spinner replaces the fields: after a reload or a
  // change of category the optional fields are closed again. Regrouping by `EbayCategoryEffects`
  // keeps the status loaded and so leaves them open.
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Btn
        outlineBlue
        aria-expanded={isOpen}
        text={isOpen ? 'Hide Optional Fields' : 'Show Optional Fields'}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && children}
    </>
  )
}
