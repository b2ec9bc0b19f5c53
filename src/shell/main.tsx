import { openingDevice } from './device'
import '../ui/theme.css'
import { createRoot } from 'react-dom/client'
import { reportError } from '../analytics'
import { App } from './App'
import { launchApp } from './launchApp'
import { keepAppFiles } from './offline'
import { startRootPage } from './RootPage'
import { StartProblem } from './StartProblem'

const root = createRoot(document.getElementById('app')!, { onCaughtError: reportError })

async function start() {
  const problem = await openingDevice
  if (problem) return root.render(<StartProblem problem={problem} />)
  await launchApp()
  await startRootPage()
  root.render(<App />)
  keepAppFiles()
}

void start()
