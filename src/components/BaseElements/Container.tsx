/*
 * Provides the basic layout box, which is a plain view or, with `scrollable`, a scroll view. The
 * caller styles both alike, because the scrolling one sorts the styles between frame and content.
 */
import type { ComponentProps } from 'react'
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native'
import { withInlineStyleProps } from './withInlineStyleProps'

interface Props extends ViewProps {
  scrollable?: boolean
  scrollEnabled?: boolean
}

/** Styles that arrange the children. A scroll view wants them on its content, and the others on its frame. */
const CONTENT_STYLE = /^(padding|gap|flexDirection|flexWrap|justifyContent|alignItems)/

function ScrollingBox({ style, ...props }: Omit<Props, 'scrollable'>) {
  // The style arrives as nested lists, which must become one object before it can be sorted by
  // name. For example, `paddingTop` goes to the content and `marginTop` to the frame.
  const entries = Object.entries(StyleSheet.flatten(style) ?? {})
  const frame = Object.fromEntries(entries.filter(([name]) => !CONTENT_STYLE.test(name)))
  const content = Object.fromEntries(entries.filter(([name]) => CONTENT_STYLE.test(name)))
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={frame}
      contentContainerStyle={[styles.content, content]}
      {...props}
    />
  )
}

/**
 * `scrollEnabled` is taken out here so that it does not reach a plain view.
 */
export const Container = withInlineStyleProps(({ scrollable, scrollEnabled, ...props }: Props) =>
  scrollable ? <ScrollingBox scrollEnabled={scrollEnabled} {...props} /> : <View {...props} />,
)

export type ContainerProps = ComponentProps<typeof Container>

/**
 * Lets short content grow to the frame's height, so that `justifyContent` has room to work.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1 } })
