/*
 * Renders the parts that openingOf finds in a story: those with a speaker as chat bubbles with an
 * avatar, the others as indented narration. Without parts, there is no section.
 */
import { useState } from 'react'
import { t } from '../../../i18n'
import type { UserModel } from '../../../models'
import { ActionText, Avatar } from '../../../ui'
import { openingOf } from './opening'

/** The rest opens with a tap. */
const atFirst = 3

/** How a story begins, as a chat would show it. */
export function Opening({ story }: { story: UserModel }) {
  // Only ever goes from false to true. With 5 parts, 3 show until the tap, and then all; with 3 or
  // fewer, there is no button. The list grows only at its end, so the index can serve as key.
  const [isOpen, setOpen] = useState(false)
  const parts = openingOf(story)
  if (!parts.length) return null
  return (
    <section className="space-y-12 text-14">
      <h2 className="text-16 font-medium">{t('intro')}</h2>
      {parts.slice(0, isOpen ? undefined : atFirst).map(({ text, speaker }, i) =>
        speaker ? (
          <div key={i} className="flex gap-8 pr-40">
            <Avatar src={speaker.avatarUrl} size={32} />
            <div className="min-w-0">
              <p className="truncate pb-4 text-12 text-white/64">{speaker.name}</p>
              <div className="rounded-20 rounded-tl-8 bg-white/5 px-16 py-10">
                <ActionText text={text} />
              </div>
            </div>
          </div>
        ) : (
          <div key={i} className="border-l-2 border-white/20 pl-12 text-white/64 italic">
            <ActionText text={text} />
          </div>
        ),
      )}
      {!isOpen && parts.length > atFirst && (
        <button type="button" onClick={() => setOpen(true)} className="tap relative font-medium text-bright">
          {t('seeAll')}
        </button>
      )}
    </section>
  )
}
