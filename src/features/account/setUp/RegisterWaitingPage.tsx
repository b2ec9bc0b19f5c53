/*
 * Draws the show that runs between profile set-up and the main tabs. The logic moves `step` on by
 * timer, and the page looks up the matching renderer in `steps`, so nothing here reacts to taps.
 * Numbers and icons are read from the logic while rendering and may be missing: absent statistics
 * are left out, and absent icons give way to portraits. The delays in the markup count from the
 * moment a step is mounted and have to fit into the time the logic grants that step.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { grouped, rich, t } from '../../../i18n'
import { page } from '../../../navigation'
import { Icon } from '../../../ui'
import { DotGridBackground, Particles } from '../backgrounds'
import { portraits } from '../CharacterWall'
import { RegisterWaitingLogic, type WaitingStep } from './RegisterWaitingLogic'

/**
 * The key on the inner box makes React build it anew for each step. Without it, elements shared by
 * two steps could stay mounted and their entry animations would not start again. The background
 * sits outside that box and carries on undisturbed.
 */
export default page(RegisterWaitingLogic, ({ logic }) => (
  <div role="status" className="relative h-full overflow-hidden">
    <DotGridBackground />
    <div key={logic.step} className="absolute inset-0 flex flex-col items-center justify-center px-24">
      {steps[logic.step](logic)}
    </div>
  </div>
))

/**
 * `Record<WaitingStep, …>` makes the compiler demand a renderer for any step added to the logic.
 */
const steps: Record<WaitingStep, (logic: RegisterWaitingLogic) => ReactNode> = {
  // The count is compared with null, so a count of 0 would still be shown. Counting up takes 1500
  // ms and this step lasts 2500 ms, which leaves the final number a second on screen if it was
  // known from the start.
  scanning: logic => (
    <>
      <Particles />
      <p className="text-14 font-medium tracking-[0.2em] text-bright">{t('searchingCaps')}</p>
      {logic.stats.characterCount !== null && (
        <p className="pt-16 text-center text-16 text-white/80">
          <CountUp to={logic.stats.characterCount} />
          {rich('charactersInOurDatabase', word => (
            <span className="text-bright">{word}</span>
          ))}
        </p>
      )}
      <p className="pt-16 text-14 text-white/64">{t('analyzingPreferences')}</p>
    </>
  ),
  // The two bars run one after the other: the first from 560 to 1360 ms, the second from 1360 to
  // 2360 ms. Both are full before the step ends at 2900 ms, so a longer bar needs a longer step
  // too. There may be fewer than six icons; `logic.icons[i]` is then undefined and the tile falls
  // back to a portrait.
  matching: logic => (
    <>
      <div className="relative size-346 shrink-0">
        {Array.from({ length: 6 }, (_, i) => (
          <Tile key={i} place={i} icon={logic.icons[i]} />
        ))}
        <span className="absolute inset-0 m-auto flex size-100 items-center justify-center rounded-full bg-accent shadow-[0_0_3rem] shadow-accent/50">
          <Icon name="search" size={40} />
        </span>
      </div>
      <div className="flex w-full flex-col gap-24 pt-40">
        <Progress label={t('matchingCharactersToYourVibe')} from={560} time={800} />
        <Progress label={t('personalizingUniverse')} from={1360} time={1000} />
      </div>
    </>
  ),
  // The cards enter 150 ms apart, at 0, 150 and 300 ms. The fill mode `both` applies the first
  // frame of the animation during the delay, so a later card doesn't flash up before its turn.
  ready: ({ stats }) => (
    <>
      <div className="flex pb-16">
        {fan.map((place, i) => (
          <img
            key={place}
            src={portraits[i]}
            alt=""
            className={`dialog-enter aspect-3/4 w-112 rounded-16 bg-raised object-cover shadow-float [animation-fill-mode:both] ${place}`}
            style={{ animationDelay: `${i * 150}ms` }}
          />
        ))}
      </div>
      <h1 className="pt-24 text-center text-24 font-bold">{t('yourWorldIsReady')}</h1>
      <div className="flex w-full justify-center gap-12 pt-32">
        <Figure value={stats.chatsToday} label={t('chatsTodayCaps')} />
        <Figure value={stats.onlineNow} label={t('onlineNowCaps')} />
        <Figure value={stats.rating} label={t('ratingCaps')} />
      </div>
    </>
  ),
}

/** Three characters, fanned out like cards. */
const fan = ['translate-x-24 translate-y-12 -rotate-8', 'z-10', '-translate-x-24 translate-y-12 rotate-8']

/**
 * Counts from 0 to `to` in 1500 ms, fast at first and slower towards the end. Halfway, at 750 ms,
 * `passed` is 0.5 and the factor is 1 - 0.5³ = 0.875, so a target of 1000 shows 875.
 */
function CountUp({ to }: { to: number }) {
  const [value, setValue] = useState(0)
  useEffect(() => {
    const start = performance.now()
    let frame = requestAnimationFrame(function count(now) {
      // Capped at 1, so that a late frame lands exactly on `to` and ends the loop.
      const passed = Math.min((now - start) / 1500, 1)
      setValue(Math.round(to * (1 - (1 - passed) ** 3)))
      if (passed < 1) frame = requestAnimationFrame(count)
    })
    // `frame` is reassigned for each new request, so this cancels the pending one. A changed `to`
    // also comes through here, and the count starts again from 0.
    return () => cancelAnimationFrame(frame)
  }, [to])
  return <b className="block text-32 font-bold text-white tabular-nums">{grouped(value)}</b>
}

/** One of six tiles on a circle, with one of the user's interests or else a character. */
function Tile({ place, icon }: { place: number; icon: string | undefined }) {
  // Tiles are 60 degrees apart, clockwise, and the -90 puts tile 0 at the top.
  const angle = ((place * 60 - 90) * Math.PI) / 180
  // Turns a cosine or sine into an offset within the box of 346: 173 is its centre, 123.5 the
  // radius, and 39.5 half a tile. For tile 0, the sine is -1, so `top` is (173 - 123.5 - 39.5) /
  // 16 = 0.625rem. The box size, the tile size and these numbers must change together.
  const at = (part: number) => `${(173 + 123.5 * part - 39.5) / 16}rem`
  return (
    <span
      className="dialog-enter absolute size-79 [animation-fill-mode:both]"
      style={{ left: at(Math.cos(angle)), top: at(Math.sin(angle)), animationDelay: `${200 + place * 120}ms` }}
    >
      <span className="flex size-full items-center justify-center overflow-hidden rounded-20 bg-white/10">
        {icon ? (
          <img src={icon} alt="" className="size-32" />
        ) : (
          <img src={portraits[place]} alt="" className="size-full object-cover" />
        )}
      </span>
      <span
        className="dialog-enter absolute -top-6 -right-6 flex size-20 items-center justify-center rounded-full bg-good text-ink [animation-fill-mode:both]"
        style={{ animationDelay: `${600 + place * 120}ms` }}
      >
        <Icon name="check" size={12} stroke={3} />
      </span>
    </span>
  )
}

/**
 * `from` and `time` are in milliseconds. The bar's motion is pure CSS and follows no real
 * progress.
 */
const Progress = ({ label, from, time }: { label: string; from: number; time: number }) => (
  <div>
    <p className="pb-8 text-14 font-medium">{label}</p>
    <div className="h-8 overflow-hidden rounded-full bg-white/10">
      <i
        className="block h-full rounded-full bg-white [animation:pass_linear_both]"
        style={{ animationDelay: `${from}ms`, animationDuration: `${time}ms` }}
      />
    </div>
  </div>
)

/**
 * A missing value removes the whole box, and `flex-1` lets the others share the width. A value of
 * 0 is shown.
 */
const Figure = ({ value, label }: { value: string | number | null; label: string }) =>
  value === null ? null : (
    <p className="flex-1 rounded-16 bg-white/5 py-16 text-center text-10 font-medium text-white/50">
      <b className="block pb-4 text-20 font-bold text-white">{value}</b>
      {label}
    </p>
  )
