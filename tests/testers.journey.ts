/*
 * Builds the app a second time with the flavour for testers and looks in the scripts of both
 * builds for a text of the tools. Then the service restarts with that second build, and a new page
 * uses the tools: one that sets a flag and one that deletes the chats on the device.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { inject } from 'vitest'
import { built } from '../tools/build.mjs'
import { journey } from './journey'
import { beginAs, say, see, tap } from './steps'

journey('testers have tools that are not in the app for everybody', async ({ expect, service, openElsewhere }) => {
  const hasTools = (build: string) => {
    const folder = `${build}/app/assets`
    const scripts = readdirSync(folder).filter(name => name.endsWith('.js'))
    return scripts.some(name => readFileSync(`${folder}/${name}`, 'utf8').includes('自定义header参数'))
  }
  const forTesters = await built({ VITE_FLAVOR: 'develop' })
  // The second result also guards the first: if the text were renamed, both would be false and
  // this would fail.
  expect([inject('build'), forTesters].map(hasTools)).toEqual([false, true])

  await service.stop()
  // The page is opened only after the restart, so that it loads the build for testers.
  await service.start(forTesters)
  const page = await openElsewhere()
  await beginAs(page)
  await page.goto(`${service.url}/?code=isaura`)
  // Gives the deletion further down a chat to delete.
  await say(page, 'Hello')
  await page.goto(service.url)
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await tap(page, 'Debug Tools')
  await page.getByRole('switch', { name: '实时展示打点，并输出到日志' }).click()

  // The spaces and capitals are deliberate: the search has to find the entry regardless of both.
  await page.getByRole('searchbox').fill(' CACHE ')
  await expect.poll(() => page.locator('main').last().getByRole('button').allInnerTexts()).toEqual(['Flagr Cache 设置'])
  await tap(page, 'Flagr Cache 设置')
  await page.getByRole('textbox', { name: 'Flag ID' }).fill('12')
  await page.getByRole('textbox', { name: 'Variant ID' }).fill('2')
  await tap(page, '提交')
  await see(page, '设置成功')

  await page.getByRole('searchbox').fill('聊天')
  await tap(page, '删除本地聊天记录')
  // Waiting begins before the tap that causes the restart, or the load could be over unnoticed.
  const restarted = page.waitForEvent('load')
  await tap(page, '确认')
  await restarted
  // The service still has them.
  await page.goto(service.url)
  await page.getByRole('button', { name: /^HomeTabChange|^BotCardShow/ }).waitFor()
  await tap(page, 'Messages')
  await page.getByText('Isaura Venn').filter({ visible: true }).first().waitFor()
})
