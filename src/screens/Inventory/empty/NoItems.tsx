/*
 * Says that no items were found and offers a button for creating a new one.
 */
import { Txt } from '#/components/BaseElements/Txt'
import { EmptyState } from '#/components/messages/EmptyState'
import { CreateItemButton } from './CreateItemButton'

export function NoItems() {
  return (
    <EmptyState picture="empty-inventory" text={<Txt bold>No Items Found</Txt>}>
      <CreateItemButton primary paddingH="x12" />
    </EmptyState>
  )
}
