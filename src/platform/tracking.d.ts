/**
 * Lets both untyped modules be imported; everything from them is `any`.
 */
declare module 'tracking'
declare module 'tracking/build/data/face-min'
