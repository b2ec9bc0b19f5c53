import { ask } from '../../../api'
import { collectWebLogin, removeFcmToken } from '../../../contract'
import { t } from '../../../i18n'
import { busy, confirm, toast } from '../../../ui'
import { enter } from '../signIn'

/** Signs in by the token in a link that the user's app has opened. Asks first, as the link may come from somebody else. */
export async function enterByToken(token: string) {
  const [uuid = '', key = ''] = token.split('.')
  const { result, data, errorMsg } = await busy(ask(collectWebLogin, { uuid, key }))
  if (!result || !data.user.userId) return toast.refused(errorMsg, t('loginFailed'))
  const { name, userId } = data.user
  const question = { title: t('authorizeLogin'), text: `${name} · UID:${userId}`, confirm: t('continue') }
  if (await confirm({ name: 'TokenLoginDialog', ...question })) await enter(data, 'web')
  else await ask(removeFcmToken, {})
}
