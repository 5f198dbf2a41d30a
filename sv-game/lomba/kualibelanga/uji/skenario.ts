import type { Tim } from '../../../shared/tim';
import type { GameDasarLomba } from '../../mesin/halaman/tipe';
import { TOLERANSI } from '../../mesin/tetapan';
import { ADEGAN_AKHIR_LOMBA, ADEGAN_AWAL_LOMBA, adeganGift, adeganPola, DEMO_LOMBA } from '../../mesin/uji/naskah';
import { buatSkenarioLomba, type NaskahLomba } from '../../mesin/uji/skenario';
import type { IntiKualibelanga } from '../inti';
import type { PentasKualibelanga } from '../pentas';
import { DURASI_LONCAT_LOMBA } from '../tetapan';

/** Seconds for which a smooth and a plain tap hold the control, and between two plain ones. */
const LAMA_KETUK_MULUS = 0.04;
const LAMA_KETUK_BIASA = 0.06;
const SELANG_BIASA = 0.6;
/** The smooth tapper starts anew this long after the last hop began. */
const JEDA_MULAI_LAGI = DURASI_LONCAT_LOMBA + 0.05;

/** Hops for the host. Its presses go straight to the core, in race time. */
function buatPengetuk(inti: IntiKualibelanga): Pick<NaskahLomba, 'pola' | 'saatPola' | 'ketuk'> {
  const { S } = inti;
  /** The start of the last hop whose landing has its tap. */
  let terjawab: number | null = null;
  let tungguBiasa = 0;

  function ketukPada(t: number, lama: number) {
    inti.tekan(t);
    inti.lepas(t + lama);
  }

  function ketukMulus(dt: number) {
    const { hop, mulaiTerakhir } = S.host;
    if (!hop) {
      if (S.now - (mulaiTerakhir ?? -9) > JEDA_MULAI_LAGI) ketukPada(S.now, LAMA_KETUK_MULUS);
    } else if (hop.mulai !== terjawab && hop.mendarat - S.now <= dt + TOLERANSI) {
      terjawab = hop.mulai;
      ketukPada(hop.mendarat, LAMA_KETUK_MULUS);
    }
  }

  function ketukBiasa(dt: number) {
    tungguBiasa -= dt;
    if (tungguBiasa > TOLERANSI) return;
    tungguBiasa = SELANG_BIASA;
    ketukPada(S.now, LAMA_KETUK_BIASA);
  }

  return {
    pola: ['mulus', 'biasa', 'santai', 'diam'],
    saatPola: (pola) => (pola === 'santai' ? inti.tekan() : inti.lepas()),
    ketuk(pola, dt) {
      if (pola === 'mulus') ketukMulus(dt);
      else if (pola === 'biasa') ketukBiasa(dt);
    },
  };
}

export function buatSkenarioKualibelanga(game: GameDasarLomba<PentasKualibelanga>) {
  const skenario = buatSkenarioLomba(game, {
    ...buatPengetuk(game.inti),
    demo: [...DEMO_LOMBA, [35.5, (s) => s.ketukOtomatis('mulus')], [80, (s) => s.beri('mundur1', 9, 1, 99)]],
    adegan: {
      ...ADEGAN_AWAL_LOMBA,
      kilat: adeganGift(-60, 'maju5', 1),
      oseng: adeganGift(40, 'mundur5', 12),
      gerobak: adeganGift(20, 'mundur4', 6),
      ...ADEGAN_AKHIR_LOMBA,
      pawai: () => pawai('maju'),
      diam: adeganPola('diam', 5),
    },
  });
  const { beri } = skenario;

  /** One gift fills the parade's counter. */
  function pawai(sisi: Tim = 'maju'): boolean {
    game.atur({ aturan: { pawaiKoin: 10 } });
    skenario.jalankanLomba();
    return sisi === 'mundur' ? beri('mundur3', 6) : beri('maju3', 5);
  }

  const gift99 = (sisi?: Tim) => (sisi === 'mundur' ? beri('mundur1', 12, 1, 99) : beri('maju1', 1, 1, 99));
  // Not a spread, which would freeze `aktif` and `pola`.
  return Object.assign(skenario, { pawai, gift99, hujanRose: skenario.hujan });
}

export type SkenarioKualibelanga = ReturnType<typeof buatSkenarioKualibelanga>;
