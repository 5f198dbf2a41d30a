/*
 * Feeds a HUD with an invented round and test gifts, for pages without a game. keadaanDemo
 * computes the whole state from the elapsed seconds alone, so the same time gives the same
 * picture. mulaiDemo draws that state on each animation frame, refreshes the HUD on a slower
 * interval and, if asked, sends random gifts. All of this pauses while jalan answers false.
 */
import type { ItemPanduan } from '../../shared/tanjakan/panduan';
import { DAFTAR_TIM } from '../../shared/tim';
import type { BarisPapan, HudTanjakan, KeadaanHud } from '../tipe';

const RONDE_DEMO = [1, 'Padang rumput'] as const;
const NAMA = ['Siti Rahma', 'Andi Wijaya', 'Dewi Lestari', 'Bang Jago', 'Rizky'];
const ANGGOTA_MAJU = ['Siti', 'Andi', 'Rizky', 'Maya', 'Putra'].map((nama) => ({ nama }));
const ANGGOTA_MUNDUR = ['Dewi', 'Tono', 'Gilang', 'Ika'].map((nama) => ({ nama }));
const SEGAR_MS = 1_000;
const GIFT_MS = 2_600;
const PUTARAN = 14;

const baris = (nama: string, m: number): BarisPapan => ({ nama, m, av: '' });

/** What a round might look like `t` seconds after the demo began. */
export function keadaanDemo(t: number): KeadaanHud {
  // The round repeats every 14 s: three seconds of 'siap', then 'main', with finishT rising from
  // second 9. At t = 25, a is 11, so faseT is 8 and finishT is 4.
  const a = t % PUTARAN;
  // A new member joins every 4 s. At t = 9 the turn is 2, which gives id 3, the first team and
  // 'Dewi Lestari'.
  const giliran = Math.floor(t / 4);
  return {
    fase: a < 3 ? 'siap' : 'main',
    faseT: a < 3 ? a : a - 3,
    win: 3,
    targetWin: 10,
    jarak: Math.round(640 + 180 * Math.sin(t / 4)),
    panjang: 2000,
    hp: 3800,
    hpMax: 5000,
    // Scale, gauge top and car stay what they are.
    skala: 0,
    lajuMaks: 0,
    mobil: '',
    bensin: 62 + 22 * Math.sin(t / 5),
    laju: 92 + 70 * Math.sin(0.6 * t) + 10 * Math.sin(2.1 * t),
    finishT: a >= 9 ? (a - 9) * 2 : 0,
    tahan: 10,
    nitroS: 0,
    perisaiS: 0,
    lumpurS: 0,
    ditembok: true,
    gas: true,
    ditahan: false,
    tarik: { maju: 30 + 6 * Math.sin(t / 2), mundur: 18, nMaju: 4, nMundur: 3, gas: true },
    adu: {
      on: true,
      lv: 3,
      fm: 0.55 + 0.08 * Math.sin(t / 2),
      mJ: 380,
      mM: 300,
      kJ: 'buldoserKawan',
      kM: 'trukLawan',
      nJ: NAMA[0],
      nM: NAMA[3],
      butuh: 2,
      momen: null,
    },
    papan: {
      live: false,
      maju: [
        baris(NAMA[0], 520),
        baris(NAMA[1], 340),
        baris(NAMA[4], Math.round(380 + 160 * Math.max(0, Math.sin(t / 3)))),
      ].sort((x, y) => y.m - x.m),
      mundur: [baris(NAMA[3], 430), baris(NAMA[2], 300), baris('Tono', 250)],
      tJ: 1240,
      tM: 980,
    },
    tim: {
      on: true,
      cara: {
        giftMaju: 'Rose',
        giftMundur: 'TikTok',
        imgMaju: '',
        imgMundur: '',
        komentar: true,
        kataMaju: 'maju',
        kataMundur: 'mundur',
      },
      maju: { n: 12, akhir: ANGGOTA_MAJU },
      mundur: { n: 9, akhir: ANGGOTA_MUNDUR },
      baru: {
        id: 1 + giliran,
        tim: DAFTAR_TIM[giliran % 2],
        nama: NAMA[giliran % NAMA.length],
        av: '',
        cara: 'gift',
      },
    },
  };
}

export interface OpsiDemo {
  hud: HudTanjakan;
  /**
   * Asked anew for each gift, so a changed list takes effect without a restart.
   */
  items(): readonly ItemPanduan[];
  /** The demo stands back while this is false. */
  jalan(): boolean;
  /** Test gifts come by themselves. */
  gift: boolean;
}

/** Plays a made-up round on a HUD that has no game behind it. */
export function mulaiDemo({ hud, items, jalan, gift }: OpsiDemo) {
  // The clock is not stopped by a pause, so the round goes on from a later point instead of where
  // it stood.
  const mulai = performance.now();
  let urutItem = 0;
  let urutNama = 0;

  function cobaGift(n: number) {
    const daftar = items();
    // Leaves before the counters move, and avoids a remainder by zero, which would give no item.
    if (daftar.length === 0) return;
    // Items and names advance by separate counters, so the pairs change when the two lists differ
    // in length.
    const item = daftar[urutItem++ % daftar.length];
    const nama = NAMA[urutNama++ % NAMA.length];
    const g = item.tim === 'maju' ? 'bantuan' : 'musuh';
    hud.sorot(item.id, n, nama);
    hud.toast(item.kind, n, ['Coba'], g);
    hud.splash(item.kind, n, [nama], g, item.id);
    // Only the two WIN kinds reach winGift, and the sign tells whether the WIN is added or taken.
    if (item.kind === 'winTambah') hud.winGift(n, nama);
    else if (item.kind === 'winKurang') hud.winGift(-n, nama);
  }

  const tampilkanRonde = () => hud.ronde(...RONDE_DEMO);

  function bingkai() {
    // The next frame is booked first, so the loop survives a pause and also an error thrown by the
    // update.
    requestAnimationFrame(bingkai);
    if (jalan()) hud.update(keadaanDemo((performance.now() - mulai) / 1000));
  }

  tampilkanRonde();
  hud.toast('roket', 8, [], 'bantuan');
  hud.toast('sapi', 3, [], 'musuh');
  hud.splash('trukKawan', 2, [], 'bantuan');
  hud.splash('buldoserLawan', 1, [], 'musuh');
  bingkai();
  setInterval(() => jalan() && hud.segarkan(), SEGAR_MS);
  // Each test gift has a size from 1 to 5.
  if (gift) setInterval(() => jalan() && cobaGift(1 + Math.floor(Math.random() * 5)), GIFT_MS);
  // No handle for stopping is returned: a second call would run a second loop beside the first.
  return { cobaGift, tampilkanRonde };
}
