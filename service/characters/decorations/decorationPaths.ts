import {
  buyDecoration,
  DecorationType,
  getCreatorDecoration,
  listDecorations,
  takeOffFeatured,
  wearDecoration,
  wearOnFeatured,
} from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import { filled } from '../../../src/i18n/filled'
import { bookingOfDecoration } from '../../accounts/Gems'
import type { Parts } from '../../parts'
import type { Api } from '../../requests/Api'
import { Refusal, Refused } from '../../requests/envelope'
import { decorations } from './catalogue'

const gifts = { [DecorationType.frame]: 'avatarFrame', [DecorationType.bubble]: 'chatBubble' } as const

export function decorationPaths(api: Api, { characters, favors, gems, scores }: Parts) {
  /** What was bought is there for all characters; what was reached with one, for that one. */
  const forBot = (userId: string, botId: string) => {
    const { favorLevel } = favors.of(userId)(botId)
    const creatorLevel = scores.levelOf(userId)
    return decorations.map(decoration => {
      const { decorationId, unlockLevel = 0, unlockCreatorLevel = 0 } = decoration
      const isReached = unlockCreatorLevel
        ? creatorLevel >= unlockCreatorLevel
        : unlockLevel > 0 && favorLevel >= unlockLevel
      // Personas reach no levels.
      return {
        ...decoration,
        unlockLevel: botId ? unlockLevel : 0,
        unlocked: isReached || gems.has(userId, bookingOfDecoration(decorationId)),
      }
    })
  }

  api.own(listDecorations, ({ userId, input: { botId } }) => ({
    list: [{ decorationList: forBot(userId, botId && characters.open(userId, botId).userId) }],
  }))

  api.own(buyDecoration, ({ userId, input: { decorationId } }) => {
    const decoration = decorations.find(decoration => decoration.decorationId === decorationId)
    if (!decoration) throw new Refusal(Refused.notFound, en.noLongerThere)
    if (decoration.unlockCreatorLevel)
      throw new Refusal(Refused.unreadable, filled(en.forCreatorsFromLevel, decoration.unlockCreatorLevel))
    gems.pay(userId, bookingOfDecoration(decorationId), decoration.price, 'decoration')
    return { isSuccess: true, user: { gems: gems.balance(userId) } }
  })

  api.own(wearDecoration, ({ userId, input: { botId, decorationId, decorationType } }) => {
    const gift = gifts[decorationType as DecorationType]
    const character = characters.open(userId, botId)
    const mayWear = ({ unlocked, type, ...decoration }: ReturnType<typeof forBot>[number]) =>
      unlocked && type === decorationType && decoration.decorationId === decorationId
    if (!gift || (decorationId && !forBot(userId, character.userId).some(mayWear)))
      throw new Refusal(Refused.unreadable, en.locked)
    characters.give(userId, botId, gift, decorationId)
  })

  api.own(getCreatorDecoration, ({ userId }) => characters.looks.of(userId))
  api.own(wearOnFeatured, ({ userId, input: { decorationId, decorationType } }) => {
    const gift = gifts[decorationType as DecorationType]
    const isOwn = decorations.some(
      ({ type, unlockCreatorLevel = 0, ...decoration }) =>
        decoration.decorationId === decorationId &&
        type === decorationType &&
        unlockCreatorLevel > 0 &&
        unlockCreatorLevel <= scores.levelOf(userId),
    )
    if (!gift || !isOwn) throw new Refusal(Refused.unreadable, en.locked)
    characters.looks.wear(userId, { [gift]: decorationId })
  })
  api.own(takeOffFeatured, ({ userId, input: { decorationType } }) => {
    const gift = gifts[decorationType as DecorationType]
    if (gift) characters.looks.wear(userId, { [gift]: '' })
  })
}
