/*
 * Holds the scripts of two videos as lists of seconds and work. `mulai` prepares the theme, the
 * rows and the meeting point at once, then returns the schedule for its caller to play. The longer
 * script also registers steps in `bersyarat`, because the moment when its second round begins and
 * ends depends on play, not on the clock. Both scripts act on the game mainly through the
 * `Sutradara`.
 */
import { fmtAngka } from '../../shared/angka';
import type { Jadwal } from '../bersama/naskah';
import { NAMA, type Sutradara } from './sutradara';

/**
 * Counts left undefined fall back to the defaults of `gabung`, 16 and 13.
 */
function buka(s: Sutradara, pembeli?: number, oyen?: number) {
  s.tema('kampung');
  s.gabung(pembeli, oyen);
  s.taruh(0);
}

function pratinjau(s: Sutradara): Jadwal {
  buka(s);
  return [
    [2, () => s.taruh(95)],
    [2, () => s.beri({ pentol: 3, meong: 2 })],
    [3.4, () => s.beri({ mangkok: 1, benang: 1 })],
    [5.2, () => s.beri({ turbo: 1, rebahan: 1 })],
    [8.2, () => s.gift('baksoRaksasa', 1, 100)],
    [15.4, () => s.dobrak()],
  ];
}

/** The cats win the second round, and its result ends the video. */
function rondeKedua(s: Sutradara) {
  const { game, naskah, bersyarat } = s;
  const { S } = game;
  function akhiri() {
    // Moves the end of the video to just after the present moment: at 104.2 seconds the length
    // becomes 104.25.
    naskah.lama = naskah.t + 0.05;
  }
  function ceburkan() {
    s.teks('Ronde 2: gerobak didorong ke kolam\nGEROBAK NYEBUR, GENG OYEN MENANG');
    s.ceburkan();
    // Registered only once the cart has been pushed, so the result of the first round cannot end
    // the video.
    bersyarat.push([() => S.fase === 'hasil' && S.faseT >= 3, akhiri]);
  }
  // Waits for one second of play in round two, so the new round is seen before it is decided.
  bersyarat.push([() => S.ronde >= 2 && S.fase === 'main' && S.faseT >= 1, ceburkan]);
}

/** Shows every rule of the game, with captions. */
function bukti(s: Sutradara): Jadwal {
  const { S, inti, uji, interaksi } = s.game;
  // Shared by two rows of the table: `banjir` notes the count before the flood and `laporBanjir`
  // subtracts it afterwards, so they must run in that order.
  let giftSebelum = 0;

  function gratis() {
    interaksi({ jenis: 'like', nama: NAMA.maju[1], n: 15 });
    interaksi({ jenis: 'follow', nama: NAMA.mundur[1] });
    interaksi({ jenis: 'share', nama: NAMA.maju[2] });
  }
  function gift99() {
    // One fixed name gives all three gifts, so they come from the same viewer and the team's turn
    // counter stays put. Only the first is a big gift, of 99 coins; `undefined` keeps the others
    // ordinary.
    const [nama] = NAMA.mundur;
    s.gift('rebahan', 3, 99, nama);
    s.gift('benang', 1, undefined, nama);
    s.gift('meong', 4, undefined, nama);
  }
  function banjir() {
    // Starts the flood from the middle of the track, giving both teams equal room.
    s.taruh(S.A.panjang / 2);
    giftSebelum = inti.akun().gift;
    uji.banjir(500, ['pentol', 'meong']);
  }
  function laporBanjir() {
    // Counts what was really received, including any other gift that came in meanwhile. The flood
    // runs from 74.5 to 77.5 seconds and the report follows at 78.6.
    const masuk = fmtAngka(inti.akun().gift - giftSebelum);
    s.teks(`Banjir selesai: ${masuk} gift masuk,\nsemua diterapkan, ${inti.tertunda()} tertunda`);
  }

  // biome-ignore format: a table
  const baris: [detik: number, teks: string, kerja?: () => void][] = [
    [0, 'PENTOL MENDAKI · video bukti rilis\nTim Pembeli (kiri) lawan Geng Oyen (kanan)'],
    [2, '', () => s.taruh(110)],
    [2.2, '1 koin · Pentol Semangat (Tim Pembeli)', () => s.gift('pentol')],
    [4.3, '1 koin · Meong Manja (Geng Oyen)', () => s.gift('meong')],
    [6.4, '5 koin · Mangkok Terbang (Tim Pembeli)', () => s.gift('mangkok')],
    [8.5, '5 koin · Bola Benang Gelinding (Geng Oyen)', () => s.gift('benang')],
    [10.6, '10 koin · Rombongan Pembeli (Tim Pembeli)', () => s.gift('rombongan')],
    [12.7, '10 koin · Kardus Ngumpet (Geng Oyen)', () => s.gift('kardus')],
    [14.8, '30 koin · Gerobak Turbo (Tim Pembeli)', () => s.gift('turbo')],
    [16.9, '30 koin · Oyen Rebahan Massal (Geng Oyen)', () => s.gift('rebahan')],
    [19.3, 'Like · Follow · Share = aksi gratis dari daftar\n(like tanpa bunyi)', gratis],
    [22.4, 'ADU DORONG: dua kubu kirim gift bersamaan', () => s.beri({ turbo: 1, rebahan: 1 })],
    [26.5, '99 koin (Geng Oyen) · momen besar + JEDA ADIL\ndunia beku, gift tetap dihitung', gift99],
    [33.2, 'Sesudah jeda, aksinya sendiri berjalan:\nOyen Rebahan ×3, dorongan lanjut mulus'],
    [45.5, '100 koin · BAKSO RAKSASA (Tim Pembeli)\nsinema + jeda adil', () => s.gift('baksoRaksasa', 1, 100)],
    [47.2, 'Gift yang masuk selama jeda tetap dihitung\ndan berjalan sesudahnya', () => s.beri({ meong: 5, pentol: 3 })],
    [52.2, 'Bakso raksasa mendorong barisan,\nlomba lanjut dari hasil itu'],
    [64.5, '100 koin · RAJA OYEN RAKSASA (Geng Oyen)', () => s.gift('rajaRaksasa', 1, 100)],
    [65.4, 'DUEL 100 koin: dua kubu hampir bersamaan', () => s.gift('baksoRaksasa', 1, 100)],
    [72.6, 'Raja Oyen ikut tumbuh di tempatnya\n(tidak ada dua Raja)'],
    [74.5, 'Banjir gift: 500 gift per detik dari dua kubu', banjir],
    [77.5, '', () => uji.banjir(0)],
    [78.6, '', laporBanjir],
    [85, 'Pukulan terakhir: gerbang Pasar Malam jebol\nTIM PEMBELI MENANG (WIN naik 1)', () => s.dobrak()],
  ];

  // As many members as there are names, so each name joins exactly once.
  buka(s, 18, 14);
  rondeKedua(s);
  // A row without text leaves the last caption up: the title of second 0 stays through the row at
  // 2 until 2.2. The work runs after the caption is set, so `laporBanjir` can write its own.
  return baris.map(([detik, teks, kerja]) => [
    detik,
    () => {
      if (teks) s.teks(teks);
      kerja?.();
    },
  ]);
}

/** `mulai` sets the stage and gives the schedule. */
export const VIDEO: Readonly<Record<string, { lama: number; mulai(s: Sutradara): Jadwal }>> = {
  pratinjau: { lama: 21.5, mulai: pratinjau },
  bukti: { lama: 130, mulai: bukti },
};
