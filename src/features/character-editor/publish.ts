import { ask } from '../../api'
import { characters, encourageToFeature, openBot, ownCharacterChanged } from '../../characters'
import { track } from '../../common/track'
import { createCharacter, createDrawnCharacter, sendFeedback } from '../../contract'
import { finishedResults, type GenerateTask, generations, photo } from '../../generation'
import { t } from '../../i18n'
import { preparePicture } from '../../media'
import { botEventParams, type CustomBotDraftModel, CustomBotStatus, nameOf, type UserModel } from '../../models'
import { navigation, tabWanted } from '../../navigation'
import { busy, showStarRating, toast } from '../../ui'

/** Publishes a character and opens the chat with them. Returns `false` if the service refuses; the user then knows why. */
export async function publish(draft: CustomBotDraftModel, task: GenerateTask | undefined): Promise<boolean> {
  const { bot, errorMsg, errorCode } = await busy(send(draft, task))
  const event = {
    page_type: 'create',
    status: nameOf(CustomBotStatus, draft.character.visibility),
    photo_from: task ? 'ai' : 'upload',
  } as const
  if (!bot) {
    track('FeatureSubmitFailed', { ...event, ...botEventParams(draft.character), error_code: errorCode })
    toast.error(errorMsg || t('saveFailed'), 5)
    return false
  }
  track('CustomizeSubmitSuccess', { ...event, ...botEventParams(bot) })
  preparePicture(bot.backgroundUrl)
  characters().save(bot, { withHistories: true })
  ownCharacterChanged.emit(bot)
  if (task) generations().discard(task)
  navigation.closeAll()
  tabWanted.emit('message')
  // Until the user leaves the chat, no question comes between the two.
  const afterwards = async () => {
    if (task) await askForStars(bot, task, draft.photos.length)
    await encourageToFeature(characters().get(bot.userId) ?? bot)
  }
  void openBot(bot, 'create_bot', { autoFocus: true, afterwards })
  return true
}

/** Asks how the user likes the drawn pictures. */
async function askForStars(bot: UserModel, task: GenerateTask, chosen: number) {
  const { useAutoPrompt, url } = photo.wish.read(task.wish)
  await showStarRating('SelfieFeedBackDialog', 'createBot', (score, content, reasons) => {
    track('CustomBotStarSelfieComment', {
      ...{ score, feedback: content !== '', from: 'create_bot', has_reference: url !== null },
      ...{ use_auto_prompt: useAutoPrompt, select_count: chosen, final_count: finishedResults(task).length },
      ...botEventParams(bot),
    })
    const { userId: botId, kind: botKind } = bot
    const about = { source: 'selfbot_selfie_rating', taskId: task.taskId, botId, botKind }
    return ask(sendFeedback, { content, score, reasons, ...about })
  })
}

async function send({ draftId, character, photos }: CustomBotDraftModel, task: GenerateTask | undefined) {
  const { promptInfo, career, userId: botId } = character
  const { description, history, greeting, hiddenSecret, isHistoryNewUi } = promptInfo
  const { shortBio, avatarUrl, backgroundUrl, interests, gender, visibility, name, voiceId } = character
  const shown = (url: string) => ({ is_public: true, url })
  const request = {
    operationID: draftId,
    botId,
    identity: career.trim(),
    baseInfo: {
      shortBio: shortBio.trim(),
      avatarUrl,
      backgroundUrl,
      interests,
      gender,
      visibility,
      name: name.trim(),
      gptType: 5,
      voiceId,
      photos: photos.map(shown),
    },
    promptInfo: { description, history, greeting, hiddenSecret, isHistoryNewUi },
    ratingPhotos: [],
    taskId: task?.taskId ?? '',
  }
  const created: { result: boolean; errorMsg: string; errorCode: number | null; bot: UserModel } = task
    ? await ask(createDrawnCharacter, request).then(({ data, ...answer }) => ({ ...answer, bot: data.bot }))
    : await ask(createCharacter, request).then(({ data, ...answer }) => ({ ...answer, bot: data }))
  return { ...created, bot: created.result && created.bot.userId ? created.bot : undefined }
}
