/*
 * Offers one chat for the home screen and asks the user in a sheet to add it. The offer has to be
 * in place before the sheet appears, because its button calls `addToHomeScreen` without saying
 * which chat is meant.
 */
import { useState } from 'react'
import { t } from '../../../i18n'
import { displayName, type UserModel } from '../../../models'
import { addToHomeScreen, offerForHomeScreen } from '../../../platform/homeScreen'
import { Avatar, Button, Sheet, showAppBottomSheet } from '../../../ui'

/** Puts a chat on the phone's home screen, from where it opens by itself. */
export async function addChatWidget(bot: UserModel) {
  // Encoding keeps the id a single part of the path: "a/b" becomes "a%2Fb".
  const undo = offerForHomeScreen(`/home-screen/${encodeURIComponent(bot.userId)}`, bot.avatarUrl)
  await showAppBottomSheet('AddChatWidget', close => <Widget bot={bot} close={close} />)
  // Waits for the sheet, so that the offer lasts as long as the button can be tapped.
  undo()
}

const Widget = ({ bot, close }: { bot: UserModel; close: () => void }) => {
  const [isManual, setManual] = useState(false)
  const add = async () => {
    const outcome = await addToHomeScreen()
    // 'requested' ends the matter, 'manual' replaces the button with instructions, and any other
    // outcome leaves the button for another try.
    if (outcome === 'requested') close()
    setManual(outcome === 'manual')
  }
  return (
    <Sheet title={t('addToHomeScreen')} close={close}>
      <div className="flex flex-col items-center gap-8 py-8">
        <Avatar src={bot.avatarUrl} size={72} />
        <span className="text-12">{displayName(bot)}</span>
      </div>
      {isManual ? (
        <p className="pt-16 text-center text-14 text-balance text-white/80">{t('addToHomeScreenByHand')}</p>
      ) : (
        <Button onClick={add} className="mt-16 w-full">
          {t('add')}
        </Button>
      )}
    </Sheet>
  )
}
