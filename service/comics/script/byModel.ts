import type { ComicPanelModel } from '../../../src/models'
import type { LanguageModel } from '../../models/LanguageModel'
import { placeIn, places } from '../places'
import { type Company, frame, longest, mostPanels, newPanel, say } from './frame'
import { cut } from './pieces'

const mostTokens = 700
const fewestPanels = 2

/** Has a language model write the page that a chat or a plot tells. Throws if it doesn't. */
export async function scriptByModel(
  model: LanguageModel,
  told: string,
  company: Company,
  language: string,
  isNew: boolean,
): Promise<ComicPanelModel[]> {
  const { bot, user } = company
  const system = `You turn what people tell into the script of one comic page with three to ${mostPanels} panels. Somebody who knows nothing must understand what happens, and the last panel has the joke or the turn. Keep the best lines word for word. Everybody is an adult, and tenderness stays chaste. Write in ${nameOf(language)}, unless the story is in another language.
For each panel, answer with these lines and nothing else:
Panel: where it is, in a few English words
Caption: what one has to know, at most 90 letters; leave this line out if the picture says it
Name: what they say, at most 90 letters
The names are "${bot.name}" and "${user.name}".`
  let answer = ''
  const messages = [
    { role: 'system' as const, content: system },
    { role: 'user' as const, content: told },
  ]
  for await (const piece of model.answer(messages, mostTokens)) answer += piece
  const panels = read(answer, company)
  if (panels.length < fewestPanels) throw new Error('The language model wrote no script')
  frame(panels, company, isNew)
  return panels
}

function read(answer: string, company: Company): ComicPanelModel[] {
  const { bot, user } = company
  const panels: ComicPanelModel[] = []
  for (const [, label = '', text = ''] of answer.matchAll(/^\W*([\p{L}\p{N} .'-]+?)\**:\**[^\S\n]*(\S.*)$/gmu)) {
    const last = panels.at(-1)
    const name = label.toLowerCase()
    if (/^panel/.test(name)) {
      const scene = placeIn(text)
      panels.push(newPanel(company, scene ? places[scene] : (last?.setting ?? company.setting)))
    } else if (last && /^caption/.test(name)) last.narration = cut(text, longest.narration)
    else if (last) say(last, isNamed(bot.name, name) ? bot : user, text.replace(/^["“]|["”]$/g, ''))
  }
  return panels.slice(0, mostPanels)
}

const isNamed = (whole: string, name: string): boolean =>
  whole
    .toLowerCase()
    .split(' ')
    .some(part => name.split(' ').includes(part))

const nameOf = (language: string): string =>
  new Intl.DisplayNames('en', { type: 'language' }).of(language || 'en') ?? 'English'
