const [start, end, scan] = [0xffd8, 0xffd9, 0xffda]
/** These values are in the range of frame markers but have other meanings. */
const otherMarkers = [0xffc4, 0xffc8, 0xffcc]

/** Checks the structure of a JPEG file, without decoding the picture. */
export function isJpeg(content: Uint8Array): boolean {
  const bytes = new DataView(content.buffer, content.byteOffset, content.byteLength)
  const at = (position: number) => (position + 2 <= content.length ? bytes.getUint16(position) : 0)
  if (at(0) !== start || at(content.length - 2) !== end) return false
  let hasSize = false
  // Each segment has a marker and a length. The last one contains the picture.
  for (let position = 2; at(position) !== scan; position += 2 + at(position + 2)) {
    const marker = at(position)
    if (marker < 0xffc0 || at(position + 2) < 2) return false
    const isFrame = marker <= 0xffcf && !otherMarkers.includes(marker)
    if (isFrame) hasSize = at(position + 5) > 0 && at(position + 7) > 0
  }
  return hasSize
}
