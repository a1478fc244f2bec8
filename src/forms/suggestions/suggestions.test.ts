/*
 * Checks which answers the suggestions slice accepts, and which suggestion follows a given value.
 */
import type { UnknownAction } from '@reduxjs/toolkit'
import { aiSuggestionsState, getInitialState } from './aiSuggestionsState'
import { nextSuggestion } from './nextSuggestion'

const { itemOpened, itemCreated, loading, loadingStored, suggestionsFetched } = aiSuggestionsState.actions
/**
 * Folds the actions in order through the reducer from the idle state, so no store or server is
 * needed.
 */
const after = (...actions: UnknownAction[]) => actions.reduce(aiSuggestionsState.reducer, getInitialState())

test('the late answer for the item before is dropped', () => {
  const late = suggestionsFetched({ itemID: 'a', request: 'loadingStored', suggestions: { title: ['A'] } })
  const state = after(itemOpened('a'), loadingStored(), itemOpened('b'), loadingStored(), late)
  expect(state).toEqual({ itemID: 'b', status: 'loadingStored', images: {} })
})

test('a request goes on while its new item is opened and found to have nothing stored', () => {
  const nothingStored = suggestionsFetched({ itemID: 'a', request: 'loadingStored' })
  // `loadingStored` leaves the status at "loading", so the empty answer to the stored request is
  // not awaited and cannot end the running one.
  expect(after(loading(), itemCreated('a'), itemOpened('a'), loadingStored(), nothingStored).status).toBe(
    'loading',
  )
})

// "own" is not among the suggestions, so its place is -1 and (-1 + 1) % 1 = 0 gives the first.
// Categories match by `id` alone, whatever else they hold.
test.each<[unknown[], unknown, unknown]>([
  [['A', 'B', 'C'], 'B', 'C'],
  [['A', 'B', 'C'], 'C', 'A'],
  [['A', 'A', 'B'], 'A', 'B'],
  [['A'], 'own', 'A'],
  [['A'], 'A', undefined],
  [[{ id: '1' }, { id: '2' }], { id: '1', isLeaf: true }, { id: '2' }],
])('of %j, after %j comes %j', (suggestions, current, expected) => {
  expect(nextSuggestion(suggestions, current)).toEqual(expected)
})
