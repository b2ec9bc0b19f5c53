/*
 * Lists a user's gem transactions and exchanges Quors for gems, converting between the app's small
 * units and whole Quors.
 */
import { convertQuors, getTransactions, quorUnits } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'

/**
 * Any other filter finds no sign here, and the list then holds both directions.
 */
const signs: Record<string, number> = { added: 1, used: -1 }

export function walletPaths(api: Api, { accounts, characters, gems, quors }: Parts) {
  api.own(getTransactions, ({ userId, input: { filter, ...page } }) => {
    const nameOf = characters.calledBy(userId)
    return {
      list: gems.transactions(userId, { ...page, sign: signs[filter] }).map(({ time, botId, ...entry }) => ({
        ...entry,
        botName: nameOf(botId),
        timestamp: Math.floor((time || (accounts.get(userId).createTime ?? 0)) / 1000),
      })),
    }
  })

  // The fields are worked out in order, so the balance is read after the exchange.
  api.own(convertQuors, ({ userId, input: { request_id, redeem_quor_unit } }) => ({
    request_id,
    converted_gems: quors.exchange(userId, request_id, redeem_quor_unit / quorUnits),
    redeemed_quor_unit: redeem_quor_unit,
    available_quor_unit: quors.balance(userId) * quorUnits,
  }))
}
