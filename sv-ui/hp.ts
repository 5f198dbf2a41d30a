// The control app's entry on the phone.
import './styles/app.css';
import { mulaiHp } from './hp/mulai';

void mulaiHp();
