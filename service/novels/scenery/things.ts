import { box, circle, ellipse, line, repeat, shape } from '../../drawing/studio/scenes'
import type { Light } from './light'

const wood = 45

/** What stands there, from back to front. Each is painted if the words name it. */
export const things = (): [words: RegExp, paint: (l: Light, place: string) => string][] => [
  [/living room/, livingRoom],
  [/parlour/, parlour],
  [/frost|window to|snow outside|moonlight in/, window],
  [/stained glass/, rose],
  [/organ pipes/, pipes],
  [/shelves|tower|counter/, shelves],
  [/screens/, screens],
  [/bed behind/, bed],
  [/open door(?! of)/, door],
  [/stove/, stove],
  [/piano(?!, with)/, piano],
  [/train(?! (station|window|platform))|waiting train|with a train/, train],
  [/tram\b(?! depot)/, tram],
  [/bridge/, bridge],
  [/rooftops/, roofs],
  [/(inn (on|in)|open door of a mountain)/, inn],
  [/village in the valley|harbour/, lightsOfTown],
  [/(sailing ship|and a ship with)/, ship],
  [/rocks/, rocks],
  [/rowing boat/, rowingBoat],
  [/lemon tree/, lemonTree],
  [/table|desk|counter|tape recorder|cake|stone|office|radio|plate|teapot|in red light/, table],
  [/bell ropes/, ropes],
  [/benches|bench\b/, bench],
  [/queue/, queue],
  [/bear/, bear],
  [/bird cage/, cage],
  [/cake/, cake],
  [/stone\b|in red light/, stone],
  [/loaf/, loaf],
  [/telephone/, telephone],
  [/kettle|teapot/, kettle],
  [/umbrella/, umbrella],
  [/tape recorder/, recorder],
  [/radio/, radio],
  [/microphone/, microphone],
  [/buckets/, buckets],
  [/silver ship/, silverShip],
  [/clock/, clock],
  [/candles/, candles],
  [/lantern|one light/, lantern],
  [/lamp\b|lamplight|under a lamp/, lamp],
  [/red light/, l => box(0, 0, 375, 812, l.tone(0.5, 0.22, 25), 0.3)],
]

function livingRoom(l: Light): string {
  const { tone, lit } = l
  const frames = [
    [232, 176, 58, 74],
    [302, 196, 44, 44],
    [28, 196, 46, 58],
  ] as const
  return (
    repeat(3, i => {
      const [x, y, w, h] = frames[i]!
      return (
        box(x, y, w, h, lit(0.12, 0.08, 70), 1, 1, 2) +
        box(x + 5, y + 5, w - 10, h - 10, tone(0.4, 0.06, 200 + i * 60), 0.9, 1) +
        ellipse(x + w / 2, y + h * 0.68, w * 0.3, h * 0.14, tone(0.58, 0.08, 120 + i * 50), 0.9, 2)
      )
    }) +
    box(-40, 430, 130, 120, lit(-0.02, 0.08, 160), 1, 1, 26) +
    box(-40, 480, 150, 90, lit(0.04, 0.08, 160), 1, 1, 18) +
    shape('M62 600L313 600L400 800L-25 800Z', tone(l.isDark ? 0.3 : 0.48, 0.13, 25), 1, 1) +
    line('M76 612L299 612L376 786L-1 786Z', tone(0.68, 0.1, 80), 4, 0.9, 1) +
    repeat(5, i =>
      shape(
        `M${70 + i * 56} ${690 + (i % 2) * 40}q16 12 32 0l-5 10h-22ZM${85 + i * 56} ${686 + (i % 2) * 40}v-18l14 16Z`,
        tone(0.72, 0.09, 80),
        0.75,
      ),
    )
  )
}

function parlour(l: Light): string {
  const { tone, lit } = l
  return (
    repeat(4, i => box(-10, 44 + i * 34, 395, 13 - i * 2, lit(-0.08, 0.04, wood), 0.9, 1)) +
    box(190, 240, 100, 9, lit(0.12, 0.06, wood), 1, 1) +
    repeat(4, i => circle(204 + i * 24, 228, 11, tone(l.isDark ? 0.5 : 0.8, 0.05, 230 - i * 40), 0.9, 1)) +
    repeat(3, i => box(24 + i * 100, 470, 8, 110, lit(-0.1, 0.05, wood), 1, 1)) +
    box(6, 452, 240, 20, lit(0.08, 0.06, wood), 1, 1, 3)
  )
}

function window(l: Light, place: string): string {
  const { tone, isDark } = l
  const isFrozen = /frost/.test(place)
  const isGreen = /garden/.test(place)
  const sky = isDark ? tone(0.34, 0.08, 255) : tone(0.88, 0.05, isGreen ? 130 : 230)
  const panes = repeat(4, i => box(34 + (i % 2) * 54, 150 + Math.floor(i / 2) * 84, 50, 80, sky, 1, 1, 2))
  const frost = repeat(isFrozen ? 30 : 0, () =>
    circle(36 + l.random() * 100, 150 + l.random() * 160, 3 + l.random() * 12, tone(0.9, 0.03, 230), 0.2, 3),
  )
  const bushes = isGreen ? ellipse(70, 318, 50, 22, tone(isDark ? 0.24 : 0.55, 0.1, 145), 0.9, 4) : ''
  return (
    l.glow(86, 230, 150, sky, isDark ? 0.25 : 0.6) +
    box(26, 142, 120, 180, l.lit(0.1, 0.05, wood), 1, 1, 3) +
    panes +
    bushes +
    frost
  )
}

function rose(l: Light): string {
  const { tone } = l
  const colours = [25, 75, 145, 240, 300, 55]
  return (
    l.glow(187, 190, 170, tone(0.7, 0.12, 270), 0.5) +
    circle(187, 190, 72, l.lit(-0.08)) +
    repeat(12, i => {
      const [x, y] = [187 + 46 * Math.cos((i * Math.PI) / 6), 190 + 46 * Math.sin((i * Math.PI) / 6)]
      return circle(x, y, 12, tone(0.6, 0.17, colours[i % 6]!), 0.95)
    }) +
    repeat(6, i =>
      circle(
        187 + 20 * Math.cos((i * Math.PI) / 3),
        190 + 20 * Math.sin((i * Math.PI) / 3),
        8,
        tone(0.66, 0.16, colours[(i + 2) % 6]!),
        0.95,
      ),
    ) +
    circle(187, 190, 9, tone(0.85, 0.12, 85))
  )
}

const pipes = (l: Light) =>
  repeat(13, i => {
    const height = 330 - Math.abs(i - 6) * 34
    const x = 24 + i * 26
    return (
      box(x, 500 - height, 20, height, l.tone(0.62, 0.05, 80), 1, 1, 9) +
      box(x + 4, 506 - height, 4, height - 12, l.tone(0.86, 0.05, 85), 0.7, 1) +
      ellipse(x + 10, 462, 6, 9, l.lit(-0.1))
    )
  }) + box(0, 494, 375, 60, l.lit(0.02, 0.06, wood), 1, 1)

function shelves(l: Light, place: string): string {
  const { random, tone, lit } = l
  const isEmpty = /empty/.test(place)
  const thing = (x: number, y: number) => {
    const hue = random() * 360
    const colour = tone(0.42 + random() * 0.25, 0.07, hue)
    const kind = Math.floor(random() * 4)
    if (kind === 0) return box(x, y - 26, 38, 26, colour, 1, 1, 3) + line(`M${x + 13} ${y - 26}q6 -9 12 0`, colour, 3)
    if (kind === 1) return ellipse(x + 18, y - 3, 20, 4, colour) + box(x + 8, y - 20, 20, 18, colour, 1, 0, 7)
    if (kind === 2) return line(`M${x + 6} ${y}l14 -40q8 -8 8 2`, colour, 4)
    return repeat(3, i => box(x + i * 11, y - 22 - random() * 14, 9, 40, colour, 1, 0, 2))
  }
  return (
    repeat(5, row => {
      const y = 150 + row * 82
      const full = isEmpty ? '' : repeat(8, i => (i > 2 && i < 5 && row > 2 ? '' : thing(4 + i * 47 + random() * 8, y)))
      return full + box(0, y, 375, 8, lit(0.12, 0.06, wood), 1, 1) + box(0, y + 8, 375, 16, lit(-0.1), 0.35, 4)
    }) + repeat(3, i => box(i * 184, 60, 8, 490, lit(0.05, 0.06, wood), 1, 1))
  )
}

const screens = (l: Light) =>
  l.glow(187, 260, 230, l.tone(0.65, 0.09, 220), 0.6) +
  repeat(9, i => {
    const [x, y] = [26 + (i % 3) * 112, 130 + Math.floor(i / 3) * 92]
    return (
      box(x, y, 100, 78, l.lit(-0.08), 1, 0, 6) +
      box(x + 6, y + 6, 88, 62, l.tone(0.5 + l.random() * 0.2, 0.05, 215), 1, 1, 3) +
      line(`M${x + 12} ${y + 58}L${x + 50} ${y + 30}L${x + 88} ${y + 58}`, l.tone(0.3, 0.05, 230), 3, 0.6)
    )
  })

const bed = (l: Light) =>
  box(60, 380, 260, 130, l.tone(0.8, 0.03, 80), 1, 2, 14) +
  ellipse(110, 385, 40, 18, l.tone(0.9, 0.02, 80)) +
  shape('M40 130L340 130L340 170L40 170Z', l.tone(0.4, 0.13, 25)) +
  repeat(2, i =>
    repeat(4, k =>
      shape(
        `M${(i ? 262 : 34) + k * 20} 150q12 180 0 370l22 0q-10 -200 0 -370Z`,
        l.tone(0.36 + (k % 2) * 0.07, 0.13, 25),
        1,
        1,
      ),
    ),
  ) +
  line('M0 560Q187 610 375 560', l.tone(0.5, 0.14, 20), 7)

const door = (l: Light) =>
  l.glow(270, 330, 220, l.tone(0.95, 0.05, 85), 0.9) +
  box(214, 170, 126, 380, l.lit(0.12, 0.05, wood), 1, 1) +
  box(224, 180, 106, 370, l.isDark ? l.tone(0.4, 0.05, 250) : l.tone(0.96, 0.04, 95), 1, 1) +
  shape('M224 180L178 204L178 574L224 550Z', l.lit(-0.02, 0.07, wood), 1, 1)

const stove = (l: Light) =>
  l.glow(306, 440, 170, l.tone(0.7, 0.18, 50), 0.7) +
  box(298, 60, 20, 330, l.lit(-0.1), 1, 1) +
  box(256, 380, 106, 160, l.lit(-0.09), 1, 1, 10) +
  box(278, 420, 62, 50, l.tone(0.72, 0.19, 50), 1, 2, 8) +
  circle(308, 450, 13, l.tone(0.92, 0.13, 80), 0.9, 3)

const piano = (l: Light) =>
  box(196, 320, 190, 220, l.lit(-0.08, 0.05, 30), 1, 1, 4) +
  box(184, 420, 200, 26, l.lit(-0.04, 0.05, 30), 1, 1) +
  repeat(20, i => box(190 + i * 10, 422, 9, 12, l.tone(0.93, 0.02, 85))) +
  repeat(13, i => box(196 + i * 15, 422, 5, 7, l.tone(0.14, 0.01, 30))) +
  box(236, 340, 90, 50, l.tone(0.92, 0.02, 90), 0.9, 1)

const train = (l: Light, place: string) => {
  const y = /bridge/.test(place) ? 178 : 250
  const size = /bridge/.test(place) ? 0.45 : 1
  const windows = repeat(6, i => box(20 + i * 72, 40, 50, 62, l.tone(0.9, 0.1, 80), 1, 1, 6))
  return `<g transform="translate(0 ${y}) scale(${size})">${box(-10, 0, 860, 250, l.tone(0.36, 0.09, 255), 1, 1, 16)}${box(-10, 130, 860, 14, l.tone(0.8, 0.12, 85))}${windows}${box(300, 30, 74, 210, l.tone(0.28, 0.08, 255), 1, 0, 6)}${l.glow(190, 70, 200, l.tone(0.9, 0.1, 75), 0.35)}</g>`
}

const tram = (l: Light) =>
  l.glow(187, 360, 240, l.tone(0.8, 0.1, 75), 0.5) +
  box(70, 190, 235, 340, l.tone(0.5, 0.16, 28), 1, 0, 34) +
  box(70, 380, 235, 60, l.tone(0.88, 0.05, 85)) +
  repeat(3, i => box(86 + i * 70, 236, 63, 110, l.tone(0.9, 0.09, 80), 1, 1, 8)) +
  `<text x="187" y="222" font-family="sans-serif" font-weight="700" font-size="30" text-anchor="middle" fill="${l.tone(0.95, 0.06, 85)}">6</text>` +
  repeat(2, i => circle(i ? 268 : 106, 480, 13, l.tone(0.96, 0.08, 85), 1, 1)) +
  repeat(2, i => line(`M${i ? 240 : 134} 530L${i ? 330 : 44} 812`, l.lit(0.12), 5, 0.8, 1))

const bridge = (l: Light) =>
  box(0, 290, 375, 18, l.lit(0.06), 1, 1) +
  repeat(9, i => line(`M${i * 47} 290l24 -34l24 34`, l.lit(0.08), 4, 0.9)) +
  repeat(2, i => box(i ? 300 : 44, 300, 34, 290, l.lit(0.02, 0.04, 40), 1, 1)) +
  repeat(4, i => l.glow(40 + i * 98, 270, 40, l.tone(0.9, 0.12, 75), 0.8))

const roofs = (l: Light) =>
  repeat(5, i => {
    const [x, y] = [-30 + i * 84, 520 + (i % 2) * 44]
    return (
      shape(`M${x} ${y + 40}l46 -52l46 52Z`, l.tone(0.36 + (i % 3) * 0.04, 0.1, 30), 1, 1) +
      box(x + 62, y - 16, 10, 30, l.lit(0.02)) +
      repeat(
        2,
        k => ellipse(x + 34 + k * 14, y - 18, 5, 9, l.lit(-0.1)) + circle(x + 34 + k * 14, y - 31, 4.5, l.lit(-0.06)),
      )
    )
  })

function inn(l: Light, place: string): string {
  const { tone, lit } = l
  const lights = /every window/.test(place) ? 6 : 1
  const isDoor = /open door/.test(place)
  return (
    l.glow(187, 420, 210, tone(0.85, 0.13, 70), 0.5) +
    box(88, 380, 200, 160, lit(0, 0.07, wood), 1, 1) +
    shape('M64 392L187 280L312 392Z', lit(0.45, 0.02), 1, 1) +
    shape('M76 392L187 292L300 392Z', lit(0.02, 0.06, wood), 1, 1) +
    repeat(6, i =>
      box(
        106 + (i % 3) * 60,
        402 + Math.floor(i / 3) * 62,
        32,
        38,
        i < lights ? tone(0.9, 0.13, 78) : lit(-0.08),
        1,
        1,
        2,
      ),
    ) +
    box(i2(isDoor), 470, 34, 70, isDoor ? tone(0.93, 0.12, 78) : lit(-0.06, 0.06, wood), 1, 1) +
    ellipse(187, 546, 150, 16, lit(0.5, 0.02), 0.9, 3)
  )
}
const i2 = (isDoor: boolean) => (isDoor ? 170 : 172)

const lightsOfTown = (l: Light) =>
  repeat(26, i => {
    const [x, y] = [230 + l.random() * 140, 420 + (i % 6) * 8 - l.random() * 12]
    return circle(x, y, 1.8, l.tone(0.93, 0.12, 75), 0.95) + l.glow(x, y, 12, l.tone(0.9, 0.13, 70), 0.5)
  })

function ship(l: Light, place: string): string {
  const { tone, lit, isDark } = l
  const y = /desert/.test(place) ? 560 : 520
  const sail = isDark ? tone(0.62, 0.03, 80) : tone(0.93, 0.03, 85)
  const hasSails = !/standing/.test(place)
  const mast = (x: number, height: number) =>
    box(x - 3, y - height, 6, height, lit(0.06, 0.06, wood)) +
    (hasSails
      ? repeat(2, i =>
          shape(
            `M${x - 42 + i * 8} ${y - height + 24 + i * 92}q42 14 ${84 - i * 16} 0l6 76q-48 18 -96 0Z`,
            sail,
            0.96,
            1,
          ),
        )
      : repeat(2, i => line(`M${x - 40} ${y - height + 40 + i * 80}l80 0`, lit(0.06, 0.06, wood), 4)))
  const light = /bright light/.test(place)
    ? l.glow(187, y - 350, 330, tone(0.97, 0.08, 90), 1) +
      shape(`M187 ${y - 350}L-200 ${y - 440}L-200 ${y - 300}Z`, tone(0.96, 0.07, 92), 0.4, 6) +
      circle(187, y - 350, 10, tone(0.99, 0.03, 95))
    : ''
  return (
    mast(112, 270) +
    mast(187, 330) +
    mast(262, 250) +
    shape(
      `M46 ${y - 26}Q187 ${y + 4} 330 ${y - 40}L300 ${y + 50}Q187 ${y + 66} 84 ${y + 46}Z`,
      tone(isDark ? 0.36 : 0.5, 0.12, 250),
      1,
      1,
    ) +
    line(`M46 ${y - 26}Q187 ${y + 4} 330 ${y - 40}`, tone(0.85, 0.04, 85), 5) +
    light
  )
}

const rocks = (l: Light) =>
  repeat(6, i =>
    shape(
      `M${-20 + i * 74} 560l${20 + l.random() * 20} ${-50 - l.random() * 70}l26 ${40 + l.random() * 30}l30 60Z`,
      l.lit(-0.1),
      0.95,
      2,
    ),
  )

const rowingBoat = (l: Light) =>
  shape('M96 510Q187 540 284 506L262 560Q187 576 118 558Z', l.tone(0.55, 0.08, wood), 1, 1) +
  line('M96 510Q187 540 284 506', l.tone(0.85, 0.05, 80), 5) +
  line('M130 500L60 590M250 500L322 586', l.tone(0.6, 0.06, wood), 5)

const lemonTree = (l: Light) =>
  shape('M60 470l70 0l-10 74l-50 0Z', l.tone(0.55, 0.13, 35), 1, 1) +
  box(91, 380, 8, 94, l.tone(0.4, 0.06, wood)) +
  repeat(16, i =>
    circle(
      95 + 40 * Math.cos(i * 2.4) * ((i % 4) / 4 + 0.3),
      350 + 42 * Math.sin(i * 2.4) * ((i % 4) / 4 + 0.3),
      19,
      l.tone(0.45 + (i % 3) * 0.06, 0.13, 140),
      1,
      1,
    ),
  ) +
  ellipse(114, 372, 8, 10, l.tone(0.9, 0.18, 100))

const table = (l: Light) =>
  box(20, 500, 335, 22, l.lit(0.16, 0.07, wood), 1, 1, 4) +
  box(30, 522, 315, 60, l.lit(0.02, 0.06, wood), 1, 1) +
  ellipse(187, 503, 150, 8, l.tone(0.85, 0.07, 75), l.isDark ? 0.35 : 0.15, 4)

const ropes = (l: Light) =>
  repeat(
    8,
    i =>
      line(
        `M${40 + i * 42} 0L${40 + i * 42} ${380 + (i % 3) * 26}`,
        i === 7 ? l.tone(0.92, 0.02, 85) : l.tone(0.55, 0.05, 70),
        6,
        1,
      ) + box(35 + i * 42, 340 + (i % 3) * 26, 10, 50, l.tone(0.5, 0.15, 25), 1, 0, 5),
  )

const bench = (l: Light) =>
  repeat(
    3,
    i =>
      box(-10 + i * 14, 520 + i * 44, 400 - i * 4, 14, l.lit(0.1 - i * 0.03, 0.07, wood), 1, 1) +
      box(0, 536 + i * 44, 375, 24, l.lit(-0.02 - i * 0.02, 0.06, wood), 1, 1),
  )

const queue = (l: Light) =>
  repeat(6, i => {
    const [x, y, size] = [330 - i * 34, 380 + i * 12, 0.7 + i * 0.07]
    const colour = l.tone(0.3 + (i % 3) * 0.06, 0.07, 40 + i * 70)
    return `<g transform="translate(${x} ${y}) scale(${size})">${box(-20, 20, 40, 120, colour, 1, 1, 16)}${circle(0, 4, 15, l.tone(0.6, 0.06, 50), 1, 1)}${ellipse(0, -9, 17, 6, colour)}</g>`
  })

const bear = (l: Light) => {
  const fur = l.tone(0.36, 0.06, 50)
  return (
    ellipse(292, 430, 52, 110, fur, 1, 1) +
    circle(292, 296, 40, fur, 1, 1) +
    circle(264, 264, 13, fur) +
    circle(320, 264, 13, fur) +
    ellipse(292, 310, 18, 14, l.tone(0.55, 0.06, 60)) +
    circle(292, 303, 5, l.lit(-0.12)) +
    circle(277, 290, 3.5, l.tone(0.85, 0.1, 80)) +
    circle(307, 290, 3.5, l.tone(0.85, 0.1, 80)) +
    ellipse(238, 380, 15, 40, fur, 1, 1) +
    ellipse(346, 380, 15, 40, fur, 1, 1) +
    box(230, 534, 124, 16, l.lit(0.1, 0.06, wood))
  )
}

const cage = (l: Light) =>
  l.glow(270, 390, 110, l.tone(0.85, 0.09, 75), 0.5) +
  ellipse(272, 420, 17, 26, l.tone(0.62, 0.02, 260)) +
  circle(272, 392, 12, l.tone(0.68, 0.02, 260)) +
  shape('M281 392l11 4l-9 6Z', l.tone(0.25, 0.02, 60)) +
  shape('M262 440l18 0l-6 30Z', l.tone(0.5, 0.2, 25)) +
  circle(276, 390, 2, l.lit(-0.2)) +
  repeat(9, i =>
    line(`M${232 + i * 10} 482L${232 + i * 10} 380Q${272 - (4 - i) * -2} 330 272 326`, l.tone(0.82, 0.09, 85), 2),
  ) +
  box(226, 480, 92, 12, l.tone(0.7, 0.09, 80), 1, 0, 4) +
  circle(272, 320, 7, l.tone(0.8, 0.09, 85))

const cake = (l: Light) =>
  repeat(
    3,
    i =>
      box(140 + i * 18, 452 - i * 42, 100 - i * 36, 44, l.tone(0.95, 0.02, 20), 1, 1, 6) +
      repeat(6 - i, k => circle(148 + i * 18 + k * 17, 454 - i * 42, 5, l.tone(0.8, 0.1, 10))),
  ) +
  box(182, 346, 7, 22, l.tone(0.2, 0.02, 260)) +
  shape('M191 368l12 0l-6 -24Z', l.tone(0.98, 0.01, 90)) +
  circle(185, 342, 4, l.tone(0.8, 0.06, 50)) +
  circle(197, 341, 4, l.tone(0.8, 0.06, 50)) +
  box(30, 430, 80, 70, l.tone(0.5, 0.09, 40), 1, 1, 6) +
  box(268, 440, 84, 60, l.tone(0.42, 0.07, 250), 1, 1, 6)

const stone = (l: Light, place: string) => {
  const x = /loaf/.test(place) ? 130 : 187
  return (
    l.glow(x, 420, 150, l.tone(0.95, 0.05, 85), 0.6) +
    ellipse(x, 494, 62, 13, l.tone(0.45, 0.14, 20)) +
    shape(
      `M${x - 50} 486Q${x - 58} 440 ${x - 20} 428Q${x + 24} 416 ${x + 46} 446Q${x + 60} 478 ${x + 44} 488Z`,
      l.tone(0.24, 0.02, 270),
    ) +
    ellipse(x - 6, 446, 22, 7, l.tone(0.6, 0.03, 260), 0.8, 2)
  )
}

const loaf = (l: Light) =>
  ellipse(256, 494, 54, 12, l.tone(0.45, 0.14, 20)) +
  shape('M208 488Q204 440 256 436Q308 440 304 488Z', l.tone(0.5, 0.1, 55)) +
  repeat(3, i => line(`M${230 + i * 20} 448l12 26`, l.tone(0.8, 0.07, 75), 4, 0.8))

const telephone = (l: Light) =>
  shape('M230 498l14 -44l52 0l14 44Z', l.tone(0.22, 0.02, 260)) +
  line('M228 450q42 -26 84 0', l.tone(0.26, 0.02, 260), 15) +
  circle(270, 474, 13, l.tone(0.85, 0.03, 85)) +
  circle(270, 474, 6, l.tone(0.22, 0.02, 260))

const kettle = (l: Light) =>
  ellipse(92, 472, 32, 28, l.tone(0.6, 0.13, 30)) +
  shape('M118 462l34 -22l4 10l-32 28Z', l.tone(0.6, 0.13, 30)) +
  line('M66 452q26 -40 52 0', l.tone(0.3, 0.04, 40), 6) +
  ellipse(84, 462, 9, 5, l.tone(0.9, 0.06, 60), 0.7, 1) +
  repeat(3, i => line(`M${150 + i * 7} ${430 - i * 4}q-9 -18 2 -34q9 -14 0 -28`, l.tone(0.95, 0.01, 80), 4, 0.25, 2))

const umbrella = (l: Light) =>
  line('M96 494L286 470', l.lit(-0.16), 13) +
  shape('M120 486L276 462L270 482L128 500Z', l.lit(-0.13)) +
  line('M286 470q22 -6 16 12q-6 12 -16 6', l.tone(0.55, 0.1, 50), 7) +
  repeat(5, i => circle(150 + i * 26, 504, 2.6, l.tone(0.85, 0.04, 230), 0.8))

const recorder = (l: Light) =>
  box(90, 410, 196, 92, l.tone(0.4, 0.04, 60), 1, 1, 8) +
  repeat(
    2,
    i =>
      circle(i ? 236 : 140, 448, 30, l.tone(0.82, 0.03, 85)) +
      repeat(3, k => circle((i ? 236 : 140) + 16 * Math.cos(k * 2.1), 448 + 16 * Math.sin(k * 2.1), 6.5, l.lit(-0.1))),
  ) +
  repeat(4, i => circle(140 + i * 32, 490, 4, l.tone(0.75, 0.16, i ? 85 : 25)))

const radio = (l: Light) =>
  box(60, 420, 120, 80, l.tone(0.45, 0.09, 40), 1, 1, 12) +
  circle(100, 460, 24, l.tone(0.7, 0.06, 70)) +
  box(134, 436, 34, 20, l.tone(0.92, 0.1, 85), 1, 1, 3) +
  circle(151, 476, 7, l.tone(0.85, 0.05, 80))

const microphone = (l: Light) =>
  line('M187 620L187 360', l.lit(0.12), 7) +
  box(168, 290, 38, 74, l.tone(0.78, 0.02, 250), 1, 1, 19) +
  repeat(5, i => line(`M172 ${306 + i * 10}l30 0`, l.tone(0.4, 0.02, 250), 2)) +
  ellipse(187, 622, 52, 9, l.lit(0.02))

const buckets = (l: Light) =>
  repeat(9, i => {
    const [x, y] = [10 + (i % 5) * 78 + (i > 4 ? 36 : 0), i > 4 ? 600 : 548]
    return (
      shape(`M${x} ${y}l46 0l-7 46l-32 0Z`, l.tone(0.55 + (i % 3) * 0.07, 0.09, i * 47), 1, 1) +
      ellipse(x + 23, y, 23, 6, l.tone(0.8, 0.03, 230)) +
      repeat(3, k => line(`M${x + 23} ${y - 60 - k * 110}l0 14`, l.tone(0.92, 0.03, 230), 2.4, 0.8))
    )
  })

const silverShip = (l: Light) =>
  l.glow(187, 250, 110, l.tone(0.95, 0.04, 85), 0.8) +
  line('M187 0L187 190', l.tone(0.85, 0.02, 250), 3) +
  shape('M140 262Q187 276 236 256L222 288Q187 298 152 286Z', l.tone(0.88, 0.01, 250)) +
  repeat(
    3,
    i =>
      line(`M${160 + i * 27} 262l0 ${-56 - (i % 2) * 18}`, l.tone(0.9, 0.01, 250), 3) +
      shape(`M${162 + i * 27} ${212 - (i % 2) * 16}q18 22 0 44Z`, l.tone(0.95, 0.01, 250)),
  )

const clock = (l: Light) =>
  l.glow(187, 220, 80, l.tone(0.95, 0.06, 85), 0.7) +
  circle(187, 220, 38, l.lit(-0.06)) +
  circle(187, 220, 33, l.tone(0.96, 0.03, 85)) +
  line('M187 220L187 194M187 220L172 214', l.tone(0.2, 0.02, 260), 4)

const candles = (l: Light) =>
  repeat(7, i => {
    const [x, y] = [24 + i * 54, 486 + ((i * 37) % 30)]
    return (
      l.glow(x, y - 30, 62, l.tone(0.85, 0.14, 70), 0.55) +
      box(x - 5, y - 18, 10, 46, l.tone(0.92, 0.04, 85), 1, 0, 3) +
      ellipse(x, y - 29, 4, 10, l.tone(0.97, 0.11, 85), 1, 1)
    )
  })

const lantern = (l: Light) =>
  l.glow(318, 380, 130, l.tone(0.88, 0.14, 70), 0.75) +
  box(302, 350, 32, 50, l.tone(0.94, 0.12, 80), 1, 1, 6) +
  line('M298 350l40 0M298 400l40 0M302 350q16 -30 32 0', l.lit(-0.12), 5)

const lamp = (l: Light) =>
  l.glow(187, 130, 250, l.tone(0.9, 0.1, 75), 0.6) +
  line('M187 0L187 90', l.lit(-0.1), 4) +
  shape('M146 128Q150 88 187 86Q224 88 228 128Z', l.tone(0.5, 0.12, 150), 1, 1) +
  ellipse(187, 129, 38, 7, l.tone(0.97, 0.08, 85), 1, 1)
