/*
 * Hands a finished draft to the service and moves the user from the editor into the new chat.
 * `send` builds the request and brings the answers of two endpoints into one shape, from which
 * `publish` tells success from refusal. On success the stores and listeners learn of the character
 * before the pages close and the chat opens. A drawing task, if there is one, decides the
 * endpoint, what the events say and whether a rating may follow.
 */
import { ask } from '../../api'
import { characters, encourageToFeature, isOpen, openBot, ownCharacterChanged } from '../../characters'
import { track } from '../../common/track'
import { createCharacter, createDrawnCharacter, sendFeedback } from '../../contract'
import { finishedResults, type GenerateTask, generations, photo } from '../../generation'
import { t, translated } from '../../i18n'
import { preparePicture } from '../../media'
import {
  botEventParams,
  type CustomBotDraftModel,
  CustomBotStatus,
  nameOf,
  type ThemeCreationConfigModel,
  type UserModel,
} from '../../models'
import { navigation, tabWanted } from '../../navigation'
import { busy, showStarRating, toast } from '../../ui'
import { voices } from './voices/voices'

/**
 * Publishes a character and opens the chat with them. Returns `false` if the service refuses; the user then knows why.
 * `from` is the place where the user began, by its name in events.
 */
export async function publish(
  draft: CustomBotDraftModel,
  task: GenerateTask | undefined,
  from: string,
): Promise<boolean> {
  // No `bot` means refusal, even if the service reported success but gave no user id.
  const { bot, errorMsg, errorCode } = await busy(send(draft, task))
  // Built before the outcome is looked at, so that success and failure report the same facts about
  // the draft.
  const event = { ...submission('create', from, draft.character), ...origins(draft, task) }
  if (!bot) {
    // This extra event is for refusals without a code; the one below is sent for every refusal.
    if (errorCode === null) track('CreateBotSubmitInformationFailed', { errorMessage: errorMsg })
    const failure = { error_code: errorCode, error_msg: errorMsg }
    track('FeatureSubmitFailed', { ...event, ...botEventParams(draft.character), ...failure })
    toast.refused(errorMsg, t('saveFailed'), 5)
    return false
  }
  track('CustomizeSubmitSuccess', { ...event, ...botEventParams(bot) })
  preparePicture(bot.backgroundUrl)
  // Saved before the event goes out, so a listener that looks the character up can find them.
  characters().save(bot, { withHistories: true })
  ownCharacterChanged.emit(bot)
  // Discarded only after success, so a refusal leaves the task in place for another try.
  // `afterwards` still holds the object and reads its wish, results and id.
  if (task) generations().discard(task)
  if (draft.themeCreationConfig) tellOfContest(bot, draft.themeCreationConfig)
  navigation.closeAll()
  tabWanted.emit('message')
  // Until the user leaves the chat, no question comes between the two, and then only one.
  const afterwards = async () => {
    // Looks the character up again, as the store may have a newer state by the end of the chat.
    const wasAsked = await encourageToFeature(characters().get(bot.userId) ?? bot)
    if (task && !wasAsked) await askForStars(bot, task, draft.photos.length)
  }
  // Not awaited: the caller gets `true` without waiting for the chat.
  void openBot(bot, 'create_bot', { autoFocus: true, afterwards })
  return true
}

/**
 * A closed contest is reported whatever the visibility. In an open one only a public character
 * gets a message; for others nothing is said. The two texts take name and title in opposite order.
 */
function tellOfContest({ name, visibility }: UserModel, contest: ThemeCreationConfigModel) {
  if (!isOpen(contest)) toast.error(t('contestIsOver', translated(contest.title), name), 5)
  else if (visibility === CustomBotStatus.Public)
    toast.success(t('takesPartInContest', name, translated(contest.title)), 5)
}

/** What events tell about a character who is handed in. */
export const submission = <P extends 'create' | 'modify'>(page_type: P, from: string, { voiceId }: UserModel) => ({
  ...{ page_type, from, voice_id: voiceId },
  voice_name: voices().get(voiceId)?.name ?? '',
})

/** Who has written and drawn what. */
function origins({ character, isAiPrompt }: CustomBotDraftModel, task: GenerateTask | undefined) {
  // Stays undefined for uploaded pictures, which then report no reference and an empty style list.
  const wish = task && photo.wish.read(task.wish)
  return {
    status: nameOf(CustomBotStatus, character.visibility),
    text_from: isAiPrompt ? 'ai' : 'manual',
    photo_from: task ? 'ai' : 'upload',
    has_reference: Boolean(wish?.url),
    style_list: wish?.imageStyle.map(String) ?? [],
  } as const
}

/** Asks how the user likes the drawn pictures. */
async function askForStars(bot: UserModel, task: GenerateTask, chosen: number) {
  // `chosen` is the number of photos in the draft. With 2 of them and 4 finished results, the
  // event says `select_count` 2 and `final_count` 4.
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

async function send(
  { draftId, character, photos, themeCreationConfig }: CustomBotDraftModel,
  task: GenerateTask | undefined,
) {
  const { promptInfo, career, userId: botId } = character
  const { description, history, greeting, hiddenSecret, isHistoryNewUi } = promptInfo
  const { shortBio, avatarUrl, backgroundUrl, interests, gender, visibility, name, voiceId } = character
  const shown = (url: string) => ({ is_public: true, url })
  // The draft's id serves as `operationID`, so another try with the same draft carries the same
  // one.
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
  // The endpoint for drawn characters wraps the character in `data.bot`, the other returns it as
  // `data`.
  const created: { result: boolean; errorMsg: string; errorCode: number | null; bot: UserModel } = task
    ? await ask(createDrawnCharacter, request).then(({ data, ...answer }) => ({ ...answer, bot: data.bot }))
    : await ask(createCharacter, { ...request, theme: themeCreationConfig?.id }).then(({ data, ...answer }) => ({
        ...answer,
        bot: data,
      }))
  return { ...created, bot: created.result && created.bot.userId ? created.bot : undefined }
}
