/*
 * Keeps comments, answers and likes in SQLite and hands comments out as one particular user sees
 * them. Their reads share one private query, which hides authors whom the reader has blocked and
 * adds the like and reply figures; `count` applies the same filter on its own. Threads are one
 * level deep. `add` and `like` first look up the comment they refer to as the user sees it, while
 * `pin` and `delete` check nothing, so their callers must settle who may do it.
 */
import { en } from '../../src/i18n/en'
import { refuseForbidden } from '../accounts/forbiddenWords'
import { castComments } from '../cast/comments'
import { Refusal, Refused } from '../requests/envelope'
import { checkLength } from '../requests/lengths'
import type { Row, Storage } from '../storage'
import { Store } from '../storage/Store'

/** A character, or one of their pictures. */
export interface Place {
  botId: string
  /** Empty for the character. */
  imageUrl: string
}

export interface Comment extends Place {
  commentId: string
  /** Empty if the account was deleted. */
  author: string
  content: string
  createdAt: number
  parentId: string
  /**
   * The comment answered directly, which may itself be an answer. It is no foreign key, so it can
   * name a deleted comment; `replyToAuthor` is empty then.
   */
  replyToId: string
  /** The author of the comment that this one answers. */
  replyToAuthor: string
  replyCount: number
  likeCount: number
  isLiked: boolean
  isPinned: boolean
}

type New = Pick<Comment, 'botId' | 'imageUrl' | 'content' | 'replyToId'>

const mostLetters = 250
const hour = 3_600_000

/** What people say about characters and pictures. */
export class Comments extends Store {
  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    // `authorGone` empties the author instead of deleting the row, so threads outlive an account.
    // That is why `commentOnce` skips empty authors: two deleted accounts may both have used
    // operation id 1, and their rows would clash.
    storage.create(`
      create table comment (
        number integer primary key, commentId text not null unique, operationId text not null, botId text not null,
        imageUrl text not null, author text not null, content text not null, createdAt integer not null,
        parentId text references comment (commentId) on delete cascade, replyToId text not null, isPinned integer not null
      );
      create index commentsOf on comment (botId, imageUrl, parentId);
      create index answersTo on comment (parentId);
      create unique index commentOnce on comment (author, operationId) where author <> '';
      create table commentLike (
        userId text not null references user on delete cascade,
        commentId text not null references comment (commentId) on delete cascade, primary key (userId, commentId)
      ) without rowid;
      create index likesOfComment on commentLike (commentId);
      create trigger authorGone after delete on user begin update comment set author = '' where author = old.userId; end;
    `)
    storage.transaction(() => this.#addCast())
  }

  /** The pinned comment first, then the newest. Those of blocked people are left out. */
  page(userId: string, place: Place, page: number, size: number): Comment[] {
    // The order is part of the condition because `#select` puts its limit right behind it.
    // `number` settles ties in `createdAt`, so that pages don't overlap.
    return this.#select(
      userId,
      'comment.botId = ? and comment.imageUrl = ? and comment.parentId is null order by isPinned desc, createdAt desc, number desc',
      [place.botId, place.imageUrl],
      page,
      size,
    )
  }

  /** The answers in a thread, oldest first. */
  answers(userId: string, parentId: string, page: number, size: number): Comment[] {
    return this.#select(userId, 'comment.parentId = ? order by createdAt, number', [parentId], page, size)
  }

  /** How many comments on a character, or on one of their pictures, this user sees. */
  count(userId: string, botId: string, imageUrl = ''): number {
    // Answers count too, unlike in `page`. One below a comment by a blocked author is left out
    // even if its own author isn't blocked, as the list doesn't show its thread.
    const sql = `select count(*) as count from comment left join comment parent on parent.commentId = comment.parentId
      where ${isVisible('comment')} and (parent.commentId is null or ${isVisible('parent')})
        and comment.botId = ? and comment.imageUrl = ?`
    return Number(this.storage.get(sql, userId, botId, imageUrl)?.count)
  }

  find(userId: string, commentId: string): Comment | undefined {
    return this.#select(userId, 'comment.commentId = ?', [commentId], 1, 1)[0]
  }

  get(userId: string, commentId: string): Comment {
    const found = this.find(userId, commentId)
    if (!found) throw new Refusal(Refused.notFound, en.noLongerThere)
    return found
  }

  /**
   * Writes once per author and operation id: a repeated request gets the earlier comment back,
   * even if its content differs now.
   */
  add(userId: string, operationId: string, { botId, imageUrl, content, replyToId }: New): Comment {
    if (!operationId) throw new Refusal(Refused.unreadable, 'This request has no id.')
    if (!content.trim()) throw new Refusal(Refused.unreadable, en.completeThisField)
    checkLength(content, mostLetters)
    refuseForbidden(content)
    // Refuses answers to what is gone or hidden from the writer. If B answers A, and C answers B,
    // then C gets B as `replyToId` but A as `parentId`. C also takes character and picture from B,
    // whatever the request names.
    const answered = replyToId ? this.get(userId, replyToId) : null
    const sql = 'select commentId from comment where author = ? and operationId = ?'
    const known = this.storage.get(sql, userId, operationId)
    const commentId = known ? String(known.commentId) : crypto.randomUUID()
    if (!known)
      this.storage.run(
        `insert into comment (commentId, operationId, botId, imageUrl, author, content, createdAt, parentId, replyToId, isPinned)
        values (?, ?, ?, ?, ?, ?, ?, ?, ?, 0)`,
        commentId,
        operationId,
        answered?.botId ?? botId,
        answered?.imageUrl ?? imageUrl,
        userId,
        content.trim(),
        this.clock(),
        answered ? answered.parentId || answered.commentId : null,
        replyToId,
      )
    return this.get(userId, commentId)
  }

  like(userId: string, commentId: string, isLiked: boolean) {
    const { commentId: id } = this.get(userId, commentId)
    // A second like meets the primary key and is ignored, and taking back a like that isn't there
    // deletes nothing, so repeats leave the count alone.
    if (isLiked) this.storage.run('insert or ignore into commentLike values (?, ?)', userId, id)
    else this.storage.run('delete from commentLike where userId = ? and commentId = ?', userId, id)
  }

  /** Each character has one pinned comment at most. */
  pin({ commentId, botId }: Comment, isPinned: boolean) {
    this.storage.transaction(() => {
      this.storage.run(`update comment set isPinned = 0 where botId = ? and imageUrl = ''`, botId)
      if (isPinned) this.storage.run('update comment set isPinned = 1 where commentId = ?', commentId)
    })
  }

  /** With all answers to it. */
  delete(commentId: string) {
    // Foreign keys cascade to answers and likes. As `parentId` names the top of the thread,
    // deleting an answer leaves the answers to it in place.
    this.storage.run('delete from comment where commentId = ?', commentId)
  }

  #select(userId: string, condition: string, values: string[], page: number, size: number): Comment[] {
    // `?1` is the reader wherever `isVisible` appears, and SQLite numbers each plain `?` one above
    // the highest so far. So `values` start at 2, in the order of the marks in `condition`, and
    // size and offset follow. `condition` becomes SQL text, so input belongs in `values`. Page 3
    // of size 10 skips 20 rows; a page below 1 counts as the first.
    return this.storage
      .all(
        `select comment.*, answered.author as replyToAuthor,
          (select count(*) from comment answer where answer.parentId = comment.commentId and ${isVisible('answer')}) as replyCount,
          (select count(*) from commentLike where commentId = comment.commentId) as likeCount,
          exists (select 1 from commentLike where commentId = comment.commentId and userId = ?1) as isLiked
        from comment left join comment answered on answered.commentId = comment.replyToId
        where ${isVisible('comment')} and ${condition} limit ? offset ?`,
        userId,
        ...values,
        size,
        (Math.max(page, 1) - 1) * size,
      )
      .map(comment)
  }

  /** The authors of the cast have written in the weeks before the service started for the first time. */
  #addCast() {
    const start = this.clock()
    for (const [i, { commentId, botId, author, content, parentId }] of castComments.entries()) {
      // Spreads the comments over 5 to 304 hours before the start without using chance: i = 1
      // gives 37 + 5 = 42 hours. An answer uses only the remainder, so with the same age it comes
      // 42 % 4 = 2 hours after its parent.
      const age = ((i * 37) % 300) + 5
      // A parent has to stand before its answers in `castComments`, because its time is read from
      // the row already stored.
      const [parent] = parentId ? this.storage.all('select createdAt from comment where commentId = ?', parentId) : []
      // This runs on each start. Rows that exist keep their time, pin and thread; only author and
      // content are brought up to date.
      this.storage.run(
        `insert into comment (commentId, operationId, botId, imageUrl, author, content, createdAt, parentId, replyToId, isPinned)
        values (?, ?, ?, '', ?, ?, ?, ?, ?, 0) on conflict (commentId) do update set author = excluded.author, content = excluded.content`,
        commentId,
        commentId,
        botId,
        author,
        content,
        parent ? Number(parent.createdAt) + (age % 4) * hour : start - age * hour,
        parentId || null,
        parentId,
      )
    }
  }
}

const comment = (row: Row): Comment => ({
  commentId: String(row.commentId),
  botId: String(row.botId),
  imageUrl: String(row.imageUrl),
  author: String(row.author),
  content: String(row.content),
  createdAt: Number(row.createdAt),
  parentId: String(row.parentId ?? ''),
  replyToId: String(row.replyToId),
  replyToAuthor: String(row.replyToAuthor ?? ''),
  replyCount: Number(row.replyCount),
  likeCount: Number(row.likeCount),
  isLiked: row.isLiked === 1,
  isPinned: row.isPinned === 1,
})

/** The first value of the query is the user's id. */
const isVisible = (table: string) =>
  `${table}.author not in (select otherId from tie where userId = ?1 and tie = 'blockCreator')`
