import type { PesanTim } from '../../../runtime/sambungan';
import { bacaNama } from '../../../runtime/sambungan/antar';
import { wseqSah } from '../../../runtime/sambungan/urutan';
import { adalahRekam } from '../../../shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { sisiSah } from '../inti';

interface GameTim {
  setCara(cara: unknown): void;
  terima(masuk: unknown): unknown;
  aturAnggota(tim: Tim, banyak: number): void;
}

/** Reads the service's team messages. `dunia` tells whether the service has named its live on this connection. */
export function buatPenerimaTim(game: GameTim, dunia: () => boolean) {
  function sambut({ baru, wseq }: PesanTim) {
    if (!adalahRekam(baru) || baru.id === undefined || baru.id === null) return;
    const bernomor = wseqSah(wseq);
    // A numbered message is always news: the last joiner may be changing sides.
    const ulangan = !bernomor && (baru.id === penerima.baruId || (penerima.baruId === undefined && dunia()));
    penerima.baruId = baru.id;
    if (ulangan || !sisiSah(baru.tim)) return;
    // The name is cleaned like an action's, or the viewer's gifts would make a second member.
    const nama = bacaNama(baru.nama);
    game.terima({ jenis: 'gabung', tim: baru.tim, nama, foto: baru.av, komen: baru.cara === 'komentar' });
  }

  const penerima = {
    /** The last joiner, whom the service names again after every connect. */
    baruId: undefined as unknown,
    terima(pesan: PesanTim) {
      const { cara, wseq } = pesan;
      if (adalahRekam(cara)) {
        const { giftMaju, imgMaju, giftMundur, imgMundur, ...kata } = cara;
        game.setCara(wseqSah(wseq) || dunia() ? cara : kata);
      }
      sambut(pesan);
      // Who joined before this page could hear of it cannot join again, and is no news.
      for (const tim of DAFTAR_TIM) {
        const { n, akhir = [] } = pesan[tim] ?? {};
        for (const { nama, av } of akhir.toReversed()) {
          game.terima({ jenis: 'gabung', tim, nama: bacaNama(nama), foto: av, lama: true });
        }
        if (n !== undefined) game.aturAnggota(tim, Math.max(0, Math.floor(n)));
      }
    },
  };
  return penerima;
}
