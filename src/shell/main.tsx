import { createRoot } from 'react-dom/client'
import { LayerStack } from '../navigation'
import '../ui/theme.css'

createRoot(document.getElementById('app')!).render(<LayerStack root={<p>Quorvel</p>} />)
