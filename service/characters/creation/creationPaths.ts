import {
  beginCharacter,
  createCharacter,
  createDrawnCharacter,
  deleteCharacter,
  getTagGroups,
  listOwnCharacters,
  type RequestInput,
  updateCharacter,
} from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import { BotStyle, MediaContentModel, RequestMediaModel, ReviewStatus } from '../../../src/models'
import type { Parts } from '../../parts'
import type { Api } from '../../requests/Api'
import { Refusal, Refused } from '../../requests/envelope'
import { given } from '../../requests/given'
import { pageOf } from '../../requests/pages'
import { uploadAt } from '../../uploads/uploadPaths'
import { isVoice } from '../../voices/voicePaths'
import { withMain, withoutPhotos, withPhotos } from '../albums/album'
import type { Character } from '../Characters'
import { mostFirst, type Score } from '../mostFirst'
import type { Content } from './checkContent'
import { tagGroups } from './suggestions'

/** Asks for these in place of a visibility. */
const featured = 3

/** Requests for making characters and changing them. */
export function creationPaths(api: Api, parts: Parts) {
  const { characters, contests, madeCharacters, messages, popularity, uploads } = parts
  const seen = (userId: string, character: Character) => characters.seenBy(userId)(character)

  api.own(createCharacter, ({ userId, input }) => seen(userId, publish(userId, input, input.theme)))
  api.own(createDrawnCharacter, ({ userId, input }) => ({ bot: seen(userId, publish(userId, input)) }))
  api.own(beginCharacter, ({ userId, input: { operationID, gender, style, theme } }) => ({
    bot: madeCharacters.begin(userId, operationID, {
      ...(theme && { theme }),
      gender,
      style: style === BotStyle.anime ? style : BotStyle.reality,
    }),
  }))

  api.own(updateCharacter, ({ userId, input: { botId, identity: career, action, photos, ...input } }) => {
    const { description, history, greeting, hiddenSecret, isHistoryNewUi, ...values } = input
    const promptInfo = given({ description, history, greeting, hiddenSecret, isHistoryNewUi })
    const urls = photos?.map(photo => photo.url) ?? []
    if (action === 0 && !urls.every(url => isOwn(userId, url))) throw new Refusal(Refused.unreadable, en.noLongerThere)
    const character = characters.open(userId, botId)
    const media =
      action === null
        ? values.backgroundUrl && withMain(character, values.backgroundUrl)
        : (action === 0 ? withPhotos : withoutPhotos)(character, urls)
    const content: Content = { ...given({ ...values, career }), ...(media && { media }), promptInfo }
    check(userId, content)
    return seen(userId, madeCharacters.change(userId, botId, content))
  })

  api.own(deleteCharacter, ({ userId, input: { botId } }) => {
    const { historyList } = characters.histories.of(userId)(botId)
    madeCharacters.delete(userId, botId)
    for (const chatId of [botId, ...historyList.map(history => history.historyBotId)])
      messages.deleteChat(userId, chatId)
  })

  api.own(getTagGroups, () => tagGroups)

  api.own(listOwnCharacters, ({ userId, input: { visibility, sortType, ...page } }) => {
    const own = characters
      .ownOf(userId)
      .filter(made =>
        visibility === featured
          ? made.reviewStatus === ReviewStatus.featureAccepted
          : visibility === null || made.visibility === visibility,
      )
    const scores: Score[] = [made => made.updateTime ?? 0, popularity.messages(), made => made.createTime ?? 0]
    // Each of these has a code for the smallest first, followed by one for the largest first.
    const sorted = mostFirst(own, scores[Math.ceil(sortType / 2) - 1] ?? scores[0]!)
    return { list: pageOf(sortType % 2 ? sorted.reverse() : sorted, page).list.map(characters.seenBy(userId)) }
  })

  /** Drawn characters have got their theme when they were begun. */
  function publish(userId: string, input: RequestInput<typeof createDrawnCharacter>, theme?: string | null): Character {
    const { operationID, botId, identity: career, baseInfo, promptInfo } = input
    const { gptType: _, photos, ...base } = baseInfo
    const album = photos
      .filter(({ url }) => isOwn(userId, url))
      .map(({ url }) => MediaContentModel.make({ url, locked: false }))
    const media = RequestMediaModel.make({ photos: album, photoCount: album.length })
    const content: Content = { ...base, ...(theme && { theme }), career, promptInfo, media }
    check(userId, content)
    const character = madeCharacters.publish(userId, operationID, botId, content)
    contests.enter(character)
    return character
  }

  /** Refuses pictures from elsewhere, and voices that don't exist. */
  function check(userId: string, { avatarUrl, backgroundUrl, voiceId }: Content) {
    for (const url of [avatarUrl, backgroundUrl])
      if (url !== undefined && !isOwn(userId, url)) throw new Refusal(Refused.unreadable, en.addProfileImage)
    if (voiceId !== undefined && !isVoice(voiceId)) throw new Refusal(Refused.unreadable, en.noLongerThere)
  }

  const isOwn = (userId: string, url: string) => uploads.has(userId, uploadAt(url))
}
