import { type NavigationAction, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native'
import { use, useEffect, useState } from 'react'
import { fieldOf } from '#/core/errors/clientErrors'
import { useLatest } from '#/core/hooks/useLatest'
import { type LeaveGuard, TabGuardsContext } from './LeaveGuard'
import { LeaveQuestion, type UnsavedWork } from './LeaveQuestion'
import { useAskBeforePageCloses } from './useAskBeforePageCloses'

/** A reset that starts with the same route, as after a creation, opens it afresh and leaves nothing. */
const reopens = ({ type, payload }: NavigationAction, routeName: string) =>
  type === 'RESET' && fieldOf(fieldOf(fieldOf(payload, 'routes'), '0'), 'name') === routeName

/**
 * Asks before the caller's route goes with unsaved work, whatever takes it away: a button, the back key, a
 * swipe, a link, another tab, or the closing of the page. Moves among the screens inside the route pass.
 * The caller draws `question`, and needs `askFirst` only for a move that does more than navigate.
 */
export function useLeaveGuard(isUnsaved: boolean, work: UnsavedWork) {
  const navigation = useNavigation()
  const route = useRoute()
  const tabGuards = use(TabGuardsContext)
  const latest = useLatest(isUnsaved)
  const [waiting, setWaiting] = useState<{ move: () => void }>()

  const [guard] = useState((): LeaveGuard => {
    let isAnswered = false
    const holds = () => latest.current && !isAnswered
    const answered = (move: () => void) => () => {
      isAnswered = true
      move()
      isAnswered = false
    }
    return { holds, askFirst: (move) => (holds() ? setWaiting({ move: answered(move) }) : move()) }
  })

  usePreventRemove(isUnsaved, ({ data: { action } }) => {
    const move = () => navigation.dispatch(action)
    if (reopens(action, route.name)) move()
    else guard.askFirst(move)
  })

  useEffect(() => {
    tabGuards?.add(guard)
    return () => void tabGuards?.delete(guard)
  }, [tabGuards, guard])

  useAskBeforePageCloses(isUnsaved)

  const stay = () => setWaiting(undefined)
  function leave() {
    stay()
    waiting?.move()
  }

  return {
    askFirst: guard.askFirst,
    question: waiting && <LeaveQuestion {...work} onStay={stay} onLeave={leave} />,
  }
}
