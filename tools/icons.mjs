// Draws the icons that users can choose for the app, into public/icons: `node tools/icons.mjs` or `node tools/icons.mjs Aurora`.
// Each is a ground, the mark on it, and what lies above. `mark` takes a fill and what else its shape has.
import { mkdirSync, writeFileSync } from 'node:fs'
import sharp from 'sharp'

/**
 * The side of the square canvas, for the `viewBox`, the pixels of the result and the area over
 * which figures are scattered. The paths below are drawn by hand for 512 units and `all` repeats
 * the number as text, so this can't change alone: with 1024, the grounds would cover only a
 * quarter of the picture.
 */
const size = 512

/** The shape of the mark, in whatever colour the group around it has. */
const shape = `<circle cx="248" cy="246" r="109" fill="none" stroke-width="58" />
  <path stroke-width="20" stroke-linejoin="round" d="M375 246c0 52 5 102 23 148-52-1-98-21-150-21l69-57Z" />`

/**
 * @param {string} fill
 * @param {string} [more]
 */
const mark = (fill, more = '') => `<g fill="${fill}" stroke="${fill}" ${more}>${shape}</g>`
/** The mark as a window on something. @param {string} content */
const within = content => `<g mask="url(#mark)">${content}</g>`
/**
 * The whole canvas, as a rectangle without `x` and `y` starts at 0, 0. It also counts for a
 * `ground` with the fill `none`: the noise filters make their own pixels and need the rectangle
 * only for its box, because their region is given in percent of it.
 */
const all = 'width="512" height="512"'
/** @param {string} fill @param {string} [more] */
const ground = (fill, more = '') => `<rect ${all} fill="${fill}" ${more} />`

/** @param {string} id @param {string[]} colours @param {string} [more] */
const linear = (id, colours, more = 'x1="0" y1="0" x2="1" y2="1"') =>
  `<linearGradient id="${id}" ${more}>${stops(colours)}</linearGradient>`
/** @param {string} id @param {string[]} colours @param {string} [more] */
const radial = (id, colours, more = 'cx=".5" cy=".4" r=".75"') =>
  `<radialGradient id="${id}" ${more}>${stops(colours)}</radialGradient>`
/** Colours at equal distances, or each with its place: "#fff 30%". @param {string[]} colours */
const stops = colours =>
  colours
    .map((colour, i) => colour.split(' ').concat(`${(100 * i) / (colours.length - 1)}%`))
    .map(([colour, offset]) => `<stop offset="${offset}" stop-color="${colour}" />`)
    .join('')

/** @param {number} deviation */
const blur = deviation => `filter="url(#blur${deviation})"`
/**
 * `blur` only writes a reference such as `url(#blur10)`, so every deviation passed to it must be
 * in this list. The region reaches half of the shape's box beyond each side, since a blur spreads
 * outwards and would otherwise be cut off in a straight line. The glow with radius 92 in
 * Halloween2, for example, gets 92 units of room on each side for a deviation of 24, where the
 * usual 10% would leave about 18.
 */
const blurs = [4, 10, 24, 48]
  .map(
    n =>
      `<filter id="blur${n}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${n}" /></filter>`,
  )
  .join('')

/** Light from above on a shape that is round at its edges. @param {string} id @param {number} round @param {number} shine */
const relief = (id, round, shine, exponent = 24) => `<filter id="${id}" x="-20%" y="-20%" width="140%" height="140%">
  <feGaussianBlur in="SourceAlpha" stdDeviation="${round}" result="height" />
  <feSpecularLighting in="height" surfaceScale="${round * 1.4}" specularConstant="${shine}" specularExponent="${exponent}" lighting-color="#fff" result="light"><feDistantLight azimuth="235" elevation="48" /></feSpecularLighting>
  <feComposite in="light" in2="SourceAlpha" operator="in" result="lit" />
  <feDiffuseLighting in="height" surfaceScale="${round * 0.9}" diffuseConstant="1.15" lighting-color="#fff" result="shade"><feDistantLight azimuth="235" elevation="55" /></feDiffuseLighting>
  <feComposite in="SourceGraphic" in2="shade" operator="arithmetic" k1="1" result="shaded" />
  <feComposite in="shaded" in2="SourceAlpha" operator="in" result="body" />
  <feMerge><feMergeNode in="body" /><feMergeNode in="lit" /></feMerge></filter>`

/** Clouds, grain or grit. `matrix` makes colours of its noise. @param {string} id @param {string} frequency @param {string} matrix */
const noise = (
  id,
  frequency,
  matrix,
  octaves = 4,
  seed = 3,
) => `<filter id="${id}" x="0" y="0" width="100%" height="100%">
  <feTurbulence type="fractalNoise" baseFrequency="${frequency}" numOctaves="${octaves}" seed="${seed}" />
  <feColorMatrix values="${matrix}" /></filter>`

/** The same numbers each time. @param {number} seed */
function dice(seed) {
  // Every call of `dice` has a state of its own, so one sequence can't disturb another. The seed
  // must be a whole number from 1 to 2147483646: with 0, every product and so every result would
  // be 0. The icons use seeds from 3 to 43.
  let state = seed
  // Each call moves the sequence on by one step, so what a caller gets depends on how many numbers
  // were taken before, and in which order.
  return () => {
    // The product stays below 2 ** 53, so it is exact and the sequence is the same on every
    // machine. The modulus is a prime number, so a state that isn't 0 never becomes 0. With seed 5
    // the states are 84035, 1412376245 and 1670799424: the first two products are smaller than the
    // modulus and remain as they are, and the third is reduced.
    state = (state * 16807) % 2147483647
    // More than 0 and less than 1, as the state lies between 1 and the modulus less 1. Seed 5
    // gives about 0.00004, 0.658 and 0.778. The first number after a small seed is always tiny.
    return state / 2147483647
  }
}

/** @param {number} count @param {number} seed @param {(x: number, y: number, r: number) => string} draw */
function scattered(count, seed, draw) {
  // A fresh sequence for each group of figures. An icon therefore looks the same whether it is
  // made alone or after others, and a change to one group leaves the other groups where they are.
  const next = dice(seed)
  // Each figure takes three numbers, and arguments are evaluated from left to right: first x, then
  // y, then r. Another order, or a fourth number, would move nearly all figures, whereas a higher
  // count keeps the present ones and adds more behind them. The places are scaled to the canvas,
  // but r stays between 0 and 1, so that `draw` can decide how sizes are spread: Foam's `8 + 44 *
  // r * r` gives radii from 8 to 52, and 19 for an r of 0.5.
  return Array.from({ length: count }, () => draw(next() * size, next() * size, next())).join('')
}
/**
 * The fourth power keeps most stars small: an r of 0.5 gives a radius of about 0.74 and 0.9 gives
 * about 2.04, within limits of 0.6 and 2.8. The opacity grows with the same r, so larger stars are
 * also brighter. Aurora's first star, from seed 5, has its centre at about 0.02, 336.7, a radius
 * of 1.41 and an opacity of 0.86. Starlit lays two groups over each other and needs different
 * seeds for them, or the stars of the second would cover those of the first.
 */
const stars = (seed = 7, count = 70, colour = '#fff') =>
  scattered(
    count,
    seed,
    (x, y, r) =>
      `<circle cx="${x}" cy="${y}" r="${0.6 + 2.2 * r ** 4}" fill="${colour}" opacity="${0.35 + 0.65 * r}" />`,
  )
/** A star with four rays. @param {number} x @param {number} y @param {number} r */
const sparkle = (x, y, r, colour = '#fff') =>
  `<path fill="${colour}" d="M${x} ${y - r}q${r * 0.12} ${r * 0.88} ${r} ${r}q${-r * 0.88} ${r * 0.12} ${-r} ${r}q${-r * 0.12} ${-r * 0.88} ${-r} ${-r}q${r * 0.88} ${-r * 0.12} ${r} ${-r}Z" />`
/** @param {number} x @param {number} y @param {number} r */
const bubble = (x, y, r, opacity = 0.5) =>
  `<g opacity="${opacity}"><circle cx="${x}" cy="${y}" r="${r}" fill="#fff" fill-opacity=".22" stroke="#fff" stroke-width="${1 + r / 14}" /><circle cx="${x - r * 0.35}" cy="${y - r * 0.38}" r="${r * 0.18}" fill="#fff" /></g>`
/** @param {number} x @param {number} y @param {number} s */
const bat = (x, y, s, colour = '#1a0b2b') =>
  `<path fill="${colour}" transform="translate(${x} ${y}) scale(${s})" d="M0-6 4-14 7-5C20-16 36-16 50-6 40-6 36 0 34 8 28 2 22 2 17 10 12 6 6 8 0 20-6 8-12 6-17 10-22 2-28 2-34 8-36 0-40-6-50-6-36-16-20-16-7-5L-4-14Z" />`
/**
 * Has to stand before the mark in an icon, because SVG paints later elements over earlier ones. It
 * lies 12 units lower, so that it shows beneath the mark. The opacity belongs to the group as a
 * whole, so the place where the ring and the tail overlap doesn't get darker.
 */
const shadow = mark('#000', `opacity=".28" transform="translate(0 12)" ${blur(10)}`)

/** @type {Record<string, string>} */
const icons = {
  Default: linear('a', ['#8787ff', '#4b3df0']) + ground('url(#a)') + mark('#fff'),
  Purple:
    radial('a', ['#d58bff', '#8b2be2', '#4a0f8f']) +
    ground('url(#a)') +
    shadow +
    linear('b', ['#fff', '#ecd2ff'], 'x1="0" y1="0" x2="0" y2="1"') +
    within(ground('url(#b)')),
  Aurora:
    linear('a', ['#050b24', '#0b1f45 60%', '#123a57'], 'x1="0" y1="0" x2="0" y2="1"') +
    ground('url(#a)') +
    stars(5, 60) +
    `<g ${blur(24)} fill="none" stroke-width="74" stroke-linecap="round"><path stroke="#25f5a3" opacity=".85" d="M-40 250C90 120 190 300 320 170S480 110 560 60" /><path stroke="#19c6d8" opacity=".6" d="M-40 330C110 230 210 380 350 250S500 200 560 150" /><path stroke="#9b5cff" opacity=".75" d="M-40 150C90 50 210 190 330 80S480 30 560-20" /></g>` +
    shadow +
    mark('#fff'),
  Mint:
    linear('a', ['#d4fbe9', '#5fdcb0']) +
    ground('url(#a)') +
    `<circle cx="430" cy="70" r="190" fill="#fff" opacity=".25" ${blur(24)} />` +
    mark('#0f6b52'),
  Ceramic:
    radial('a', ['#ffffff', '#f1f3f7', '#ccd3e0'], 'cx=".35" cy=".25" r="1"') +
    relief('glaze', 9, 0.85, 40) +
    ground('url(#a)') +
    shadow +
    `<g filter="url(#glaze)">${mark('#2450c8')}</g><g fill="none" stroke="#2450c8" opacity=".55"><circle cx="256" cy="256" r="226" stroke-width="5" /><circle cx="256" cy="256" r="238" stroke-width="2" /></g>`,
  Ebony:
    linear('a', ['#3a3a40', '#17171a 45%', '#060607']) +
    relief('gloss', 7, 1, 30) +
    ground('url(#a)') +
    `<g filter="url(#gloss)">${mark('#34343c')}</g>`,
  'Quorvel-Y2k':
    linear('a', ['#ff8fd8', '#b9a2ff', '#7fe3ff']) +
    linear(
      'b',
      ['#fff', '#b8c6e6 30%', '#6d7db0 48%', '#f4f7ff 54%', '#9fb0da 80%', '#fff'],
      'x1="0" y1="0" x2=".25" y2="1"',
    ) +
    relief('chrome', 6, 0.7, 30) +
    ground('url(#a)') +
    `<g fill="none" stroke="#fff" stroke-width="3" opacity=".5"><ellipse cx="256" cy="256" rx="250" ry="96" transform="rotate(-28 256 256)" /></g>` +
    shadow +
    `<g filter="url(#chrome)">${within(ground('url(#b)'))}</g>` +
    sparkle(412, 104, 52) +
    sparkle(96, 402, 38) +
    sparkle(452, 178, 18),
  Foam:
    linear('a', ['#bfeaff', '#5cb8ea', '#1d7fc4'], 'x1="0" y1="0" x2="0" y2="1"') +
    relief('wet', 9, 0.6, 30) +
    ground('url(#a)') +
    scattered(38, 11, (x, y, r) => bubble(x, y, 8 + 44 * r * r, 0.6)) +
    shadow +
    `<g filter="url(#wet)">${mark('#fff')}</g>` +
    bubble(352, 344, 34, 0.95) +
    bubble(150, 150, 22, 0.95) +
    bubble(394, 300, 14, 0.95),
  Halloween:
    radial('a', ['#ffb43d', '#f2740d', '#a63c00']) +
    ground('url(#a)') +
    bat(400, 92, 1.1) +
    bat(92, 428, 0.8) +
    mark('#1f0d05') +
    `<g fill="#ffd84a"><path d="M196 222l34-6-12 34Z" /><path d="M300 222l-34-6 12 34Z" /><path d="M192 268q56 40 112 0l-12 24-16-8-10 16-18-10-18 10-10-16-16 8Z" /></g>`,
  Halloween2:
    linear('a', ['#2a1458', '#5b2a93 60%', '#b04a7d'], 'x1="0" y1="0" x2="0" y2="1"') +
    ground('url(#a)') +
    stars(9, 46) +
    `<circle cx="404" cy="104" r="62" fill="#ffe9a8" /><circle cx="404" cy="104" r="92" fill="#ffe9a8" opacity=".25" ${blur(24)} />` +
    bat(380, 120, 0.7, '#2a1458') +
    mark('#fff') +
    `<circle cx="248" cy="246" r="90" fill="#fff" /><g fill="#2a1458"><ellipse cx="212" cy="232" rx="16" ry="24" /><ellipse cx="284" cy="232" rx="16" ry="24" /><ellipse cx="248" cy="286" rx="13" ry="17" /></g>`,
  Halloween3:
    radial('a', ['#2c3b2a', '#10160f']) +
    ground('url(#a)') +
    `<g fill="none" stroke="#e9ffe0" stroke-width="2.5" opacity=".5">${[0, 15, 32, 50, 70, 90].map(a => `<path d="M512 0L${512 - 620 * Math.cos((a * Math.PI) / 180)} ${620 * Math.sin((a * Math.PI) / 180)}" />`).join('')}${[70, 130, 195, 265].map(r => `<path d="M${512 - r} 0q${r * 0.13} ${r * 0.22} ${r * 0.034} ${r * 0.26}q${r * 0.18} ${r * 0.1} ${r * 0.118} ${r * 0.27}q${r * 0.2} ${r * 0.04} ${r * 0.205} ${r * 0.236}q${r * 0.19}-${r * 0.04} ${r * 0.3} ${r * 0.174}q${r * 0.16}-${r * 0.08} ${r * 0.343} ${r * 0.06}" />`).join('')}</g>` +
    mark('#86ff3f') +
    `<g stroke="#86ff3f" stroke-linecap="round" fill="none">${[
      [150, 320, 64, 22],
      [196, 366, 74, 18],
      [300, 368, 46, 16],
      [340, 378, 60, 14],
    ]
      .map(([x, y, l, w]) => `<path stroke-width="${w}" d="M${x} ${y}v${l}" />`)
      .join('')}</g><circle cx="248" cy="246" r="46" fill="#fff" /><circle cx="258" cy="250" r="22" fill="#10160f" />`,
  Vaporwave:
    linear('a', ['#2b0f54', '#ab1f94 48%', '#ff6f91 62%', '#1a0b3a 62%', '#1a0b3a'], 'x1="0" y1="0" x2="0" y2="1"') +
    linear('b', ['#ffe27a', '#ff4f9a'], 'x1="0" y1="0" x2="0" y2="1"') +
    ground('url(#a)') +
    `<clipPath id="c"><path d="M0 0h512v196H0zM0 206h512v22H0zM0 240h512v18H0zM0 272h512v14H0zM0 300h512v17H0z" /></clipPath><circle cx="256" cy="206" r="166" fill="url(#b)" clip-path="url(#c)" />` +
    `<g stroke="#ff6fe0" stroke-width="3" opacity=".85">${[318, 334, 358, 394, 446].map(y => `<path d="M0 ${y}h512" />`).join('')}${[-9, -6, -4, -2.5, -1.2, 0, 1.2, 2.5, 4, 6, 9].map(x => `<path d="M${256 + x * 34} 318L${256 + x * 130} 512" />`).join('')}</g>` +
    shadow +
    linear('d', ['#ffffff', '#8ff5ff'], 'x1="0" y1="0" x2="0" y2="1"') +
    within(ground('url(#d)')),
  Swelling:
    linear('a', ['#ffd9ec', '#d9c4ff', '#b9d8ff']) +
    relief('puff', 22, 0.9, 18) +
    ground('url(#a)') +
    shadow +
    `<g filter="url(#puff)">${mark('#ff8fc4', 'stroke-linejoin="round"')}</g>`,
  Wood:
    noise('grain', '.006 .09', '0 0 0 0 .42  0 0 0 0 .22  0 0 0 0 .1  1.9 0 0 0 -.62', 5) +
    linear('a', ['#d79a5e', '#b87338']) +
    linear('b', ['#f7dcae', '#e8bd83']) +
    ground('url(#a)') +
    ground('none', 'filter="url(#grain)"') +
    mark('#3a1c08', `transform="translate(-4 -6)" opacity=".6" ${blur(4)}`) +
    within(ground('url(#b)') + ground('none', 'filter="url(#grain)" opacity=".45"')),
  Circuit:
    radial('a', ['#0c5a47', '#06281f']) +
    ground('url(#a)') +
    `<g fill="none" stroke="#36d59a" stroke-width="5" opacity=".75"><path d="M0 70h120l50 50M60 0v100l44 44M512 96H390l-56 56M440 0v60l-90 90M0 430h90l60-60M512 420H420l-46-46M200 512v-80M300 512v-90M0 260h80M512 250H410M250 0v70" /></g><g fill="#06281f" stroke="#36d59a" stroke-width="5">${[
      [120, 70],
      [60, 100],
      [390, 96],
      [440, 60],
      [90, 430],
      [420, 420],
      [200, 440],
      [300, 430],
      [60, 260],
      [430, 250],
      [250, 60],
    ]
      .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="9" />`)
      .join('')}</g>` +
    shadow +
    linear('b', ['#fff0b0', '#e3ac3c']) +
    within(ground('url(#b)')),
  Deep:
    radial('a', ['#2fb4d8', '#0a4f8f 45%', '#03133a'], 'cx=".5" cy="0" r="1.05"') +
    ground('url(#a)') +
    `<g fill="#fff" opacity=".13" ${blur(10)}><path d="M150-20h50L60 420h-90Z" /><path d="M250-20h40l-20 480h-100Z" /><path d="M330-20h40l110 440h-90Z" /></g>` +
    [
      [96, 360, 16],
      [120, 300, 9],
      [84, 250, 6],
      [418, 190, 12],
      [436, 140, 7],
      [400, 110, 5],
    ]
      .map(([x, y, r]) => bubble(Number(x), Number(y), Number(r), 0.9))
      .join('') +
    linear('b', ['#ffffff', '#69d6f2'], 'x1="0" y1="0" x2="0" y2="1"') +
    within(ground('url(#b)')),
  Graffiti:
    noise('grit', '.7', '0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  .9 0 0 0 -.34', 3) +
    ground('#b9b4ac') +
    `<g stroke="#8f8a82" stroke-width="5">${[0, 1, 2, 3, 4].map(i => `<path d="M0 ${100 * i + 56}h512" />`).join('')}${[0, 1, 2, 3, 4, 5].map(i => [0, 1, 2].map(j => `<path d="M${170 * j + (i % 2 ? 60 : 140)} ${100 * i - 44}v100" />`).join('')).join('')}</g>` +
    ground('none', 'filter="url(#grit)"') +
    mark('#ffe500', `opacity=".9" transform="translate(-16 12)" ${blur(4)}`) +
    mark('#ff2e88') +
    `<g stroke="#ff2e88" stroke-linecap="round"><path stroke-width="13" d="M170 350v92" /><path stroke-width="10" d="M222 374v50" /><path stroke-width="9" d="M370 390v74" /></g>` +
    scattered(
      46,
      31,
      (x, y, r) => `<circle cx="${100 + x * 0.6}" cy="${90 + y * 0.6}" r="${1 + 4 * r ** 3}" fill="#ff2e88" />`,
    ) +
    `<path d="M166 196q26-54 82-58" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" />`,
  Ice:
    linear('a', ['#d9f5ff', '#66bdec', '#1c72b8']) +
    relief('frost', 5, 1, 22) +
    ground('url(#a)') +
    `<g fill="#fff"><path opacity=".4" d="M0 0h210L90 190Z" /><path opacity=".22" d="M210 0h302L340 150Z" /><path opacity=".3" d="M0 512l130-180 120 180Z" /><path opacity=".18" d="M512 512V270L360 420Z" /><path opacity=".16" d="M90 190l250-40 20 270-230-88Z" /></g>` +
    shadow +
    `<g filter="url(#frost)">${mark('#fff')}</g>` +
    sparkle(420, 96, 30) +
    sparkle(84, 420, 22),
  'Liquid Metal':
    radial('a', ['#4a4e5c', '#15171d']) +
    linear(
      'b',
      ['#fdfdff', '#8d93a5 22%', '#343846 40%', '#e9ecf6 52%', '#7d8396 70%', '#fff 88%', '#9aa0b3'],
      'x1=".1" y1="0" x2=".35" y2="1"',
    ) +
    relief('chrome', 13, 1, 34) +
    ground('url(#a)') +
    shadow +
    `<g filter="url(#chrome)">${within(ground('url(#b)'))}</g>`,
  Lume:
    radial('a', ['#12201b', '#050807']) +
    ground('url(#a)') +
    mark('#3dffb0', `opacity=".55" ${blur(24)}`) +
    mark('#3dffb0', `opacity=".6" ${blur(10)}`) +
    mark('#c9ffe8'),
  Nebula:
    noise('cloud', '.007 .009', '1.9 0 0 0 -.72  0 .6 0 0 -.2  0 0 2 0 -.55  0 0 0 0 1', 5, 12) +
    ground('#170a3a') +
    ground('none', 'filter="url(#cloud)" opacity=".5"') +
    `<circle cx="330" cy="170" r="120" fill="#ff9be8" opacity=".35" ${blur(48)} />` +
    stars(17, 90) +
    shadow +
    mark('#fff'),
  Starlit:
    linear('a', ['#070c2c', '#1c2a6e 70%', '#4a4fae'], 'x1="0" y1="0" x2="0" y2="1"') +
    ground('url(#a)') +
    stars(3, 130) +
    mark('#5b6bd6', 'opacity=".55"') +
    `<g mask="url(#mark)">${stars(41, 420, '#dfe5ff')}${stars(43, 300, '#fff3c4')}</g>` +
    `<circle cx="248" cy="246" r="138" fill="none" stroke="#cdd6ff" stroke-width="3" opacity=".8" /><circle cx="248" cy="246" r="80" fill="none" stroke="#cdd6ff" stroke-width="3" opacity=".8" />` +
    sparkle(398, 394, 34, '#fff3c4') +
    sparkle(396, 96, 24),
  Arrow1:
    ground('#f4f4f8') +
    mark('#6161ff') +
    `<path fill="#151515" stroke="#f4f4f8" stroke-width="16" stroke-linejoin="round" d="M238 214l176 72-74 30-30 74Z" />`,
  Arrow2:
    linear('a', ['#241a5e', '#0a0a18']) +
    ground('url(#a)') +
    `<g fill="none" stroke="#ff5fd2" stroke-width="18"><circle cx="248" cy="246" r="118" ${blur(10)} /><circle cx="248" cy="246" r="118" /></g><g fill="none" stroke="#58f0ff" stroke-width="18" stroke-linejoin="round"><path ${blur(10)} d="M238 214l176 72-74 30-30 74Z" /><path fill="#0f0c26" d="M238 214l176 72-74 30-30 74Z" /></g>`,
  Stellar:
    radial('a', ['#5a3f12', '#1c1206 60%', '#0a0603']) +
    linear('b', ['#fff6d0', '#ffc966 50%', '#b87a1e']) +
    relief('gold', 8, 0.8, 26) +
    ground('url(#a)') +
    `<g fill="#ffc966" opacity=".35">${Array.from({ length: 24 }, (_, i) => `<path transform="rotate(${i * 15} 248 246)" d="M246 246L241-60h14Z" />`).join('')}</g>` +
    stars(29, 60, '#ffe7b0') +
    `<g filter="url(#gold)">${within(ground('url(#b)'))}</g>` +
    sparkle(248, 246, 62, '#fff6d0'),
}

/**
 * `INTO` sends the pictures elsewhere, for instance to compare them with the present ones. Only a
 * variable that isn't set leads to the default, which is relative to the working directory, so the
 * script is to be run from the project's root.
 */
const folder = process.env.INTO ?? 'public/icons'
// Also creates missing parent folders, and accepts a folder that is already there.
mkdirSync(folder, { recursive: true })
// The first two arguments are Node and this script, so more than two means that names were given.
// They must equal the keys above, including capitals and spaces: `Liquid Metal` needs quotes in a
// shell. The icons are made one at a time, and a failure ends the script but leaves those already
// written.
for (const name of process.argv.length > 2 ? process.argv.slice(2) : Object.keys(icons)) {
  // What `within` and Starlit refer to as `url(#mark)`. In a mask, white lets the content through
  // and empty places hide it, so the mark has to be white here whatever colours the icon has. The
  // middle of the ring is empty too, and the ground stays visible there.
  const mask = `<mask id="mark">${mark('#fff')}</mask>`
  // Only what icons share is put into `defs`. Their own gradients and filters stand among the
  // shapes, which works because they paint nothing themselves and are found by id. Every icon is a
  // document of its own, so ids may return with other values: `chrome` is rounded by 6 in one icon
  // and by 13 in Liquid Metal. Within one icon they must be unique, and `mark` and the names of
  // the blurs are taken.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 ${size} ${size}"><defs>${blurs}${mask}</defs>${icons[name]}</svg>`
  // The SVG is passed as a buffer because sharp would take a string for the path of a file. The
  // result has the 512 by 512 pixels that the SVG states. An effort of 6 is the highest for WebP:
  // it costs time here for the sake of a smaller file.
  const picture = await sharp(Buffer.from(svg)).webp({ quality: 82, effort: 6 }).toBuffer()
  // `Liquid Metal` becomes `Liquid-Metal.webp`, so whoever derives a path from a key has to
  // replace the spaces in the same way. Two keys that differ only in a space and a hyphen would
  // share one file. An existing picture is replaced only once the new one has been rendered in
  // full.
  writeFileSync(`${folder}/${name.replaceAll(' ', '-')}.webp`, picture)
}
