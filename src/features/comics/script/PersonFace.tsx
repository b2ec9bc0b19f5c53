import { observer } from 'mobx-react-lite'
import { characters } from '../../../characters'
import type { ComicPanelCharacterModel } from '../../../models'
import { userManager } from '../../../session'
import { Avatar } from '../../../ui'

/** The face of somebody in a comic. Those whom the user has added have none, but an initial. */
export const PersonFace = observer(({ person, size }: { person: ComicPanelCharacterModel; size: number }) => {
  const { role, name, characterId } = person
  if (role === 'custom')
    return (
      <span
        style={{ width: `${size / 16}rem`, height: `${size / 16}rem` }}
        className="flex shrink-0 items-center justify-center rounded-full bg-white/10 text-14 font-medium uppercase"
      >
        {[...name.trim()][0]}
      </span>
    )
  const src = role === 'user' ? userManager.user.avatarUrl : characters().get(characterId)?.avatarUrl
  return <Avatar src={src} size={size} />
})
