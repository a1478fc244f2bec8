/*
 * Finds a Chromium for the browser tests and holds the launch options, phone screen size and web
 * export folder they use.
 */
import { existsSync } from 'node:fs'
import path from 'node:path'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'chrome.exe']
const MAC_CHROME = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'

export function findChromium(): string | undefined {
  const folders = process.env.PATH?.split(path.delimiter) ?? []
  const onPath = folders.flatMap((folder) => NAMES.map((name) => path.join(folder, name)))
  // `CHROMIUM` wins without a check that the file exists. Otherwise folder order in `PATH`
  // outranks the order of `NAMES`, and no match gives `undefined`.
  return process.env.CHROMIUM ?? [...onPath, MAC_CHROME].find((file) => existsSync(file))
}

export const launchOptions = {
  executablePath: findChromium(),
  // Nothing leaves the machine, not even the document client's test whether it is online.
  args: ['--host-resolver-rules=MAP *.localhost 127.0.0.1, MAP * ~NOTFOUND, EXCLUDE 127.0.0.1'],
}

export const PHONE = { width: 390, height: 844 }

export const WEB_EXPORT = 'dist/web'
