import { existsSync } from 'node:fs'

// The first definition of a setting counts: the environment, then `.env.local`, then `.env`.
for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file)
