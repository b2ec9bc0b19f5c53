/*
 * Runs `MediaAddress` through its callers' loop and checks which hosts are tried in which order.
 * What it remembers lasts across loads and tests, so the steps build on each other.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { AppConfigModel } from '../models'
import { MediaAddress } from './MediaAddress'

/**
 * The own host and the empty entry both lead back to the file's own address, so three addresses
 * remain.
 */
const config = AppConfigModel.make({ alternateDomainName: { cdn: ['b.example', 'cdn.example', '', 'c.example'] } })
vi.mock('../session', () => ({ appConfig: () => config }))

/**
 * The path repeats the host, to show that only the host is exchanged.
 */
const url = 'https://cdn.example/cdn.example/1.webp'
const network = { onLine: true }
beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('navigator', network)
})

/** Simulates loading a file while only these hosts respond. Returns the hosts that were tried. */
function load(file: string, ...answering: string[]): string[] {
  const address = new MediaAddress(file)
  const asked: string[] = []
  do {
    const { host, pathname } = new URL(address.currentUrl)
    expect(pathname).toBe(new URL(file).pathname)
    asked.push(host)
    if (answering.includes(host)) {
      address.onLoadSucceeded()
      break
    }
  } while (address.onLoadFailed())
  return asked
}

test('a host that is away is replaced, until its place-holder is away, too', () => {
  expect(load(url, 'b.example')).toEqual(['cdn.example', 'b.example'])
  expect(load(url, 'b.example')).toEqual(['b.example'])
  // `b.example` fails and is forgotten, so the next load starts at the file's own host again.
  expect(load(url, 'cdn.example')).toEqual(['b.example', 'cdn.example'])
  expect(load(url, 'cdn.example')).toEqual(['cdn.example'])
})

test('a file that no host has is looked for everywhere only now and then, and anew after a time without network', () => {
  const missing = 'https://cdn.example/2.webp'
  const everywhere = ['cdn.example', 'b.example', 'c.example']
  network.onLine = false
  expect(load(missing)).toEqual(everywhere)
  network.onLine = true
  // The failure without network left no mark, but this one holds for five minutes.
  expect(load(missing)).toEqual(everywhere)
  expect(load(missing)).toEqual(['cdn.example'])
  vi.advanceTimersByTime(600_000)
  expect(load(missing)).toEqual(everywhere)
})

test("the app's own files have no other host", () => {
  // `load` can't be used here, as `new URL` throws on a bare path.
  const address = new MediaAddress('/pictures/isaura.webp')
  expect([address.onLoadFailed(), address.currentUrl]).toEqual([false, '/pictures/isaura.webp'])
})
