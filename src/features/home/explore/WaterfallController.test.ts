/*
 * Checks which tab is selected across several controllers in one started app. Each `open()` builds
 * a new controller, so what one takes over from another has to come from storage.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../../../tests/startApp'

/**
 * The first key contained in the path decides the answer; other requests go to `network.works`.
 */
const answers = (paths: Record<string, unknown>) => {
  network.send = async (path, request) => {
    const found = Object.keys(paths).find(name => path.includes(name))
    return found ? Response.json({ errCode: 0, data: paths[found] }) : network.works(path, request)
  }
}

test('the service says once where somebody begins; from then on they come back to where they were', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { WaterfallController, labelOf } = await import('./WaterfallController')
  const open = async () => {
    const feed = new WaterfallController(() => {}, new AbortController().signal)
    await expect.poll(() => feed.tabs.length).toBeGreaterThan(1)
    return feed
  }

  // The index counts in the merged tabs: "Recommend" becomes the first tab's key and is not
  // repeated, so 2 is "Music".
  answers({ '/character/listTag': { list: ['Recommend', 'Sea', 'Music', 'All'], showIndex: 2 } })
  const feed = await open()
  expect(feed.tabs.map(labelOf)).toEqual(['Recommend', 'Sea', 'Music', 'All'])
  expect(feed.selectedKey).toBe('Music')
  feed.select('Sea')
  expect((await open()).selectedKey).toBe('Sea')

  // Without an answer, the first tab stays as it was.
  network.send = network.isDown
  expect((await open()).tabs.map(labelOf)).toEqual(['Recommend', 'Sea', 'Music', 'All'])

  // "Sea" was at index 1, so "Mer" follows it. `showIndex` was used up before and would have
  // chosen "Musique".
  answers({ '/character/listTag': { list: ['Mer', 'Musique'], showIndex: 2 } })
  await feed.reloadTabsKeepingSelection()
  expect(feed.selectedKey).toBe('Mer')
})
