import { makeAutoObservable } from 'mobx'
import type { UserModel } from '../../../models'
import { userManager } from '../../../session'
import { dialogueIn } from '../chatStyle/exampleDialogue'

interface Preview {
  type: 'basics' | 'prompts'
  bot: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    '/createBotPreview': Preview
  }
}

/** The `kind` of such characters. */
const madeByUser = 1

interface Line {
  byUser: boolean
  text: string
}

/** Shows a character as others will see them: on a card, or in a chat. */
export class CreateBotPreviewLogic {
  type: Preview['type']
  /** Without an id, so that cards don't show a former state. */
  readonly bot: UserModel

  constructor({ type, bot }: Preview) {
    this.type = type
    const { backgroundUrl: backgroundThumbnailUrl } = bot
    this.bot = { ...bot, kind: madeByUser, userId: '', backgroundThumbnailUrl, creatorName: userManager.user.name }
    makeAutoObservable(this, { bot: false }, { autoBind: true })
  }

  /** The greeting, and how the character talks after that. */
  get lines(): Line[] {
    const { greeting, history } = this.bot.promptInfo
    const examples = dialogueIn(history).flatMap(({ user, char }) => [
      { byUser: true, text: user },
      { byUser: false, text: char },
    ])
    return [{ byUser: false, text: greeting }, ...examples]
      .map(({ byUser, text }) => ({ byUser, text: this.#named(text) }))
      .filter(({ text }) => text)
  }

  show(type: Preview['type']) {
    this.type = type
  }

  #named(text: string): string {
    return text
      .replaceAll('{{user}}', () => userManager.user.name)
      .replaceAll('{{char}}', () => this.bot.name)
      .trim()
  }
}
