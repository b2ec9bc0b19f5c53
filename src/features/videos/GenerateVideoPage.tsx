import { observer } from 'mobx-react-lite'
import { DrawingScreen, PictureChoice } from '../../generation'
import { t } from '../../i18n'
import { Picture } from '../../media'
import { page } from '../../navigation'
import { Button, IconButton, ProgressBar, Stars, TextField } from '../../ui'
import { GenerateVideoLogic } from './GenerateVideoLogic'

export default page(GenerateVideoLogic, ({ logic }) => {
  const { order, made, isSending, stars } = logic
  const { task } = order
  const poster = task?.results[0]?.thumbnailUrl ?? ''
  return (
    <DrawingScreen
      order={order}
      title={t('createVideo')}
      sketch={
        <div className="mx-auto w-208">
          <div className="aspect-2/3 overflow-hidden rounded-16 bg-white/5">
            {poster ? <Picture src={poster} /> : <i className="shimmer block size-full" />}
          </div>
          <ProgressBar progress={task?.progress ?? 0} className="mt-16" />
        </div>
      }
      resultsTitle={t('video')}
      actions={<IconButton name="ellipsis" label={t('more')} onClick={logic.showMore} />}
      results={
        <>
          <video
            src={made}
            poster={poster}
            aria-label={t('video')}
            autoPlay
            loop
            muted
            playsInline
            className="mx-auto max-h-[64dvh] rounded-16 bg-white/5"
          />
          <Stars count={stars} onChange={logic.rate} size={24} className="pt-12" />
        </>
      }
      bottom={
        <>
          <Button kind="quiet" disabled={isSending} onClick={order.startOver}>
            {t('regenerate')}
          </Button>
          <Button working={isSending} onClick={logic.send}>
            {t('send')}
          </Button>
        </>
      }
    >
      <Wish logic={logic} />
    </DrawingScreen>
  )
})

const Wish = observer(({ logic }: { logic: GenerateVideoLogic }) => {
  const { url, pictures, styles, style, prompt } = logic
  return (
    <div className="flex flex-col gap-20 pt-8">
      <div className="mx-auto aspect-3/4 w-208 overflow-hidden rounded-16 bg-white/5">
        <Picture src={url} className="object-cover object-top" />
      </div>
      {pictures.length > 1 && (
        <fieldset aria-label={t('whichPicture')} className="-mx-16 flex min-w-0 gap-8 overflow-x-auto px-16 py-2">
          {pictures.map((picture, i) => (
            <button
              key={picture}
              type="button"
              aria-label={`${t('photo')} ${i + 1}`}
              aria-pressed={picture === url}
              onClick={() => logic.choosePicture(picture)}
              className={`h-72 w-54 shrink-0 overflow-hidden rounded-12 bg-white/5 transition active:scale-96 ${picture === url ? 'ring-2 ring-bright' : ''}`}
            >
              <Picture src={picture} className="object-cover object-top" />
            </button>
          ))}
        </fieldset>
      )}
      <section>
        <h2 className="pb-12 text-16 font-medium">{t('chooseAStyle')}</h2>
        <div className="-mx-16 flex gap-8 overflow-x-auto px-16 py-2">
          {styles.map(one => (
            <PictureChoice
              key={one.styleId}
              name={one.name}
              url={one.url}
              chosen={one.styleId === style?.styleId}
              shape="aspect-3/4"
              onClick={() => logic.toggleStyle(one)}
              className="w-100"
            />
          ))}
        </div>
      </section>
      <TextField
        value={prompt}
        onChange={logic.write}
        label={t('enterVideoPrompts')}
        placeholder={t('orSayWhatHappens')}
        maxLength={400}
        lines={4}
      />
    </div>
  )
})
