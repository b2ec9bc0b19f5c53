/*
 * Lists labelled texts in a bottom sheet, where a tap on a text copies it. The texts come from a
 * function that is called while the observer renders, so a change to observable values read there
 * updates the open sheet, for instance after the optional refresh.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import { copy } from '../../platform/clipboard'
import { Button, Sheet, showAppBottomSheet, toast } from '../../ui'

interface Texts {
  title: string
  /** Labels and texts. They follow what they tell of. */
  texts: () => Record<string, string>
  /** Fetches them anew, and tells how that went. */
  refresh?: () => Promise<string>
}

/** Shows texts that can be copied. `name` identifies the sheet. */
export const showTexts = (name: string, texts: Texts) =>
  showAppBottomSheet(name, close => <TextsSheet {...texts} close={close} />)

/**
 * An empty text keeps its label, but its button is disabled. The toast appears only if `copy`
 * resolves to something truthy. The answer of `refresh` goes into the same kind of toast whatever
 * it says, so its wording has to tell success from failure.
 */
const TextsSheet = observer(({ title, texts, refresh, close }: Texts & { close: () => void }) => (
  <Sheet title={title} close={close}>
    <dl>
      {Object.entries(texts()).map(([label, text]) => (
        <div key={label} className="pb-16">
          <dt className="pb-8 text-14 font-medium">{label}</dt>
          <dd>
            <button
              type="button"
              disabled={!text}
              onClick={async () => (await copy(text)) && toast.success(t('copied'))}
              className="min-h-44 w-full rounded-12 bg-white/5 px-12 py-10 text-left text-14 wrap-anywhere whitespace-pre-wrap text-white/80 transition active:scale-96"
            >
              {text}
            </button>
          </dd>
        </div>
      ))}
    </dl>
    {refresh && (
      <Button onClick={async () => toast.success(await refresh())} className="w-full">
        调接口刷新权益
      </Button>
    )}
  </Sheet>
))
