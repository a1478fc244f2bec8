/*
 * Builds the base address of the callable functions for a region. Without a functions domain it
 * points to the local back end; otherwise the environment and region select a project, and a
 * missing one throws.
 */
import { APP_ENV, type AppEnvironment, IS_PROD_ENV } from './buildSettings'
import { LOCAL_PROJECT_ID } from './firebaseSettings'
import { localAddress } from './localAddress'
import type { FunctionsRegion } from './regions'

const DOMAIN = process.env.EXPO_PUBLIC_FUNCTIONS_DOMAIN

const inBothRegions = (project: string | undefined) => ({ 'us-central1': project, 'europe-west1': project })

const PROJECTS: Record<AppEnvironment, Record<FunctionsRegion, string | undefined>> = {
  prod: {
    'us-central1': process.env.EXPO_PUBLIC_FUNCTIONS_PROJECT_US,
    'europe-west1': process.env.EXPO_PUBLIC_FUNCTIONS_PROJECT_EU,
  },
  staging: inBothRegions(process.env.EXPO_PUBLIC_FUNCTIONS_PROJECT_STAGING),
  dev: inBothRegions(process.env.EXPO_PUBLIC_FUNCTIONS_PROJECT_DEV),
  local: inBothRegions(process.env.EXPO_PUBLIC_FUNCTIONS_PROJECT_DEV),
}

export function getFunctionsBaseURL(region: FunctionsRegion): string {
  if (!DOMAIN) return `${localAddress('firebase')}/${LOCAL_PROJECT_ID}/${region}`

  const project = PROJECTS[APP_ENV][region]
  if (!project) throw new Error(`invalid env-region pair received ${APP_ENV}:${region}`)
  // Outside production both regions share a project and its us-central1 host, so "europe-west1"
  // gets the same address there.
  return `https://${IS_PROD_ENV ? region : 'us-central1'}-${project}.${DOMAIN}`
}
