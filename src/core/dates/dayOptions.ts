export const dayOptions = [
  { label: 'Everyday', value: '7' },
  { label: 'Monday', value: '1' },
  { label: 'Tuesday', value: '2' },
  { label: 'Wednesday', value: '3' },
  { label: 'Thursday', value: '4' },
  { label: 'Friday', value: '5' },
  { label: 'Saturday', value: '6' },
  { label: 'Sunday', value: '0' },
]

export const dayOptionsMap = Object.fromEntries(dayOptions.map((option) => [option.value, option]))

export const prettyDayOption = (value: string) => dayOptionsMap[value]?.label ?? ''
