/*
 * Turns a card's errors and warnings into one numbered list, and shows a coloured triangle that
 * opens it in a sheet. Both kinds of message pass through the same conversion into groups, each a
 * translated heading with bullets. The open flag lives here and is shared with the sheet, which
 * can only ask to change it.
 */
import { useState } from 'react'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors, TOUCH_TARGET } from '#/components/theme'
import { castMessagesFromStringToBullets, translate } from '../rows/alertMessages'
import type { ItemAlertGroup } from '../rows/InventoryListItem'
import { AlertMessages } from './AlertMessages'

interface Props {
  errors?: (ItemAlertGroup | string)[]
  warnings?: (ItemAlertGroup | string)[]
  type?: keyof typeof SIZES
}

/**
 * The chip is the diameter of the coloured circle and the icon is the triangle inside it. The keys
 * are also the permitted values of the type prop.
 */
const SIZES = {
  grid: { chip: 38, icon: 22 },
  compact: { chip: 28, icon: 12 },
  detectedSale: { chip: 36, icon: 20 },
}

const ERROR = { name: 'Show errors', fill: colors.errorLightP1, ink: colors.redDark }
const WARNING = { name: 'Show warnings', fill: colors.yellowLight, ink: colors.yellowDark }

/**
 * The keys of the bullets serve as React keys, so a key may not occur twice within one group.
 */
function AlertGroup({ group, number }: { group: ItemAlertGroup; number: number }) {
  return (
    <Container gap="x1">
      <Txt.Small bold>{`${number}. ${translate(group.groupKey)}`}</Txt.Small>
      {group.bulletKeys.map((key) => (
        <Txt.Small key={key} marginL={10}>{`• ${translate(key)}`}</Txt.Small>
      ))}
    </Container>
  )
}

/** The triangle on a card, and the list that it opens. */
export function Alerts({ errors = [], warnings = [], type = 'grid' }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  // Errors go first, so they take the lowest numbers: one error group and two different warning
  // groups are listed as 1, then 2 and 3.
  const groups = castMessagesFromStringToBullets([...errors, ...warnings])
  if (groups.length === 0) return null

  // A single error is enough for the red look, however many warnings come with it.
  const { name, fill, ink } = errors.length > 0 ? ERROR : WARNING
  // The smaller the chip, the larger the margin that hitSlop adds around it. A chip of 28 gets
  // half of TOUCH_TARGET minus 28 on every side, so the area that takes a press measures
  // TOUCH_TARGET across.
  const { chip, icon } = SIZES[type]
  return (
    <>
      <ClickableViewComponent
        accessibilityLabel={name}
        testID="alert-sold-status"
        hitSlop={(TOUCH_TARGET - chip) / 2}
        onPress={() => setIsOpen(true)}
      >
        <Container
          testID="alert-sold-status-container"
          centered
          width={chip}
          height={chip}
          borderRadius={borderRadius.circle}
          backgroundColor={fill}
        >
          <Icon name="alert-triangle" size={icon} color={ink} testID="alert-icon" />
        </Container>
      </ClickableViewComponent>
      <AlertMessages visible={isOpen} setVisible={setIsOpen}>
        {groups.map((group, index) => (
          <AlertGroup key={group.groupKey} group={group} number={index + 1} />
        ))}
      </AlertMessages>
    </>
  )
}
