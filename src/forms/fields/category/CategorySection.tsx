import type { ReactNode } from 'react'
import { Alert } from '#/components/messages/Alert'
import { FormSection } from '#/forms/frame/FormSection'
import { CategorySelector } from './CategorySelector'
import type { CategoryFieldProps } from './CategorySelectorScreen'

interface Props
  extends Pick<CategoryFieldProps, 'marketplaceID' | 'name' | 'required' | 'readonly' | 'accessory'> {
  infoText?: string
  /** Rows that belong with the category, as the general sizes do. */
  children?: ReactNode
}

export function CategorySection({ infoText, required = true, children, ...field }: Props) {
  return (
    <FormSection
      title="Category"
      notice={infoText ? <Alert blue iconName="info-circle" text={infoText} /> : null}
    >
      <CategorySelector.View type="category" label="Category" order={100} required={required} {...field} />
      {children}
    </FormSection>
  )
}
