import type { GameDasarLomba } from '../../mesin/halaman/tipe';
import { DETIK_LANGKAH_LOMBA, TOLERANSI } from '../../mesin/tetapan';
import { ADEGAN_AKHIR_LOMBA, ADEGAN_AWAL_LOMBA, adeganGift, adeganPola, DEMO_LOMBA } from '../../mesin/uji/naskah';
import { buatSkenarioLomba, type NaskahLomba } from '../../mesin/uji/skenario';
import type { IntiPacu3 } from '../inti';
import { periodeKetukan } from '../inti/kayuh';
import type { PentasPacu3 } from '../pentas';

/** Seconds before a beat at which the tapper takes it up, and by which its good tap is late. */
const ANCANG = 2 * DETIK_LANGKAH_LOMBA + TOLERANSI;
const TELAT_SERENTAK = 0.012;

/** Paddles for the host. Its taps go straight to the core, in race time. */
function buatPengetuk(inti: IntiPacu3): Pick<NaskahLomba, 'pola' | 'ketuk'> {
  let terjawab: number | null = null;
  let giliran = false;
  return {
    pola: ['serentak', 'jarang', 'kacau', 'diam'],
    ketuk(pola) {
      const { host, now } = inti.S;
      if (pola === 'diam' || !host.jalan || host.ketukT === terjawab || host.ketukT - now > ANCANG) return;
      terjawab = host.ketukT;
      giliran = !giliran;
      if (pola === 'jarang' && !giliran) return;
      // Halfway between two beats is a bad tap at every pace and difficulty.
      inti.tekan(host.ketukT + (pola === 'kacau' ? periodeKetukan(host) / 2 : TELAT_SERENTAK));
    },
  };
}

export function buatSkenarioPacu3(game: GameDasarLomba<PentasPacu3>) {
  const skenario = buatSkenarioLomba(game, {
    ...buatPengetuk(game.inti),
    demo: [
      ...DEMO_LOMBA,
      [30, (s) => s.ketukOtomatis('kacau')],
      [35, (s) => s.ketukOtomatis('serentak')],
      [70, () => duaRaja()],
    ],
    adegan: {
      ...ADEGAN_AWAL_LOMBA,
      duaRaja(s) {
        s.setGap(-20);
        duaRaja();
      },
      buaya: adeganGift(20, 'mundur4', 6),
      bono: adeganGift(-60, 'maju5', 1),
      kacau: adeganPola('kacau', 4),
      capek: adeganPola('diam', 5),
      ...ADEGAN_AKHIR_LOMBA,
    },
  });

  /** The elephant against the tiger. */
  function duaRaja(): number {
    return skenario.duel('maju4', 11, 'mundur5', 6);
  }

  function kompang(): boolean {
    game.atur({ aturan: { kompangLike: 400 } });
    return skenario.beri('likeMaju', 3, 20);
  }

  // Not a spread, which would freeze `aktif` and `pola`.
  return Object.assign(skenario, { duaRaja, kompang });
}

export type SkenarioPacu3 = ReturnType<typeof buatSkenarioPacu3>;
