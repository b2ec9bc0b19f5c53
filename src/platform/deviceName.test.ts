/*
 * Runs `deviceName` on whole user agents, each row giving the expected name and what follows
 * "Mozilla/5.0".
 */
import { expect, test } from 'vitest'
import { deviceName } from './deviceName'

const webKit = 'AppleWebKit/537.36 (KHTML, like Gecko)'

// The order of the signs matters: Edge also names Chrome and Safari. The model "K" is skipped,
// leaving "Android", and "; wv)" gives an empty browser name, leaving "Pixel 7" alone.
test.each([
  ['Android · Chrome', `(Linux; Android 10; K) ${webKit} Chrome/131.0.0.0 Mobile Safari/537.36`],
  ['Android · Firefox', '(Android 14; Mobile; rv:133.0) Gecko/133.0 Firefox/133.0'],
  [
    'Pixel 7',
    `(Linux; Android 14; Pixel 7 Build/AP2A; wv) ${webKit} Version/4.0 Chrome/131.0.0.0 Mobile Safari/537.36`,
  ],
  ['iPhone · Safari', `(iPhone; CPU iPhone OS 18_1 like Mac OS X) ${webKit} Version/18.1 Mobile/15E148 Safari/604.1`],
  ['Windows · Edge', `(Windows NT 10.0; Win64; x64) ${webKit} Chrome/131.0.0.0 Safari/537.36 Edg/131.0.0.0`],
  ['Mac · Safari', `(Macintosh; Intel Mac OS X 10_15_7) ${webKit} Version/18.1 Safari/605.1.15`],
  ['', 'Something/1.0'],
])('the device is called "%s"', (name, userAgent) => {
  expect(deviceName(`Mozilla/5.0 ${userAgent}`)).toBe(name)
})
