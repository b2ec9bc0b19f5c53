/*
 * Turns a small part of Markdown into elements, without ever inserting HTML. Blank lines part the
 * blocks. A block that starts with a dash or star becomes a list with an item per line, and the
 * marks of a heading are dropped.
 */
import { observer } from 'mobx-react-lite'
import { translated } from '../../../i18n'

/** An answer in Markdown: paragraphs, lists that begin with a dash, and **strong** words. */
export const Answer = observer(({ text }: { text: string }) => (
  <div className="space-y-12 pb-16 text-14 text-white/64">
    {text.split(/\n{2,}/).map((block, i) =>
      /^[-*] /.test(block) ? (
        <ul key={i} className="list-disc space-y-4 pl-20">
          {block.split('\n').map((line, i) => (
            <li key={i}>{strongIn(line.replace(/^[-*] /, ''))}</li>
          ))}
        </ul>
      ) : (
        <p key={i} className="whitespace-pre-line">
          {strongIn(block.replace(/^#+ /, ''))}
        </p>
      ),
    )}
  </div>
))

/**
 * Parts with an odd index stood between two marks: "a **b** c" gives "a ", "b", " c", and index 1
 * is strong.
 */
const strongIn = (text: string) =>
  text.split('**').map((part, i) =>
    i % 2 ? (
      <b key={i} className="font-medium text-white">
        {translated(part)}
      </b>
    ) : (
      translated(part)
    ),
  )
