/*
 * Lays out the sections of the component kit on one scrolling page, each under its title. The
 * SECTIONS table drives it all, and the page itself only loops over it.
 */
import type { ComponentType } from 'react'
import { StyleSheet } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { ExternalLink } from '#/components/messages/ExternalLink'
import { PopupProvider } from '#/components/Popup/PopupProvider'
import { PopupViewsContext } from '#/components/Popup/popupContexts'
import { colors } from '#/components/theme'
import { popupViews } from '#/screens/Popups/popupViews'
import { Colours, Icons, Pictures, Texts } from './basicSections'
import { Buttons, Calendar, Choices, Inputs } from './controlSections'
import { Frames, Loaders, Messages, States } from './layoutSections'
import { Popups } from './Popups'

/**
 * Stands in the table like the other sections, but only links to the page that has the real
 * fields.
 */
function Fields() {
  return (
    <Txt>
      Fields ask the back end, so their page is behind the log-in:{' '}
      <ExternalLink link="/kit/fields" bold>
        /kit/fields
      </ExternalLink>
    </Txt>
  )
}

/**
 * The shorthand makes each component's name its title, so Texts gets the heading Texts and the
 * test id kit-Texts, and a rename changes both. The order here is the order on the page.
 */
const SECTIONS: Record<string, ComponentType> = {
  Buttons,
  Inputs,
  Choices,
  Calendar,
  Fields,
  Texts,
  Messages,
  Loaders,
  Frames,
  States,
  Popups,
  Icons,
  Pictures,
  Colours,
}

/** Every component of the kit in all its states. */
export function KitPage() {
  // Brings its own popup views and provider, since those of the signed-in providers are not around
  // it.
  return (
    <PopupViewsContext value={popupViews}>
      <PopupProvider>
        <Container
          testID="kit-sections"
          scrollable
          fill
          horizontal
          flexWrap="wrap"
          padding="x4"
          gap="x8"
          backgroundColor={colors.white}
        >
          {Object.entries(SECTIONS).map(([title, Section]) => (
            <Container key={title} testID={`kit-${title}`} gap="x3" style={styles.section}>
              <Txt.Heading role="heading">{title}</Txt.Heading>
              <Section />
            </Container>
          ))}
        </Container>
      </PopupProvider>
    </PopupViewsContext>
  )
}

/**
 * Two sections side by side need 716 plus the gap; on a screen narrower than one section, maxWidth
 * shrinks it to fit.
 */
const styles = StyleSheet.create({ section: { width: 358, maxWidth: '100%' } })
