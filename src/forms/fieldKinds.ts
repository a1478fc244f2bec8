import type { ComponentProps } from 'react'
import { lookUp } from '#/model/lookUp'
import { BrandField } from './fields/brand/BrandField'
import { CategorySelector } from './fields/category/CategorySelector'
import { CheckboxField } from './fields/checkbox/CheckboxField'
import { ColorsField } from './fields/colors/ColorsField'
import { DateField } from './fields/date/DateField'
import { DropdownField } from './fields/dropdown/DropdownField'
import { TralixLabelsField } from './fields/labels/TralixLabelsField'
import { DimensionsField } from './fields/parcel/DimensionsField'
import { PackageWeightField } from './fields/parcel/PackageWeightField'
import { PlaceField } from './fields/place/PlaceField'
import { QuantityField } from './fields/quantity/QuantityField'
import { SizeField } from './fields/size/SizeField'
import { TextField } from './fields/text/TextField'
import { UPCField } from './fields/upc/UPCField'
import { MaterialsField } from './fields/words/MaterialsField'
import { TagsField } from './fields/words/TagsField'
import type { FieldProps, IsolatedField } from './frame/IsolatedField'
import { marketplaceFieldKinds } from './marketplaces/marketplaceFieldKinds'
import { MediaField } from './media/field/MediaField'

/** Every kind of field, by the `type` that its entries name. */
const fieldKinds = {
  brand: BrandField,
  category: CategorySelector,
  checkbox: CheckboxField,
  colors: ColorsField,
  date: DateField,
  dimensions: DimensionsField,
  dropdown: DropdownField,
  'ebay.upc': UPCField,
  labels: TralixLabelsField,
  materials: MaterialsField,
  media: MediaField,
  place: PlaceField,
  quantity: QuantityField,
  size: SizeField,
  tags: TagsField,
  text: TextField,
  weight: PackageWeightField,
  ...marketplaceFieldKinds,
}

export type FieldType = keyof typeof fieldKinds

/** One field of a form: a `type`, and what that kind of field can be told. */
export type FieldEntry<Type extends FieldType = FieldType> = {
  [Each in Type]: { type: Each } & ComponentProps<(typeof fieldKinds)[Each]['View']>
}[Type]

/** `FieldEntry` has held the entry to its kind where it was written; from here on all kinds are alike. */
export const kindOf = ({ type }: FieldProps) =>
  lookUp<unknown>(fieldKinds, type) as IsolatedField<FieldProps> | undefined
