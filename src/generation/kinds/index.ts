/*
 * Puts each kind of generation into one list under a common type, so that other code can go
 * through them alike.
 */
import type { GenerateKind, Wish } from '../GenerateTask'
import { comicPage } from './comicPage'
import { film } from './film'
import { personaPicture } from './personaPicture'
import { photo } from './photo'
import { scene } from './scene'
import { selfie } from './selfie'
import { storyPicture } from './storyPicture'

export const kinds: readonly GenerateKind<Wish>[] = [
  photo,
  personaPicture,
  scene,
  selfie,
  film,
  comicPage,
  storyPicture,
]
