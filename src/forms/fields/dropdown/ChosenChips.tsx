import { Fragment, type PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors, sizes } from '#/components/theme'
import type { DropdownOption, RenderOption } from './DropdownOption'
import { Option } from './Option'

export interface ChosenChipsLook {
  renderOption?: RenderOption
  /** How many chips a row shows before it counts the others. */
  itemsToRender?: number
  /** "+2" in place of "(+2 more)". */
  shortPlusMore?: boolean
  /** The chips are discs that overlap, and the count is one more of them. */
  rounded?: boolean
  /** All chips, on as many lines as they need. */
  noWrapper?: boolean
}

/** A chip of the `rounded` look. */
export const ChoiceDisc = ({ children }: PropsWithChildren) => <View style={styles.disc}>{children}</View>

/** The choice of a multiple dropdown, as its row shows it. */
export function ChosenChips({
  name,
  chosen,
  ...look
}: ChosenChipsLook & { name: string; chosen: DropdownOption[] }) {
  const drawn = look.noWrapper ? chosen : chosen.slice(0, look.itemsToRender ?? 1)
  const more = chosen.length - drawn.length
  return (
    <View
      testID={`${name}-value`}
      style={[styles.chips, !look.rounded && styles.apart, look.noWrapper && styles.wrapping]}
    >
      {drawn.map((option, index) => (
        <Fragment key={option.value}>
          {look.renderOption?.({ ...option, index }) ?? <Option label={option.label} />}
        </Fragment>
      ))}
      {more > 0 && (
        <View style={look.rounded && styles.disc}>
          <Txt.Small color={colors.link} testID={`${name}-plus-more`}>
            {look.shortPlusMore ? `+${more}` : `(+${more} more)`}
          </Txt.Small>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', justifyContent: 'flex-end' },
  apart: { gap: sizes.x1 },
  wrapping: { flexWrap: 'wrap', paddingVertical: sizes.x2 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: sizes.x8,
    minHeight: sizes.x8,
    marginLeft: -sizes.x2,
    borderWidth: 2,
    borderColor: colors.grayLight,
    borderRadius: borderRadius.circle,
    backgroundColor: colors.white,
  },
})
