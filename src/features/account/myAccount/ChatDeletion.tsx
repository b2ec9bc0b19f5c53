/*
 * Renders nothing while the shared chat deletion is idle, and otherwise one row whose icon and
 * text follow its status. Running shows the counts, such as 3/12, and only a failure brings the
 * button that resumes the deletion.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { t } from '../../../i18n'
import { chatDeletion } from '../../../messaging'
import { Button, Dots, Icon } from '../../../ui'

/** Progress and outcome of deleting all chats. */
export const ChatDeletion = observer(() => {
  const { status, deleted, total, resume, acknowledge } = chatDeletion()
  // The effect does nothing on mount. It returns `acknowledge` as its cleanup, so that is called
  // when this component goes away. It has to stand before the early return, as hooks must run on
  // every render.
  useEffect(() => acknowledge, [acknowledge])
  if (status === 'idle') return null
  const texts = {
    running: `${t('deletingAllChats')} ${deleted}/${total}`,
    success: t('allChatsDeletedSuccessfully'),
    failed: t('failedToDeleteChats'),
  }
  return (
    <div role="status" className="mt-24 flex min-h-56 items-center gap-12 rounded-16 bg-white/5 p-16 text-14">
      {status === 'running' && <Dots className="text-bright" />}
      {status === 'success' && <Icon name="circle-check" size={20} className="text-good" />}
      {status === 'failed' && <Icon name="circle-alert" size={20} className="text-danger" />}
      <span className="flex-1">{texts[status]}</span>
      {status === 'failed' && (
        <Button kind="quiet" onClick={resume}>
          {t('retry')}
        </Button>
      )}
    </div>
  )
})
