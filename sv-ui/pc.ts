// The control app's entry on the desktop.
import './styles/app.css';
import { pasangHostPengganti } from './pc/host';

// Modules ask for the host while they load, so the app comes only after it.
pasangHostPengganti();
void import('./pc/mulai').then(({ mulaiPc }) => mulaiPc());
