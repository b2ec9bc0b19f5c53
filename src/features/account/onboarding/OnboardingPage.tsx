/*
 * Draws the onboarding page in three states: dots while there are no topics, then a grid of
 * topics, then the characters of the chosen ones. Which of them appears depends only on the logic,
 * and the components hand every tap back to it. Cards for topics can have lettering that comes
 * with the topic's data, which is checked before use.
 */
import { observer } from 'mobx-react-lite'
import type { CSSProperties } from 'react'
import { tagName } from '../../../characters'
import type { OnboardingTag } from '../../../contract'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { page } from '../../../navigation'
import { Button, Dots, Icon, IconButton, WordChip } from '../../../ui'
import { CharacterCarousel } from './CharacterCarousel'
import { OnboardingLogic } from './OnboardingLogic'

type Props = { logic: OnboardingLogic }

/**
 * The check for topics comes first, as a reloaded page can already be at the characters while the
 * topics still have to arrive.
 */
export default page(OnboardingLogic, ({ logic }) => (
  <div className="mx-auto flex h-full max-w-600 flex-col pt-[max(env(safe-area-inset-top),0.5rem)] pb-[max(env(safe-area-inset-bottom),1.5rem)]">
    {!logic.topics.length ? (
      <Dots className="h-full" />
    ) : logic.step === 'tags' ? (
      <Tags logic={logic} />
    ) : (
      <Characters logic={logic} />
    )}
  </div>
))

/**
 * An observer of its own, since it reads the logic's changing fields itself. The `logic` prop
 * stays the same object, so React alone would see no reason to draw it again after a tap.
 */
const Tags = observer(({ logic }: Props) => (
  <>
    <header dir="auto" className="px-16 pt-24 pb-24">
      <h1 className="text-24 font-bold">{t('chooseYourInterests')}</h1>
      <p className="pt-8 text-14 text-white/64">{t('charactersBasedOnSelection')}</p>
    </header>
    <ul className="fade-bottom grid min-h-0 flex-1 auto-rows-max grid-cols-2 gap-8 overflow-y-auto px-16 pb-24">
      {logic.topics.map(tag => (
        <li key={tag.tagId}>
          <TagCard tag={tag} isChosen={logic.chosen.includes(tag.tagId)} onClick={() => logic.toggle(tag)} />
        </li>
      ))}
    </ul>
    <footer className="flex gap-12 px-16 pt-12">
      <Button kind="quiet" onClick={logic.chooseForMe} className="flex-1">
        {t('chooseForMe')}
      </Button>
      <Button disabled={!logic.chosen.length} onClick={logic.continue} className="flex-1">
        {t('continue')}
      </Button>
    </footer>
  </>
))

/**
 * The card has no state. Whether it is chosen comes from outside, so a tap beyond the limit leaves
 * it unmarked.
 */
interface CardProps {
  tag: OnboardingTag
  isChosen: boolean
  onClick: () => void
}

/**
 * The choice is shown by an edge and a check mark laid over the whole picture, and told to screen
 * readers by `aria-pressed`.
 */
const TagCard = ({ tag, isChosen, onClick }: CardProps) => (
  <button
    type="button"
    aria-pressed={isChosen}
    onClick={onClick}
    className="relative block aspect-3/4 w-full overflow-hidden rounded-16 bg-white/8 text-left transition active:scale-96"
  >
    <Picture src={tag.coverUrl} className="object-cover object-top" />
    <span className="veil-bottom absolute inset-x-0 bottom-0 px-12 pt-48 pb-12 [--veil:var(--color-raised)]">
      <span className="line-clamp-2 text-18 font-bold" style={lettersOf(tag)}>
        {tagName(tag.name)}
      </span>
    </span>
    {isChosen && (
      <span className="absolute inset-0 flex justify-end rounded-16 p-8 edge-bright">
        <Icon name="circle-check" stroke={2} className="fill-accent" />
      </span>
    )}
  </button>
)

/** The service may name letters of its own. They are used if the device has them, and the numbers make sense. */
function lettersOf({ fontFamily, fontWeight, fontSize }: OnboardingTag): CSSProperties | undefined {
  // The name is put between double quotes in the style, where a quote or backslash of its own
  // would end or alter the string.
  const family = fontFamily.trim().replace(/["\\]/g, '')
  // All three values must hold, or none is used. A weight of 700 passes, while 450 and 1000 don't.
  const isWhole = family !== '' && fontSize > 0 && fontWeight >= 100 && fontWeight <= 900 && fontWeight % 100 === 0
  // A size of 24 becomes 1.5rem, so it grows with the root font size. Undefined leaves the size
  // and weight of the element's classes.
  return isWhole ? { fontFamily: `"${family}", inherit`, fontWeight, fontSize: `${fontSize / 16}rem` } : undefined
}

/**
 * The row of topics appears only if there is more than one to switch between. The carousel is
 * keyed by the topic, so switching builds a new one that starts at that topic's first character.
 */
const Characters = observer(({ logic }: Props) => {
  // The marked chip is compared with `shown` and not with `shownId`, so that it is right when the
  // logic falls back to the first topic.
  const { tags, shown } = logic
  return (
    <>
      <header className="flex items-center justify-between pr-16">
        <IconButton name="chevron-left" stroke={2.25} label={t('back')} onClick={logic.showTags} />
        <button type="button" onClick={logic.skip} className="tap relative text-14 text-white/64">
          {t('skip')}
        </button>
      </header>
      <h1 dir="auto" className="px-16 pt-8 pb-16 text-24 font-bold text-balance">
        {t('whomToMeetFirst')}
      </h1>
      {tags.length > 1 && (
        <div className="flex shrink-0 gap-8 overflow-x-auto px-16 pb-16">
          {tags.map(({ tagId, name }) => (
            <WordChip
              key={tagId}
              label={tagName(name)}
              chosen={tagId === shown?.tagId}
              onClick={() => logic.showTag(tagId)}
            />
          ))}
        </div>
      )}
      {shown && <CharacterCarousel key={shown.tagId} bots={shown.botList} onMeet={logic.meet} />}
    </>
  )
})
