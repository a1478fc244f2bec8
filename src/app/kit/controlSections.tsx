/*
 * Shows buttons, inputs and choice controls in the looks they can take. Buttons and Calendar keep
 * no state here and pass doNothing where a handler is wanted. Inputs holds only the search text,
 * while Choices lets several controls share one boolean, so that pressing one visibly moves the
 * others.
 */
import { useState } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Txt } from '#/components/BaseElements/Txt'
import { Checkbox } from '#/components/inputs/Checkbox'
import { FieldLabel } from '#/components/inputs/FieldLabel'
import { Input } from '#/components/inputs/Input'
import { LinkButton } from '#/components/inputs/LinkButton'
import { PasswordInput } from '#/components/inputs/PasswordInput'
import { RangeCalendar } from '#/components/inputs/RangeCalendar'
import { SearchInput } from '#/components/inputs/SearchInput'
import { SegmentedControl } from '#/components/inputs/SegmentedControl'
import { Slider } from '#/components/inputs/Slider'
import { Switch } from '#/components/inputs/Switch'
import { GenericAction } from '#/components/Popup/GenericAction'
import { HelpIcon } from '#/components/Popup/HelpIcon'
import { doNothing, Shelf } from './Shelf'

/**
 * Each string is the name of a boolean prop of Btn: 'blue' becomes { blue: true }, which is the
 * same as writing <Btn blue>. The list is typed as plain strings, so the compiler does not notice
 * a name that Btn lacks.
 */
const BUTTON_LOOKS = ['primary', 'outlinePrimary', 'outlineBlackLightPlus1', 'blue', 'transparent']

export function Buttons() {
  return (
    <>
      {BUTTON_LOOKS.map((look) => (
        <Shelf key={look}>
          <Btn {...{ [look]: true }} fill text={look} />
          <Btn {...{ [look]: true }} disabled text="disabled" />
        </Shelf>
      ))}
      <Shelf>
        <Btn outlinePrimary small text="small" />
        <Btn outlinePrimary iconName="rotate-cw" text="iconName" />
        <Btn outlineBlackLightPlus1 icon iconName="dropdown-main" accessibilityLabel="icon" />
      </Shelf>
      <Shelf gap="x6">
        <LinkButton text="LinkButton" />
        <HelpIcon accessibilityLabel="HelpIcon" text="It explains its neighbour." />
      </Shelf>
      <Btn primary large text="large" />
      <GenericAction title="GenericAction" description="An entry of a sheet" onPress={doNothing} />
      <GenericAction title="GenericAction" description="actionDisabled" actionDisabled onPress={doNothing} />
    </>
  )
}

/**
 * Only the search field is controlled, through the state above it. The editable inputs with a
 * defaultValue start from it and then keep their own text, so typing in them does not render this
 * section again.
 */
export function Inputs() {
  const [search, setSearch] = useState('')
  return (
    <>
      <SearchInput placeholder="Search by Title or SKU" value={search} onChangeText={setSearch} />
      <Input label="Title" required defaultValue="Denim Trucker Jacket" helperText="20 / 80 characters" />
      <Input label="Price" placeholder="0.00" left={<Txt>$</Txt>} />
      <Input label="Email" required defaultValue="maya@" error="Email must be a valid email" />
      <Input label="Disabled" disabled value="maya@example.com" />
      <PasswordInput label="Password" defaultValue="not a secret" />
      <Shelf>
        <FieldLabel name="required" label="FieldLabel" required />
        <FieldLabel name="hasError" label="hasError" hasError />
        <FieldLabel name="unsynced" label="unsynced" unsynced />
        <FieldLabel name="readonly" label="readonly" readonly />
      </Shelf>
    </>
  )
}

/**
 * The values are booleans so that the segmented control can read and set the same state as the
 * checkboxes and switches.
 */
const ORDERS = [
  { value: false, label: 'Oldest' },
  { value: true, label: 'Newest' },
]

/**
 * With on at its start of true, First is ticked, Second is clear and the order is Newest. Pressing
 * Second makes on false, which clears First, ticks Second and selects Oldest. The slider is
 * separate: from 1 to 4 in steps of 0.5 it has seven stops.
 */
export function Choices() {
  const [on, setOn] = useState(true)
  const [zoom, setZoom] = useState(2)
  // Ignores the value the control reports and flips on instead. That suits the second of each pair
  // too, which shows the opposite of on.
  const toggle = () => setOn(!on)
  return (
    <>
      <Shelf>
        <Checkbox name="first" label="First" value={on} onChange={toggle} />
        <Checkbox name="second" label="Second" value={!on} onChange={toggle} />
        <Checkbox name="disabled" label="Disabled" disabled />
      </Shelf>
      <Shelf gap="x6" marginV="x2">
        <Switch accessibilityLabel="First switch" value={on} onValueChange={toggle} />
        <Switch accessibilityLabel="Second switch" value={!on} onValueChange={toggle} />
        <Switch accessibilityLabel="Disabled switch" value disabled onValueChange={toggle} />
      </Shelf>
      <SegmentedControl accessibilityLabel="Order" options={ORDERS} value={on} onChange={setOn} />
      <Slider
        label="Slider"
        value={zoom}
        valueText={`${zoom}×`}
        min={1}
        max={4}
        step={0.5}
        onChange={setZoom}
      />
    </>
  )
}

/**
 * Months count from 0 in this constructor, so the range is 9 to 18 January 2024 in local time.
 */
const RANGE = { start: new Date(2024, 0, 9), end: new Date(2024, 0, 18) }

export function Calendar() {
  return <RangeCalendar initialRange={RANGE} onSelect={doNothing} />
}
