/*
 * Draws one category of the list as a pressable row: its path or its own name, and a chevron where
 * there are children to step into. What a press does is up to the caller.
 */
import { Icon } from '#/components/BaseElements/Icon'
import { colors } from '#/components/theme'
import { OptionFrame } from '#/forms/fields/dropdown/list/OptionFrame'
import type { Category } from '#/model/taxonomy/category'
import { CategoryDisplayPathText } from './CategoryDisplayPathText'

interface Props {
  category: Category
  isSelected: boolean
  /** The seller knows the way here, so the category's own name is enough. */
  isParentPinned: boolean
  onPress: () => void
}

export function CategoryOption({ category, isSelected, isParentPinned, onPress }: Props) {
  const { id, displayPath, isLeaf, hasChildren } = category
  // Only a leaf can be chosen, so a branch passes undefined, which is neither chosen nor not
  // chosen. The leaf colour is for telling a leaf from its ancestors, and is dropped where the
  // name stands alone.
  return (
    <OptionFrame testID={`${id}-option`} isChosen={isLeaf ? isSelected : undefined} onPress={onPress}>
      <CategoryDisplayPathText
        fill
        displayPath={isParentPinned ? displayPath.slice(-1) : displayPath}
        leafColor={isLeaf && !isParentPinned ? colors.primary : undefined}
      />
      {hasChildren && <Icon name="chevron-right" size={14} color={colors.blackLightPlus1} />}
    </OptionFrame>
  )
}
