import { ownText } from '../storage/ownFiles'

interface CastComment {
  commentId: string
  botId: string
  author: string
  content: string
  /** The comment that this one answers. */
  parentId: string
}

/** What the authors of the cast say about each other's characters. Lines with `>` answer the comment above them. */
export const castComments: CastComment[] = ownText('cast/comments.txt')
  .split(/^# /m)
  .filter(Boolean)
  .flatMap(section => {
    const [botId = '', ...lines] = section.trim().split('\n')
    let parentId = ''
    return lines.map((line, i) => {
      const isAnswer = line.startsWith('> ')
      const commentId = `${botId}-${i + 1}`
      if (!isAnswer) parentId = commentId
      const [author = '', ...words] = line.replace(/^> /, '').split(': ')
      return { commentId, botId, author, content: words.join(': '), parentId: isAnswer ? parentId : '' }
    })
  })
