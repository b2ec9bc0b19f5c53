// Must be first, so that it runs while the rest is loading.
import './device'
import '../ui/theme.css'
import { createRoot } from 'react-dom/client'
import { reportError } from '../analytics'
import { App } from './App'
import { launchApp } from './launchApp'
import { settleIn } from './offline'
import { StartProblem } from './StartProblem'

const root = createRoot(document.getElementById('app')!, { onCaughtError: reportError })

async function start() {
  const problem = await launchApp()
  if (problem) return root.render(<StartProblem problem={problem} />)
  root.render(<App />)
  settleIn()
}

void start()
