import { CallButtons, type IncomingCall } from '../../../calls'
import { t } from '../../../i18n'
import { displayName, type UserModel } from '../../../models'
import { Avatar } from '../../../ui'

/** The character calls within the chat. */
export const CallCard = ({ bot, call }: { bot: UserModel; call: IncomingCall }) => (
  <section
    aria-label={t('youReceivedAPhoneCall')}
    className="flex flex-col items-center gap-16 rounded-24 bg-theirs px-24 py-20 text-center [animation:rise_300ms_var(--ease-out)]"
  >
    <Avatar src={bot.avatarUrl} size={66} />
    <p className="text-16">{t('pickUpCallQuestion', displayName(bot))}</p>
    <div className="flex gap-40">
      <CallButtons call={call} />
    </div>
  </section>
)
