import { isForTesters } from './packageInfo'
import type { Field } from './record'

/** For stored values that testers change: in the app for everybody, they always have their default. */
export const byTesters = <T>(field: Field<T>): Field<T> => (isForTesters ? field : { ...field, parse: () => undefined })
