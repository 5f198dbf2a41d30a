// The control app's entry on the desktop.
import './styles/app.css';
import { pasangHostPengganti } from './pc/host';
import { jagaTimer } from './pc/timer';

// Modules ask for the host while they load, so the app comes only after it.
pasangHostPengganti();
jagaTimer();
void import('./pc/mulai').then(({ mulaiPc }) => mulaiPc());
