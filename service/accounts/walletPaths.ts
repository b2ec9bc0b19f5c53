import { getTransactions } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'

const signs: Record<string, number> = { added: 1, used: -1 }

export function walletPaths(api: Api, { accounts, gems }: Parts) {
  api.own(getTransactions, ({ userId, input: { filter, ...page } }) => ({
    list: gems.transactions(userId, { ...page, sign: signs[filter] }).map(({ time, ...entry }) => ({
      ...entry,
      timestamp: Math.floor((time || (accounts.get(userId).createTime ?? 0)) / 1000),
    })),
  }))
}
