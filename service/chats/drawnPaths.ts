import { sendDrawn, sendFilm } from '../../src/contract'
import { en } from '../../src/i18n/en'
import {
  MessageFrom,
  MessageType,
  nameOf,
  PictureMessageModel,
  PictureModel,
  PictureSource,
  VideoMessageModel,
} from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'

/** Requests that put drawn things into chats. */
export function drawnPaths(api: Api, { drawings, keepsakes, messages, characters }: Parts) {
  api.own(sendDrawn, ({ userId, input: { taskId, botId, chatBotId, images, source } }) => {
    const { images: drawn = [] } = drawings.resultOf(userId, taskId)
    const chosen = images.map(url => drawn.find(picture => picture.url === url))
    const chatId = chatBotId || botId
    if (characters.histories.characterOf(userId, chatId) !== botId || !chosen.length || chosen.includes(undefined))
      throw new Refusal(Refused.notFound, en.noLongerThere)
    if (source !== 'comic') for (const url of images) keepsakes.keep(userId, botId, 'selfie', taskId, url)
    for (const picture of chosen)
      messages.say(userId, {
        bot_id: chatId,
        client_msg_id: `drawn-${picture!.url.split('/').at(-1)}`,
        content_type: MessageType.image,
        content: JSON.stringify(
          PictureMessageModel.make({
            sourcePicture: PictureModel.make({ url: picture!.url }),
            thumbnailUrl: picture!.thumbnailUrl,
            source: source === nameOf(PictureSource, PictureSource.comic) ? PictureSource.comic : PictureSource.selfie,
          }),
        ),
        msg_from: MessageFrom.botMsgType,
      })
    return null
  })

  api.own(sendFilm, ({ userId, input: { videoId, chatBotId } }) => {
    const [film] = drawings.resultOf(userId, videoId).images ?? []
    if (!film?.url) throw new Refusal(Refused.notFound, en.noLongerThere)
    // Only chats that the user may have
    characters.castOf(userId, chatBotId)
    messages.say(userId, {
      bot_id: chatBotId,
      client_msg_id: `film-${videoId}`,
      content_type: MessageType.video,
      content: JSON.stringify(VideoMessageModel.make({ videoUrl: film.url, snapshotUrl: film.thumbnailUrl })),
      msg_from: MessageFrom.botMsgType,
    })
    return null
  })
}
