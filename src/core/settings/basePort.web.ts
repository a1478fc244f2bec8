import { DEFAULT_BASE_PORT } from './localPorts'

// The page is served on the base port, so one export works with any number of local back ends.
export const basePort = Number(window.location.port) || DEFAULT_BASE_PORT
