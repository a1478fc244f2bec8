import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { ExternalLink } from '#/components/messages/ExternalLink'

interface Props {
  problem: string
  advice: string
  help: { text: string; link: string }
}

/** Above an editor whose options the seller must first create on the marketplace itself. */
export function SetUpElsewhere({ problem, advice, help }: Props) {
  return (
    <Container gap="x3" marginB="x3">
      <Alert error text={problem} />
      <Txt.Small>
        {advice} <ExternalLink link={help.link}>{help.text}</ExternalLink>
      </Txt.Small>
    </Container>
  )
}
