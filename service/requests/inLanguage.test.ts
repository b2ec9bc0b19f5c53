import { expect, test } from 'vitest'
import { en } from '../../src/i18n/en'
import { inEnglish, inLanguage } from './inLanguage'

test.each(['de', 'ja', 'ar'])('words that the app has proposed in %s are understood, and the rest stays', language => {
  const proposed = [en.blackHair, en.finishSmiling, en.identityNightBaker].map(text => inLanguage(text, language))
  expect(inEnglish(`${proposed[0]}, Mimi's friend, ${proposed.slice(1).join(', ')}`, language)).toBe(
    "black hair, Mimi's friend, with a gentle smile, in the evening sun, Night baker",
  )
  expect(inEnglish('a black cat, calm', 'en')).toBe('a black cat, calm')
})
