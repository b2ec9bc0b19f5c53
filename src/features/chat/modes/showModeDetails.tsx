import { t, translated } from '../../../i18n'
import type { MessageModeModel, UserModel } from '../../../models'
import { Button, Sheet, showAppBottomSheet } from '../../../ui'
import { ModeText } from './ModeText'

/** Tells what a mode offers. Returns whether the user wants to use it. */
export const showModeDetails = (mode: MessageModeModel, bot: UserModel) =>
  showAppBottomSheet<boolean>('MessageModeDescBottomSheet', close => (
    <Sheet title={translated(mode.name)} close={close}>
      {mode.detailFeature.length === 0 && (
        <p className="text-14 text-white/80">
          <ModeText text={mode.detail} mode={mode} bot={bot} />
        </p>
      )}
      <dl className="flex flex-col gap-20">
        {mode.detailFeature.map(({ title, description, color }) => (
          <div key={title} className="border-l-2 border-white/20 pl-12" style={{ borderColor: color }}>
            <dt className="text-16 font-medium">{translated(title)}</dt>
            <dd className="text-14 text-white/64">
              <ModeText text={description} mode={mode} bot={bot} />
            </dd>
          </div>
        ))}
      </dl>
      <Button onClick={() => close(true)} className="mt-24 w-full">
        {t('apply')}
      </Button>
    </Sheet>
  ))
