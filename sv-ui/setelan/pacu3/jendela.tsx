/*
 * Fills the shared race window with the texts of 'pacu3' and its gift try-out panel. Readiness is
 * worked out in a callback, from the stored settings and the window state it receives.
 */
import { JendelaLomba } from '../lomba/jendela';
import { pakaiSetelanGame } from '../toko';
import { kesiapanPacu3 } from './kesiapan';
import { UjiGiftPacu3 } from './uji';

export function JendelaPacu3() {
  const { data } = pakaiSetelanGame('pacu3');
  return (
    <JendelaLomba
      id="pacu3"
      fotoSiap="splash"
      lawan="jalur saingan"
      langkahLive="Gift, like, follow & share penonton langsung jadi dorongan KAWAN atau tahanan LAWAN sesuai Aksi game. Hasil tiap lomba pasti."
      kesiapan={(jendela) => kesiapanPacu3(data, jendela)}
    >
      <UjiGiftPacu3 />
    </JendelaLomba>
  );
}
