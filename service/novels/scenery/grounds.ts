import { box, circle, ellipse, hill, line, repeat, ridge, shape } from '../../drawing/studio/scenes'
import type { Light } from './light'

/** Where it happens: walls and floor, or land and sky. The first that fit count. */
export const grounds: [words: RegExp, paint: (l: Light, place: string) => string][] = [
  [/inside of a car/, car],
  [/train window/, trainWindow],
  [/carpet with ships|space below/, carpet],
  [/platform/, platform],
  [/church|gallery|wooden benches/, church],
  [/museum|hall\b|depot/, hall],
  [/garden at|garden,/, garden],
  [/desert/, desert],
  [/river|canyon|flooded/, river],
  [/ship|sea\b|boat/, sea],
  [/mountain (inn on|road)|inn in the mountains/, mountains],
  [/./, room],
]

function room(l: Light, place: string): string {
  const { lit, random } = l
  const isWooden = /wooden|inn|shed|parlour/.test(place)
  const boards = isWooden
    ? repeat(13, i => box(i * 30, 0, 1.4, 560, lit(-0.08), 0.6, 1))
    : repeat(7, i => box(i * 62 - 10, 0, 26, 560, lit(0.03), 0.35, 2))
  return (
    l.sky([
      [0, lit(-0.07)],
      [0.45, lit(0.06)],
      [0.69, lit(0.02)],
      [0.7, lit(-0.05)],
      [1, lit(-0.1)],
    ]) +
    boards +
    box(0, 546, 375, 14, lit(-0.06), 0.9, 1) +
    repeat(9, i => line(`M${187 + (i - 4) * 46} 560L${187 + (i - 4) * 120} 812`, lit(-0.1), 2, 0.5, 1)) +
    repeat(4, i => box(0, 590 + i * 48 + random() * 6, 375, 1.5, lit(-0.1), 0.4, 1))
  )
}

function church(l: Light): string {
  const { lit, tone, light } = l
  const arch = (x: number, w: number, top: number, more: number) =>
    shape(
      `M${x} 620L${x} ${top + w}C${x} ${top + w * 0.3} ${x + w * 0.25} ${top} ${x + w / 2} ${top - 30}C${x + w * 0.75} ${top} ${x + w} ${top + w * 0.3} ${x + w} ${top + w}L${x + w} 620Z`,
      lit(more),
      1,
      1,
    )
  return (
    l.sky([
      [0, lit(-0.06)],
      [0.6, lit(0.05)],
      [0.75, lit(-0.02)],
      [1, lit(-0.09)],
    ]) +
    arch(-70, 170, 150, -0.07) +
    arch(275, 170, 150, -0.07) +
    arch(102, 171, 90, 0.05) +
    repeat(2, i => box(i ? 272 : 88, 40, 15, 590, lit(0.08), 1, 1) + box(i ? 268 : 84, 190, 23, 9, lit(0.12), 1, 1)) +
    box(0, 618, 375, 200, lit(-0.05), 1, 2) +
    repeat(6, i => line(`M${187 + (i - 2.5) * 50} 620L${187 + (i - 2.5) * 150} 812`, lit(-0.1), 2, 0.5, 1)) +
    l.glow(187, 330, 220, tone(0.7, 0.08, light), l.isDark ? 0.25 : 0.5)
  )
}

function hall(l: Light): string {
  const { lit } = l
  return (
    l.sky([
      [0, lit(-0.07)],
      [0.5, lit(0.05)],
      [0.68, lit(0.02)],
      [0.69, lit(-0.06)],
      [1, lit(-0.1)],
    ]) +
    repeat(
      3,
      i => box(18 + i * 125, 120, 89, 300, lit(0.07), 0.5, 3) + box(26 + i * 125, 128, 73, 284, lit(-0.02), 0.7, 3),
    ) +
    box(0, 80, 375, 10, lit(0.1), 0.8, 1) +
    box(0, 540, 375, 18, lit(-0.07), 1, 1) +
    repeat(5, i =>
      repeat(4, k =>
        shape(`M${(i * 94 - 20 + (k % 2) * 47).toFixed()} ${575 + k * 46}l47 -22l47 22l-47 22Z`, lit(0.03), 0.4, 1),
      ),
    )
  )
}

function platform(l: Light): string {
  const { lit, tone, light } = l
  return (
    l.sky([
      [0, lit(-0.06)],
      [0.35, lit(0.1)],
      [0.6, lit(0.16, 0.07, light)],
      [0.62, lit(-0.02)],
      [1, lit(-0.08)],
    ]) +
    shape('M0 0L375 0L375 96L187 190L0 96Z', lit(-0.09), 1, 1) +
    repeat(7, i => line(`M${i * 62} 0L187 190`, lit(0.05), 3, 0.6, 1)) +
    repeat(2, i => box(i ? 318 : 44, 92, 9, 440, lit(-0.08), 1, 1)) +
    repeat(4, i => l.glow(60 + i * 85, 150 + Math.abs(i - 1.5) * -16, 60, tone(0.88, 0.1, light), 0.7)) +
    shape('M0 560L375 560L375 812L0 812Z', lit(-0.02), 1, 1) +
    shape('M0 600L375 576L375 584L0 612Z', tone(0.8, 0.12, 85), 0.5, 1)
  )
}

function trainWindow(l: Light): string {
  const { lit, tone, light } = l
  return (
    l.sky([
      [0, tone(0.6, 0.09, 300)],
      [0.3, tone(0.82, 0.09, light)],
      [0.44, tone(0.92, 0.08, 75)],
      [0.445, tone(0.62, 0.06, 240)],
      [1, tone(0.4, 0.06, 245)],
    ]) +
    circle(250, 345, 26, tone(0.98, 0.05, 85)) +
    l.glow(250, 345, 150, tone(0.95, 0.1, 70), 0.8) +
    repeat(26, i => box(190 + ((i * 37) % 110), 366 + i * 6, 18 + i, 1.6, tone(0.95, 0.06, 75), 0.6, 1)) +
    shape(
      'M0 0L375 0L375 812L0 812ZM40 96Q40 70 66 70L309 70Q335 70 335 96L335 500Q335 526 309 526L66 526Q40 526 40 500Z" fill-rule="evenodd',
      lit(-0.28, 0.05, 25),
      1,
      1,
    ) +
    box(30, 534, 315, 12, lit(-0.12, 0.05, 30), 1, 1) +
    repeat(2, i =>
      shape(
        i ? 'M335 70Q300 200 330 420L345 420L345 70Z' : 'M40 70Q75 200 45 420L30 420L30 70Z',
        tone(0.4, 0.13, 25),
        0.95,
        1,
      ),
    )
  )
}

function sea(l: Light, place: string): string {
  const { lit, tone, light, random } = l
  const isFoggy = /fog/.test(place)
  return (
    l.sky([
      [0, lit(0.02)],
      [0.4, lit(0.2, 0.07, light)],
      [0.56, lit(0.3, 0.07, light)],
      [0.565, lit(0.02, 0.05, 235)],
      [1, lit(-0.14, 0.05, 240)],
    ]) +
    (l.isDark ? l.stars(60, 380) : l.glow(270, 420, 190, tone(0.95, 0.08, light), 0.7)) +
    repeat(60, i => box(random() * 375 - 40, 464 + i * 6, 30 + random() * 90, 1.6, lit(0.2, 0.05, light), 0.35, 1)) +
    (isFoggy ? repeat(9, i => ellipse(random() * 375, 380 + i * 26, 190, 24, lit(0.28, 0.01), 0.32, 14)) : '')
  )
}

function desert(l: Light): string {
  const { lit, random, light } = l
  return (
    l.sky([
      [0, lit(0.06, 0.07, 250)],
      [0.35, lit(0.24, 0.08, light)],
      [0.6, lit(0.4, 0.08, 75)],
      [1, lit(0.2, 0.09, 60)],
    ]) +
    l.glow(300, 470, 200, lit(0.5, 0.09, 75), 0.9) +
    ridge(random, 500, 40, 8, lit(0.12, 0.05, 330), 0.7, 2) +
    hill(random, 560, 30, lit(0.2, 0.09, 60), 1, 1) +
    hill(random, 640, 26, lit(0.12, 0.1, 55), 1, 2) +
    hill(random, 730, 24, lit(0.02, 0.09, 48), 1, 4)
  )
}

function river(l: Light, place: string): string {
  const { lit, random, tone } = l
  const walls = /canyon/.test(place)
    ? shape('M0 0L120 0L96 130L126 260L84 400L110 540L60 620L0 660Z', lit(-0.02, 0.05, 30), 1, 1) +
      shape('M375 0L262 0L286 150L250 290L296 420L262 560L330 630L375 660Z', lit(-0.04, 0.05, 30), 1, 1) +
      repeat(16, i =>
        line(
          `M${i % 2 ? 270 + random() * 40 : 10} ${40 + i * 36}l${70 + random() * 20} ${random() * 16 - 8}`,
          lit(0.06, 0.05, 35),
          2,
          0.4,
          1,
        ),
      )
    : hill(random, 520, 30, lit(-0.06, 0.04, 30), 1, 2)
  return (
    l.sky([
      [0, lit(-0.04)],
      [0.4, lit(0.1, 0.07)],
      [0.64, lit(0.16, 0.08)],
      [1, lit(-0.06)],
    ]) +
    l.stars(50, 300) +
    circle(188, 150, 30, tone(0.93, 0.04, 85), 0.9, 1) +
    l.glow(188, 150, 170, tone(0.8, 0.06, 240), 0.55) +
    walls +
    box(0, 560, 375, 260, lit(0.02, 0.05, 60), 1, 3) +
    repeat(46, i =>
      line(`M${random() * 360 - 30} ${566 + i * 6}q30 ${-8 - random() * 8} 70 0`, lit(0.26, 0.03, 80), 2, 0.4, 1),
    )
  )
}

function mountains(l: Light, place: string): string {
  const { lit, random } = l
  const snow = (count: number, size: number) =>
    repeat(count, () =>
      circle(random() * 375, random() * 812, 0.8 + random() * size, lit(0.75, 0.01), 0.3 + random() * 0.6, 1),
    )
  return (
    l.sky([
      [0, lit(-0.02)],
      [0.4, lit(0.14, 0.06)],
      [0.62, lit(0.24, 0.06, l.light)],
      [1, lit(0.2, 0.03)],
    ]) +
    (/snow, with|heavy/.test(place) ? '' : l.stars(60, 320)) +
    ridge(random, 420, 190, 6, lit(0.2, 0.04), 0.8, 2) +
    ridge(random, 500, 130, 7, lit(0.08, 0.05), 0.95, 1) +
    hill(random, 560, 26, lit(0.34, 0.02), 1, 1) +
    hill(random, 660, 30, lit(0.28, 0.03), 1, 2) +
    snow(/heavy/.test(place) ? 220 : 70, /heavy/.test(place) ? 3 : 1.6)
  )
}

function garden(l: Light): string {
  const { lit, random, tone } = l
  return (
    l.sky([
      [0, lit(0.12, 0.07)],
      [0.4, lit(0.34, 0.07, l.light)],
      [0.55, lit(0.2, 0.08, 140)],
      [1, lit(-0.14, 0.09, 145)],
    ]) +
    hill(random, 400, 40, lit(-0.06, 0.08, 150), 0.8, 6) +
    box(0, 380, 375, 130, lit(-0.02, 0.05, 40), 1, 1) +
    repeat(6, row =>
      repeat(8, i =>
        box(i * 52 - (row % 2) * 26, 384 + row * 21, 49, 18, lit(0.05 + random() * 0.05, 0.05, 38), 0.8, 1, 2),
      ),
    ) +
    repeat(120, () =>
      line(
        `M${random() * 375} ${520 + random() * 290}q4 -16 ${random() * 10 - 5} -26`,
        lit(0.04 + random() * 0.14, 0.12, 140),
        2,
        0.8,
      ),
    ) +
    repeat(22, () => {
      const [x, y] = [random() * 375, 500 + random() * 150]
      return ellipse(x, y - 5, 13, 8, lit(0, 0.12, 145)) + ellipse(x, y + 4, 5.5, 7, tone(0.58, 0.21, 25))
    })
  )
}

function carpet(l: Light, place: string): string {
  const { lit, tone, random } = l
  const isBelow = /space below/.test(place)
  const ships = repeat(7, i => {
    const [x, y] = [50 + ((i * 97) % 290), 130 + i * 84]
    return i % 2
      ? shape(`M${x} ${y}q26 -20 52 0q-26 20 -52 0l-14 -12l0 24Z`, tone(0.66, 0.08, 85), 0.8)
      : shape(`M${x} ${y}l64 0l-12 20l-40 0Z`, tone(0.7, 0.07, 80), 0.9) +
          shape(`M${x + 30} ${y - 4}l0 -48l30 44Z`, tone(0.8, 0.05, 85), 0.9)
  })
  return (
    l.sky([
      [0, tone(0.25, 0.1, 22)],
      [0.5, tone(0.42, 0.13, 25)],
      [1, tone(0.27, 0.11, 22)],
    ]) +
    line('M24 24L351 24L351 788L24 788Z', tone(0.68, 0.09, 80), 7, 0.8, 1) +
    line('M38 38L337 38L337 774L38 774Z', tone(0.3, 0.07, 250), 8, 0.9, 1) +
    ships +
    repeat(130, () => line(`M${random() * 375} ${random() * 812}l5 0`, tone(0.55, 0.08, 40), 1.4, 0.3)) +
    l.glow(190, 300, 280, tone(0.85, 0.1, 70), 0.45) +
    (isBelow
      ? shape('M0 0L375 0L375 230L0 170Z', lit(-0.12), 1, 2) +
        box(30, 160, 30, 560, lit(-0.08), 1, 2) +
        box(318, 200, 30, 560, lit(-0.08), 1, 2) +
        shape('M170 150l74 8l-5 52l-74 -8Z', tone(0.93, 0.03, 85)) +
        repeat(3, i => line(`M182 ${168 + i * 11}l44 5`, tone(0.4, 0.03, 260), 1.6, 0.7))
      : '')
  )
}

function car(l: Light): string {
  const { lit, tone } = l
  return (
    l.sky([
      [0, lit(-0.1)],
      [1, lit(-0.07)],
    ]) +
    shape('M30 110Q187 70 345 110L362 420Q187 396 13 420Z', tone(0.44, 0.06, 235), 1, 2) +
    shape('M30 110Q187 70 345 110L350 190Q187 250 24 180Z', tone(0.62, 0.04, 230), 0.6, 9) +
    l.glow(187, 250, 190, tone(0.7, 0.07, 225), 0.5) +
    shape('M0 420Q187 392 375 420L375 812L0 812Z', lit(-0.08), 1, 1) +
    circle(120, 600, 104, 'none') +
    `<circle cx="118" cy="610" r="104" fill="none" stroke="${lit(-0.02)}" stroke-width="20"/>` +
    repeat(3, i =>
      line(`M118 610L${118 + 96 * Math.cos(i * 2.1 + 0.5)} ${610 + 96 * Math.sin(i * 2.1 + 0.5)}`, lit(-0.02), 15),
    ) +
    l.glow(270, 480, 60, tone(0.75, 0.17, 235), 0.95) +
    circle(270, 480, 5, tone(0.9, 0.1, 225))
  )
}
