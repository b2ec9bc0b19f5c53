/*
 * Checks how texts are filled, rendered, translated and switched between languages, with a stubbed
 * `fetch` in place of the language files. Loaded languages stay cached in the module, so each test
 * that loads one uses a language of its own; a repeated one would leave its queued answer unused
 * for the next test.
 */
import { autorun } from 'mobx'
import { renderToStaticMarkup } from 'react-dom/server'
import { afterEach, expect, test, vi } from 'vitest'
import { currentLocale, dateAndTime, dayOf, loadLocale, rich, t, translated } from '.'
import { en } from './en'
import { filled } from './filled'

const fetch = vi.fn<() => Promise<Response>>()
vi.stubGlobal('fetch', fetch)
// The current language is shared by the whole module, so each test has to hand it back as English.
afterEach(() => loadLocale('en'))

test('values go where the text wants them, and doubled braces are text', () => {
  // Values go by number, not by position: the first value, 5, stands second in the text.
  expect(t('lastUpdate', 5, 12, 2024)).toBe('Last update: 12/5/2024')
  // A value with '$&' or '{1}' must come out untouched, neither read as a replacement pattern nor
  // filled again.
  expect(t('expires', '$& {1}')).toBe('Expires $& {1}')
  expect(t('dialogueExample')).toBe("{{char}}: Hi {{user}}, I'm {{char}}.{{user}}: Hello!")
})

test('a word of the text is shown as the caller says, at each of its places', () => {
  // The word to render comes from the text itself, while the element for the other place is put in
  // as it is.
  const html = renderToStaticMarkup(rich('youAreMemberNow', <i>Pro</i>, word => <b>{word}</b>))
  expect(html).toBe('<b>You are a member of\nQuorvel</b> <i>Pro</i> now.')
  expect(renderToStaticMarkup(rich('tipsForPhotoGenerationDesc1', word => <b>{word}</b>))).toContain(
    'use <b>phrases</b> or <b>keywords</b> instead',
  )
})

test('a language that could not be loaded can be asked for again, and views follow once it is there', async () => {
  const seen: string[] = []
  const stop = autorun(() => seen.push(t('name')))
  // A failed load must leave the cache again, or the second request for 'fr' would get the same
  // error.
  fetch.mockRejectedValueOnce(new Error('offline'))
  await expect(loadLocale('fr')).rejects.toThrow('offline')
  expect(currentLocale()).toBe('en')

  fetch.mockResolvedValueOnce(Response.json({ name: 'Nom' }))
  // Only one answer is queued, so this passes only if both calls share one request.
  await Promise.all([loadLocale('fr'), loadLocale('fr')])
  expect(currentLocale()).toBe('fr')
  // Just one new entry, although two calls switched the language: both set the same texts object,
  // which MobX doesn't treat as a change.
  expect(seen).toEqual(['Name', 'Nom'])
  expect(t('call')).toBe('Call')
  stop()
})

test('what the service says is translated if the app knows it, and else shown as it came', async () => {
  fetch.mockResolvedValueOnce(Response.json({ balance: 'Guthaben', evenBalance: 'Ausgewogen' }))
  await loadLocale('de')
  // 'Balance' takes the text of `balance`, not that of `evenBalance`.
  expect(['Balance', 'Out of gems', ''].map(translated)).toEqual(['Guthaben', 'Out of gems', ''])
})

test('what the service has filled in stands where the language wants it, and lines are known one by one', async () => {
  fetch.mockResolvedValueOnce(Response.json({ wonGemsNotice: '{2} ジェム：{1}', note: '備考' }))
  await loadLocale('ja')
  // `filled` puts invisible signs around the values. They let `translated` recover the English
  // pattern, and then place 300 before the name as the Japanese text wants.
  const won = filled(en.wonGemsNotice, 'Odo $& {2}', 300)
  // The second text isn't known as a whole, so it is split at the blank line and each part is
  // looked up. The third is known to nobody and only loses its signs.
  expect([won, `${en.note}\n\n${won}`, filled('{1} of {2}', 3, 4)].map(translated)).toEqual([
    '300 ジェム：Odo $& {2}',
    '備考\n\n300 ジェム：Odo $& {2}',
    '3 of 4',
  ])
  await loadLocale('en')
  expect(translated(won)).toBe('Odo $& {2} has won 300 gems')
})

test('the language asked for last is the one that stays', async () => {
  fetch.mockResolvedValueOnce(Response.json({ name: 'Nome' }))
  const kept: string[] = []
  const change = (locale: 'it' | 'en') => loadLocale(locale, async () => void kept.push(locale))
  // 'en' is asked for while 'it' still loads. When the Italian texts arrive, they are no longer
  // wanted, so neither the switch nor its `keep` happens.
  await Promise.all([change('it'), change('en')])
  expect([t('name'), kept]).toEqual(['Name', ['en']])
})

test('Arabic is read from the right, also if it begins with a name', async () => {
  fetch.mockResolvedValueOnce(Response.json({ remembersAllChats: '{1} يتذكر', name: 'الاسم', quors: 'Quors' }))
  await loadLocale('ar')
  // Only the first text gets the invisible mark, as it has a value before its Arabic. One that
  // starts in Arabic, or has none, stays as it is.
  expect([t('remembersAllChats', 'Mia'), t('name'), t('quors')]).toEqual(['\u200fMia يتذكر', 'الاسم', 'Quors'])
})

test('where the browser does not know a language, its dates have our own months', async () => {
  fetch.mockResolvedValueOnce(Response.json({ monthJan: '{1} Ean' }))
  await loadLocale('ga')
  // Pretends that the browser lacks the language, which sends `dateIn` to its English form, where
  // 'Jan 3' is then replaced by `monthJan` filled with 3.
  vi.spyOn(Intl.DateTimeFormat, 'supportedLocalesOf').mockReturnValue([])
  const time = new Date(2027, 0, 3, 15, 5).getTime()
  expect([dayOf(time), dateAndTime(time)]).toEqual(['3 Ean, 2027', '3 Ean, 2027, 15:05'])
})

// The type check does the work here: an expected error that doesn't occur is itself an error.
// Running the test proves nothing about the types.
test('the compiler finds a wrong name, and a value too few, too many or of the wrong kind', () => {
  // @ts-expect-error
  t('nmae')
  // @ts-expect-error
  t('expires')
  // @ts-expect-error
  t('name', 'Mia')
  // @ts-expect-error its word needs `rich`
  t('adultOnly')
  // @ts-expect-error
  rich('adultOnly', <b />)
})
