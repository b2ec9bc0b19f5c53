import { autorun } from 'mobx'
import { renderToStaticMarkup } from 'react-dom/server'
import { afterEach, expect, test, vi } from 'vitest'
import { currentLocale, loadLocale, rich, t } from '.'

const french = vi.hoisted(() => vi.fn())
vi.mock('./locales/fr.json', french)
afterEach(() => loadLocale('en'))

test('values go where the text wants them, and doubled braces are text', () => {
  expect(t('lastUpdate', 5, 12, 2024)).toBe('Last update: 12/5/2024')
  expect(t('expires', '$& {1}')).toBe('Expires $& {1}')
  expect(t('dialogueExample')).toBe("{{char}}: Hi {{user}}, I'm {{char}}.{{user}}: Hello!")
})

test('a word of the text is shown as the caller says, at each of its places', () => {
  const html = renderToStaticMarkup(rich('youAreMemberNow', <i>Pro</i>, word => <b>{word}</b>))
  expect(html).toBe('<b>You are a member of\nQuorvel</b> <i>Pro</i> now.')
  expect(renderToStaticMarkup(rich('tipsForPhotoGenerationDesc1', word => <b>{word}</b>))).toContain(
    'use <b>phrases</b> or <b>keywords</b> instead',
  )
})

test('a language that could not be loaded can be asked for again, and views follow once it is there', async () => {
  const seen: string[] = []
  const stop = autorun(() => seen.push(t('name')))
  french.mockRejectedValueOnce(new Error('offline'))
  await expect(loadLocale('fr')).rejects.toThrow()
  expect(currentLocale()).toBe('en')

  french.mockResolvedValue({ default: { name: 'Nom' } })
  await Promise.all([loadLocale('fr'), loadLocale('fr')])
  expect(currentLocale()).toBe('fr')
  expect(t('call')).toBe('Call')
  expect(seen).toEqual(['Name', 'Nom'])
  stop()
})

test('the language asked for last is the one that stays', async () => {
  await Promise.all([loadLocale('de'), loadLocale('en')])
  expect(currentLocale()).toBe('en')
})

// Never called: the compiler finds these faults, or complains that they are none.
export const mistakes = () => [
  // @ts-expect-error no such text
  t('nmae'),
  // @ts-expect-error its value is missing
  t('expires'),
  // @ts-expect-error it takes no value
  t('name', 'Mia'),
  // @ts-expect-error its word is shown by the caller
  t('adultOnly'),
  // @ts-expect-error this place takes a word
  rich('adultOnly', <b />),
]
