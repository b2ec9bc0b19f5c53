import { makeAutoObservable } from 'mobx'
import type { Area } from './openPicture'

const mostZoom = 10
/** Who zooms out nearly to the end wants to see all of it. */
const nearlyWhole = 1.2

/** The part of a picture that is visible in a frame. */
export class PictureCrop {
  /** At 1, the picture just covers the frame. */
  zoom = 1
  /** The centre of the visible part, as fractions of the picture's size. */
  x = 0.5
  y = 0.5
  /** The picture is mirrored. */
  isFlipped = false
  /** The picture's ratio of width to height, relative to the frame's. */
  readonly #ratio: number
  readonly #isOnlySeen: boolean

  /** Aspect ratios are width divided by height. `isOnlySeen` tells that nothing is cut out of the picture. */
  constructor(pictureRatio: number, frameRatio: number, isOnlySeen = false) {
    this.#ratio = pictureRatio / frameRatio
    this.#isOnlySeen = isOnlySeen
    makeAutoObservable(this)
  }

  get area(): Area {
    const width = Math.min(1, 1 / this.#ratio) / this.zoom
    const height = Math.min(1, this.#ratio) / this.zoom
    return { left: this.x - width / 2, top: this.y - height / 2, width, height }
  }

  /** All of it is visible. */
  get isWhole(): boolean {
    const { width, height } = this.area
    return width === 1 && height === 1
  }

  /** Moves the picture by fractions of the frame's size. */
  move(x: number, y: number) {
    const { width, height } = this.area
    this.#show(this.x - x * width, this.y - y * height)
  }

  /** Zooms around a point, given as fractions of the frame's size from its centre. */
  scale(factor: number, x = 0, y = 0) {
    const before = this.area
    this.zoom = Math.min(mostZoom, Math.max(1, this.zoom * factor))
    const { width, height } = this.area
    this.#show(this.x + x * (before.width - width), this.y + y * (before.height - height))
  }

  /** Mirrors the picture. What was in the frame stays there. */
  flip() {
    this.isFlipped = !this.isFlipped
    this.x = 1 - this.x
  }

  /** Brings a part of the picture into the middle, as large as it fits. */
  showPart({ left, top, width, height }: Area) {
    this.zoom = Math.min(mostZoom, Math.max(1, Math.min(1, 1 / this.#ratio) / width))
    this.#show(left + width / 2, top + height / 2)
  }

  /** The last finger has left it. */
  letGo() {
    if (this.#isOnlySeen && this.zoom < nearlyWhole) this.scale(0)
  }

  /** Keeps the frame within the picture. */
  #show(x: number, y: number) {
    const { width, height } = this.area
    this.x = Math.min(1 - width / 2, Math.max(width / 2, x))
    this.y = Math.min(1 - height / 2, Math.max(height / 2, y))
  }
}
