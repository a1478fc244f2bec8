/*
 * Sends requests with various origin and host headers to the local servers and checks which of
 * them are turned away with status 403.
 */
import { get } from 'node:http'
import { LOCAL_HOST, localAddress, localSiteOrigin, ports } from '#/core/settings/localAddress'

const statusAt = (port: number, headers: Record<string, string>) =>
  new Promise((resolve, reject) => {
    // `resume` discards the body, which nobody reads, and returns the answer itself so that its
    // status can be taken.
    get({ host: LOCAL_HOST, port, headers, agent: false }, (answer) =>
      resolve(answer.resume().statusCode),
    ).on('error', reject)
  })

test.each<[Record<string, string>, boolean]>([
  [{}, true],
  [{ origin: localAddress('app') }, true],
  [{ origin: localSiteOrigin('attic.shops'), host: `attic.shops.localhost:${ports.sites}` }, true],
  [{ origin: 'https://evil.example' }, false],
  [{ origin: 'null' }, false],
  [{ origin: 'http://localhost:80' }, false],
  [{ host: `localhost.evil.example:${ports.sites}` }, false],
])('every server of the back end admits %j: %s', async (headers, isAdmitted) => {
  // The app's own port is left out, as it is not a server of the back end.
  const { app: _, ...served } = ports
  for (const port of Object.values(served)) {
    expect([port, (await statusAt(port, headers)) !== 403]).toEqual([port, isAdmitted])
  }
})
