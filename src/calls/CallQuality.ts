/*
 * Collects the samples measured during a call and condenses them into one report at its end. `add`
 * stores samples as they arrive, `summary` derives averages, extremes and the most frequent
 * quality from them, and `report` sends the result to tracking and writes it to the log as a
 * single readable line.
 */
import { log } from '../common/log'
import { track } from '../common/track'
import type { LineSample } from './LineMeter'

/**
 * The index is the quality number of a sample, so 2 is logged as `qualityGood`. The worst quality
 * is the highest number.
 */
const names = ['Unknown', 'Excellent', 'Good', 'Poor', 'Bad', 'Vbad', 'Down']

/** Sums up how well a call could be heard. */
export class CallQuality {
  readonly #samples: LineSample[] = []
  readonly #startedAt = Date.now()
  #lastAt = 0

  add(sample: LineSample) {
    this.#samples.push(sample)
    this.#lastAt = Date.now()
  }

  /**
   * Needs at least one sample: without any, the averages would be 0 / 0 and the extremes infinite.
   * `report` checks this first.
   */
  summary() {
    const samples = this.#samples
    const average = (name: keyof LineSample) => samples.reduce((sum, sample) => sum + sample[name], 0) / samples.length
    const highest = (name: keyof LineSample) => Math.max(...samples.map(sample => sample[name]))
    const counts = new Map<number, number>()
    for (const { quality } of samples) counts.set(quality, (counts.get(quality) ?? 0) + 1)
    // Qualities 1, 2, 2, 3 give 2. On a tie, the one that occurred first wins, since the sort is
    // stable and the map keeps its order of insertion.
    const [[usual = 0] = []] = [...counts].toSorted(([, a], [, b]) => b - a)
    // The duration ends with the last sample, not with the call. The subscribed ratio counts
    // samples that weren't entirely frozen: 3 of 4 give 0.75, logged as 75.0%.
    return {
      duration_ms: Math.max(0, this.#lastAt - this.#startedAt),
      sample_count: samples.length,
      subscribed_ratio: samples.filter(({ frozen }) => frozen < 100).length / samples.length,
      bitrate_avg_kbps: average('bitrate'),
      bitrate_min_kbps: Math.min(...samples.map(({ bitrate }) => bitrate)),
      bitrate_max_kbps: highest('bitrate'),
      loss_avg_pct: average('loss'),
      loss_max_pct: highest('loss'),
      delay_avg_ms: average('delay'),
      delay_max_ms: highest('delay'),
      jitter_avg_ms: average('jitter'),
      jitter_max_ms: highest('jitter'),
      frozen_avg_pct: average('frozen'),
      frozen_max_pct: highest('frozen'),
      quality_mode_index: usual,
      quality_worst_index: highest('quality'),
    }
  }

  /** Reports it once the call is over. */
  report({ channel, uid }: { channel: string; uid: string }) {
    if (!this.#samples.length) return log.info('call quality report: no remote audio stats collected', 'AGORA_HELPER')
    const all = this.summary()
    track('OnAgoraQualitySummary', { channel_id: channel, local_uid: Number(uid), remote_uid: null, ...all })
    const round = (value: number) => value.toFixed(1)
    const line = [
      `channel=${channel}`,
      `localUid=${uid}`,
      'remoteUid=null',
      `duration=${round(all.duration_ms / 1000)}s`,
      `samples=${all.sample_count}`,
      `subscribedRatio=${round(100 * all.subscribed_ratio)}%`,
      `bitrate(avg/min/max)=${round(all.bitrate_avg_kbps)}/${all.bitrate_min_kbps}/${all.bitrate_max_kbps} kbps`,
      `loss(avg/max)=${round(all.loss_avg_pct)}/${all.loss_max_pct} %`,
      `delay(avg/max)=${round(all.delay_avg_ms)}/${all.delay_max_ms} ms`,
      `jitter(avg/max)=${round(all.jitter_avg_ms)}/${all.jitter_max_ms} ms`,
      `frozen(avg/max)=${round(all.frozen_avg_pct)}/${all.frozen_max_pct} %`,
      `quality(mode/worst)=quality${names[all.quality_mode_index]}/quality${names[all.quality_worst_index]}`,
    ]
    log.info(`call quality report: ${line.join(', ')}`, 'AGORA_HELPER')
  }
}
