/*
 * Shows the offered label colours as a group of radio buttons, with a caption that turns red and a
 * message below when there is an error. It keeps no state: the chosen colour comes in as `value`,
 * and a press reports the new one through `onChange`.
 */
import { StyleSheet, View } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors, sizes } from '#/components/theme'
import { useTranslation } from '#/core/i18n/useTranslation'
import { DEFAULT_LABEL_COLOR_OPTIONS } from './labelColors'

const COLUMNS = 6
const SWATCH = 40
const RING = 3

/**
 * `value` is compared with the options as a plain string, so a colour spelled in another way
 * leaves no swatch marked.
 */
interface Props {
  value: string
  error?: string
  onChange: (color: string) => void
}

export function LabelColorSelector({ value, error, onChange }: Props) {
  const caption = useTranslation().t('Label Color')
  return (
    <Container gap="x2">
      <Txt bold color={error ? colors.error : colors.tralixBlack}>
        {caption}
      </Txt>
      <View role="radiogroup" aria-label={caption} testID="new-label-color-list" style={styles.grid}>
        {DEFAULT_LABEL_COLOR_OPTIONS.map(({ name, value: color }) => (
          <ClickableViewComponent
            key={color}
            role="radio"
            aria-label={name}
            aria-checked={color === value}
            testID="color-selector-component"
            onPress={() => onChange(color)}
            style={styles.cell}
          >
            <View style={[styles.ring, color === value && styles.chosen]}>
              <View style={[styles.swatch, { backgroundColor: color }]} />
            </View>
          </ClickableViewComponent>
        ))}
      </View>
      {error ? (
        <Txt.Small role="alert" color={colors.error}>
          {error}
        </Txt.Small>
      ) : null}
    </Container>
  )
}

/**
 * The cell width is rounded down, since six cells must not exceed the row: 10,000 / 6 gives 1666,
 * so 16.66% each and 99.96% together, where 16.67% would come to 100.02% and wrap the sixth. The
 * ring's border is there even when transparent, so choosing a colour does not shift the grid: 40 +
 * 2 × 2 + 2 × 3 makes 50 either way.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: sizes.x1, marginHorizontal: -sizes.x2 },
  cell: { width: `${Math.floor(10_000 / COLUMNS) / 100}%`, alignItems: 'center' },
  ring: { padding: 2, borderWidth: RING, borderColor: 'transparent', borderRadius: borderRadius.circle },
  chosen: { borderColor: colors.blackLightPlus2 },
  swatch: { width: SWATCH, height: SWATCH, borderRadius: borderRadius.circle },
})
