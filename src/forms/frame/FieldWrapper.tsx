/*
 * Draws an editor's content above a bottom bar with "Done" and, where another field follows, a
 * button to that field. The next field comes from the register that the form's rows keep while
 * they are mounted, so the walk follows what the form shows at the moment. Moving on closes this
 * editor first and then lets the next row open its own, so editors do not pile up on each other.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import { MoveUpOnKeyboardOpen } from '#/components/layout/MoveUpOnKeyboardOpen'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors, layoutStyles, sizes } from '#/components/theme'
import { useTranslation } from '#/core/i18n/useTranslation'
import type { FieldProps } from './IsolatedField'
import { useNextField } from './nextField'

const INK = colors.blackLightPlus1

interface Props {
  field: FieldProps
  /**
   * Handed on as it is to the layout that makes room for the keyboard.
   */
  hasKeyboard?: boolean
  children: ReactNode
}

/** The frame of every editor. Its buttons only navigate: an editor writes each change as it happens. */
export function FieldWrapper({ field, hasKeyboard, children }: Props) {
  const { goBack, isFocused } = useAppNavigation()
  const { t } = useTranslation()
  // The nearest higher order on the same form's walk: from 3, with rows at 4 and 6, it is the one
  // at 4. Undefined after the last row or for a field without an order, and then no button is
  // drawn.
  const next = useNextField(field.order, field.name)

  function close(then?: () => void) {
    // The buttons can still be pressed while the editor slides out.
    if (!isFocused()) return
    // Going back must come first, because a row opens its editor only while its own screen has the
    // focus. The other way round, the row would ignore the call.
    goBack()
    then?.()
  }

  return (
    <MoveUpOnKeyboardOpen hasKeyboard={hasKeyboard}>
      <Container
        fill
        paddingH="x4"
        paddingT="x4"
        style={layoutStyles.column}
        testID={`isolated-field-${field.label}`}
      >
        {children}
      </Container>
      <BottomBar>
        <ClickableViewComponent accessibilityLabel="Done" onPress={close} style={styles.button}>
          <Icon name="arrow-left" color={INK} />
          <Txt bold color={INK}>
            Done
          </Txt>
        </ClickableViewComponent>
        {next && (
          <ClickableViewComponent
            accessibilityLabel={`Next: ${t(next.label)}`}
            onPress={() => close(next.open)}
            style={[styles.button, styles.next]}
          >
            <Txt bold color={INK} numberOfLines={1} flexShrink={1}>
              {t(next.label)}
            </Txt>
            <Icon name="arrow-right" color={INK} />
          </ClickableViewComponent>
        )}
      </BottomBar>
    </MoveUpOnKeyboardOpen>
  )
}

/**
 * The automatic margin pushes the next button to the far side, and shrinking lets a long label be
 * cut to its one line.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: sizes.x2, minHeight: sizes.x12, minWidth: 88 },
  next: { flexShrink: 1, marginLeft: 'auto', justifyContent: 'flex-end' },
})
