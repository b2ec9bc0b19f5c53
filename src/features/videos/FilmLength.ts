import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
import { flag, whole } from '../../common/record'
import { listFilmModels } from '../../contract'
import type { DurationPriceModel } from '../../models'
import { storedPerUser } from '../../storage'

const lastDuration = storedPerUser('VIDEO_SELECTED_DURATION', whole())
const lastAudio = storedPerUser('VIDEO_SELECTED_USE_AUDIO', flag())

/** How long a film is, whether one hears something, and what that costs. It begins as the user had it last. */
export class FilmLength {
  /** Empty until the service has said what there is. */
  offers: readonly DurationPriceModel[] = []
  /** In seconds. */
  duration = lastDuration.get()
  isWanted = lastAudio.get()

  constructor() {
    makeAutoObservable(this, { offers: observableRef }, { autoBind: true })
  }

  get offer(): DurationPriceModel | undefined {
    const { offers, duration } = this
    return offers.find(one => one.duration === duration) ?? offers.find(one => one.is_default) ?? offers[0]
  }

  get canSound(): boolean {
    return (this.offer?.audio_price ?? 0) > 0
  }

  /** For the wish. */
  get chosen() {
    const { offer, canSound, isWanted } = this
    const withAudio = canSound && isWanted
    return { duration: offer?.duration ?? 0, withAudio, price: (withAudio ? offer?.audio_price : offer?.gems) ?? 0 }
  }

  choose(duration: number) {
    this.duration = duration
    void lastDuration.set(duration)
  }

  toggleSound() {
    this.isWanted = !this.isWanted
    void lastAudio.set(this.isWanted)
  }

  async load(signal: AbortSignal) {
    const { result, data } = await ask(listFilmModels, {}, { signal })
    if (result) this.show(data[0]?.durationPrices ?? [])
  }

  show(offers: readonly DurationPriceModel[]) {
    this.offers = offers
  }
}
