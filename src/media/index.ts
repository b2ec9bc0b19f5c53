export { hueOf, hueStyle } from './hue'
export { Picture, preparePicture } from './Picture'
