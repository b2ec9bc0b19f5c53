import { observer } from 'mobx-react-lite'
import { characters, MessageCount, openBot } from '../../characters'
import { t } from '../../i18n'
import { Picture } from '../../media'
import { briefOf, type UserModel } from '../../models'
import { CustomPagedListView, DraftBanner, IconButton, Notice, RowShape } from '../../ui'
import type { OwnCharacters } from './OwnCharacters'

export const OwnCharactersView = observer(({ own }: { own: OwnCharacters }) => {
  const { draftCovers } = own
  return (
    <>
      {draftCovers.length > 0 && (
        <div className="py-8">
          <DraftBanner count={draftCovers.length} covers={draftCovers} onClick={own.openDrafts} />
        </div>
      )}
      <CustomPagedListView
        list={own.list}
        shape={<RowShape square />}
        row={bot => <Row bot={bot} onEdit={own.edit} />}
        empty={
          <Notice
            icon="drama"
            text={t('createFirstCharacter')}
            action={t('createNow')}
            onAction={own.create}
            className="py-64"
          />
        }
      />
    </>
  )
})

const Row = observer(({ bot, onEdit }: { bot: UserModel; onEdit: (bot: UserModel) => unknown }) => {
  const character = characters().get(bot.userId) ?? bot
  return (
    <div className="flex items-center">
      <button
        type="button"
        onClick={() => openBot(character, 'mine_page')}
        className="flex min-w-0 flex-1 items-center gap-12 py-8 text-left transition active:scale-96"
      >
        <span className="relative size-56 shrink-0 overflow-hidden rounded-12 bg-white/5">
          <Picture src={character.avatarUrl} />
        </span>
        <span className="min-w-0">
          <span className="flex items-center gap-8">
            <span className="truncate text-16 font-medium">{character.name}</span>
            <MessageCount count={character.chatMsgCount} className="bg-white/8" />
          </span>
          <span className="block truncate text-14 text-white/64">{briefOf(character)}</span>
        </span>
      </button>
      <IconButton name="pencil" size={20} label={`${t('edit')} ${character.name}`} onClick={() => onEdit(character)} />
    </div>
  )
})
