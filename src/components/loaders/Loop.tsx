/*
 * Runs one value from 0 to 1 over and over and maps it to a rotation or an opacity.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, type ViewProps } from 'react-native'
import { PULSE, SPIN_MS } from './motion'

export interface LoopProps extends ViewProps {
  motion: 'spin' | 'pulse'
}

/** A box that turns or pulses without end, off the script thread. */
export function Loop({ motion, style, ...props }: LoopProps) {
  const [phase] = useState(() => new Animated.Value(0))

  useEffect(() => {
    // A pulse goes there and back within one round, hence twice PULSE.ms.
    const duration = motion === 'spin' ? SPIN_MS : 2 * PULSE.ms
    const loop = Animated.loop(
      Animated.timing(phase, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: true,
        isInteraction: false,
      }),
    )
    loop.start()
    return () => loop.stop()
  }, [motion, phase])

  // Both mappings end where they began, 360 degrees looking like 0, so the jump back to 0 does not
  // show.
  const moving =
    motion === 'spin'
      ? {
          transform: [{ rotate: phase.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) }],
        }
      : {
          opacity: phase.interpolate({
            inputRange: [0, 0.5, 1],
            outputRange: [PULSE.from, PULSE.to, PULSE.from],
          }),
        }
  // The moving style comes last and replaces the caller's own transform or opacity.
  return <Animated.View {...props} style={[style, moving]} />
}
