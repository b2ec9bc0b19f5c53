import type { GenerateKind, Wish } from '../GenerateTask'
import { personaPicture } from './personaPicture'
import { photo } from './photo'
import { scene } from './scene'

export const kinds: readonly GenerateKind<Wish>[] = [photo, personaPicture, scene]
