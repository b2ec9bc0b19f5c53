import type { t as translate } from '../../i18n'
import { nameOf } from '../enumerations'
import type { Media } from '../MediaContentModel'
import { isFromCharacter, type MessageModel } from './MessageModel'
import {
  audioContent,
  callTitle,
  mediaOfPicture,
  mediaOfVideo,
  multiTextChoicesContent,
  novelChoices,
  officialContent,
  parsePictureMessage,
  richMediaContent,
  sceneContent,
  selectedTextChoice,
  uniqueChoices,
  VoiceCallStatusType,
  videoContent,
  voiceCallContent,
} from './payloads'

type Rule<P> = boolean | ((payload: P, message: MessageModel) => boolean)

/** Everything the app knows about a kind of message. `P` is its payload. */
interface Facts<P> {
  /** The service's number for it. */
  code: number
  /** It is part of the conversation: shown, counted and previewed. */
  isSaid: Rule<P>
  /** Its text, which can be copied and is revealed at reading pace. Empty if it has none. */
  words: (payload: P) => string
  /** Its text in one line. `t` is passed in, because the worker has no texts. */
  preview: (payload: P, t: typeof translate) => string
  /** What the language model receives later: these fields of its content, or a value made for the model. */
  recalled: readonly string[] | ((payload: P) => string | object | null)
  /** Whether the character answers it; 'counted' uses up one of the free messages. */
  answered: 'no' | 'free' | 'counted'
  /** Greetings, novels and replies with several speakers consist of it. */
  tellsStory: boolean
  /** The user may ask for another one in its place. */
  canBeOverridden: boolean
  canBePinned: Rule<P>
  /** Characters can say it aloud. */
  canBeHeard: boolean
  /** The pictures and videos in it. */
  media?: (payload: P) => Media[]
  /** The words to them. */
  caption?: (payload: P) => string
  /** Its name in events. */
  event: string | ((payload: P) => string)
}

/** What kinds without words have in common, unless they say otherwise. */
const wordless = {
  words: () => '',
  answered: 'no',
  tellsStory: false,
  canBeOverridden: false,
  canBePinned: false,
  canBeHeard: false,
} as const

/** Everything that can be said in a chat. The chat's `MsgCell` defines how each kind looks. */
const said = {
  /** Kinds that a later version adds. If a character sends one, the chat at least mentions it. */
  unknown: bare(0, {
    isSaid: (_, message) => isFromCharacter(message),
    preview: (_, t) => `[${t('updateToSeeMessage')}]`,
  }),
  text: kind(message => message.content, {
    code: 101,
    isSaid: true,
    words: text => text,
    preview: text => text,
    recalled: text => (text.trim() ? text : null),
    answered: 'counted',
    tellsStory: false,
    canBeOverridden: true,
    canBePinned: true,
    canBeHeard: true,
    event: 'text',
  }),
  image: kind(parsePictureMessage, {
    ...wordless,
    code: 102,
    isSaid: true,
    preview: ({ textMsg }, t) => `[${t('photo')}] ${textMsg}`.trimEnd(),
    recalled: ['content', 'textMsg'],
    answered: 'free',
    media: mediaOfPicture,
    caption: ({ textMsg }) => textMsg,
    event: 'picture',
  }),
  audio: kind(audioContent, {
    code: 103,
    isSaid: ({ voiceCall }) => !voiceCall,
    words: ({ content }) => content,
    preview: ({ textMsg, content }, t) => (textMsg ? content : `[${t('voice')}]`),
    recalled: ['content'],
    answered: 'counted',
    tellsStory: true,
    canBeOverridden: true,
    canBePinned: ({ textMsg }) => textMsg,
    canBeHeard: true,
    event: ({ textMsg }) => (textMsg ? 'text_voice' : 'voice'),
  }),
  video: kind(videoContent, {
    ...wordless,
    code: 104,
    isSaid: true,
    preview: (_, t) => `[${t('video')}]`,
    recalled: ['content', 'textMsg'],
    media: mediaOfVideo,
    event: 'video',
  }),
  richMedia: kind(richMediaContent, {
    ...wordless,
    code: 108,
    isSaid: true,
    preview: ({ text }, t) => text || `[${t('photo')}]`,
    recalled: ['text'],
    media: ({ photos, videos }) => [...photos.flatMap(mediaOfPicture), ...videos.flatMap(mediaOfVideo)],
    caption: ({ text }) => text,
    event: 'card_media',
  }),
  voiceCall: kind(voiceCallContent, {
    ...wordless,
    code: 123,
    isSaid: ({ status, from }) => {
      if (status === VoiceCallStatusType.pending) return from === 'system'
      return status === VoiceCallStatusType.canceled || status === VoiceCallStatusType.finished
    },
    preview: (call, t) => `[${t(callTitle(call))}]`,
    recalled: [],
    event: 'unknown',
  }),
  officialMsg: kind(officialContent, {
    ...wordless,
    code: 125,
    isSaid: true,
    preview: ({ body, summary, title }) => body || summary || title,
    recalled: [],
    event: 'unknown',
  }),
  multiTextChoices: kind(multiTextChoicesContent, {
    code: 127,
    isSaid: true,
    words: offered => selectedTextChoice(offered)?.content ?? '',
    preview: offered => (selectedTextChoice(offered) ?? offered.choices[0])?.content ?? '',
    recalled: offered => {
      const { content, msgId } = selectedTextChoice(offered) ?? { content: '' }
      return content.trim() ? { choices: [{ content, ...(msgId && { msgId }), selected: true }] } : null
    },
    answered: 'no',
    tellsStory: false,
    canBeOverridden: false,
    canBePinned: true,
    canBeHeard: false,
    event: 'multiTextChoices',
  }),
  aiGenerateImg: kind(sceneContent, {
    ...wordless,
    code: 130,
    isSaid: true,
    preview: (_, t) => `[${t('photo')}]`,
    recalled: [],
    event: 'unknown',
  }),
  rolePlayNarration: kind(audioContent, {
    code: 132,
    isSaid: true,
    words: ({ content }) => content,
    preview: ({ content }) => content,
    recalled: ['content'],
    answered: 'no',
    tellsStory: true,
    canBeOverridden: true,
    canBePinned: false,
    canBeHeard: false,
    event: 'role_play_narration',
  }),
  novelChoices: kind(novelChoices, {
    ...wordless,
    code: 133,
    isSaid: true,
    preview: offered => uniqueChoices(offered)[0]?.content ?? '',
    recalled: [],
    tellsStory: true,
    event: 'unknown',
  }),
}

/** Other kinds that travel as messages but are never shown. */
const silent = {
  chatTips: bare(1),
  init: bare(100),
  askGender: bare(110),
  markDisplay: bare(112),
  typing: bare(113),
  syncSeq: bare(114),
  operateStar: bare(122),
  takePhoto: bare(124, { event: 'askImage' }),
  msgCountRunOut: bare(126),
  pin: bare(128),
  /** The user wants the character to continue. */
  goOn: bare(129, { answered: 'free' }),
  deleteMsg: bare(1100),
  deleteConversation: bare(1200),
}

export type SaidKind = keyof typeof said
type Kind = ReturnType<typeof bare>

const saidCodes = codesOf(said)
const silentCodes = codesOf(silent)
/** All kinds by the service's numbers. */
export const MessageType = { ...saidCodes, ...silentCodes }
/** Known kinds that are never shown. */
export const silentTypes: readonly number[] = Object.values(silentCodes)

const byCode = new Map<number, Kind>(Object.values<Kind>({ ...said, ...silent }).map(kind => [kind.code, kind]))
export const kindOf = (type: number): Kind => byCode.get(type) ?? said.unknown
/** The name of a kind in tables such as `said`. */
export const saidKind = (type: number): SaidKind => nameOf(saidCodes, type)

function codesOf<K extends string>(kinds: Record<K, { code: number }>) {
  const codes = Object.entries<{ code: number }>(kinds).map(([name, { code }]) => [name, code])
  return Object.fromEntries(codes) as Record<K, number>
}

/** Turns the facts of a kind into functions of a message. The payload is only read when needed. */
function kind<P>(payload: (message: MessageModel) => P, facts: Facts<P>) {
  const holds = (rule: Rule<P>) => (message: MessageModel) =>
    typeof rule === 'boolean' ? rule : rule(payload(message), message)
  const { recalled, event } = facts
  return {
    ...facts,
    payload,
    isSaid: holds(facts.isSaid),
    canBePinned: holds(facts.canBePinned),
    words: (message: MessageModel) => facts.words(payload(message)),
    preview: (message: MessageModel, t: typeof translate) => facts.preview(payload(message), t),
    recalled: typeof recalled === 'function' ? (message: MessageModel) => recalled(payload(message)) : recalled,
    media: (message: MessageModel) => facts.media?.(payload(message)) ?? [],
    caption: (message: MessageModel) => facts.caption?.(payload(message)) ?? '',
    event: (message: MessageModel) => (typeof event === 'string' ? event : event(payload(message))),
  }
}

/** A kind without any features except those in `facts`. */
function bare(code: number, facts: Partial<Facts<unknown>> = {}) {
  return kind<unknown>(() => null, {
    ...wordless,
    code,
    isSaid: false,
    preview: () => '',
    recalled: [],
    event: 'unknown',
    ...facts,
  })
}
