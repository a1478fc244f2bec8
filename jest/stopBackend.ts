/**
 * Disposes of the back end that startBackend left on globalThis, if any.
 */
export default async function stopBackend() {
  await globalThis.integrationBackend?.dispose()
}
