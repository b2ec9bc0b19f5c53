/*
 * Adds Tailwind to Vite, for the classes in the rows.
 */
import tailwindcss from '@tailwindcss/vite'

export default { plugins: [tailwindcss()] }
