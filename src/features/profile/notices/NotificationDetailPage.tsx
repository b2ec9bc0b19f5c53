/*
 * Draws one notice in full, with its title, time, optional picture and body, and adds a button at
 * the bottom when the logic found a target.
 */
import { dateAndTime, t, translated } from '../../../i18n'
import { Picture } from '../../../media'
import { page } from '../../../navigation'
import { Button, Screen } from '../../../ui'
import { Markup } from './Markup'
import { NotificationDetailLogic } from './NotificationDetailLogic'

export default page(NotificationDetailLogic, ({ logic: { notice, openTarget } }) => {
  // The title is translated here, but the body is passed on as it is: `Markup` cleans it first and
  // then translates each piece of text itself.
  const { title, image, body } = notice.data
  return (
    <Screen bottom={openTarget && <Button onClick={openTarget}>{t('view')}</Button>}>
      <article dir="auto" className="select-text">
        <h1 className="pt-8 text-24 font-bold wrap-anywhere">{translated(title)}</h1>
        <time className="block pt-4 pb-16 text-12 text-white/50">{dateAndTime(notice.sendTime)}</time>
        {image && (
          <div className="mb-16 aspect-square overflow-hidden rounded-16 bg-white/5">
            <Picture src={image} className="object-cover object-[50%_20%]" />
          </div>
        )}
        <Markup text={body} />
      </article>
    </Screen>
  )
})
