import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { LoopProps } from './Loop'
import { PULSE, SPIN_MS } from './motion'

/** In the browser `Animated` renders anew at every frame, while a CSS animation costs no script time. */
export function Loop({ motion, style, ...props }: LoopProps) {
  return <View {...props} style={[style, styles[motion]]} />
}

function endless(durationMs: number, keyframes: Record<string, object>) {
  return {
    animationKeyframes: [keyframes],
    animationDuration: `${durationMs}ms`,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle
}

const styles = StyleSheet.create({
  spin: endless(SPIN_MS, { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } }),
  pulse: endless(2 * PULSE.ms, {
    '0%': { opacity: PULSE.from },
    '50%': { opacity: PULSE.to },
    '100%': { opacity: PULSE.from },
  }),
})
