import { createRoot } from 'react-dom/client';
import { adaMasukTersimpan } from '../inti/api/token';
import { ambilKeadaan } from '../inti/toko';
import { mulaiInti } from '../mulai';
import { periksaMasuk } from '../sambungan/akun/masuk';
import { BingkaiPc } from './bingkai';

export function mulaiPc(): void {
  mulaiInti();
  void periksaMasuk();
  // Signing in is done on the phone page, maybe in another tab.
  addEventListener('storage', () => {
    if (ambilKeadaan().auth === 'out' && adaMasukTersimpan()) void periksaMasuk();
  });
  createRoot(document.getElementById('app')!).render(<BingkaiPc />);
}
