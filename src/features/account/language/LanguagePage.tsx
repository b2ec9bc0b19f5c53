/*
 * Builds the pages for both kinds of language from one list. The current language has a group of
 * its own on top and the others follow below. Without others there is no save button, and an empty
 * list shows dots or, after a failure, a notice that loads again.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import type { Language } from '../../../models'
import { page } from '../../../navigation'
import { Button, Dots, NetworkErrorView, RowGroup, Screen } from '../../../ui'
import { LanguageLogic } from './LanguageLogic'
import type { LanguageType } from './showLanguageSheet'

/**
 * The routes carry no arguments, so the type is fixed here, when the page is made.
 */
export const languagePage = (type: LanguageType) =>
  page(
    class {
      /**
       * Wrapped, because `LanguageLogic` takes the type where a page's logic is given its
       * arguments.
       */
      readonly choice: LanguageLogic

      constructor(_: undefined, gone: AbortSignal) {
        this.choice = new LanguageLogic(type, gone)
      }
    },
    ({ logic }) => <LanguageSelectionList logic={logic.choice} />,
  )

export default languagePage('chat')

const LanguageSelectionList = observer(({ logic }: { logic: LanguageLogic }) => {
  const { current, languages } = logic
  // The current language is left out, or it would be listed twice.
  const others = languages.filter(({ languageCode }) => languageCode !== current.languageCode)
  // Used in both groups, so the mark can leave the current language while its row stays on top.
  // With en in use, tapping fr marks fr and enables saving; tapping en again undoes both.
  const row = (language: Language) => (
    <LanguageRow
      key={language.languageCode}
      language={language}
      selected={language.languageCode === logic.selectedCode}
      onTap={logic.onTapLanguageItem}
    />
  )
  return (
    <Screen
      title={t(logic.type === 'app' ? 'appLanguage' : 'chatLanguage')}
      bottom={
        others.length > 0 && (
          <Button disabled={!logic.canSave} onClick={logic.onTapSave}>
            {t('save')}
          </Button>
        )
      }
    >
      <RowGroup title={t('currentLanguage')}>{row(current)}</RowGroup>
      {others.length > 0 && <RowGroup title={t('availableLanguages')}>{others.map(row)}</RowGroup>}
      {!languages.length &&
        (logic.failed ? (
          <NetworkErrorView onRetry={logic.load} className="py-40" />
        ) : (
          <Dots className="h-80 text-bright" />
        ))}
    </Screen>
  )
})

interface RowProps {
  language: Language
  selected: boolean
  onTap: (language: Language) => void
}

/**
 * The second line is dropped when both names are the same, as it would only repeat the first.
 */
const LanguageRow = ({ language, selected, onTap }: RowProps) => (
  <button
    type="button"
    aria-pressed={selected}
    onClick={() => onTap(language)}
    className="flex min-h-56 w-full items-center gap-12 px-16 py-8 text-left transition active:scale-96"
  >
    <span className="flex-1">
      <span className="block text-16 font-medium">{language.localTranslation}</span>
      {language.languageI18n !== language.localTranslation && (
        <span className="block text-12 text-white/50">{language.languageI18n}</span>
      )}
    </span>
    <i
      className={`size-20 rounded-full transition-all ${selected ? 'border-5 border-bright' : 'border-2 border-white/20'}`}
    />
  </button>
)
