export { AlternateDomainPollingManager } from './AlternateDomainPollingManager'
export { hueOf } from './hue'
export { Picture, preparePicture } from './Picture'
