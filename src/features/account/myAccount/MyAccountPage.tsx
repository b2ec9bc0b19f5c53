/*
 * Lays out the account page: a banner for the reward, a switch for each channel the logic offers,
 * the progress of a chat deletion, and the buttons for logging out and deleting the account. It
 * keeps no state; every tap goes to the logic.
 */
import { rich, t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, Icon, RowGroup, Screen, SwitchEntry } from '../../../ui'
import { ChatDeletion } from './ChatDeletion'
import { MyAccountLogic } from './MyAccountLogic'

/**
 * Needs an entry for each channel that `channels` can return.
 */
const signs = { google: 'globe', phone: 'phone', email: 'mail' } as const

/**
 * The switches take their state from the user's connected channels and not from the tap, so a
 * declined question leaves `on` as it was. The banner goes once the reward is 0.
 */
export default page(MyAccountLogic, ({ logic }) => (
  <Screen
    title={t('myAccount')}
    bottom={
      <div className="flex flex-col gap-4">
        <Button kind="quiet" onClick={logic.onTapLogOut}>
          {t('logOutCaps')}
        </Button>
        <button
          type="button"
          onClick={logic.onTapDeleteAccount}
          className="h-44 text-14 font-medium text-danger transition active:scale-96"
        >
          {t('deleteAccount')}
        </button>
      </div>
    }
  >
    {logic.reward > 0 && (
      <div className="mb-16 flex items-center gap-12 rounded-16 bg-accent/16 p-16 text-14 text-bright">
        <Icon name="gem" size={24} className="shrink-0" />
        <p>{rich('connectAccountToGet', <b>{t('gemsExclaimed', logic.reward)}</b>)}</p>
      </div>
    )}
    <RowGroup title={t('connectYourAccount')}>
      {logic.channels.map(channel => (
        <SwitchEntry
          key={channel}
          icon={signs[channel]}
          label={t(channel)}
          on={logic.isConnected(channel)}
          onToggle={on => logic.onToggle(channel, on)}
        />
      ))}
    </RowGroup>
    <ChatDeletion />
  </Screen>
))
