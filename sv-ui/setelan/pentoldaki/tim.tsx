/*
 * Shows the card on viewers, teams and podium: a grid of inputs, and below it explanations in
 * words. Both read the same document and turn pushes and coins into metres with the helpers up
 * here, so the words follow the settings.
 */
import { AKSI_PENTOLDAKI } from '../../../sv-game/shared/pentoldaki/aksi';
import { RENTANG_ATURAN_PENTOLDAKI } from '../../../sv-game/shared/pentoldaki/aturan';
import type { SetelanPentoldaki } from '../../../sv-game/shared/pentoldaki/setelan';
import { BATAS_GRATIS_PENTOLDAKI } from '../../../sv-game/shared/pentoldaki/tetapan';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import { meterKoinPentoldaki } from '../../inti/model-game/pentoldaki';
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

const RUPA_TIM_PENTOLDAKI = {
  maju: { nama: 'PEMBELI', warna: '#1b8fa6', tokoh: '#5fd2e0', teks: '#8fe3ee' },
  mundur: { nama: 'OYEN', warna: '#e9771c', tokoh: '#ffb85a', teks: '#ffc06a' },
};

const PANTUL = AKSI_PENTOLDAKI.pantulMaju;
const meter = (m: number) => `${formatDesimal(m, 2)} m`;
/**
 * A free push is worth the metres of pantulMaju, whichever team it helps: were that 0.5 m, three
 * pushes would read as 1.5 m.
 */
const dorongan = (n: number) => `${formatAngka(n)} dorongan = ${meter(n * PANTUL.meter)}`;

function teksPenjelasanPentoldaki(dokumen: SetelanPentoldaki): ButirPenjelasan[] {
  // Above 0 it is one straight rate for each coin. Otherwise the text gives the catalogue's span,
  // from the rate at 1 coin to that at 100.
  const { mKoin } = dokumen.aturan;
  // Passes null in place of the streamer's rules, then divides by the coins: 20 m for 100 coins
  // would be 0.2 m each. koin must not be 0.
  const perKoin = (koin: number) => meterKoinPentoldaki(null, koin) / koin;
  return [
    butirPindahTim(dokumen.join, 'kubu'),
    butirGratis(dokumen, `${PANTUL.label} = ${meter(PANTUL.meter)}`, 'sinema atau jeda adil'),
    [
      'Kekuatan per koin',
      mKoin > 0
        ? `Lurus: 1 koin = ${meter(mKoin)} dorongan.`
        : `Mengikuti katalog aksi (${formatDesimal(perKoin(1), 2)} sampai ${meter(perKoin(100))} per koin).`,
    ],
    butirPodium('Tim Pembeli', 'Geng Oyen', 'kubu'),
    [
      'Sisa dorongan terbawa',
      'Dorongan yang belum habis saat ronde selesai lanjut di ronde berikutnya dan baru mengalir sesudah AYO!, tidak hilang.',
    ],
  ];
}

export function BagianTimPentoldaki({ dokumen }: { dokumen: SetelanPentoldaki }) {
  const { aturan } = dokumen;
  // Handed on whole, so that the grid can bind fields itself. mKoin is bound here because it needs
  // its own label, unit and step; 0.01 matches the two decimals that meter shows.
  const { angka } = ikatAturan(aturan, 'pentoldaki', RENTANG_ATURAN_PENTOLDAKI);
  return (
    <BagianKartu
      gambar={jalurAsetGame('pentoldaki', 'main.webp')}
      judul="Penonton, tim & podium"
      info="Kata kubu dan gift gabung diatur di Aksi game."
    >
      <KisiKartuTim
        id="pentoldaki"
        dokumen={dokumen}
        angka={angka}
        tim={RUPA_TIM_PENTOLDAKI}
        sebutan="kubu"
        koin={{ ...angka('mKoin'), label: 'Meter dorongan tiap koin', satuan: 'm / koin', step: 0.01 }}
        teks={{
          like: `${dorongan(1)}. Batas banjir like dihitung per kubu per detik.`,
          follow: `${dorongan(aturan.followDorong)} tiap follow, sekali per penonton tiap ronde.`,
          share: `${dorongan(aturan.shareDorong)} tiap share, jeda ${aturan.shareJeda} dtk, maks ${BATAS_GRATIS_PENTOLDAKI.shareMaks}× per penonton tiap ronde.`,
          koin: teksContohKoin(aturan.mKoin, 'katalog', (koin) => meter(meterKoinPentoldaki(aturan, koin))),
          sisa: 'Dorongan yang belum habis lanjut ke ronde berikutnya, mengalir sesudah AYO!, tidak hilang.',
        }}
      />
      <PenjelasanTim butir={teksPenjelasanPentoldaki(dokumen)} />
    </BagianKartu>
  );
}
