// What the session and the version gate need of the two largest clients. See `loadDataClients`.
export {
  connectFirestoreEmulator,
  doc,
  getDoc,
  getFirestore,
  onSnapshot,
  runTransaction,
  setDoc,
  updateDoc,
} from 'firebase/firestore'
export { connectFunctionsEmulator, getFunctions } from 'firebase/functions'
