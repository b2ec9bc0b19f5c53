import { json, list, type RecordOf, record, text, whole } from '../../src/common/record'
import { AttachedInfoMessageModel, isValidMessage, MessageModeModel, XMPPMsgFrom, XMPPMsgType } from '../../src/models'
import type { Accounts } from '../accounts/accounts'
import type { Characters } from '../characters/Characters'
import type { Api } from '../requests/api'
import { eventStream } from '../requests/eventStream'
import { answer, type Voice } from './answer'
import type { Messages, Said } from './Messages'

/** So many of the messages before a new one come with it. */
const history = 100
const thinkingTime = 700
const timePerWord = 45

const Chat = record({ botId: text(), botIdList: list(text()) })
const ReplyRequest = record({
  botId: text(),
  contentType: whole(),
  /** A text, or the payload that belongs to the kind of message. */
  message: json(),
  history: list(record({ role: text(), content: json() })),
  /** For the first message of the reply. */
  clientMsgId: text(),
  userMsgId: text(),
  sendTime: whole(),
})
type ReplyRequest = RecordOf<typeof ReplyRequest>

interface Parts {
  accounts: Accounts
  characters: Characters
  messages: Messages
  clock: () => number
  wait(milliseconds: number): Promise<unknown>
}

/** How characters talk. */
export function replyPaths(api: Api, { accounts, characters, messages, clock, wait }: Parts) {
  api.own('POST /character/chat', ({ userId, input }) => ({
    botList: characters.named(Chat.read(input).botIdList).map(characters.seenBy(userId)),
    rolePlayBotList: [],
    novelBotList: [],
  }))

  // One for plain chats, stories and novels each.
  api.own('GET /chat/supportedModes', () => ({
    supportedModes: [0, 1, 2].map(type =>
      MessageModeModel.make({
        type,
        name: 'Standard',
        groupName: 'Classic',
        logName: 'standard',
        description: 'In character, to the point, and free.',
        stream: true,
        isDefaultMode: true,
      }),
    ),
  }))

  api.own('GET /chat/v2/context/limits', () => ({
    default_subscriber_history_count: history,
    default_non_subscriber_history_count: history,
    modes: [{ mode: 0, subscriber_history_count: history, non_subscriber_history_count: history }],
  }))

  // The app tells that a chat is opened before it asks for the greeting.
  api.own('POST /event/report', () => null)

  // Characters remember what was said, and nothing besides: what is deleted is forgotten.
  api.own('POST /memory/mem0/rewind', () => null)

  api.own('POST /chat/v2/greeting', ({ userId, input }) => {
    const { userId: botId, promptInfo } = characters.get(Chat.read(input).botId)
    const isSilent = !messages.ofChat(userId, botId, Number.MAX_SAFE_INTEGER, 20).some(isValidMessage)
    if (!promptInfo?.greeting || !isSilent) return { messages: [] }
    const messageId = crypto.randomUUID()
    const { send_time: sendTime } = say(userId, botId, messageId, promptInfo.greeting)
    return {
      messages: [
        {
          messageId,
          msgFrom: XMPPMsgFrom.botMsgType,
          contentType: XMPPMsgType.text,
          sendTime,
          message: promptInfo.greeting,
          delayMs: thinkingTime,
        },
      ],
    }
  })

  api.own('POST /chat/v2/llm/stream', ({ userId, input }) => {
    const request = ReplyRequest.read(input)
    return eventStream(reply(userId, request, characters.voiceOf(request.botId)))
  })

  /** Only whole messages are kept: the app throws away what broke off. */
  async function* reply(userId: string, request: ReplyRequest, voice: Voice): AsyncGenerator<[string, object]> {
    const { botId, contentType, clientMsgId, userMsgId } = request
    const question = messages.say(userId, {
      bot_id: botId,
      client_msg_id: userMsgId,
      msg_from: XMPPMsgFrom.userMsgType,
      content_type: contentType,
      content: typeof request.message === 'string' ? request.message : JSON.stringify(request.message),
      send_time: request.sendTime || clock() * 1000,
    })
    const texts = answer({
      voice,
      userName: accounts.get(userId).name ?? 'you',
      history: request.history.map(({ role, content }) => ({ byUser: role === 'user', text: textIn(content) })),
      said: contentType === XMPPMsgType.goOn ? null : textIn(request.message),
    })
    for (const [i, text] of texts.entries()) {
      const message_id = i ? `${clientMsgId}-${i}` : clientMsgId
      await wait(thinkingTime)
      yield ['s', { message_id, content_type: XMPPMsgType.text, msg_from: XMPPMsgFrom.botMsgType, message: '' }]
      for (const delta of text.match(/\s*\S+/g) ?? []) {
        yield ['d', { message_id, delta }]
        await wait(timePerWord)
      }
      yield ['c', { message_id, attached_info: changeable, ...say(userId, botId, message_id, text, changeable) }]
    }
    const user_message = {
      message_id: userMsgId,
      content_type: contentType,
      msg_from: XMPPMsgFrom.userMsgType,
      ...question,
    }
    yield ['f', { finish_reason: 'stop', user_message }]
  }

  function say(userId: string, botId: string, messageId: string, content: string, attached_info?: AttachedInfo): Said {
    return messages.say(userId, {
      attached_info,
      bot_id: botId,
      client_msg_id: messageId,
      msg_from: XMPPMsgFrom.botMsgType,
      content_type: XMPPMsgType.text,
      content,
      send_time: clock() * 1000,
    })
  }
}

/** The user may ask for another reply, or put it into other words. A greeting stays as it is. */
const changeable = AttachedInfoMessageModel.make({ canOverride: true })
type AttachedInfo = typeof changeable

/** What is written in a message; nothing in a picture. */
const textIn = (message: unknown): string =>
  typeof message === 'string' ? message : record({ content: text() }).read(message).content
