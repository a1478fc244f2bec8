/*
 * Puts the category row into a titled form section, with an optional notice and any further rows
 * below it. The row gets its path from the caller or derives it from the marketplace.
 */
import type { ReactNode } from 'react'
import { Alert } from '#/components/messages/Alert'
import { FormSection } from '#/forms/frame/FormSection'
import { createMarketplacePath } from '#/model/fieldPaths'
import { CategorySelector } from './CategorySelector'
import type { CategoryFieldProps } from './CategorySelectorScreen'

interface Props extends Pick<CategoryFieldProps, 'marketplaceID' | 'required' | 'readonly' | 'accessory'> {
  /** Left out: the category of the marketplace's listing. */
  name?: string
  /**
   * An empty string shows no notice, just as leaving it out does.
   */
  infoText?: string
  /** Rows that belong with the category, as the general sizes do. */
  children?: ReactNode
}

/**
 * `name` and `required` are taken out of the props here, so that spreading `field` last cannot
 * undo their defaults with undefined.
 */
export function CategorySection({ name, infoText, required = true, children, ...field }: Props) {
  return (
    <FormSection
      title="Category"
      notice={infoText ? <Alert blue iconName="info-circle" text={infoText} /> : null}
    >
      <CategorySelector.View
        type="category"
        label="Category"
        order={100}
        name={name ?? createMarketplacePath(field.marketplaceID).getOverrideName('categoryV2')}
        required={required}
        {...field}
      />
      {children}
    </FormSection>
  )
}
