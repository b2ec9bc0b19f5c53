import { existsSync } from 'node:fs'

// Where a setting is named first, it counts: in the environment, in `.env.local`, in `.env`.
for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file)
