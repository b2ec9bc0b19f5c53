import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import type { UserModel } from '../../../models'
import { canPayForStory, endStory } from './payForStory'

/** Shown above the input, so that nobody writes a message that they can't pay for. */
export const StoryNote = observer(({ bot }: { bot: UserModel }) => {
  if (canPayForStory(bot)) return null
  return (
    <p className="pb-8 text-center text-12 text-white/80 text-shadow-photo">
      {t('needGemsForStory')}{' '}
      <button type="button" onClick={() => void endStory(bot)} className="tap relative font-medium text-bright">
        {t('backToFreeMode')}
      </button>
    </p>
  )
})
