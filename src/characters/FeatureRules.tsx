/*
 * Renders four rules for featured characters as a list of rows, with the required lengths taken
 * from the app's configuration. Without `progress` the rows merely explain the rules. Where a rule
 * has an entry, its row also shows how far the character is and, while the rule is unmet, becomes
 * a button that calls `onTap`.
 */
import type { ReactNode } from 'react'
import { currentLocale, rich, t } from '../i18n'
import { localizedMinLength } from '../models'
import { appConfig } from '../session'
import { Icon, type IconName } from '../ui'

type Name = 'style' | 'photos' | 'adult' | 'texts'

/** How far a character is. */
interface Progress {
  /**
   * Has three states in a row: true shows a check, false a chevron, and undefined, when the rule
   * has no entry, neither of them.
   */
  isMet: boolean
  /** Such as "2/3". */
  count?: string
  /** Instead of all that is needed. */
  missing?: string
  /** Leads to where it can be done. */
  onTap: () => unknown
}

/** What it takes to be featured, or how far a character is with what the app can judge. */
export function FeatureRules({ progress = {} }: { progress?: Partial<Record<Name, Progress>> }) {
  const config = appConfig()
  const { featuredCharacterPhotoLength, featuredCharacterBioLength, featuredCharacterGreetingLength } = config
  // Depends on the current language, unlike the other lengths, which come straight from the
  // configuration.
  const description = localizedMinLength(config, currentLocale())
  // The order matters, as these are spread into `t` as arguments: bio, description, greeting. `as
  // const` keeps the tuple type, so that their number is known there.
  const texts = [featuredCharacterBioLength, description, featuredCharacterGreetingLength] as const
  const rules: [name: Name, icon: IconName, title: string, text: ReactNode][] = [
    ['style', 'star', t('style'), t('appropriateStyleAndContent')],
    ['photos', 'image', t('photos'), t('highQualityPhotos', `${featuredCharacterPhotoLength}+`)],
    ['adult', 'circle-check', t('age18Plus'), rich('adultOnly', word => <b className="text-white">{word}</b>)],
    ['texts', 'pencil', t('completeProfile'), t('featuredTextRequirements', ...texts)],
  ]
  return (
    <ul className="flex flex-col gap-8 text-left text-14 text-white/64">
      {rules.map(([name, icon, title, text]) => {
        // The empty object stands in for a rule that isn't judged, so that `text` is shown and the
        // row can't be tapped. An empty `missing` falls back to `text` too.
        const { isMet, count, missing, onTap } = progress[name] ?? {}
        const row = (
          <>
            <Icon name={icon} size={20} className="text-bright" />
            <span className="min-w-0 flex-1">
              <b className="block text-16 font-medium text-white">
                {title} {count && <span className="text-14 font-normal text-white/64">{count}</span>}
              </b>
              {missing || text}
            </span>
            {isMet && <Icon name="check" size={20} className="text-good" />}
            {isMet === false && <Icon name="chevron-right" size={20} className="text-white/50" />}
          </>
        )
        const look = 'flex w-full gap-12 rounded-16 bg-white/5 p-12 text-left whitespace-pre-line'
        // A rule that is met gets a plain box even if it has `onTap`, as nothing is left to do.
        return (
          <li key={name}>
            {onTap && !isMet ? (
              <button type="button" onClick={onTap} className={`${look} transition active:scale-96`}>
                {row}
              </button>
            ) : (
              <div className={look}>{row}</div>
            )}
          </li>
        )
      })}
    </ul>
  )
}
