import type { ReactNode } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Txt, type TxtProps } from '#/components/BaseElements/Txt'
import { RowGroup } from '#/components/layout/RowGroup'

/** With the gap of a `Page`, it stands 24 below what came before. */
export function FormSectionTitle(props: TxtProps) {
  return <Txt.Title role="heading" aria-level={2} marginT="x2" {...props} />
}

interface Props {
  title?: string
  /** Between the title and the rows: an alert, a hint. */
  notice?: ReactNode
  /** Rows. */
  children: ReactNode
}

export function FormSection({ title, notice, children }: Props) {
  return (
    <Container gap="x2">
      {title ? <FormSectionTitle>{title}</FormSectionTitle> : null}
      {notice}
      <RowGroup>{children}</RowGroup>
    </Container>
  )
}
