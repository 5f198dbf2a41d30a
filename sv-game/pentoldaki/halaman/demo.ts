import { AKSI_TIM_PENTOLDAKI, type JenisGratisPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import type { BahanUji } from './uji';

const NAMA = {
  maju: 'Sari Budi Dewi Agus Rina Joko Putri Wawan Ayu Rizky Nia Dimas Lestari Bayu Tika Hendra'.split(' '),
  mundur: 'Mpus Tono Cimol Bella Ujang Mochi Yanti Gembul Asep Luna Kiki Bolu'.split(' '),
};

/** Metres from the pond at which a round begins, by its winner, and the share of HP that is left to break. */
const AWAL = { pos: { maju: 214, mundur: 86 }, hp: 0.36 };
/** From `mulai` on the winner's fourth tier is kept pushing with at least `sisa` metres, so that every round ends. */
const BALA = { mulai: 30, selang: 0.5, sisa: 12, tingkat: 4 };

type Adegan = readonly [detik: number, lakukan: (bahan: BahanUji) => void];

export interface SkenarioDemoPentoldaki {
  J: Adegan[];
  menang: Tim;
}

const namaPada = (tim: Tim, detik: number) => NAMA[tim][Math.round(7 * detik) % NAMA[tim].length];

const gift = (detik: number, tim: Tim, tingkat: number, n = 1): Adegan => [
  detik,
  ({ bus }) => bus.ingest(AKSI_TIM_PENTOLDAKI[tim][tingkat - 1], n, namaPada(tim, detik)),
];

const gratis = (detik: number, jenis: JenisGratisPentoldaki, tim: Tim, n = 1): Adegan => [
  detik,
  ({ game }) => game.interaksi({ jenis, tim, n, nama: namaPada(tim, detik) }),
];

/** Four buyers, then three cats, and so on through both lists. */
function komentar(giliran: number): Adegan {
  const [putaran, ke] = [Math.floor(giliran / 7), giliran % 7];
  const isi =
    ke < 4
      ? { nama: NAMA.maju[4 * putaran + ke], teks: 'bakso!' }
      : { nama: NAMA.mundur[3 * putaran + ke - 4], teks: 'oyen dong' };
  return [1 + 0.62 * giliran, ({ game }) => game.interaksi({ jenis: 'komentar', ...isi })];
}

function siapkanRonde({ game: { S, uji } }: BahanUji, menang: Tim) {
  const hp =
    menang === 'maju'
      ? { hpGerbang: Math.round(AWAL.hp * S.hpGerbangMax) }
      : { hpGerobak: Math.round(AWAL.hp * S.hpGerobakMax) };
  uji.setel({ pos: AWAL.pos[menang], ...hp });
}

function skenarioDemoPentoldaki(menang: Tim): SkenarioDemoPentoldaki {
  const kalah = menang === 'maju' ? 'mundur' : 'maju';
  // biome-ignore format: a row a stretch of the round
  const J: Adegan[] = [
    [0.05, (bahan) => siapkanRonde(bahan, menang)],
    ...Array.from({ length: NAMA.maju.length + NAMA.mundur.length }, (_, giliran) => komentar(giliran)),
    gift(2.6, menang, 1), gratis(3.6, 'like', menang, 10), gift(4, menang, 2), gift(5.4, menang, 3),
    gift(8.4, kalah, 1), gift(9.6, kalah, 2), gift(10.8, kalah, 3), gift(11.6, kalah, 4),
    gratis(12.2, 'follow', 'mundur'), gratis(12.5, 'follow', 'maju'),
    gift(13, kalah, 5), gift(13, menang, 5),
    gratis(17, 'share', 'maju'), gratis(18, 'like', 'mundur', 15), gratis(19.5, 'like', 'maju', 10),
    gratis(21, 'share', 'mundur'),
    gift(26.5, menang, 4), gift(27, menang, 3), gift(27.5, menang, 2, 2), gift(28, menang, 5),
  ];
  return { J: J.sort((a, b) => a[0] - b[0]), menang };
}

/** Plays rounds with sample viewers; the buyers win the odd ones. Step it before the game. */
export function buatDemoPentoldaki(bahan: BahanUji) {
  const { S } = bahan.game;
  const babakBaru = () => ({
    ...skenarioDemoPentoldaki(S.ronde % 2 ? 'maju' : 'mundur'),
    ronde: S.ronde,
    jam: 0,
    bala: BALA.mulai,
  });
  let babak = babakBaru();

  function kirimBala() {
    babak.bala += BALA.selang;
    const kind = AKSI_TIM_PENTOLDAKI[babak.menang][BALA.tingkat - 1];
    const cukup = S.dorong.some((dorong) => dorong.kind === kind && dorong.m >= BALA.sisa);
    if (!cukup) bahan.bus.ingest(kind, 1, namaPada(babak.menang, babak.jam));
  }

  function step(dt: number) {
    if (S.ronde !== babak.ronde) babak = babakBaru();
    babak.jam += dt;
    while (babak.J.length > 0 && babak.J[0][0] <= babak.jam + 1e-9) babak.J.shift()?.[1](bahan);
    if (S.fase === 'main' && babak.jam >= babak.bala) kirimBala();
  }

  return { step };
}
