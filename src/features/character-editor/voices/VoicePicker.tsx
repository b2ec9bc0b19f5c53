/*
 * Shows voices in a searchable list with tabs, where a tap on a row both chooses the voice and
 * plays it. `VoicePicker` creates a `VoicePickerLogic` for the form it is given and hands both to
 * the rows. A row reads the chosen voice from the form, but what is being heard from the logic.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { t, translated } from '../../../i18n'
import type { VoiceModel } from '../../../models'
import { CustomPagedListView, Dots, Icon, Notice, SearchField, Tabs } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'
import { VoicePickerLogic } from './VoicePickerLogic'

/** Lets the user hear the voices and choose one. */
export const VoicePicker = observer(({ form }: { form: CharacterForm }) => {
  const [logic, setLogic] = useState<VoicePickerLogic>()
  // The logic is made in an effect, so that the cleanup can abort the signal that its player and
  // lists were given. Another form gets a new logic, and the first render shows nothing because
  // none is there yet.
  useEffect(() => {
    const gone = new AbortController()
    setLogic(new VoicePickerLogic(form, gone.signal))
    return () => gone.abort()
  }, [form])
  if (!logic) return null
  // The key of the list below changes with the tab, or when a search begins or ends, so React
  // mounts a new view instead of reusing one for another controller.
  const { search, tab, list } = logic
  return (
    <div className="flex flex-col gap-8">
      <SearchField value={search} onChange={logic.find} label={t('searchByVoiceNameOrStyle')} />
      {!search && (
        <Tabs
          labels={{ All: t('all'), Feminine: t('feminine'), Masculine: t('masculine') }}
          selected={tab}
          onSelect={logic.showTab}
        />
      )}
      <CustomPagedListView
        key={search ? 'search' : tab}
        list={list}
        row={(voice: VoiceModel) => <VoiceRow voice={voice} logic={logic} form={form} />}
        empty={<Notice icon="search-x" text={t('noResultFor', search)} className="py-64" />}
      />
    </div>
  )
})

interface RowProps {
  voice: VoiceModel
  logic: VoicePickerLogic
  form: CharacterForm
}

const VoiceRow = observer(({ voice, logic, form }: RowProps) => {
  const { voiceId, name, tag } = voice
  const isChosen = form.bot.voiceId === voiceId
  // The rows share one player. If A plays and B is tapped, `heard` becomes B, so A's row is silent
  // at once and B's shows the state.
  const state = logic.heard === voiceId ? logic.player.state : 'silent'
  return (
    <div className="pb-8">
      <button
        type="button"
        aria-pressed={isChosen}
        onClick={() => logic.choose(voice)}
        className={`flex min-h-64 w-full items-center gap-12 rounded-16 p-12 text-left transition active:scale-96 ${isChosen ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}
      >
        <span className="flex size-40 shrink-0 items-center justify-center rounded-full bg-white/8">
          {state === 'loading' ? (
            <Dots className="scale-75" />
          ) : (
            <Icon
              name={state === 'playing' ? 'audio-lines' : 'volume-2'}
              size={20}
              className={state === 'playing' ? 'animate-pulse' : ''}
            />
          )}
        </span>
        <span className="min-w-0 flex-1">
          <span className="block truncate text-16 font-medium">{translated(name)}</span>
          <span className="block truncate text-14 text-white/64">{tag.map(translated).join(' · ')}</span>
        </span>
      </button>
    </div>
  )
})
