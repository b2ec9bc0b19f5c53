import { t } from '../../../i18n'
import type { StoryForm } from '../StoryForm'
import { StoryField } from './StoryField'

/** What happens, who the reader is, and what must not be forgotten. */
export const PlotStep = ({ form }: { form: StoryForm }) => (
  <div className="flex flex-col gap-20">
    <p className="text-14 text-white/64">{t('shapeStoryIntro')}</p>
    <StoryField form={form} field="plot" />
    <StoryField form={form} field="userRole" />
    <StoryField form={form} field="memory" />
  </div>
)
