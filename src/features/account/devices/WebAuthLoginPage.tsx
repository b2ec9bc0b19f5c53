/*
 * Asks the user to agree before something else is signed in as them. Dots stand in for the
 * question, and the button to agree is disabled, until `logic.device` is set: at once for a `url`,
 * otherwise when the service has answered.
 */
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { userManager } from '../../../session'
import { Avatar, Button, Dots, Screen } from '../../../ui'
import { Heading } from '../codes/Heading'
import { WebAuthLoginLogic } from './WebAuthLoginLogic'

export default page(WebAuthLoginLogic, ({ logic }) => {
  // The account that would be signed in, shown with its UID so that the user can tell which one it
  // is.
  const { name, userId, avatarUrl } = userManager.user
  return (
    <Screen
      bottom={
        <>
          <Button kind="quiet" onClick={logic.onTapCancel}>
            {t('cancel')}
          </Button>
          <Button disabled={!logic.device} onClick={logic.onTapLogin}>
            {t('authorizeLogin')}
          </Button>
        </>
      }
    >
      {logic.device ? (
        <Heading title={t('logInOnDeviceQuestion', logic.device)} note={t('onlyIfYouSeeCode')} />
      ) : (
        <Dots className="h-120 w-56 text-bright" />
      )}
      <div className="flex items-center gap-16 rounded-16 bg-white/5 p-16">
        <Avatar src={avatarUrl} size={56} />
        <div className="min-w-0">
          <p className="truncate text-16 font-medium">{name}</p>
          <p className="truncate text-14 text-white/64">UID:{userId}</p>
        </div>
      </div>
    </Screen>
  )
})
