import { createSign } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { record, text } from '../../src/common/record'
import type { Push } from './pushKeys'

/** What Firebase gives to those who may send notices to apps from a store: the parts of its file that are needed. */
const PhoneKey = record({ project_id: text(), client_email: text(), private_key: text(), token_uri: text() })
export type PhoneKey = ReturnType<typeof PhoneKey.make>

export function phoneKeyIn(path: string): PhoneKey {
  const key = PhoneKey.read(JSON.parse(readFileSync(path, 'utf8')))
  if (!key.project_id || !key.private_key) throw new Error(`${path} is not the key of a Firebase service account.`)
  return key
}

/** How apps from a store name where they can be reached. */
export const isPhone = (address: string): boolean => /^[\w:-]{32,4096}$/.test(address)

const hour = 3600
/** In milliseconds. */
const patience = 10_000

/** Notices wait for a day, and only the last of each chat is shown. */
export function phonePushWith(key: PhoneKey, clock: () => number = Date.now): Push {
  let pass = { token: '', endsAt: 0 }

  const renewPass = async () => {
    const now = Math.floor(clock() / 1000)
    const scope = 'https://www.googleapis.com/auth/firebase.messaging'
    const claims = { iss: key.client_email, scope, aud: key.token_uri, iat: now, exp: now + hour }
    const told = [{ alg: 'RS256', typ: 'JWT' }, claims].map(part =>
      Buffer.from(JSON.stringify(part)).toString('base64url'),
    )
    const signature = createSign('RSA-SHA256').update(told.join('.')).sign(key.private_key, 'base64url')
    const grant = 'urn:ietf:params:oauth:grant-type:jwt-bearer'
    const body = new URLSearchParams({ grant_type: grant, assertion: [...told, signature].join('.') })
    const answer = await fetch(key.token_uri, { method: 'POST', body, signal: AbortSignal.timeout(patience) })
    if (!answer.ok) throw new Error(`No pass for notices: ${answer.status}`)
    const { access_token } = (await answer.json()) as { access_token: string }
    // Before it ends.
    pass = { token: access_token, endsAt: now + hour / 2 }
  }

  return async (address, notice) => {
    try {
      if (pass.endsAt <= clock() / 1000) await renewPass()
      const { title, text: body, ...data } = JSON.parse(notice)
      const message = {
        token: address,
        notification: { title, body },
        data,
        android: { ttl: `${24 * hour}s`, notification: { tag: data.botId || data.type } },
      }
      const answer = await fetch(`https://fcm.googleapis.com/v1/projects/${key.project_id}/messages:send`, {
        method: 'POST',
        headers: { authorization: `Bearer ${pass.token}`, 'content-type': 'application/json' },
        body: JSON.stringify({ message }),
        signal: AbortSignal.timeout(patience),
      })
      // The app was removed.
      if (answer.status === 404) return false
      if (!answer.ok) throw new Error(`${answer.status} ${await answer.text()}`)
    } catch (error) {
      console.error('A notice could not be sent', error)
    }
    return true
  }
}
