import { createRoot } from 'react-dom/client';
import { periksaMasuk } from '../inti/akun/masuk';
import { mulaiInti } from '../inti/mulai';
import { BingkaiPc } from './bingkai';

export function mulaiPc(): void {
  mulaiInti();
  void periksaMasuk();
  createRoot(document.getElementById('app')!).render(<BingkaiPc />);
}
