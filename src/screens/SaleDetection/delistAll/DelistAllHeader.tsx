/*
 * Draws the top row of the delisting pop-up from a single DelistsStatus. While some marketplace is
 * processing it shows a loader and a count, and afterwards a mark for success or error. Both
 * states go through Row, so the text keeps its place when the mark changes.
 */
import type { PropsWithChildren, ReactNode } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { borderRadius, colors } from '#/components/theme'
import type { DelistsStatus } from '../store/saleDetectionSelectors'

const MARK_SIZE = 44

const ENDINGS = {
  success: { icon: 'check', size: 22, fill: colors.tralixSuccess1, ink: colors.tralixSuccess2 },
  error: { icon: 'alert-triangle', size: 23, fill: colors.errorLightP1, ink: colors.error },
} as const

function EndMark({ ending }: { ending: keyof typeof ENDINGS }) {
  const { icon, size, fill, ink } = ENDINGS[ending]
  return (
    <Container
      testID={`delists-${ending}-icon`}
      centered
      width={MARK_SIZE}
      height={MARK_SIZE}
      borderRadius={borderRadius.circle}
      backgroundColor={fill}
    >
      <Icon name={icon} size={size} color={ink} testID="alert-icon" />
    </Container>
  )
}

/**
 * The status role with a polite live region lets a screen reader tell of a new title or count
 * without interrupting.
 */
function Row({ mark, title, children }: PropsWithChildren<{ mark: ReactNode; title: string }>) {
  return (
    <Container role="status" aria-live="polite" horizontal alignItems="center" gap="x3">
      {mark}
      <Container fill>
        <Txt.Heading>{title}</Txt.Heading>
        {children}
      </Container>
    </Container>
  )
}

export function DelistAllHeader({ itemDelists, processing, success }: DelistsStatus) {
  // An error counts as finished too: one success, one error and one still processing read "2/3
  // Marketplaces Completed".
  const finished = itemDelists.filter(({ status }) => status !== 'processing').length
  const completed = `${finished}/${itemDelists.length} Marketplaces Completed`

  if (processing) {
    return (
      <Row mark={<CustomLoader height={MARK_SIZE} />} title="Delisting">
        <Txt.Hint tabular>{completed}</Txt.Hint>
      </Row>
    )
  }
  // Nothing is processing from here on, so a false success means that at least one marketplace
  // ended in error.
  return (
    <Row mark={<EndMark ending={success ? 'success' : 'error'} />} title="Delisted">
      {success ? (
        <Txt.Small color={colors.tralixSuccess2}>{completed}</Txt.Small>
      ) : (
        <Txt.Caption color={colors.error}>SOME ERRORS FOUND</Txt.Caption>
      )}
    </Row>
  )
}
