import { flag, list, whole } from '../common/record'
import { UserModel } from '../models'
import { operationID, operationId, post, userId } from './request'

// Only services with test controls answer these.

export const listAllCharacters = post('/character/trick', { operationID, userId }, list(UserModel))
/** Puts the user into a group of an experiment. */
export const pinVariant = post('/user/cache/set/flagr', {
  operationId,
  flagId: whole(),
  forward: flag(),
  variantId: whole(),
})
