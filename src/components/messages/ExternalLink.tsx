import { Txt, type TxtProps } from '../BaseElements/Txt'
import { openLink } from './openLink'

/** A link within running text that opens in the system browser. */
export function ExternalLink({ link, ...props }: TxtProps & { link: string }) {
  return <Txt.Link onPress={() => openLink(link)} {...props} />
}
