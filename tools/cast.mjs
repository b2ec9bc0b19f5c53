import './install.mjs'

// Lists mistakes and gaps in the characters' lines: `npm run cast` for all of them, `npm run cast isaura` for one.
const [id] = process.argv.slice(2)
const { runnerImport } = await import('vite')
const { cast } = (await runnerImport('/service/cast/index.ts')).module
const { faultsOf, missingIn } = (await runnerImport('/service/chats/listening/castFaults.ts')).module

for (const character of cast) {
  const [faults, missing] = [faultsOf(character), missingIn(character)]
  if (character.id === id) console.log([...faults, ...missing].join('\n') || 'Nothing is missing.')
  else if (!id) console.log(`${character.id}: ${faults.length} faults, ${missing.length} kinds lack lines`)
}
