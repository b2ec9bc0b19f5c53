/*
 * Gathers the pictures of one member of a story's cast when the page opens, and opens the
 * previewer at the one that was tapped.
 */
import { pictureAt, type RolePlayCharacter, type UserModel } from '../../../models'
import { open } from '../../../navigation'

interface RolePlayCharacterDetailArgs {
  character: RolePlayCharacter
  story: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    '/rolePlayCharacterDetail': RolePlayCharacterDetailArgs
  }
}

/** Somebody who takes part in a story. */
export class RolePlayCharacterDetailLogic {
  readonly character: RolePlayCharacter
  /** Each only once, the largest version. */
  readonly pictures: readonly string[]

  /**
   * The list is computed once and keeps its order, so an index from the page fits the list given
   * to the previewer.
   */
  constructor({ character, story }: RolePlayCharacterDetailArgs) {
    this.character = character
    this.pictures = picturesOf(character, story)
  }

  open(index: number) {
    return open('/imagePreviewer', { pictures: this.pictures.map(url => pictureAt(url)), index })
  }
}

export function picturesOf(
  { backgroundUrl, backgroundThumbnailUrl, avatarUrl, images }: RolePlayCharacter,
  story: UserModel,
): string[] {
  // A background known only by its thumbnail is looked up among the images to find its large
  // version. With thumbnail t1 and images t1 (large b1) and t2 (no large one), the cover is b1 and
  // the result is b1, t2.
  const large = images.find(image => image.thumbnailUrl === backgroundThumbnailUrl && image.url)?.url
  const cover = backgroundUrl || large || backgroundThumbnailUrl
  const others = images.map(image => image.url || image.thumbnailUrl).filter(url => url !== backgroundThumbnailUrl)
  const all = [cover, ...others].map(url => url.trim()).filter(url => url !== '')
  // Used only when no other picture is left. If this is empty too, the list is empty.
  const fallback = avatarUrl || story.backgroundUrl || story.backgroundThumbnailUrl
  return all.length ? [...new Set(all)] : [fallback].filter(url => url !== '')
}
