/*
 * Runs the web requests for item templates and mirrors their progress in the templates store.
 * Loading, saving and deleting each mark their start in the store, send the request, and then
 * record success or the error that handleException returns. Callers of update and delete also get
 * the outcome as a return value, whereas get leaves its result in the store. Saves are reported to
 * product analytics as well, whether they succeed or fail.
 */
import type { AxiosInstance } from 'axios'
import type { ProductAnalytics } from '#/core/analytics/createAnalyticsClient'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import type { AppLogger } from '#/core/logging/createLogger'
import { buildErrorMetadata } from '#/core/session/errorMetadata'
import type { ItemTemplate, TemplateToSave } from './ItemTemplate'
import type { TemplatesActions } from './templatesState'

interface Dependencies {
  actions: TemplatesActions
  logger: AppLogger
  apiClient: AxiosInstance
  productAnalytics: ProductAnalytics
}

const BASE_PATH = '/api/templates'

const CREATING = {
  startLog: 'Creating template',
  endLog: 'Created template',
  successEvent: 'Template Created',
  failureEvent: 'Template Creation Process Failed',
}

const UPDATING = {
  startLog: 'Updating template',
  endLog: 'Updated template',
  successEvent: 'Template Updated',
  failureEvent: 'Template Updating Process Failed',
}

/** No operation rejects: a failure goes into the store. */
export function TemplatesAPI({ actions, logger, apiClient, productAnalytics }: Dependencies) {
  async function get(): Promise<void> {
    logger.info('Getting templates')
    // The last list stays in data while the new one loads. The old error has to be named to be
    // cleared, because update merges.
    actions.update({ status: 'loading', error: undefined })
    try {
      const { data } = await apiClient.get<ItemTemplate[]>(BASE_PATH)
      // The selectors call array methods on data, so a successful reply of another shape must
      // count as a failure.
      if (!Array.isArray(data)) throw new Error('The templates are not a list')
      actions.update({ status: 'loaded', data })
      logger.info(`Templates gotten: ${data.length}`)
    } catch (thrown) {
      actions.update({ status: 'error', error: handleException(thrown, undefined, logger) })
    }
  }

  async function remove(id: string): Promise<boolean> {
    actions.deleting()
    try {
      await apiClient.delete(`${BASE_PATH}/${encodeURIComponent(id)}`)
      // The template leaves the list after the request and not before it, so a failed deletion
      // leaves the list as it was.
      actions.deletingSuccess(id)
      return true
    } catch (thrown) {
      actions.deletingError(handleException(thrown, errorMessagesDict.templates.deleting, logger))
      return false
    }
  }

  /** Creates a template that has no `id`, and replaces one that has. */
  async function update(
    template: TemplateToSave,
    changedFields: string[] = [],
  ): Promise<ItemTemplate | false> {
    // An empty id counts as none. The request is the same PUT either way; the log lines and event
    // names differ.
    const kind = template.id ? UPDATING : CREATING
    logger.info(kind.startLog)
    actions.update({ updating: { status: 'updating' } })
    try {
      const { data: saved } = await apiClient.put<ItemTemplate>(BASE_PATH, template)
      // The store finds a template's place by its id, so a reply without one goes to the catch
      // below before the list is touched.
      if (!saved?.id) throw new Error('The saved template has no identifier')
      // For a new template the spread adds nothing. For an update, template_fields_updated is an
      // empty list if the caller named no fields.
      productAnalytics.track(kind.successEvent, {
        template_id: saved.id,
        ...(template.id && { template_fields_updated: changedFields }),
      })
      actions.updateTemplate(saved)
      logger.info(kind.endLog)
      return saved
    } catch (thrown) {
      const error = handleException(thrown, undefined, logger)
      actions.update({ updating: { status: 'error', error } })
      productAnalytics.track(kind.failureEvent, buildErrorMetadata(error))
      return false
    }
  }

  return { get, delete: remove, update, resetDeleteStatus: () => actions.resetDeleting() }
}
