/*
 * Keeps the list of templates and, beside it, separate statuses for loading, deleting, saving and
 * applying, so that a failed deletion or save leaves the list and the other statuses alone. The
 * update reducer merges any part of the state, while the others make one named change. They assign
 * to Immer drafts, from which createSlice makes the new state.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import type { ItemTemplate } from './ItemTemplate'

export interface TemplatesState {
  status: 'idle' | 'loading' | 'loaded' | 'error'
  /** Why the last load failed. What was loaded before it stays. */
  error?: HandledErrorType
  data: ItemTemplate[]
  deleting: { status: 'idle' | 'deleting' | 'success' | 'error'; error?: HandledErrorType }
  /** The create or update under way. */
  updating: {
    status: 'idle' | 'updating' | 'updated' | 'error'
    templateToUpdate?: ItemTemplate
    error?: HandledErrorType
  }
  /** The template of the new item in the editor. */
  apply: { status: 'idle' | 'applying' | 'applied'; template?: ItemTemplate }
}

export function getInitialState(): TemplatesState {
  return {
    status: 'idle',
    data: [],
    deleting: { status: 'idle' },
    updating: { status: 'idle' },
    apply: { status: 'idle' },
  }
}

export const templatesState = createSlice({
  name: 'templatesState',
  initialState: getInitialState,
  reducers: {
    update(state, { payload }: PayloadAction<Partial<TemplatesState>>) {
      // The merge is shallow: a payload of { updating: { status: 'updating' } } replaces the whole
      // updating object, with any error or templateToUpdate in it, while keys that are not named
      // stay.
      Object.assign(state, payload)
    },
    setTemplateToUpdate(state, { payload: template }: PayloadAction<ItemTemplate>) {
      state.updating.templateToUpdate = template
    },
    updateTemplate(state, { payload: saved }: PayloadAction<ItemTemplate>) {
      state.updating.status = 'updated'
      const held = state.data.find(({ id }) => id === saved.id)
      // A known template is overwritten where it stands, so the list keeps its order, and fields
      // that the saved one lacks keep their old values.
      if (held) Object.assign(held, saved)
      else state.data.push(saved)
    },
    resetUpdating(state) {
      state.updating = { status: 'idle' }
    },
    deleting(state) {
      // The new object drops the error of an earlier deletion.
      state.deleting = { status: 'deleting' }
    },
    deletingSuccess(state, { payload: deletedID }: PayloadAction<string>) {
      // An unknown identifier removes nothing and still ends in 'success'.
      state.data = state.data.filter(({ id }) => id !== deletedID)
      state.deleting = { status: 'success' }
    },
    deletingError(state, { payload: error }: PayloadAction<HandledErrorType>) {
      state.deleting = { status: 'error', error }
    },
    resetDeleting(state) {
      state.deleting = { status: 'idle' }
    },
    /** Without an identifier, or with an unknown one, the store forgets the applied template. */
    applyTemplate(state, { payload: templateID }: PayloadAction<string | undefined>) {
      const template = state.data.find(({ id }) => id === templateID)
      state.apply = template ? { status: 'applying', template } : { status: 'idle' }
    },
    templateApplied(state) {
      // The template stays in apply, so appliedTemplates still finds it afterwards.
      state.apply.status = 'applied'
    },
  },
})

export type TemplatesActions = BoundActions<typeof templatesState>
