/*
 * Checks the recognition of devices and systems against sample user agents. The functions take the
 * agent and the touch flag as arguments, so no browser has to be imitated.
 */
import { expect, test } from 'vitest'
import { desktopSystem, deviceOf, inAppBrowser, mobileSystem } from './device'

const agents = {
  android: 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/126.0 Mobile Safari/537.36',
  iPhone:
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148 [FBAN/FBIOS]',
  iPad: 'Mozilla/5.0 (iPad; CPU OS 12_5 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148',
  mac: 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 Version/17.5 Safari/605.1.15',
  windows: 'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 Chrome/126.0 Safari/537.36',
  chromeOS: 'Mozilla/5.0 (X11; CrOS x86_64 15917) AppleWebKit/537.36 Chrome/126.0 Safari/537.36',
}

// Each agent goes through both system functions, whatever the device. That is why the iPhone has
// macOS in the last column: its agent contains "like Mac OS X". The Android agent contains
// "Linux", but the desktop function excludes it and answers unknown.
test.each([
  [agents.android, false, 'Mobile', 'Android', 'unknown'],
  [agents.iPhone, true, 'Mobile', 'iOS', 'macOS'],
  [agents.iPad, true, 'Tablet', 'iOS', 'macOS'],
  // Some tablets identify themselves as a desktop computer. Only the touch screen tells them apart.
  [agents.mac, true, 'Tablet', 'unknown', 'macOS'],
  [agents.mac, false, 'Desktop', 'unknown', 'macOS'],
  [agents.windows, false, 'Desktop', 'unknown', 'Windows'],
  [agents.chromeOS, false, 'Desktop', 'unknown', 'Chrome OS'],
])('%s, touched: %s', (agent, touch, device, mobile, desktop) => {
  expect([deviceOf(agent, touch), mobileSystem(agent), desktopSystem(agent)]).toEqual([
    device,
    mobile,
    desktop,
  ])
})

// The iPhone sample carries the FBAN mark that the function looks for. The Mac sample has no such
// mark, so the result is undefined rather than a browser's name.
test('a social network’s own browser', () => {
  expect(inAppBrowser(agents.iPhone)).toBe('Facebook In-App Browser')
  expect(inAppBrowser(agents.mac)).toBeUndefined()
})
