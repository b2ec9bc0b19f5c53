import { buyDecoration, DecorationType, listDecorations, wearDecoration } from '../../../src/contract'
import { bookingOfDecoration } from '../../accounts/Gems'
import type { Parts } from '../../parts'
import type { Api } from '../../requests/Api'
import { Refusal, Refused } from '../../requests/envelope'
import { decorations } from './catalogue'

const gifts = { [DecorationType.frame]: 'avatarFrame', [DecorationType.bubble]: 'chatBubble' } as const

export function decorationPaths(api: Api, { characters, favors, gems }: Parts) {
  /** What was bought is there for all characters; what was reached with one, for that one. */
  const forBot = (userId: string, botId: string) => {
    const { favorLevel } = favors.of(userId)(botId)
    return decorations.map(decoration => {
      const { decorationId, unlockLevel = 0 } = decoration
      const isReached = unlockLevel > 0 && favorLevel >= unlockLevel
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
    if (!decoration) throw new Refusal(Refused.notFound, 'This decoration is gone.')
    gems.pay(userId, bookingOfDecoration(decorationId), decoration.price, 'decoration')
    return { isSuccess: true, user: { gems: gems.balance(userId) } }
  })

  api.own(wearDecoration, ({ userId, input: { botId, decorationId, decorationType } }) => {
    const gift = gifts[decorationType as DecorationType]
    const character = characters.open(userId, botId)
    const mayWear = ({ unlocked, type, ...decoration }: ReturnType<typeof forBot>[number]) =>
      unlocked && type === decorationType && decoration.decorationId === decorationId
    if (!gift || (decorationId && !forBot(userId, character.userId).some(mayWear)))
      throw new Refusal(Refused.unreadable, 'This decoration is not yours yet.')
    characters.give(userId, botId, gift, decorationId)
  })
}
