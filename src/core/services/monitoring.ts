/*
 * Turns monitoring calls into records for an outside service. The calls return at once and never
 * report a failure, because the outbox behind `report` handles delivery.
 */
import { outsideServices } from '#/core/settings/outsideServices'
import { createReporter } from './createReporter'

interface Monitoring {
  start(configuration: object): void
  setUser(user: object): void
  startView(name: string): void
  addAction(name: string, properties?: object): void
  addFeatureFlagEvaluation(name: string, value: boolean): void
}

const report = createReporter(outsideServices.monitoring)

// Every row of a list asks for its flags; a view needs each answer once.
const evaluationsOfView = new Map<string, boolean>()

export const monitoring: Monitoring = {
  start: (configuration) => report('start', { configuration }),
  setUser: (user) => report('user', { user }),
  startView(name) {
    // Emptied first, so that the new view reports its flags again even if their values are
    // unchanged.
    evaluationsOfView.clear()
    report('view', { name })
  },
  addAction: (name, properties) => report('action', { name, properties }),
  addFeatureFlagEvaluation(name, value) {
    // A flag not yet seen gives undefined, which equals neither true nor false, so it is reported.
    // So is a value that changes within the view.
    if (evaluationsOfView.get(name) === value) return
    evaluationsOfView.set(name, value)
    report('flagEvaluation', { name, value })
  },
}
