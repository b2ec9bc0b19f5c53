import { runnerImport } from 'vite'

// Draws the pictures that aren't here yet, of all novels or of those that are named: `node service/novels/pictures/make.mjs [ID...]`
const named = process.argv.slice(2)
const { library } = (await runnerImport('/service/novels/library.ts')).module
const { drawPictures } = (await runnerImport('/service/novels/scenery/drawPictures.ts')).module
for (const book of library()) if (!named.length || named.includes(book.id)) await drawPictures(book)
