/**
 * Whether this is a valid address. Surrounding spaces make it invalid, and so do control
 * characters: the local service prints addresses to a terminal.
 */
export const isEmail = (text: string): boolean => text.length <= 254 && address.test(text) && !/\p{C}/u.test(text)

const address =
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/
