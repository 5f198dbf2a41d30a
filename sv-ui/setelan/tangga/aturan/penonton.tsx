/*
 * Shows the melayang card for viewers and teams: what likes, follows, shares and coins are worth,
 * followed by an explanation of joining, changing teams and the podium. The worked examples and
 * the explanation are computed from the same document, so they follow the join words, board and
 * rules set elsewhere. Number fields are bound to the rules by key, and the team grid gets them
 * ready-made.
 */
import { petaGift } from '../../../../sv-game/shared/aturan/papan-gift';
import {
  AKSI_M,
  giftUtamaTangga,
  KIND_MELAYANG,
  RENTANG_ATURAN_TANGGA,
  type SetelanTangga,
  tanggaDariKoinAturan,
} from '../../../../sv-game/shared/tangga';
import { DAFTAR_TIM, type Tim } from '../../../../sv-game/shared/tim';
import { formatAngka } from '../../../inti/dasar/angka';
import {
  type ButirPenjelasan,
  GambarKekuatanKoin,
  GambarSisaTerbawa,
  IsianTim,
  ikatAturan,
  KisiKartuTim,
  PenjelasanTim,
  teksContohKoin,
} from '../../aturan';
import { BagianKartu } from '../../kartu';
import { TIM_TANGGA } from '../game';
import { foto } from './bersama';

/** The melayang version has team colours of its own. */
const RUPA_TIM = {
  maju: { nama: TIM_TANGGA.maju.pendek, warna: '#0E8FB0', tokoh: '#5fd0ea', teks: '#8fe3f7' },
  mundur: { nama: TIM_TANGGA.mundur.pendek, warna: '#9149C8', tokoh: '#c592f0', teks: '#d9b3f7' },
};

/**
 * Returns pairs of title and text in the order in which they are shown. Texts that depend on a
 * setting are chosen here: with join comments off, the first item says so and the one about
 * changing teams names gifts alone.
 */
function langkahGabungTangga(d: SetelanTangga): ButirPenjelasan[] {
  const { komentar, kataMaju, kataMundur } = d.join;
  function giftGabung(tim: Tim) {
    const utama = giftUtamaTangga(d, tim);
    const { gift } = utama;
    const { judul } = TIM_TANGGA[tim];
    // Looks up where the team's main gift sits on the board. Without a place there is no tier to
    // name, so the general sentence about the column is returned before tempat is read.
    const tempat = petaGift(d.papan, utama);
    if (!tempat) return `Gift di kolom ${judul} = gabung + aksinya.`;
    // The tier counts from 1 and the action list from 0. A gift in tier 1 of team maju therefore
    // names KIND_MELAYANG.maju[0], which is balonPeri.
    return `${gift} = gabung ${judul} + aksinya (bawaan ${AKSI_M[KIND_MELAYANG[tim][tempat.tingkat - 1]].label}).`;
  }
  return [
    [
      'Gabung lewat komentar',
      komentar
        ? `Komentar yang isinya persis "${kataMaju}" = Tim NAIK, persis "${kataMundur}" = Tim TURUN (huruf besar/kecil bebas, boleh tanda seru). Komentar lain seperti "${kataMaju} dong" tidak dihitung.`
        : 'Komentar gabung tim sedang mati (Aksi game › Gratis).',
    ],
    ['Gift gabung tetap menjalankan aksinya', DAFTAR_TIM.map(giftGabung).join(' ')],
    [
      'Pindah tim kapan saja',
      `${komentar ? 'Komentar kata tim atau gift' : 'Gift'} kolom tim lawan memindahkan penonton kapan saja: tanpa kunci ronde dan tanpa jeda. Like dan gift lain tidak pernah memindahkan.`,
    ],
    [
      'Penonton di batu',
      'Pemberi gift & yang gabung tampil sebagai tokoh kecil dengan foto & nama: Tim NAIK di batu atas, Tim TURUN di batu bawah, 5 teratas tiap tim + jumlah sisanya, mahkota untuk pemberi koin terbanyak.',
    ],
    [
      'PODIUM PER TIM',
      `Tiap MENANG / KALAH: 3 pemberi gift terbanyak Tim NAIK di kiri dan 3 Tim TURUN di kanan, dengan foto, nama & koin. Koin dihitung di tim yang didorong, jadi pindah tim tidak membawa koin lama. Tampil selama perayaan (${d.aturan.jedaHasil} detik). Ronde tanpa gift = tanpa podium.`,
    ],
    [
      'Sisa dorongan terbawa',
      'Dorongan yang belum habis tidak hilang saat MENANG atau KALAH: lanjut mengalir di ronde berikutnya.',
    ],
  ];
}

export function BagianPenontonTangga({ d }: { d: SetelanTangga }) {
  const { aturan } = d;
  // The ranges are passed along because the inputs below are built from what this helper returns.
  // The rule likeTangga can also be edited in the push section; both fields write the same key.
  const { angka } = ikatAturan(aturan, 'tangga', RENTANG_ATURAN_TANGGA);
  const tangga = (n: number) => `${formatAngka(n)} tangga`;
  // Follows and shares are counted in pushes, and each push is worth likeTangga steps. With
  // likeTangga 3, two pushes read as "2 dorongan = 6 tangga", so changing the like value changes
  // follow and share as well.
  const dorongan = (n: number) => `${formatAngka(n)} dorongan = ${tangga(n * aturan.likeTangga)}`;
  // Ids written by hand below start with the same prefix as awalanId, which keeps the fields of
  // this card apart from those for the same rules elsewhere on the page.
  return (
    <BagianKartu
      gambar={foto('menang')}
      judul="Penonton, tim & podium"
      info="Kata tim & gift gabung diatur di Aksi game › Gift tim dan Gratis."
    >
      <KisiKartuTim
        id="tangga"
        dokumen={d}
        angka={angka}
        tim={RUPA_TIM}
        sebutan="tim"
        awalanId="tgBk_"
        isianLike={
          <IsianTim
            {...angka('likeTangga')}
            id="tgBk_likeTangga"
            label="Tangga per dorongan"
            satuan="tangga"
            lebar={130}
          />
        }
        koin={{
          ...angka('tanggaKoin'),
          id: 'tgBk_tanggaKoin',
          label: 'Tangga tiap koin',
          satuan: 'tangga / koin',
        }}
        gambar={{
          koin: <GambarKekuatanKoin a={RUPA_TIM.maju.warna} />,
          sisa: <GambarSisaTerbawa a={RUPA_TIM.maju.warna} />,
        }}
        teks={{
          like: 'Batas banjir like dihitung per tim per detik. Tidak pernah memicu momen kamera.',
          follow: `${dorongan(aturan.followDorong)} tiap follow${aturan.followSekali ? ', sekali per penonton' : ''}.`,
          share: `${dorongan(aturan.shareDorong)} tiap share, jeda ${aturan.shareJeda} dtk per penonton.`,
          koin: teksContohKoin(aturan.tanggaKoin, 'kurva bawaan', (koin) => tangga(tanggaDariKoinAturan(aturan, koin))),
        }}
      />
      <PenjelasanTim judul="Selengkapnya" ringkas="cara gabung, pindah tim, podium" butir={langkahGabungTangga(d)} />
    </BagianKartu>
  );
}
