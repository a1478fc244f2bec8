/*
 * Draws a ring from the borders of a round box that Loop spins. The top border's different colour
 * makes the turning visible, and rings under 32 high get a thinner line.
 */
import { colors } from '../theme'
import { Loop } from './Loop'

interface Props {
  height?: number
  testID?: string
}

export function CustomLoader({ height = 44, testID = 'delisting-loader' }: Props) {
  return (
    <Loop
      motion="spin"
      role="progressbar"
      aria-label="In progress"
      testID={testID}
      style={{
        width: height,
        height,
        borderRadius: height / 2,
        borderWidth: height < 32 ? 3 : 4,
        borderColor: colors.blueLightPlus2,
        borderTopColor: colors.primary,
      }}
    />
  )
}
