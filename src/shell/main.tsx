import { createRoot } from 'react-dom/client'
import '../ui/theme.css'
import { reportError } from '../analytics'
import { ownTab } from '../platform/tabLock'
import { App } from './App'
import { launchApp } from './launchApp'
import { keepAppFiles } from './offline'
import { InsecureAddressView, OtherTabView, StoreProblemView } from './StartProblems'

const root = createRoot(document.getElementById('app')!, { onCaughtError: reportError })

async function start() {
  if (!isSecureContext) return root.render(<InsecureAddressView />)
  if (!(await ownTab())) return root.render(<OtherTabView />)
  if (!(await launchApp())) return root.render(<StoreProblemView />)
  root.render(<App />)
  keepAppFiles()
}

void start()
