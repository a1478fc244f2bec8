import { DEFAULT_BASE_PORT } from './localPorts'

// A phone's bundle sees only the public name; `npm start` copies the setting there.
export const basePort = Number(
  process.env.EXPO_PUBLIC_TRALIX_PORT ?? process.env.TRALIX_PORT ?? DEFAULT_BASE_PORT,
)
