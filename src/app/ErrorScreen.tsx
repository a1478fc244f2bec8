/*
 * Shows a handled error's message on a card, with the package version at the foot of the screen.
 * Dev and local builds add the original error, cut at twelve lines.
 */
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { SVGImages } from '#/components/pictures/SVGImages'
import { colors } from '#/components/theme'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import { APP_ENV, PACKAGE_VERSION } from '#/core/settings/buildSettings'

const SHOWS_DETAILS = APP_ENV === 'dev' || APP_ENV === 'local'

export function ErrorScreen({ error: { message, context } }: { error: HandledErrorType }) {
  // The empty container is for spacing: without it, space-between would push the card to the top.
  // Boolean keeps an empty originalError from being rendered as bare text, which React Native does
  // not allow outside a text component.
  return (
    <Container fill justifyContent="space-between" backgroundColor={colors.purple} padding="x5">
      <Container />
      <Card centered gap="x4">
        <SVGImages id="logo-tralix-square" size={64} />
        <Txt.Error align="center">{message}</Txt.Error>
        <Txt align="center">We recommend you reopen the app.</Txt>
        {SHOWS_DETAILS && Boolean(context.originalError) && (
          <Txt align="center" color={colors.blackLightPlus1} numberOfLines={12}>
            {context.originalError}
          </Txt>
        )}
      </Card>
      <Txt align="center" color={colors.white}>
        v{PACKAGE_VERSION}
      </Txt>
    </Container>
  )
}
