/*
 * Shows the game window's page with this game's texts, its readiness list and the gift test panel
 * as content.
 */
import { JendelaLomba } from '../lomba/jendela';
import { pakaiSetelanGame } from '../toko';
import { kesiapanKualibelanga } from './kesiapan';
import { UjiGiftKualibelanga } from './uji';

export function JendelaKualibelanga() {
  // `data` may still be null here; it is passed on as it is, because `kesiapanKualibelanga`
  // accepts null.
  const { data } = pakaiSetelanGame('kualibelanga');
  return (
    <JendelaLomba
      id="kualibelanga"
      fotoSiap="menang"
      lawan="Si Belanga"
      langkahLive="Gift, like, follow & share penonton langsung jadi dorongan KUALI atau jegalan BELANGA sesuai Aksi game. Hasil tiap lomba pasti."
      kesiapan={(jendela) => kesiapanKualibelanga(data, jendela)}
    >
      <UjiGiftKualibelanga />
    </JendelaLomba>
  );
}
