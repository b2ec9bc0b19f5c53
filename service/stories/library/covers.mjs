// What is painted on the covers of the stories, 375 by 812. The cast stands before it.

/** @param {number} count @param {(i: number) => string} paint */
const repeat = (count, paint) => Array.from({ length: count }, (_, i) => paint(i)).join('')
/** Looks like chance, and is the same each time. @param {number} i */
const some = i => Math.abs(Math.sin(i * 127.1 + 3) * 43758.5453) % 1
/** @param {string[]} colours */
const sky = (...colours) =>
  `<linearGradient id="sky" x2="0" y2="1">${colours.map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`).join('')}</linearGradient><rect width="375" height="812" fill="url(#sky)"/>`
/** @param {number} x @param {number} y @param {number} r @param {string} colour */
const glow = (x, y, r, colour, strength = 0.8) =>
  `<radialGradient id="g${x}-${y}"><stop stop-color="${colour}" stop-opacity="${strength}"/><stop offset="0.4" stop-color="${colour}" stop-opacity="${strength * 0.4}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient><circle cx="${x}" cy="${y}" r="${r}" fill="url(#g${x}-${y})"/>`
/** @param {string} path @param {string} colour */
const shape = (path, colour, more = '') => `<path d="${path}" fill="${colour}" ${more}/>`
/** @param {string} path @param {string} colour */
const line = (path, colour, width = 2, more = '') =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ${more}/>`
/** @param {number} x @param {number} y @param {number} w @param {number} h @param {string} colour */
const box = (x, y, w, h, colour, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${colour}" ${more}/>`
const soft = 'filter="url(#soft)"'
const softer = 'filter="url(#softer)"'
/** @param {number} count @param {number} bottom */
const stars = (count, bottom) =>
  repeat(
    count,
    i =>
      `<circle cx="${some(i) * 375}" cy="${some(i + 500) * bottom}" r="${0.5 + some(i + 90) * 1.2}" fill="#fff" opacity="${0.3 + some(i + 7) * 0.6}"/>`,
  )
/** @param {number} count @param {string} colour */
const rain = (count, colour, slant = -6) =>
  repeat(count, i => {
    const [x, y] = [some(i) * 400, some(i + 300) * 812]
    return line(`M${x} ${y}l${slant} ${24 + some(i + 40) * 22}`, colour, 1.2, 'opacity="0.35"')
  })

/**
 * What stands on each cover, behind two of the cast, and the scenery of the cast's own pictures.
 * @type {Record<string, { scene: string, people: [string, string], paint: string }>}
 */
export const covers = {
  ferry: {
    scene: 'sea',
    people: ['Ada', 'Tom'],
    paint:
      sky('#16263a', '#3d5a70', '#8aa5ad', '#2c4555', '#0d1720') +
      glow(188, 170, 190, '#ffe2a8', 0.5) +
      box(0, 268, 375, 544, '#21384a') +
      shape('M40 250L335 250L312 300Q188 322 62 300Z', '#16202b') +
      box(80, 212, 210, 38, '#dfe3dc') +
      box(110, 176, 140, 36, '#c9d0cb') +
      box(196, 116, 34, 62, '#d9a12f') +
      box(196, 126, 34, 9, '#16202b') +
      repeat(8, i => box(92 + i * 25, 224, 13, 13, '#ffcf6b', 'rx="2"')) +
      repeat(5, i => box(120 + i * 26, 187, 14, 13, '#ffdf8f', 'rx="2"')) +
      glow(64, 205, 50, '#ffd98a') +
      line('M64 250L64 205', '#16202b', 3) +
      repeat(
        5,
        i =>
          `<ellipse cx="${60 + i * 75}" cy="${302 + (i % 2) * 26}" rx="150" ry="22" fill="#c4d4d6" opacity="0.38" ${softer}/>`,
      ),
  },
  balloon: {
    scene: 'dusk',
    people: ['Yann', 'Odile'],
    paint:
      sky('#0b1030', '#1d2a5c', '#4a4a7c', '#171c3d', '#080a18') +
      stars(110, 330) +
      glow(190, 130, 210, '#ffb45c', 0.75) +
      shape(
        'M190 18C268 18 296 82 284 132C274 176 226 208 214 232L166 232C154 208 106 176 96 132C84 82 112 18 190 18Z',
        '#e3a24a',
      ) +
      shape(
        'M190 18C216 40 226 84 220 132C216 176 202 208 200 232L180 232C178 208 164 176 160 132C154 84 164 40 190 18Z',
        '#f6cd83',
      ) +
      line('M96 132Q190 168 284 132M106 82Q190 112 274 82', '#a8652a', 2, 'opacity="0.7"') +
      line('M166 232L172 262M214 232L208 262M190 232L190 262', '#2a1d16', 2) +
      box(170, 262, 40, 26, '#5a3a22', 'rx="4"') +
      shape(
        'M0 372L34 372L34 346L60 346L60 366L92 366L92 330L98 318L104 330L104 366L150 366L150 350L186 350L186 372L240 372L240 340L268 340L268 360L312 360L312 344L342 344L342 368L375 368L375 812L0 812Z',
        '#0a0d20',
      ) +
      rain(0, '#fff'),
  },
  table: {
    scene: 'cafe',
    people: ['Noa', 'Levi'],
    paint:
      sky('#2a1512', '#5a2c1e', '#7d452a', '#3a1c16', '#140a08') +
      box(62, 40, 250, 250, '#16243c', 'rx="10"') +
      repeat(
        70,
        i =>
          `<circle cx="${70 + some(i) * 234}" cy="${46 + some(i + 60) * 236}" r="${1 + some(i + 9) * 2.2}" fill="#eef4ff" opacity="0.8"/>`,
      ) +
      glow(120, 150, 70, '#ffd9a0', 0.7) +
      line('M187 40L187 290M62 165L312 165', '#8a5432', 7) +
      box(54, 32, 266, 12, '#8a5432', 'rx="4"') +
      box(46, 286, 282, 14, '#9c6038', 'rx="4"') +
      glow(187, 262, 150, '#ffb861', 0.85) +
      box(181, 236, 12, 52, '#f6ead2', 'rx="3"') +
      shape('M187 204C198 218 198 232 187 234C176 232 176 218 187 204Z', '#ffe7a3'),
  },
  taster: {
    scene: 'palace',
    people: ['Emeric', 'Berta'],
    paint:
      sky('#241a4a', '#4a3a86', '#a07ab8', '#3a2c5e', '#130d26') +
      glow(187, 150, 200, '#ffe0b0', 0.6) +
      repeat(
        3,
        i =>
          `<circle cx="${[70, 187, 310][i]}" cy="${[210, 120, 196][i]}" r="${[44, 82, 50][i]}" fill="#f4ead6" stroke="#c79a4a" stroke-width="9"/>`,
      ) +
      line('M187 120L187 62M187 120L226 140', '#3a2c5e', 6) +
      line('M70 210L70 180M70 210L92 216M310 196L310 164M310 196L288 206', '#3a2c5e', 4) +
      repeat(12, i =>
        line(
          `M${187 + 66 * Math.sin((i * Math.PI) / 6)} ${120 - 66 * Math.cos((i * Math.PI) / 6)}L${187 + 74 * Math.sin((i * Math.PI) / 6)} ${120 - 74 * Math.cos((i * Math.PI) / 6)}`,
          '#3a2c5e',
          4,
        ),
      ) +
      shape('M140 30L152 4L168 22L187 -4L206 22L222 4L234 30L228 42L146 42Z', '#e3b04b'),
  },
  thessaly: {
    scene: 'space',
    people: ['Ines', 'Wick'],
    paint:
      sky('#05060f', '#0e1230', '#1c1b45', '#0b0c20', '#04050b') +
      stars(160, 560) +
      `<circle cx="296" cy="92" r="74" fill="#c98a5e"/>` +
      repeat(
        5,
        i =>
          `<ellipse cx="296" cy="${48 + i * 22}" rx="${[58, 72, 74, 72, 58][i]}" ry="6" fill="${i % 2 ? '#e8bf94' : '#a8623f'}" opacity="0.7" clip-path="circle(74px at 296px 92px)"/>`,
      ) +
      glow(60, 230, 130, '#ffdf9a', 0.6) +
      `<g transform="rotate(-9 187 220)">${repeat(4, i => box(-40 + i * 112, 186, 104, 62, i === 0 ? '#b8443a' : '#a33c34', 'rx="10"') + box(-40 + i * 112, 232, 104, 6, '#e9c46a') + repeat(4, k => box(-30 + i * 112 + k * 24, 200, 16, 20, '#ffe3a1', 'rx="4"')))}</g>`,
  },
  house: {
    scene: 'rosewindow',
    people: ['Pell', 'Jonas'],
    paint:
      sky('#0a1418', '#1b3236', '#3f5c50', '#12211f', '#060c0c') +
      glow(250, 70, 120, '#e8f0d0', 0.45) +
      `<circle cx="250" cy="70" r="26" fill="#eef2da" opacity="0.9"/>` +
      shape('M96 330L88 170L70 168L150 84L168 100L166 62L190 60L194 124L268 164L252 168L262 330Z', '#0b1213') +
      shape('M262 330L266 210L258 208L302 170L338 206L328 210L330 330Z', '#0e1718') +
      repeat(7, i =>
        box(
          [112, 158, 206, 114, 206, 282, 160][i] ?? 0,
          [186, 182, 188, 248, 246, 224, 118][i] ?? 0,
          24,
          30,
          '#ffcd6e',
          `rx="2" transform="rotate(${(i % 3) - 1.5} 170 200)"`,
        ),
      ) +
      glow(170, 268, 90, '#ffcd6e', 0.6) +
      box(158, 262, 26, 68, '#ffe2a0', 'rx="3"') +
      line('M20 330C30 250 16 210 36 150M36 220L8 190M30 250L60 214', '#070c0c', 7) +
      rain(60, '#b8d0cc'),
  },
  dragon: {
    scene: 'forge',
    people: ['Grimald', 'Hilde'],
    paint:
      sky('#1c0e10', '#4a1d16', '#a8552a', '#5a2a18', '#160a08') +
      glow(187, 250, 230, '#ffc14a', 0.8) +
      shape('M0 0L375 0L375 330C350 260 360 150 300 92C250 48 130 46 82 96C24 150 30 260 0 330Z', '#170b0c') +
      repeat(
        90,
        i =>
          `<circle cx="${20 + some(i) * 335}" cy="${286 + some(i + 70) * 70 - 60 * Math.sin(some(i) * Math.PI)}" r="${5 + some(i + 20) * 8}" fill="${['#ffd15c', '#f0a92e', '#ffe48f'][i % 3]}" stroke="#a8641a" stroke-width="1.5"/>`,
      ),
  },
  ambry: {
    scene: 'library',
    people: ['Hobbs', 'Cordelia'],
    paint:
      sky('#1a2a22', '#2e4a38', '#3a5a44', '#1c2e24', '#0b130f') +
      glow(187, 60, 190, '#ffd795', 0.7) +
      line('M187 0L187 34', '#c79a4a', 4) +
      repeat(
        5,
        i =>
          line(`M187 40Q${90 + i * 48} 92 ${80 + i * 54} 62`, '#c79a4a', 4) +
          box(76 + i * 54, 42, 8, 20, '#f4ead6') +
          glow(80 + i * 54, 36, 26, '#ffe7a3'),
      ) +
      shape(
        'M104 172C96 150 120 142 187 146C254 142 278 150 270 172C278 206 276 234 270 262C278 282 254 288 187 284C120 288 96 282 104 262C98 234 96 206 104 172Z',
        '#2f7a54',
      ) +
      repeat(4, i => `<circle cx="${[106, 268, 106, 268][i]}" cy="${[160, 160, 274, 274][i]}" r="9" fill="#d9a441"/>`) +
      shape('M180 120L194 120L192 222L187 238L182 222Z', '#dfe6ec') +
      box(176, 78, 22, 44, '#c79a4a', 'rx="5"') +
      repeat(16, i =>
        shape(`M${120 + some(i) * 150} ${150 + some(i + 30) * 170}q9 -8 16 2q-9 8 -16 -2z`, '#fff', 'opacity="0.9"'),
      ),
  },
  interpreter: {
    scene: 'alps',
    people: ['Orsa', 'Kellan'],
    paint:
      sky('#2b3a5c', '#7086a6', '#e0b8a0', '#5c6c80', '#141b28') +
      glow(187, 210, 200, '#ffdcb0', 0.8) +
      shape('M0 250C60 200 110 236 150 262L0 330ZM375 236C310 196 262 232 226 262L375 330Z', '#3d4c62') +
      line('M-10 232L385 232', '#1b2433', 12) +
      repeat(7, i => line(`M${i * 62} 232L${i * 62 + 31} 300L${i * 62 + 62} 232`, '#1b2433', 5)) +
      box(96, 160, 182, 62, '#7a2f35', 'rx="9"') +
      box(96, 152, 182, 14, '#512026', 'rx="7"') +
      repeat(6, i => box(108 + i * 28, 178, 19, 22, '#ffe0a0', 'rx="3"')) +
      line('M187 166L187 222', '#f4ead6', 2, 'stroke-dasharray="5 5"') +
      box(0, 300, 375, 60, '#a9bccb', `opacity="0.5" ${softer}`),
  },
  league: {
    scene: 'park',
    people: ['Bo', 'Agnes'],
    paint:
      sky('#0f1c2c', '#22405a', '#3c6a5a', '#1f5236', '#0b2015') +
      repeat(4, i => glow([30, 120, 262, 346][i] ?? 0, 236, 74, '#fff0b8', 0.9)) +
      box(0, 250, 375, 562, '#1d5a34') +
      repeat(6, i =>
        shape(`M${i * 75 - 20} 250L${i * 75 + 18} 250L${i * 110 - 60} 420L${i * 110 - 140} 420Z`, '#246a3e'),
      ) +
      line('M70 250L70 70L305 70L305 250', '#f6f8f6', 9) +
      repeat(11, i => line(`M${74 + i * 23} 74L${74 + i * 23} 246`, '#dfe8e4', 1, 'opacity="0.5"')) +
      repeat(8, i => line(`M74 ${80 + i * 22}L301 ${80 + i * 22}`, '#dfe8e4', 1, 'opacity="0.5"')) +
      `<circle cx="118" cy="112" r="24" fill="#fff"/>` +
      shape('M118 100L129 108L125 121L111 121L107 108Z', '#1b2430') +
      line('M142 128Q230 180 300 300', '#fff', 5, `opacity="0.4" ${soft}`) +
      rain(80, '#dfeaf0', -12),
  },
  lowtide: {
    scene: 'beach',
    people: ['Nele', 'Tjark'],
    paint:
      sky('#2c3f6a', '#7f86b8', '#f0b7a0', '#8a7f92', '#2a2a3a') +
      glow(187, 216, 190, '#ffe3b0', 0.8) +
      box(0, 250, 375, 562, '#8b7d80') +
      repeat(
        12,
        i =>
          `<ellipse cx="${some(i) * 375}" cy="${262 + i * 14}" rx="${60 + some(i + 8) * 80}" ry="${2 + i * 0.5}" fill="#f4cdb4" opacity="0.45"/>`,
      ) +
      box(132, 78, 110, 190, '#24506a', 'rx="6"') +
      box(144, 90, 86, 178, '#ffdf9c') +
      shape('M144 90L112 104L112 282L144 268Z', '#2f6c8c') +
      `<circle cx="119" cy="190" r="4" fill="#ffd15c"/>` +
      repeat(
        3,
        i =>
          line(`M150 ${130 + i * 40}L224 ${130 + i * 40}`, '#a8703a', 4) +
          repeat(4, k =>
            box(
              154 + k * 18,
              114 + i * 40,
              11,
              16,
              ['#c2574a', '#5a8f7b', '#7c6aa8', '#d9a441'][(i + k) % 4] ?? '',
              'rx="2"',
            ),
          ),
      ) +
      shape('M144 268L230 268L290 420L84 420Z', '#ffe9c0', 'opacity="0.4"') +
      line('M150 60L224 60', '#24506a', 16),
  },
  nightbus: {
    scene: 'neon',
    people: ['Trudi', 'Amadou'],
    paint:
      sky('#0d0f26', '#2a2458', '#7a3f78', '#1c1a38', '#090a16') +
      repeat(
        9,
        i =>
          box(i * 44 - 8, 60 + some(i) * 90, 38, 300, '#14132e') +
          repeat(5, k =>
            box(
              i * 44,
              90 + k * 30 + some(i) * 70,
              8,
              10,
              '#ffcf6b',
              `opacity="${some(i * 7 + k) > 0.45 ? 0.8 : 0.08}"`,
            ),
          ),
      ) +
      glow(100, 292, 90, '#fff2c0') +
      glow(276, 292, 90, '#fff2c0') +
      box(76, 84, 224, 226, '#d8483e', 'rx="22"') +
      box(94, 126, 188, 108, '#ffe9b8', 'rx="12"') +
      line('M188 126L188 234', '#a8322c', 5) +
      box(112, 94, 152, 25, '#15131f', 'rx="5"') +
      `<text x="188" y="113" font-family="Roboto, Arial, sans-serif" font-weight="700" font-size="18" fill="#ffc24a" text-anchor="middle" letter-spacing="3">44 SEA</text>` +
      `<circle cx="108" cy="272" r="15" fill="#fff8e0"/><circle cx="268" cy="272" r="15" fill="#fff8e0"/>` +
      box(140, 262, 96, 20, '#a8322c', 'rx="5"') +
      rain(90, '#cfd6ff'),
  },
}
