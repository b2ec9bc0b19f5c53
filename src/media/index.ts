export { hueOf, hueStyle } from './hue'
export { Picture, preparePicture } from './Picture'
export { uploadPicture } from './uploadPicture'
