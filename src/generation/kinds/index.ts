import type { GenerateKind, Wish } from '../GenerateTask'
import { comicPage } from './comicPage'
import { personaPicture } from './personaPicture'
import { photo } from './photo'
import { scene } from './scene'
import { selfie } from './selfie'
import { storyPicture } from './storyPicture'

export const kinds: readonly GenerateKind<Wish>[] = [photo, personaPicture, scene, selfie, comicPage, storyPicture]
