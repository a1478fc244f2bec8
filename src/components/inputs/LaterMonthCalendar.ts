/*
 * Puts `MonthCalendar` and the calendar library it needs behind a dynamic import.
 */
import { laterPart } from '#/core/parts/laterPart'
import { laterComponent } from '../loaders/laterComponent'

export const LaterMonthCalendar = laterComponent(
  laterPart(() => import('./MonthCalendar')),
  (part) => part.MonthCalendar,
)
