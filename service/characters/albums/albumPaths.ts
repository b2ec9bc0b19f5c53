/*
 * Serves the photos and films of a character page by page, along with users' opinions of single
 * pictures and the order that a creator gives them. Paging and sorting are left to the functions
 * of the album, which work on an opened character. Opinions are ties between a user and a
 * picture's address, with likes and dislikes as separate kinds.
 */
import type { Move } from '../../../src/common/moves'
import {
  getMomentUpdates,
  getPictureInfo,
  likePictures,
  listMoments,
  listPhotos,
  sortPhotos,
} from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import { PhotoLikeStatus } from '../../../src/models'
import type { Parts } from '../../parts'
import type { Api } from '../../requests/Api'
import { Refusal, Refused } from '../../requests/envelope'
import { albumPage, momentsOf, photosOf, withOrder } from './album'

export function albumPaths(api: Api, { characters, madeCharacters, ties, comments }: Parts) {
  const opinionOf = (userId: string, url: string): PhotoLikeStatus => {
    if (ties.of(userId, 'likePhoto').has(url)) return PhotoLikeStatus.like
    return ties.of(userId, 'dislikePhoto').has(url) ? PhotoLikeStatus.dislike : PhotoLikeStatus.noState
  }
  api.own(listPhotos, ({ userId, input }) => {
    const { page, ...more } = albumPage(photosOf(characters.open(userId, input.botId)), input)
    return { photos: page, ...more }
  })
  api.own(listMoments, ({ userId, input }) => {
    const { page, ...more } = albumPage(momentsOf(characters.open(userId, input.botId)), input)
    return { videoList: page, ...more }
  })
  // Gives one entry for each film, so a character with three films appears three times.
  api.own(getMomentUpdates, ({ userId }) => ({
    list: characters.all
      .filter(characters.allowedTo(userId))
      .flatMap(momentsOf)
      .map(({ characterId: botId, createdAt: timestamp }) => ({ botId, timestamp })),
  }))
  api.own(getPictureInfo, ({ userId, input: { botId, url } }) => {
    // Comments are counted for this user and character, but likes by the address alone.
    const { userId: id } = characters.open(userId, botId)
    return {
      likeCount: ties.count('likePhoto', url),
      commentCount: comments.count(userId, id, url),
      like: opinionOf(userId, url),
    }
  })
  api.own(likePictures, ({ userId, input: { botId, imgStatusList } }) => {
    const character = characters.open(userId, botId)
    // `photosOf` leaves out the main picture, which can be liked too, so it is added here.
    const pictures = new Set([character.backgroundUrl, ...photosOf(character).map(photo => photo.url)])
    for (const { imgUrl, status } of imgStatusList) {
      if (!pictures.has(imgUrl)) throw new Refusal(Refused.unreadable, en.noLongerThere)
      // Each status settles both ties, so a user never keeps a like and a dislike of one picture.
      // A dislike ends 'likePhoto' and begins 'dislikePhoto'; `noState` matches neither and ends
      // both.
      for (const [opinion, tie] of [
        [PhotoLikeStatus.like, 'likePhoto'],
        [PhotoLikeStatus.dislike, 'dislikePhoto'],
      ] as const)
        status === opinion ? ties.begin(userId, tie, imgUrl) : ties.end(userId, tie, imgUrl)
    }
  })
  api.own(sortPhotos, ({ userId, input: { bot_id: botId, sort } }) => {
    // Runs of fewer than three entries are dropped. The first address may be null: [null, c, a]
    // turns a, b, c into c, a, b.
    const moves = sort.filter(run => run.length > 2).map(run => run.map(photo => photo.image_url) as unknown as Move)
    // Opening a character isn't enough to sort it, as `change` refuses anybody but its creator.
    madeCharacters.change(userId, botId, { media: withOrder(characters.open(userId, botId), moves) })
  })
}
