/*
 * Draws a card for each visibility in `options` and writes the tapped one straight into the form.
 * The form holds the only copy of the choice: a tap calls `form.change`, and the observer redraws
 * the cards once `form.bot.visibility` differs. A contest only adds a line with its translated
 * title above the cards; it doesn't lock the other choices.
 */
import { observer } from 'mobx-react-lite'
import { t, translated } from '../../i18n'
import { CustomBotStatus, type ThemeCreationConfigModel } from '../../models'
import { Icon, IconButton } from '../../ui'
import type { CharacterForm } from './CharacterForm'
import { showFeatureRules } from './showFeatureRules'

/**
 * The cards appear in this order. `as const` keeps the icons and text keys as literal types, so
 * they remain usable where specific names are expected instead of widening to plain strings.
 */
const options = [
  { value: CustomBotStatus.Public, icon: 'globe', title: 'public', text: 'publicExposureHint' },
  { value: CustomBotStatus.Unlisted, icon: 'share-2', title: 'unlisted', text: 'unlistedLinkHint' },
  { value: CustomBotStatus.Private, icon: 'lock', title: 'private', text: 'privateCharacterNotice' },
] as const

interface Props {
  form: CharacterForm
  /** The character is made for it. */
  contest: ThemeCreationConfigModel | null
}

/** Asks who may see the character. */
export const VisibilityStep = observer(({ form, contest }: Props) => (
  <div className="flex flex-col gap-12">
    <p className="pb-8 text-14 text-white/64">{t('characterVisibilityHint')}</p>
    {contest && <p className="pb-8 text-14 text-white/64">{t('onlyPublicTakePart', translated(contest.title))}</p>}
    {options.map(({ value, icon, title, text }) => {
      // Derived on each render rather than kept as state, so the highlight and `aria-pressed`
      // can't disagree with the form. The info button is a sibling of the choosing button because
      // HTML doesn't allow nested buttons; tapping it leaves the choice as it is.
      const isChosen = form.bot.visibility === value
      return (
        <div
          key={value}
          className={`flex items-center rounded-16 transition ${isChosen ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}
        >
          <button
            type="button"
            aria-pressed={isChosen}
            onClick={() => form.change({ visibility: value })}
            className="flex min-w-0 flex-1 items-center gap-16 p-16 text-left transition active:scale-96"
          >
            <span className="flex size-48 shrink-0 items-center justify-center rounded-full bg-white/8 text-white/80">
              <Icon name={icon} />
            </span>
            <span className="min-w-0">
              <span className="block text-16 font-medium">{t(title)}</span>
              <span className="block text-12 text-white/64">{t(text)}</span>
            </span>
          </button>
          {value === CustomBotStatus.Public && (
            <IconButton name="info" size={20} label={t('featuredCharacterRequirements')} onClick={showFeatureRules} />
          )}
        </div>
      )
    })}
  </div>
))
