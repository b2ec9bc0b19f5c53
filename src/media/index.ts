export { hueOf, hueStyle } from './hue'
export { Picture, preparePicture } from './Picture'
export { SoundPlayer } from './SoundPlayer'
export { uploadPicture } from './uploadPicture'
