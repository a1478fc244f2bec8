/*
 * Supplies the navigation container's props with the link configuration, leaving path resolution
 * to `linking`.
 */
import type { InitialState } from '@react-navigation/native'
import { linking } from './linking'

export interface DeepLinkProps {
  linking?: typeof linking
  initialState?: InitialState
}

export const deepLinkProps: DeepLinkProps = { linking }
