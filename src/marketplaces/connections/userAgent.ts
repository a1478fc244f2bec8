import Constants from 'expo-constants'
import { Platform } from 'react-native'
import { Logger } from '#/core/context/Logger'

const IPHONE_AGENT =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 15_2 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/15.2 Mobile/15E148 Safari/604.1'
const ANDROID_AGENT =
  'Mozilla/5.0 (Linux; Android 10) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/98.0.4758.101 Mobile Safari/537.36'
const DESKTOP_AGENT =
  'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/112.0.0.0 Safari/537.36'

/** By system and marketplace: the sites that do not work with the device's own agent. */
const AGENT_EXCEPTIONS: Partial<Record<typeof Platform.OS, Partial<Record<string, string>>>> = {
  android: { mercari: IPHONE_AGENT, grailed: DESKTOP_AGENT },
  ios: { vinted: DESKTOP_AGENT },
}

let deviceAgent = ''

export const getFallbackAgent = () => (Platform.OS === 'ios' ? IPHONE_AGENT : ANDROID_AGENT)

/** A failed reading gives the fallback and is not remembered, so the next call reads again. */
export async function getDeviceUserAgent(force = false): Promise<string> {
  if (force) deviceAgent = ''
  if (deviceAgent) return deviceAgent
  try {
    const agent = Platform.OS === 'ios' ? IPHONE_AGENT : await Constants.getWebViewUserAgentAsync()
    if (!agent) throw new Error("couldn't get the user agent")
    deviceAgent = agent
    return agent
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error)
    Logger().warn('Failed to detect user agent', { message })
    return getFallbackAgent()
  }
}

/** Empty until a reading has succeeded. */
export const getDeviceUserAgentSync = () => deviceAgent

export async function getMarketplaceDeviceUserAgent(marketplaceID: string): Promise<string> {
  const agent = await getDeviceUserAgent()
  return AGENT_EXCEPTIONS[Platform.OS]?.[marketplaceID] ?? agent
}

export function getMarketplaceDeviceUserAgentSync(marketplaceID: string): string {
  return AGENT_EXCEPTIONS[Platform.OS]?.[marketplaceID] ?? deviceAgent
}

// Read ahead, for the callers that cannot wait.
void getDeviceUserAgent()
