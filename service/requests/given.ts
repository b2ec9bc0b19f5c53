type Given<T> = { [K in keyof T]?: NonNullable<T[K]> }

/** The values that a request contains; the others are null. */
export const given = <T extends object>(values: T) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null)) as Given<T>
