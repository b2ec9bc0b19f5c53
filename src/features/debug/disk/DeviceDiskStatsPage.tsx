/*
 * Measures storage once when the page's logic is created, then shows the result as a ring of
 * colours with a table below. Until the sizes arrive `sizes` is null and dots are shown instead.
 * `Chart` works out the total and hands it to each `Row` for the percentages.
 */
import { makeAutoObservable } from 'mobx'
import { page } from '../../../navigation'
import { Dots, Screen } from '../../../ui'
import { type Sizes, sizesOnDevice } from './sizesOnDevice'

declare module '../../../navigation' {
  interface Routes {
    '/deviceDiskStats': undefined
  }
}

class DeviceDiskStatsLogic {
  sizes: Sizes | null = null

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    // `autoBind` lets `found` be passed on its own; it is an action, so the late change to `sizes`
    // is still made inside one.
    void sizesOnDevice().then(this.found)
  }

  found(sizes: Sizes) {
    this.sizes = sizes
  }
}

/**
 * Typed by the keys of `Sizes`, so a new kind of storage won't compile without a colour.
 */
const colours: Record<keyof Sizes, string> = {
  聊天记录: '#4f8cff',
  一般存储: '#ff9500',
  图片: '#b266ff',
  日志: '#ff453a',
  其他: '#ffc966',
}

export default page(DeviceDiskStatsLogic, ({ logic }) => (
  <Screen title="磁盘占用统计">
    {logic.sizes ? <Chart sizes={logic.sizes} /> : <Dots className="h-200 text-bright" />}
  </Screen>
))

function Chart({ sizes }: { sizes: Sizes }) {
  const rows = Object.entries(sizes) as [keyof Sizes, number][]
  const sum = rows.reduce((sum, [, size]) => sum + size, 0)
  // Stops here because the shares below divide by the sum.
  if (sum === 0) return <p className="py-80 text-center text-14">暂无数据</p>
  // Each part starts where the one before ended. Sizes 30, 10 and 60 give 0 to 0.3, 0.3 to 0.4 and
  // 0.4 to 1 turn. The array turns into comma-separated text inside the gradient.
  let end = 0
  const parts = rows.map(([name, size]) => {
    const start = end
    end += size / sum
    return `${colours[name]} ${start}turn ${end}turn`
  })
  return (
    <>
      <i className="mx-auto my-24 block size-200 rounded-full" style={{ background: `conic-gradient(${parts})` }} />
      <Row name="总计" size={sum} sum={sum} />
      {rows.map(([name, size]) => (
        <Row key={name} name={name} size={size} sum={sum} colour={colours[name]} />
      ))}
    </>
  )
}

/**
 * `size` is in bytes and shown in units of 2^20, so 5242880 reads 5.00 MB. `sum` must not be 0.
 * The total has no colour, which leaves its dot invisible.
 */
const Row = ({ name, size, sum, colour }: { name: string; size: number; sum: number; colour?: string }) => (
  <p className="flex min-h-48 items-center gap-12 border-b border-white/10 text-16">
    <i className="size-8 rounded-full" style={{ background: colour }} />
    <span className="flex-1">{name}</span>
    {(size / 2 ** 20).toFixed(2)} MB ({Math.round((size / sum) * 100)}%)
  </p>
)
