import { expect, test } from 'vitest'
import { changeAccount } from '../../common/account'
import { UserModel } from '../../models'
import { boxes } from '../../storage'
import { Chat } from './Chat'
import { ChatInput } from './ChatInput'
import type { ChatTurns } from './ChatTurns'

test('what was typed and not sent waits in its own chat', async () => {
  await boxes.open()
  changeAccount('me')
  /** Opens a chat, appends to its text, and leaves. */
  const write = (userId: string, text: string) => {
    const gone = new AbortController()
    const { field } = new ChatInput(new Chat(UserModel.make({ userId }), 'test', gone.signal), {} as ChatTurns)
    field.setText(field.text + text)
    gone.abort()
    return field.text
  }
  write('isaura', 'How is ')
  write('juno', 'See you ')
  expect([write('isaura', 'the lamp?'), write('juno', 'tonight')]).toEqual(['How is the lamp?', 'See you tonight'])
})
