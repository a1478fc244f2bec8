/*
 * Provides the editor's three panels: zoom, colour adjustments and filters. None of them keeps
 * state. Each shows the values in edits and sends back only the field that was changed, so the
 * adjustments stay when another filter is chosen.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Slider } from '#/components/inputs/Slider'
import { borderRadius, colors, maxFontScale } from '#/components/theme'
import { EditedPicture } from './EditedPicture'
import type { SourcePicture } from './EditedPictureProps'
import { FILTERS, type FilterName, MAX_ZOOM, type PhotoEdits } from './photoEdits'

interface ToolProps {
  picture: SourcePicture
  edits: PhotoEdits
  onChange: (changes: Partial<PhotoEdits>) => void
  onError: (error: unknown) => void
}

/**
 * Zooming leaves pan alone, because pan is a share of the free room and stays valid at any zoom.
 * For a 1000 by 1000 picture with a pan of 0.5, the crop starts at 0 at zoom 1 and at 250 at zoom
 * 2.
 */
export function CropTool({ edits, onChange }: ToolProps) {
  return (
    <Container gap="x2">
      <Slider
        label="Zoom"
        min={1}
        max={MAX_ZOOM}
        step={0.05}
        value={edits.zoom}
        valueText={`${edits.zoom.toFixed(1)}×`}
        onChange={(zoom) => onChange({ zoom })}
      />
      <Txt.Hint align="center">Square. Zoom in, then drag the photo into place.</Txt.Hint>
    </Container>
  )
}

/**
 * The first of each pair is a field of PhotoEdits, used both to read the value and to name the
 * change.
 */
const ADJUSTMENTS = [
  ['brightness', 'Brightness'],
  ['contrast', 'Contrast'],
  ['saturation', 'Saturation'],
] as const

/**
 * Values are shown as whole hundredths, with a plus sign above zero: 0.25 reads +25 and -0.4 reads
 * -40.
 */
export function AdjustTool({ edits, onChange }: ToolProps) {
  return ADJUSTMENTS.map(([name, label]) => (
    <Slider
      key={name}
      label={label}
      min={-1}
      max={1}
      step={0.05}
      value={edits[name]}
      valueText={`${edits[name] > 0 ? '+' : ''}${Math.round(edits[name] * 100)}`}
      onChange={(value) => onChange({ [name]: value })}
    />
  ))
}

const SAMPLE_SIDE = 52

/**
 * Each sample is the seller's own picture with the current crop and adjustments, and only the
 * filter differs.
 */
export function FilterTool({ picture, edits, onChange, onError }: ToolProps) {
  // Keeps the same sample objects until edits change. In the browser a new edits object makes
  // EditedPicture work out its pixels again, which would otherwise happen for each filter on each
  // render.
  const samples = useMemo(
    () => (Object.keys(FILTERS) as FilterName[]).map((filter) => ({ ...edits, filter })),
    [edits],
  )
  return (
    <Container role="radiogroup" aria-label="Filter" horizontal justifyContent="space-between">
      {samples.map((sample) => {
        const { filter } = sample
        const isChosen = filter === edits.filter
        return (
          <ClickableViewComponent
            key={filter}
            role="radio"
            aria-checked={isChosen}
            centered
            gap="x1"
            onPress={() => onChange({ filter })}
          >
            <View style={[styles.sample, isChosen && styles.chosen]}>
              <EditedPicture picture={picture} edits={sample} side={SAMPLE_SIDE} onError={onError} />
            </View>
            <Txt.Small
              bold={isChosen}
              color={isChosen ? colors.primary : colors.blackLightPlus1}
              maxFontSizeMultiplier={maxFontScale.compact}
            >
              {filter}
            </Txt.Small>
          </ClickableViewComponent>
        )
      })}
    </Container>
  )
}

/**
 * A sample that is not chosen has a white border of the same width, so choosing it changes the
 * colour and moves nothing.
 */
const styles = StyleSheet.create({
  sample: { overflow: 'hidden', borderRadius: borderRadius.base, borderWidth: 2, borderColor: colors.white },
  chosen: { borderColor: colors.primary },
})
