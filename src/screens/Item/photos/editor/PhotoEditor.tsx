/*
 * Runs the editor as a modal with a stage for the picture, a panel for the chosen tool and a bar
 * to cancel or apply. One PhotoEdits value holds all changes: the crop frame and the tools report
 * the fields they change, these are merged in, and the picture is drawn from the result. No file
 * is written before Apply, which asks the shown picture to save itself and hands the file to
 * onDone. The modal is open for as long as it is mounted, so closing it is up to the owner.
 */
import { isEqual } from 'es-toolkit'
import { useRef, useState } from 'react'
import { Modal, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { SegmentedControl } from '#/components/inputs/SegmentedControl'
import { BottomBar } from '#/components/layout/BottomBar'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { colors, layoutStyles, sizes } from '#/components/theme'
import { CropFrame } from './CropFrame'
import { EditedPicture } from './EditedPicture'
import type { EditedPictureHandle, SourcePicture } from './EditedPictureProps'
import { colorMatrixOf, cropOf, NO_EDITS, type PhotoEdits, resultSide } from './photoEdits'
import { AdjustTool, CropTool, FilterTool } from './tools'

/**
 * The keys have to match the values in TOOL_CHOICES, since the chosen value looks up its component
 * here.
 */
const TOOLS = { transform: CropTool, adjustment: AdjustTool, filter: FilterTool }

const TOOL_CHOICES = [
  { value: 'transform', label: 'Crop' },
  { value: 'adjustment', label: 'Adjust' },
  { value: 'filter', label: 'Filter' },
] as const

export interface EditedPhoto {
  /** The address of a square JPEG file on the device. */
  image: string
  /**
   * In pixels.
   */
  width: number
}

interface Props {
  /** Absent while it is being fetched. */
  picture?: SourcePicture
  /** Without a result when the seller has left or changed nothing. */
  onDone: (edited?: EditedPhoto) => void
  onError: (error: unknown) => void
}

/**
 * Compares what the edits do, not how they are set. If a 1000 by 1000 picture is zoomed in,
 * dragged to a pan of 0.8 and zoomed out to 1, the crop has no room left and starts at 0 again, so
 * this counts as no change.
 */
const effectOf = (edits: PhotoEdits, picture: SourcePicture) => [cropOf(edits, picture), colorMatrixOf(edits)]

/** Crop, adjustments and filters, over the whole app. */
export function PhotoEditor({ picture, onDone, onError }: Props) {
  const [edits, setEdits] = useState(NO_EDITS)
  const [tool, setTool] = useState<keyof typeof TOOLS>('transform')
  // Zero until the stage has been laid out. The picture waits for that, since drags are divided by
  // this number.
  const [side, setSide] = useState(0)
  const [isSaving, setSaving] = useState(false)
  // Only the large picture gets this ref. The filter samples are drawn without one and cannot be
  // saved.
  const shown = useRef<EditedPictureHandle>(null)
  const { top } = useSafeAreaInsets()
  const Tool = TOOLS[tool]
  // Merges into the latest state, so two changes in quick succession are both kept.
  const change = (changes: Partial<PhotoEdits>) => setEdits((before) => ({ ...before, ...changes }))

  function apply() {
    // When the edits have no effect, no new file is written.
    if (!picture || isEqual(effectOf(edits, picture), effectOf(NO_EDITS, picture))) return onDone()
    // Disables Apply, so a second press cannot start another save.
    setSaving(true)
    // As the second argument of then, onError hears of a failed save but not of an error thrown
    // inside onDone.
    shown.current?.save().then((image) => onDone({ image, width: resultSide(picture) }), onError)
  }

  return (
    <Modal
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      aria-label="Edit Photo"
      onRequestClose={() => onDone()}
    >
      <Container centered minHeight={56 + top} paddingT={top} backgroundColor={colors.white}>
        <Txt.Caption role="heading" aria-level={1}>
          Edit Photo
        </Txt.Caption>
      </Container>
      <View
        style={styles.stage}
        onLayout={({ nativeEvent: { layout } }) => setSide(Math.floor(resultSide(layout)) - 2 * sizes.x4)}
      >
        {picture && side > 0 ? (
          <CropFrame
            picture={picture}
            edits={edits}
            side={side}
            isCropping={tool === 'transform'}
            onPan={(pan) => change({ pan })}
          >
            <EditedPicture ref={shown} picture={picture} edits={edits} side={side} onError={onError} />
          </CropFrame>
        ) : (
          <CustomLoader testID="image-loader" />
        )}
      </View>
      <View style={styles.panel}>
        <Container padding="x4" gap="x2" style={layoutStyles.column}>
          <SegmentedControl
            accessibilityLabel="Tool"
            options={TOOL_CHOICES}
            value={tool}
            onChange={setTool}
          />
          <Container minHeight={132} justifyContent="center">
            {picture && <Tool picture={picture} edits={edits} onChange={change} onError={onError} />}
          </Container>
        </Container>
      </View>
      <BottomBar>
        <Btn outlineBlackLightPlus1 fill text="Cancel" onPress={onDone} />
        <Btn
          primary
          fill
          text={isSaving ? 'Applying' : 'Apply'}
          disabled={!picture || isSaving}
          onPress={apply}
        />
      </BottomBar>
    </Modal>
  )
}

/**
 * The stage takes the height that the title, panel and bar leave free, and its shorter side, less
 * a margin at both ends, sets the size of the picture.
 */
const styles = StyleSheet.create({
  stage: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.blackLightPlus3,
  },
  panel: { backgroundColor: colors.white },
})
