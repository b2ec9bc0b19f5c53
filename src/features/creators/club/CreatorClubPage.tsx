/*
 * Shows the questions as rows that unfold to their answers. Until there are questions, the logic's
 * state decides between a placeholder and an error with a retry.
 */
import { observer } from 'mobx-react-lite'
import type { FAQModel } from '../../../contract'
import { t, translated } from '../../../i18n'
import { page } from '../../../navigation'
import { Icon, NetworkErrorView, Notice, RowShape, Screen } from '../../../ui'
import { Answer } from './Answer'
import { CreatorClubLogic } from './CreatorClubLogic'

export default page(CreatorClubLogic, ({ logic }) => (
  <Screen title={t('faq')}>
    <Questions logic={logic} />
  </Screen>
))

const Questions = observer(({ logic: { questions, hasFailed, load } }: { logic: CreatorClubLogic }) => {
  // Null means not loaded, which is different from the empty list handled next. A retry clears
  // hasFailed first, so the placeholder comes back while it runs.
  if (!questions) return hasFailed ? <NetworkErrorView onRetry={load} className="py-80" /> : <RowShape />
  if (!questions.length) return <Notice icon="circle-question-mark" title={t('nothingHere')} className="py-80" />
  return (
    <div className="flex flex-col gap-8 pt-8">
      {questions.map(faq => (
        <Question key={faq.question} faq={faq} />
      ))}
    </div>
  )
})

/**
 * The browser's details element keeps whether a row is open, so no state is needed here. The arrow
 * turns through the group-open style alone.
 */
const Question = observer(({ faq }: { faq: FAQModel }) => (
  <details className="group rounded-16 bg-white/5 px-16">
    <summary className="flex min-h-56 cursor-pointer list-none items-center gap-12 py-8 text-16 font-medium [&::-webkit-details-marker]:hidden">
      <span className="flex-1">{translated(faq.question)}</span>
      <Icon name="chevron-down" size={20} className="text-white/50 transition group-open:rotate-180" />
    </summary>
    <Answer text={faq.answer} />
  </details>
))
