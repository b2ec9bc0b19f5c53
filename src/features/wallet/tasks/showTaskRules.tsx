import type { TaskListDataModel } from '../../../contract'
import { t, translated } from '../../../i18n'
import { Button, Sheet, showAppBottomSheet } from '../../../ui'

/** Tells how gems are earned. */
export const showTaskRules = ({ rules }: TaskListDataModel) =>
  showAppBottomSheet('TaskRulesSheet', close => (
    <Sheet title={t('rules')} close={close}>
      {rules.map(({ title, desc }) => (
        <section key={title} className="pb-20">
          <h3 className="text-16 font-medium">{translated(title)}</h3>
          <p className="text-14 text-white/64">{translated(desc)}</p>
        </section>
      ))}
      <Button onClick={() => close()} className="w-full">
        {t('gotIt')}
      </Button>
    </Sheet>
  ))
