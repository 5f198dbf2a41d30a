/*
 * Draws the viewer, team and podium card of 'pacu3' and the explanations below it. Both turn the
 * stored push counts into metres with `likeMeter` and coins into metres with `meterKoinAturan`, so
 * the texts follow the settings. Number inputs come from `ikatAturan`, bound to the game's ranges.
 */
import { meterKoinAturan, RENTANG, type SetelanPacu3 } from '../../../sv-game/shared/pacu3';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import {
  type ButirPenjelasan,
  ikatAturan,
  KisiKartuTim,
  PenjelasanTim,
  teksContohKoin,
  teksGratisMati,
} from '../aturan';
import { BagianKartu, jalurAsetGame } from '../kartu';
import { WARNA_PACU3 } from './game';

/**
 * `teks` comes from `WARNA_PACU3`, but `warna` repeats that table's `rgb` in hex (233,119,28 is
 * #e9771c), so the two have to be changed together.
 */
const RUPA_TIM = {
  maju: { nama: 'KAWAN', warna: '#e9771c', tokoh: '#ffb85a', teks: WARNA_PACU3.maju.teks },
  mundur: { nama: 'LAWAN', warna: '#3e86e0', tokoh: '#9bcbff', teks: WARNA_PACU3.mundur.teks },
};

const meter = (m: number) => `${formatDesimal(m, 2)} m`;

/**
 * With `mKoin` above 0 a coin has one fixed value; at 0 the text describes the curve by its two
 * ends. The second end is divided by 100 to give a value per coin: 150 m for 100 coins reads as
 * 1.5 m each. With `join.komentar` off, the first entry names the gift as the only way to switch
 * teams.
 */
export const penjelasanPacu3 = ({ join, aturan }: SetelanPacu3): ButirPenjelasan[] => [
  [
    'Pindah tim kapan saja',
    `${join.komentar ? `Komentar persis “${join.kataMaju}” atau “${join.kataMundur}” atau gift` : 'Gift'} papan tim lawan memindahkan penonton kapan saja: tanpa kunci lomba dan tanpa jeda. Like dan gift lain tidak pernah memindahkan.`,
  ],
  [
    'Like, follow, share manual',
    `Tiap ${formatAngka(join.likeTiap)} like = 1 dorongan, follow = ${formatAngka(aturan.followDorong)} dorongan, share = ${formatAngka(aturan.shareDorong)} dorongan (1 dorongan = ${meter(aturan.likeMeter)}). Tidak memicu ADU KUAT.${teksGratisMati(join)}`,
  ],
  [
    'Kekuatan per koin',
    aturan.mKoin > 0
      ? `Lurus: 1 koin = ${meter(aturan.mKoin)} dorongan.`
      : `Mengikuti kurva katalog (${meter(meterKoinAturan(aturan, 1))} untuk 1 koin sampai ${meter(meterKoinAturan(aturan, 100) / 100)} per koin untuk 100 koin).`,
  ],
  [
    'Podium per tim',
    'Tiap kartu hasil: 3 pemberi gift terbanyak Tim KAWAN di kiri dan 3 Tim LAWAN di kanan, dengan foto, nama dan koin. Koin dihitung di tim yang didorong.',
  ],
  [
    'Sisa dorongan terbawa',
    'Gift yang masuk saat jeda atau hitung mundur tidak hilang: dorongannya baru mengalir sesudah hitungan SIAP selesai di lomba berikutnya. Gift selama lomba dihitung penuh di lomba itu.',
  ],
];

export function KartuPenontonPacu3({ d }: { d: SetelanPacu3 }) {
  const { aturan } = d;
  const { angka } = ikatAturan(aturan, 'pacu3', RENTANG);
  // With `likeMeter` at 1.5, 2 pushes are shown as 3 m.
  const dorongan = (n: number) => `${formatAngka(n)} dorongan = ${meter(n * aturan.likeMeter)}`;
  // In `koin` the spread comes first so that the prefixed `id` replaces the bound one; it carries
  // the same prefix as `awalanId`.
  return (
    <BagianKartu
      gambar={jalurAsetGame('pacu3', 'splash.webp')}
      judul="Penonton, tim & podium"
      info="Kata tim dan gift gabung diatur di Aksi game."
    >
      <KisiKartuTim
        id="pacu3"
        dokumen={d}
        tim={RUPA_TIM}
        sebutan="tim"
        awalanId="p3Bk_"
        judulSisa="Sisa terbawa"
        angka={angka}
        koin={{
          ...angka('mKoin'),
          id: 'p3Bk_mKoin',
          step: 0.5,
          label: 'Meter dorongan tiap koin',
          satuan: 'm / koin',
        }}
        teks={{
          pindah: 'Komentar kata tim atau gift papan tim lawan. Tanpa kunci, tanpa jeda.',
          like: `${dorongan(1)}. Batas banjir like dihitung per tim per detik.`,
          follow: `${dorongan(aturan.followDorong)} tiap follow${aturan.followSekali ? ', sekali per penonton' : ''}.`,
          share: `${dorongan(aturan.shareDorong)} tiap share, jeda ${formatAngka(aturan.shareJeda)} dtk per penonton.`,
          koin: teksContohKoin(aturan.mKoin, 'kurva katalog', (koin) => meter(meterKoinAturan(aturan, koin))),
          sisa: 'Gift saat jeda atau hitung mundur mengalir sesudah SIAP selesai di lomba berikutnya, tidak hilang.',
        }}
      />
      <PenjelasanTim butir={penjelasanPacu3(d)} />
    </BagianKartu>
  );
}
