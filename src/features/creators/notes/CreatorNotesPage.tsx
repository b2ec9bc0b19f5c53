/*
 * Shows a fixed page of advice for creators, from photos and character details to getting a
 * character featured, with a button at the bottom that leads to making one. All its text comes
 * from translations: t for plain sentences, rich for those with parts to be set in bold or
 * otherwise replaced. There is no state and nothing to load.
 */
import type { ReactNode } from 'react'
import { rich, t } from '../../../i18n'
import { open, page } from '../../../navigation'
import { Button, Screen } from '../../../ui'

/**
 * TypeScript merges this into the Routes of the navigation module, which makes the path known to
 * the type checker. The undefined says that the page takes no arguments.
 */
declare module '../../../navigation' {
  interface Routes {
    '/creatorNotes': undefined
  }
}

/**
 * The first argument of page is a class, which on other pages holds the logic. This page has
 * nothing to keep, so an empty one fills the place.
 */
class CreatorNotes {}

/**
 * Given to rich as a function, which puts the marked words of a translation into bold, so the
 * translations themselves need no markup of ours.
 */
const strong = (word: string) => <b className="font-medium text-white">{word}</b>

/** How to make characters that others like to talk with. */
export default page(CreatorNotes, () => (
  <Screen
    title={t('creatorNotes')}
    bottom={<Button onClick={() => open('/createBot', { from: 'creator_notes' })}>{t('createCharacter')}</Button>}
    className="space-y-12 px-24 text-14 text-white/64"
  >
    <p className="pt-8 text-16 whitespace-pre-line">{rich('characterGuidelinesIntro', strong)}</p>
    <Heading>{t('tipsForPhotoGeneration')}</Heading>
    <p>{rich('tipsForPhotoGenerationDesc1', strong)}</p>
    <Example>{rich('tipsForPhotoGenerationExample', () => '')}</Example>
    <p>{t('tipsForPhotoGenerationDesc4')}</p>
    <p>{rich('tipsForPhotoGenerationDesc5', strong)}</p>
    <Heading>{t('tipsForCharacterInfo')}</Heading>
    <p>{t('greatCharacterTipsIntro')}</p>
    <p>{rich('tipsForCharacterInfoDesc1', strong)}</p>
    <p>{rich('tipsForCharacterInfoDesc2', strong)}</p>
    <Example>{rich('tipsForCharacterInfoExample', () => '')}</Example>
    <p>{rich('tipsForCharacterInfoDesc3', strong)}</p>
    <ul className="list-disc space-y-8 pl-20">
      <li>{rich('tipsForCharacterInfoDesc3Example1', strong)}</li>
      <li>{rich('tipsForCharacterInfoDesc3Example2', strong)}</li>
      <li>{rich('tipsForCharacterInfoDesc3Example3', strong)}</li>
    </ul>
    <Example>{rich('tipsForCharacterInfoExample2', () => '')}</Example>
    <p>{rich('tipsForCharacterInfoDesc4', strong)}</p>
    <Example>{rich('tipsForCharacterInfoExample3', () => '')}</Example>
    <p>{rich('tipsForCharacterInfoDesc5', strong)}</p>
    <Heading>{t('howToSubmitForFeaturedCharacter')}</Heading>
    <p className="whitespace-pre-line">{rich('howToSubmitForFeaturedCharacterDesc', strong)}</p>
    <Heading>{t('whatsTheDifferenceBetweenPublicAndFeatured')}</Heading>
    <p className="whitespace-pre-line">{rich('whatsTheDifferenceBetweenPublicAndFeaturedDesc', strong)}</p>
    <Heading>{t('viewCharactersPerformance')}</Heading>
    <p>{t('viewCharacterDataDesc')}</p>
  </Screen>
))

/**
 * Takes only a string, unlike Example, because the headings come from t and not from rich.
 */
const Heading = ({ children }: { children: string }) => (
  <h2 className="pt-24 text-18 font-bold text-white">{children}</h2>
)

/**
 * Sets a sample apart from the advice around it. Line breaks in the translation are kept by
 * whitespace-pre-line; without it a sample of several lines would run together into one.
 */
const Example = ({ children }: { children: ReactNode }) => (
  <p className="rounded-16 bg-white/5 p-16 whitespace-pre-line italic">{children}</p>
)
