import type { GenerateKind, Wish } from '../GenerateTask'
import { photo } from './photo'
import { scene } from './scene'

export const kinds: readonly GenerateKind<Wish>[] = [photo, scene]
