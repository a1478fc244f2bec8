/*
 * Draws a coloured message box with an icon, a text whose web anchors can be pressed, and a button
 * to dismiss it if the caller handles that. The flags left over from the props choose the colours
 * through `getAlertStyles`, and one ink colour then serves icons, text and links. Element children
 * come below the text, unchanged.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '../BaseElements/Icon'
import { Txt } from '../BaseElements/Txt'
import { withInlineStyleProps } from '../BaseElements/withInlineStyleProps'
import type { IconName } from '../pictures/glyphs'
import { sizes } from '../theme'
import { ExternalLink } from './ExternalLink'
import { type AlertKindFlags, getAlertStyles } from './getAlertStyles'
import { splitAtLinks } from './splitAtLinks'

interface Props extends AlertKindFlags {
  title?: string
  text?: string
  /** Elements are drawn as they are: colour their text with `getAlertStyles`. */
  children?: ReactNode
  iconName?: IconName
  hideIcon?: boolean
  /**
   * Its presence makes the x appear. The alert keeps no state, so the caller has to stop drawing
   * it.
   */
  onClose?: () => void
  testID?: string
  style?: StyleProp<ViewStyle>
}

/**
 * Title, plain pieces and links are nested in one `Txt`, so that they wrap as a single paragraph.
 * The start of a link serves as its key, since no two anchors begin at the same place.
 */
function Message({ title, text, color }: { title?: string; text: string; color: string }) {
  return (
    <Txt color={color}>
      {title ? <Txt bold>{title}</Txt> : null}
      {title && text ? ' ' : null}
      {splitAtLinks(text).map((piece) =>
        piece.link ? (
          <ExternalLink key={piece.start} link={piece.link} color={color} bold style={styles.link}>
            {piece.text}
          </ExternalLink>
        ) : (
          piece.text
        ),
      )}
    </Txt>
  )
}

export const Alert = withInlineStyleProps(
  ({
    title,
    text,
    children,
    iconName,
    hideIcon,
    onClose,
    testID = 'alert-container',
    style,
    ...kind
  }: Props) => {
    const { container, text: ink } = getAlertStyles(kind)
    // `text` goes before string children, even when it is empty, as `??` passes over only null and
    // undefined. With the text "A" and the children "B", B is not drawn at all, because strings
    // are left out where the children are placed below.
    const message = text ?? (typeof children === 'string' ? children : '')
    return (
      <View role={kind.error ? 'alert' : undefined} testID={testID} style={[styles.row, container, style]}>
        {!hideIcon && <Icon name={iconName ?? (kind.star ? 'star' : 'alert-triangle')} color={ink.color} />}
        <View style={styles.body}>
          {title || message ? <Message title={title} text={message} color={ink.color} /> : null}
          {typeof children !== 'string' && children}
        </View>
        {onClose && <Icon name="x" color={ink.color} accessibilityLabel="Dismiss" onPress={onClose} />}
      </View>
    )
  },
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: sizes.x3 },
  body: { flex: 1 },
  link: { textDecorationLine: 'underline' },
})
