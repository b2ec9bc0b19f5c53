/*
 * Edits the `history` text of a character's prompt in one of two ways, picked when the step is
 * mounted. Pairs of lines are parsed from the text once, edited as local state and written back as
 * text on every change, while free text goes to the form directly. The `isHistoryNewUi` flag,
 * stored along with the pairs, decides which editor opens next time.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { t } from '../../../i18n'
import { appConfig, userManager } from '../../../session'
import { Avatar, Button, IconButton, TextField, toast } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'
import { dialogueIn, dialogueText, type Exchange, mostExchanges } from './exampleDialogue'

/**
 * Shared by all blank rows. Edits have to copy an exchange and not change it in place, or the text
 * would show up in later blank rows too.
 */
const empty: Exchange = { user: '', char: '' }
const longestFreeText = 1024

/** Shows how the character talks: by examples, or as it was written before there were any. */
export const StyleStep = ({ form }: { form: CharacterForm }) => {
  // Decided once, so that the editor isn't swapped while somebody types. An unflagged history
  // "Talks like a pirate" opens as free text and stays so even when the field is emptied; only the
  // next mount would then show the dialogue.
  const [isFree] = useState(() => !form.bot.promptInfo.isHistoryNewUi && form.text('history') !== '')
  return isFree ? <FreeText form={form} /> : <Dialogue form={form} />
}

const Dialogue = observer(({ form }: { form: CharacterForm }) => {
  // Kept apart from the form because writing trims lines and leaves out empty exchanges. Were the
  // rows read back from the form on each render, a row just added would vanish and a space typed
  // at the end of a line would be lost.
  const [exchanges, setExchanges] = useState(() => {
    const known = dialogueIn(form.text('history'))
    // There is at least one row to type into, also when the history is empty or has no markers.
    return known.length ? known : [empty]
  })
  // Both copies have to be set together: the state is what is shown, the form's text is what gets
  // saved. The flag makes this editor open again, even if the rows are all emptied.
  const change = (exchanges: Exchange[]) => {
    setExchanges(exchanges)
    form.changePrompt({ history: dialogueText(exchanges), isHistoryNewUi: true })
  }
  // At 99 exchanges one more is added; at 100 the rows stay and a message appears.
  const add = () =>
    exchanges.length < mostExchanges ? change([...exchanges, empty]) : toast.error(t('maxDialoguePairs'))
  return (
    <div className="flex flex-col gap-16">
      <p className="text-14 text-white/64">{t('conversationStyleExamplesHint')}</p>
      {exchanges.map((exchange, i) => {
        // `with` and the spread give a new array and a new exchange, so React sees a change and
        // the other rows keep their objects.
        const write = (side: keyof Exchange) => (text: string) =>
          change(exchanges.with(i, { ...exchange, [side]: text }))
        return (
          <section key={i} className="flex flex-col gap-8">
            <div className="flex items-end gap-8 pl-48">
              <TextField
                value={exchange.user}
                onChange={write('user')}
                label={t('you')}
                maxLength={appConfig().sendMessageWordsLimit}
                lines={6}
                marked={form.forbidden}
                className="flex-1"
              />
              <Avatar src={userManager.user.avatarUrl} size={32} />
            </div>
            <div className="flex items-end gap-8">
              <Avatar src={form.bot.avatarUrl} size={32} />
              <TextField
                value={exchange.char}
                onChange={write('char')}
                label={form.bot.name || t('character')}
                maxLength={appConfig().sendMessageWordsLimit}
                lines={6}
                marked={form.forbidden}
                className="flex-1"
              />
              <IconButton
                name="trash-2"
                size={20}
                label={t('delete')}
                onClick={() => change(exchanges.length > 1 ? exchanges.toSpliced(i, 1) : [empty])}
              />
            </div>
          </section>
        )
      })}
      {form.errorOf('history') && <p className="text-14 text-danger">{form.errorOf('history')}</p>}
      <Button kind="quiet" icon="plus" onClick={add}>
        {t('addDialogue')}
      </Button>
    </div>
  )
})

const FreeText = observer(({ form }: { form: CharacterForm }) => {
  const text = form.text('history')
  // Leaves `isHistoryNewUi` alone, so that a text without markers isn't handed to the dialogue
  // editor, which would show none of it.
  const write = (history: string) => form.changePrompt({ history })
  // The example is added after what is there, not in its place. If it has 200 characters, a text
  // of 824 still takes it, while at 825 the button is disabled because the sum would pass 1024.
  const withExample = text + t('dialogueExample')
  return (
    <div className="flex flex-col gap-16">
      <p className="text-14 text-white/64">{t('conversationStyleExamplesHint')}</p>
      <TextField
        value={text}
        onChange={write}
        label={t('conversationalStyle')}
        placeholder={t('dialogueExample')}
        error={form.errorOf('history')}
        marked={form.forbidden}
        maxLength={longestFreeText}
        counted
        lines={12}
      />
      <Button kind="quiet" disabled={withExample.length > longestFreeText} onClick={() => write(withExample)}>
        {t('insertExamples')}
      </Button>
    </div>
  )
})
