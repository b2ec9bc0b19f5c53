import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { lazily } from '../../../src/common/lazily'
import { ink } from '../finishes'

const file = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji-flat/icons.json')
const pictures = lazily<Record<string, { body: string } | undefined>>(
  () => JSON.parse(readFileSync(file, 'utf8')).icons,
)

export const hasPicture = (name: string): boolean => pictures()[name] !== undefined

/** A thing with an outline in ink, as SVG, with its middle at this point. */
export function drawThing(name: string, x: number, y: number, size: number): string {
  const { body } = pictures()[name]!
  const place = `translate(${(x - size / 2).toFixed(1)} ${(y - size / 2).toFixed(1)}) scale(${(size / 32).toFixed(3)})`
  const around = (width: number, colour: string) =>
    `<g fill="${colour}" stroke="${colour}" stroke-width="${((width * 32) / size).toFixed(2)}" stroke-linejoin="round">${body.replace(paint, '')}</g>`
  return `<g transform="${place}">${around(Math.min(11, 4 + size / 30), ink)}${body}</g>`
}

/** Colours of the shapes, which the outline replaces. */
const paint = / (fill|opacity)="[^"]*"/g
