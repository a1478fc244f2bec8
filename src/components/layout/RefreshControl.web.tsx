import { type CSSProperties, type MouseEvent, type TouchEvent, useRef, useState } from 'react'
import { type RefreshControlProps, StyleSheet, View } from 'react-native'
import { CustomLoader } from '../loaders/CustomLoader'
import { colors, shadow } from '../theme'

const PULL_NEEDED = 96
const SLIP = 10
const DISC = 40
const DISC_TRAVEL = DISC + 16

type Touched = MouseEvent<HTMLElement> | TouchEvent<HTMLElement>

const heightOf = (event: Touched) =>
  ('touches' in event ? event.changedTouches[0]?.clientY : event.clientY) ?? 0

/** The library's control does nothing in the browser. This one follows a finger or a mouse. */
export function RefreshControl({ refreshing, onRefresh, children }: RefreshControlProps) {
  const startY = useRef<number>(undefined)
  const wasPulled = useRef(false)
  const [pull, setPull] = useState(0)

  function start(event: Touched) {
    const list = event.currentTarget.firstElementChild
    // The events of a sheet that a row has opened pass here too.
    const isAtTop = list?.scrollTop === 0 && list.contains(event.target as Node)
    startY.current = isAtTop && !refreshing ? heightOf(event) : undefined
    wasPulled.current = false
  }

  function move(event: Touched) {
    if (startY.current === undefined) return
    const distance = heightOf(event) - startY.current
    if (distance < -SLIP) return cancel()
    wasPulled.current ||= distance > SLIP
    setPull(distance > SLIP ? Math.min(distance / PULL_NEEDED, 1) : 0)
  }

  function cancel() {
    startY.current = undefined
    setPull(0)
  }

  function end(event: Touched) {
    if (startY.current !== undefined && heightOf(event) - startY.current >= PULL_NEEDED) onRefresh?.()
    cancel()
  }

  const shown = refreshing ? 1 : pull
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a gesture on the list, not a control of its own
    <div
      style={FRAME}
      onTouchStart={start}
      onTouchMove={move}
      onTouchEnd={end}
      onTouchCancel={cancel}
      onMouseDown={start}
      onMouseMove={move}
      onMouseUp={end}
      onMouseLeave={cancel}
      onDragStart={(event) => event.preventDefault()}
      // Letting go of a pull over a row is no press of it.
      onClickCapture={(event) => event.detail > 0 && wasPulled.current && event.stopPropagation()}
    >
      {children}
      {shown > 0 && (
        <View style={[styles.disc, { opacity: shown, top: shown * DISC_TRAVEL - DISC }]}>
          <CustomLoader height={20} testID="refresh-indicator" />
        </View>
      )}
    </div>
  )
}

const FRAME: CSSProperties = {
  position: 'relative',
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  minHeight: 0,
  overflow: 'hidden',
  userSelect: 'none',
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    backgroundColor: colors.white,
    pointerEvents: 'none',
    ...shadow.card,
  },
})
