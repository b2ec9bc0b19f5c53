declare module '@echogarden/fvad-wasm' {
  /** The voice detector of WebRTC. */
  interface Detector {
    HEAP16: Int16Array
    _malloc(size: number): number
    _fvad_new(): number
    _fvad_set_sample_rate(state: number, rate: number): number
    _fvad_set_mode(state: number, mode: number): number
    /** 1 if the frame contains a voice. */
    _fvad_process(state: number, frame: number, size: number): number
  }
  export default function start(): Promise<Detector>
}
