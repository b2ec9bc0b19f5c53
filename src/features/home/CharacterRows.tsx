import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { BotInfoRowCard, type CardPlace } from '../../characters'
import { t } from '../../i18n'
import type { UserModel } from '../../models'
import { CustomPagedListView, type CustomPagingController, Notice } from '../../ui'

interface Props {
  list: CustomPagingController<UserModel>
  place: CardPlace
  /** Highlighted in the texts. */
  keyword?: string
  /** Called before a character opens. */
  onOpen?: () => unknown
  /** Shown if nobody is there. */
  empty?: ReactNode
  /** Shown below the last one. */
  end?: ReactNode
}

/** Characters below each other. */
export const CharacterRows = ({ list, empty = <NoCharacters />, end = <LastCharacter />, ...card }: Props) => (
  <CustomPagedListView
    list={list}
    shape={<RowCardShape />}
    row={bot => <BotInfoRowCard bot={bot} {...card} />}
    empty={empty}
    end={end}
  />
)

export const NoCharacters = observer(() => <Notice icon="users" title={t('noCharactersYet')} className="py-80" />)

/** Below the last character of a list. */
export const LastCharacter = observer(() => (
  <p className="py-16 text-center text-12 text-white/50 first-letter:uppercase">{t('noMoreCharacter')}</p>
))

const RowCardShape = () => (
  <div className="flex items-center gap-12 py-8">
    <i className="h-102 w-68 rounded-12 shimmer" />
    <div className="flex-1 space-y-10">
      <i className="block h-14 w-112 rounded-full shimmer" />
      <i className="block h-12 w-208 rounded-full shimmer" />
    </div>
  </div>
)
