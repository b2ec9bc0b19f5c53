/*
 * Makes the page that selects the language of the app.
 */
import { languagePage } from './LanguagePage'

export default languagePage('app')
