/*
 * Tells the user that the app must be updated and offers one action, which opens the store page.
 * It has no link to another screen.
 */
import { SafeAreaView } from 'react-native-safe-area-context'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Page } from '#/components/layout/Page'
import { openLink } from '#/components/messages/openLink'
import { SVGImages } from '#/components/pictures/SVGImages'
import { colors, layoutStyles } from '#/components/theme'
import { STORE_PAGE_URL } from '#/core/settings/storePage'

/**
 * The safe area covers top and bottom because the stack shows no header. The filling container
 * takes the free height and so keeps the button at the bottom.
 */
export function UpdateScreen() {
  return (
    <SafeAreaView edges={['top', 'bottom']} style={layoutStyles.fill}>
      <Page backgroundColor={colors.white} padding="x6">
        <Container fill centered gap="x6">
          <SVGImages id="logo-tralix-square" size={80} accessibilityLabel="Tralix" />
          <Txt.Heading role="heading" align="center">
            Please update the app to continue using Tralix.
          </Txt.Heading>
        </Container>
        <Btn primary large text="Update" onPress={() => openLink(STORE_PAGE_URL)} />
      </Page>
    </SafeAreaView>
  )
}
