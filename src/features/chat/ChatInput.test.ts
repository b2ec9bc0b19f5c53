/*
 * These tests check that unsent text stays with the chat and history it was typed in, and that a
 * draft is emptied once a saved message already holds it. Each builds a ChatInput around a Chat
 * and looks at its field and at the stored drafts. Nothing is sent, so an empty object stands in
 * for the turns.
 */
import { beforeEach, expect, test } from 'vitest'
import { LossyService, sleep, startChats } from '../../../tests/LossyService'
import { characters } from '../../characters'
import { messages } from '../../messages'
import { draftOf, draftPictureOf } from '../../messaging'
import { MessageType, newOutgoing, UserModel } from '../../models'
import { Chat } from './Chat'
import { ChatInput } from './ChatInput'
import type { ChatTurns } from './ChatTurns'

beforeEach(() => startChats(new LossyService()))

test('what was typed and not sent waits in its own chat', () => {
  /** Opens a chat, appends to its text, and leaves. */
  const write = (userId: string, text: string) => {
    const gone = new AbortController()
    const { field } = new ChatInput(new Chat(UserModel.make({ userId }), 'test', gone.signal), {} as ChatTurns)
    field.setText(field.text + text)
    // Leaving ends the reactions that tie the field to the draft, so the next call with the same
    // id can only get its text from storage.
    gone.abort()
    return field.text
  }
  write('isaura', 'How is ')
  write('juno', 'See you ')
  expect([write('isaura', 'the lamp?'), write('juno', 'tonight')]).toEqual(['How is the lamp?', 'See you tonight'])
})

test('and in its own history', () => {
  const historyList = [{ historyBotId: 'h', title: '', personaId: '' }]
  const go = (currentHistoryBotId: string) =>
    characters().applyHistories('isaura', { currentHistoryBotId, personaId: '', historyList })
  const isaura = UserModel.make({ userId: 'isaura' })
  characters().save(isaura)
  const { field } = new ChatInput(new Chat(isaura, 'test', new AbortController().signal), {} as ChatTurns)
  field.setText('How is the lamp?')
  // The chat's id becomes h, whose draft is empty. The old text must neither stay in the field nor
  // be stored under h.
  go('h')
  expect([field.text, draftOf('h').get()]).toEqual(['', ''])
  go('')
  expect(field.text).toBe('How is the lamp?')
})

/**
 * Four base64 characters hold 3 bytes, the size given below for the picture that has arrived.
 * Eight hold 6.
 */
const [small, large] = ['data:image/png;base64,AAAA', 'data:image/png;base64,AAAAAAAA']
const photo = (content: object) => newOutgoing('isaura', MessageType.image, JSON.stringify(content))

test.each([
  ['a sent text', newOutgoing('isaura', MessageType.text, 'Hello '), 'Hello ', '', true],
  ['another text', newOutgoing('isaura', MessageType.text, 'Hello '), 'Hello you', '', false],
  ['a sent picture', photo({ sourcePath: small, textMsg: 'Look' }), 'Look ', small, true],
  ['a picture that has arrived', photo({ sourcePicture: { url: '/a', size: 3 }, textMsg: '' }), '', small, true],
  ['another picture', photo({ sourcePath: small, textMsg: '' }), '', large, false],
])('%s in the field, after the app was killed', async (_, message, text, picture, isGone) => {
  // Message and drafts must be stored before ChatInput is built, because its constructor reads the
  // draft and starts the comparison.
  await messages().save([message])
  await draftOf('isaura').set(text)
  await draftPictureOf('isaura').set(picture)
  const chat = new Chat(UserModel.make({ userId: 'isaura' }), 'test', new AbortController().signal)
  const { field } = new ChatInput(chat, {} as ChatTurns)
  // The constructor doesn't wait for that comparison, so the test has to.
  await sleep(1000)
  expect([field.text, draftPictureOf('isaura').get()]).toEqual(isGone ? ['', ''] : [text, picture])
})
