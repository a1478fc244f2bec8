/*
 * Steps one page back or forward and leaves the change itself to the caller's handlePagination.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'

interface Props {
  /** Counts from 1. */
  current: number
  totalPages: number
  handlePagination(page: number): void
}

export function PaginationV2({ current, totalPages, handlePagination }: Props) {
  // A single page needs no buttons. On page 1 of 3 Back is disabled and Next asks for 2; on page 3
  // Next is disabled, so a current page within range cannot lead out of it.
  if (totalPages <= 1) return null
  return (
    <Container role="navigation" aria-label="Pages" horizontal centered gap="x4">
      <Btn
        text="Back"
        iconName="arrow-left"
        disabled={current <= 1}
        onPress={() => handlePagination(current - 1)}
      />
      <Txt bold tabular>{`${current} / ${totalPages}`}</Txt>
      <Btn
        text="Next"
        iconName="arrow-right"
        style={{ flexDirection: 'row-reverse' }}
        disabled={current >= totalPages}
        onPress={() => handlePagination(current + 1)}
      />
    </Container>
  )
}
