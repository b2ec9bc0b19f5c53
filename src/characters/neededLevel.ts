import { byTesters } from '../common/byTesters'
import { flag } from '../common/record'
import { stored } from '../storage'

const isOff = stored('REMOVE_LEVEL_LIMIT', byTesters(flag()))

/** The level from which a character does something for the user. Testers needn't earn it. */
export const neededLevel = (level: number): number => (isOff.get() ? 1 : level)
