/*
 * Keeps a browser's sign-in in local storage, across restarts.
 */
import { browserLocalPersistence, type Persistence } from 'firebase/auth'

export function getAuthPersistence(): Persistence {
  return browserLocalPersistence
}
