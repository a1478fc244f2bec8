import { deleteApp } from 'firebase/app'
import { initializeFirestore } from 'firebase/firestore'
import { startUp } from '#/app/startUp'
import { getRegionalApp } from '#/core/firebase/regionalApp'
import { REGIONS } from '../../../backend/Seller'

// Importing this file runs the app's start-up, and closes its Firebase clients after the last test.
startUp()

for (const region of REGIONS) {
  const { app } = getRegionalApp(region)
  // Jest has no XMLHttpRequest. The types do not know the setting.
  initializeFirestore(app, { useFetchStreams: true } as object, region)
  afterAll(() => deleteApp(app))
}

// Answers of the back end arrive when they will, so React must not warn of updates outside `act`.
beforeEach(() => void Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', false))
