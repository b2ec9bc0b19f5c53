/*
 * Shows the user's own characters as rows with a message count and an edit button. A banner for
 * drafts stands above them, and an invitation to create a character takes their place when there
 * are none.
 */
import { observer } from 'mobx-react-lite'
import { CharacterRow, characters, MessageCount } from '../../characters'
import { t } from '../../i18n'
import type { UserModel } from '../../models'
import { DraftsBanner } from '../../stories'
import { CustomPagedListView, IconButton, Notice, RowShape } from '../../ui'
import type { OwnCharacters } from './OwnCharacters'

/**
 * The banner's wrapper has padding of its own, which empty:hidden takes away when the banner
 * renders nothing. The methods of own are passed without their object, which works because
 * OwnCharacters binds them.
 */
export const OwnCharactersView = observer(({ own }: { own: OwnCharacters }) => {
  return (
    <>
      <div className="py-8 empty:hidden">
        <DraftsBanner onClick={own.openDrafts} />
      </div>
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
  // Prefers the entry in characters() to the list's own. The same object goes to onEdit, so the
  // editor gets what the row shows.
  const character = characters().get(bot.userId) ?? bot
  return (
    <CharacterRow
      character={character}
      name={character.name}
      from="mine_page"
      badge={<MessageCount count={character.chatMsgCount} className="bg-white/8" />}
      action={
        <IconButton
          name="pencil"
          size={20}
          label={`${t('edit')} ${character.name}`}
          onClick={() => onEdit(character)}
        />
      }
    />
  )
})
