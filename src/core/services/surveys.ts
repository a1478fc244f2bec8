/*
 * Reports the survey tool's start, the seller's identity and its reset to an outside service,
 * without waiting for delivery.
 */
import { useEffect } from 'react'
import { outsideServices } from '#/core/settings/outsideServices'
import { createReporter } from './createReporter'

const report = createReporter(outsideServices.surveys)

export function useInitializeRefiner(): void {
  // The empty list makes this run once for each mount, not at each render.
  useEffect(() => report('initialize', { debug: false }), [])
}

export function identifyRefineUser(userId: string, traits: { email: string; name: string }): void {
  report('identify', { userId, traits })
}

export function resetRefineUser(): void {
  report('reset')
}
