/*
 * Draws the team part of the bendungan rules page: the cards for what viewers' likes, follows,
 * shares and coins do, and a list that explains the same in words. Amounts in the texts are worked
 * out from the action catalogue and the current rules, so they change along with an edit. Small
 * helpers turn metres into text, and both the cards and the list use them, which keeps their
 * wording alike.
 */
import {
  AKSI_BENDUNGAN,
  airKoinBendungan,
  RENTANG_ATURAN_BENDUNGAN,
  type SetelanBendungan,
} from '../../../sv-game/shared/bendungan';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import {
  type ButirPenjelasan,
  butirGratis,
  butirPindahTim,
  butirPodium,
  ikatAturan,
  KisiKartuTim,
  PenjelasanTim,
  teksContohKoin,
} from '../aturan';
import { BagianKartu, jalurAsetGame } from '../kartu';

const RUPA_TIM_BENDUNGAN = {
  maju: { nama: 'PENJAGA', warna: '#f06a1c', tokoh: '#ffad4a', teks: '#ffb27a' },
  mundur: { nama: 'BANJIR', warna: '#2f84d8', tokoh: '#7fbcff', teks: '#9fd0ff' },
};

/**
 * Drops the sign, so water added and water taken away read the same: 0.05 and -0.05 both give 5.
 */
const cm = (meter: number) => formatDesimal(Math.abs(meter) * 100, 2);
const meterAir = (meter: number) => `${formatDesimal(Math.abs(meter), 2)} m air`;
/**
 * One push is worth the water of the likeJaga action, so n pushes are n times that.
 */
const airDorongan = (n: number) => `${cm(n * AKSI_BENDUNGAN.likeJaga.air)} cm air`;
const dorongan = (n: number) => `${formatAngka(n)} dorongan = ${airDorongan(n)}`;

function teksPenjelasanBendungan(dokumen: SetelanBendungan): ButirPenjelasan[] {
  const { airKoin } = dokumen.aturan;
  // Metres per coin of each action that has a price. Those without one yield an empty list, which
  // flatMap drops; this also avoids a division by zero. An action of -0.5 m for 10 coins counts as
  // 0.05.
  const perKoin = Object.values(AKSI_BENDUNGAN).flatMap(({ air, koin }) => (koin ? Math.abs(air) / koin : []));
  // An airKoin above 0 means one fixed rate for all coins; at 0 the text gives the lowest and
  // highest rate of the catalogue.
  return [
    butirPindahTim(dokumen.join, 'tim'),
    butirGratis(dokumen, `${airDorongan(1)}, Ember untuk Tim Penjaga dan Gerimis untuk Tim Banjir`, 'ADU KUAT'),
    [
      'Kekuatan per koin',
      airKoin > 0
        ? `Lurus: 1 koin = ${meterAir(airKoin)}.`
        : `Mengikuti katalog aksi (${cm(Math.min(...perKoin))} sampai ${cm(Math.max(...perKoin))} cm air per koin).`,
    ],
    butirPodium('Tim Penjaga', 'Tim Banjir', 'tim'),
    [
      'Sisa aliran air terbawa',
      'Air dari gift yang belum selesai mengalir saat ronde selesai lanjut di ronde berikutnya, tidak hilang.',
    ],
  ];
}

export function BagianTimBendungan({ dokumen }: { dokumen: SetelanBendungan }) {
  const { aturan } = dokumen;
  // Handed on to KisiKartuTim, so its cards edit the same rules under the same limits.
  const { angka } = ikatAturan(aturan, 'bendungan', RENTANG_ATURAN_BENDUNGAN);
  return (
    <BagianKartu
      gambar={jalurAsetGame('bendungan', 'selamat.webp')}
      judul="Penonton, tim & podium"
      info="Kata tim dan gift gabung diatur di Aksi game."
    >
      <KisiKartuTim
        id="bendungan"
        dokumen={dokumen}
        angka={angka}
        tim={RUPA_TIM_BENDUNGAN}
        sebutan="tim"
        koin={{ ...angka('airKoin'), label: 'Meter air tiap koin', satuan: 'm / koin', step: 0.01 }}
        judulSisa="Sisa aliran air terbawa"
        teks={{
          like: 'Batas banjir like dihitung per tim per detik. Tidak pernah memicu ADU KUAT.',
          follow: `${dorongan(aturan.followDorong)} tiap follow${aturan.followSekali ? ', sekali per penonton' : ''}.`,
          share: `${dorongan(aturan.shareDorong)} tiap share, jeda ${aturan.shareJeda} dtk per penonton.`,
          koin: teksContohKoin(aturan.airKoin, 'katalog', (koin) => meterAir(airKoinBendungan(dokumen, koin))),
          sisa: 'Air dari gift yang belum selesai mengalir lanjut ke ronde berikutnya, tidak hilang.',
        }}
      />
      <PenjelasanTim butir={teksPenjelasanBendungan(dokumen)} />
    </BagianKartu>
  );
}
