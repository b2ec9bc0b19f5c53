import { makeAutoObservable } from 'mobx'
import { withNames } from '../../../characters'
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
  /** What begins with this line. */
  title?: 'conversationalStyle' | 'greeting'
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

  /** How the character talks, and the greeting with which a chat begins. */
  get lines(): Line[] {
    const { greeting, history } = this.bot.promptInfo
    const examples = dialogueIn(history).flatMap(({ user, char }) => [
      { byUser: true, text: user },
      { byUser: false, text: char },
    ])
    const [first, ...others] = this.#shown(examples)
    const start = this.#shown([{ byUser: false, text: greeting, title: 'greeting' }])
    return first ? [{ ...first, title: 'conversationalStyle' }, ...others, ...start] : start
  }

  show(type: Preview['type']) {
    this.type = type
  }

  #shown(lines: Line[]): Line[] {
    return lines.map(line => ({ ...line, text: withNames(line.text, this.bot).trim() })).filter(({ text }) => text)
  }
}
