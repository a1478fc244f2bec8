/*
 * Draws the text styles, icons, pictures and colours of the app as plain sections without state.
 * Icons, colours and SVG pictures are listed from the keys of their own tables, so an entry added
 * to such a table shows up here with no further edit. Named sets each of these samples above its
 * key, and Shelf lets them wrap into rows.
 */
import type { ReactNode } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { TextHighlight } from '#/components/BaseElements/TextHighlight'
import { Txt } from '#/components/BaseElements/Txt'
import { glyphs, type IconName } from '#/components/pictures/glyphs'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { NoPhoto } from '#/components/pictures/NoPhoto'
import { ProgressiveImg } from '#/components/pictures/ProgressiveImg'
import { SVGImages } from '#/components/pictures/SVGImages'
import { svgFiles } from '#/components/pictures/svgFiles'
import { borderRadius, colors } from '#/components/theme'
import { doNothing, Shelf } from './Shelf'

export function Texts() {
  return (
    <>
      <Txt.Display tabular>Display $3,846.50</Txt.Display>
      <Txt.Heading>Heading</Txt.Heading>
      <Txt.Title>Title</Txt.Title>
      <Txt.Normal>
        Normal, <Txt medium>medium</Txt> and <Txt bold>bold</Txt>
      </Txt.Normal>
      <Txt.Small>Small</Txt.Small>
      <Txt.Hint>Hint</Txt.Hint>
      <Txt.XSmall>XSmall</Txt.XSmall>
      <Txt.Caption>Caption</Txt.Caption>
      <Txt.Error>Error</Txt.Error>
      <Txt.BoldError>BoldError</Txt.BoldError>
      <Txt.Link onPress={doNothing}>Link</Txt.Link>
      <TextHighlight>{'A search for <em>denim</em> in TextHighlight'}</TextHighlight>
    </>
  )
}

/**
 * The fixed width puts the samples into even columns. Shelf centres its children vertically, so
 * without alignSelf a sample whose name wraps to two lines would sit higher than its neighbours;
 * flex-start aligns their tops instead.
 */
function Named({ name, children }: { name: string; children: ReactNode }) {
  return (
    <Container width={83} alignItems="center" alignSelf="flex-start" gap="x1">
      {children}
      <Txt.XSmall align="center">{name}</Txt.XSmall>
    </Container>
  )
}

export function Icons() {
  return (
    <Shelf>
      {(Object.keys(glyphs) as IconName[]).map((name) => (
        <Named key={name} name={name}>
          <Icon name={name} size={24} />
        </Named>
      ))}
    </Shelf>
  )
}

const THUMBNAIL = { width: 64, height: 64, borderRadius: borderRadius.medium }
/**
 * The markup has quotes, spaces and angle brackets, which must be percent-encoded to be valid in a
 * URI. As a data URI, the picture loads without a network.
 */
const SAMPLE_PHOTO = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 4"><circle cx="2" cy="2" r="2" fill="lightblue"/></svg>')}`

/**
 * The second ProgressiveImg gets a data URI with no bytes after the comma, which cannot be
 * decoded, so it shows what a failed load looks like. The SVG ids serve as React keys, so the one
 * appended by hand must not also be a key of svgFiles.
 */
export function Pictures() {
  return (
    <>
      <Shelf gap="x4">
        <MarketplaceLogo marketplaceID="ebay" state="listed" />
        <MarketplaceLogo marketplaceID="poshmark" state="busy" />
        <MarketplaceLogo marketplaceID="mercari" state="failed" />
        <MarketplaceLogo marketplaceID="general" />
      </Shelf>
      <Shelf>
        <Named name="ProgressiveImg">
          <ProgressiveImg source={{ uri: SAMPLE_PHOTO }} alt="A blue disc" style={THUMBNAIL} />
        </Named>
        <Named name="not loadable">
          <ProgressiveImg source={{ uri: 'data:image/jpeg,' }} style={THUMBNAIL} />
        </Named>
        <Named name="NoPhoto">
          <NoPhoto style={THUMBNAIL} />
        </Named>
      </Shelf>
      <Shelf>
        {[...Object.keys(svgFiles), 'logo-wallapop'].map((id) => (
          <Named key={id} name={id}>
            <SVGImages id={id} size={32} />
          </Named>
        ))}
      </Shelf>
    </>
  )
}

/**
 * The gray border keeps a swatch's outline visible when its colour is that of the page behind it.
 */
export function Colours() {
  return (
    <Shelf>
      {Object.entries(colors).map(([name, color]) => (
        <Named key={name} name={name}>
          <Container
            width="100%"
            height={24}
            backgroundColor={color}
            borderWidth={1}
            borderColor={colors.gray}
            borderRadius={borderRadius.medium}
          />
        </Named>
      ))}
    </Shelf>
  )
}
