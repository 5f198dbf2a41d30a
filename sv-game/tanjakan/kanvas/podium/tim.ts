/*
 * Paints one team's podium at time `w`, which sets how far the picture, the name plate, the
 * winners and the lower rows have appeared. `susunJuara` turns a result into at most five
 * ready-made rows, and `lukisPodiumTim` draws them. It first writes the podium's place, width and
 * scale into the shared `kini`, which the helpers read, so they give wrong positions if called on
 * their own. The text options and `titik` are shared and rewritten too, so finish one podium
 * before starting the next, and set each option before the text that uses it.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
// One team's podium with its best five.
import { type Ctx, jalurPoligon } from '../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import type { Tim } from '../../../shared/tim';
import { potongNama } from '../../hud/ikon';
import type { MvpTim } from '../../tipe';
import { gambarAvatar } from '../gambar/avatar';
import { gambarKotakBulat, gambarKotakPolos, isiBergaris } from '../gambar/bentuk';
import { gambarSinar } from '../gambar/cahaya';
import { formatAngka, NAMA_TIM, TANDA_TIM, TERANG_TIM } from '../gambar/nilai';
import { gambarSprite, titikSprite } from '../gambar/sprite';
import { gambarTeks } from '../gambar/teks';
import { RENDER_25 } from '../render';
import { MOMEN } from '../seni/kotak';
import { KREM, naikAngka, type TataPodium, tahap, tumbuh } from './tata';

export interface Juara {
  nama: string;
  av: string;
  m: number;
  /** What is written at the place. */
  label: string;
  meter: string;
}

/** When the first, second and third place are revealed, s. */
export const SAAT_JUARA = [2.25, 1.85, 1.55] as const;
const GAMBAR_PODIUM = 'momen.podium';
/** The picture's scale that the sizes below are meant for. */
const SKALA_ACUAN = 0.43;
/**
 * The names must match the anchors of `momen.podium`: index 0 gives `mukaJuara1` for the digit and
 * `puncakJuara1` for the avatar.
 */
const TEMPAT = [1, 2, 3].map((n) => ({ angka: String(n), muka: `mukaJuara${n}`, puncak: `puncakJuara${n}` }));
/**
 * Indices into `juara`, not places: second, first, then third, so a later winner covers an earlier
 * one where they overlap.
 */
const URUT_LUKIS = [1, 0, 2];
/**
 * The outline is 16 wide and 10 high with its base at y = 10; `lukisMahkota` has its centre 8 and
 * base 10 written in.
 */
const MAHKOTA = [
  [0, 10],
  [1, 2],
  [5, 6],
  [8, 0],
  [11, 6],
  [15, 2],
  [16, 10],
];
const SINAR = { jumlah: 12, lebar: 0.16, warna: '#FFE9A0' };
const CINCIN_JUARA = { garis: WARNA_TIM.emas };
/** A skin outlines every text; dark letters need the colour that they stand on. */
const TANDA_MENANG = { tebal: 0, maksW: 60, garis: WARNA_TIM.emas };

const judul = { maksW: 0, alfa: 1 };
const nomor = { tebal: 0 };
const tubuh = { huruf: 'teks' as const, tebal: 4, maksW: 0, alfa: 1 };
/** The podium that is being drawn, and one of its points. */
const kini = { x: 0, y: 0, s: 1, lebar: 0 };
const titik = { x: 0, y: 0 };

const teksMeter = (tim: Tim, m: number) => `${TANDA_TIM[tim]}${formatAngka(m)} m`;

export function susunJuara(tim: Tim, terbaik: MvpTim | null): Juara[] {
  return (terbaik ? [terbaik, ...terbaik.lain] : []).slice(0, 5).map(({ nama, av, m }, i) => {
    const meter = teksMeter(tim, m);
    // The fourth and fifth get one line of text, so rank, shorter name and metres are joined here;
    // the first three show their metres separately.
    return { nama, av, m, meter, label: i < 3 ? potongNama(nama, 16) : `${i + 1}. ${potongNama(nama, 14)}  ${meter}` };
  });
}

/**
 * Returns the shared `titik`, which the next call overwrites, so callers destructure it at once.
 * Starting from the podium's own point keeps the previous anchor from lingering if the lookup
 * writes nothing.
 */
function cariTitik(nama: string) {
  titik.x = kini.x;
  titik.y = kini.y;
  titikSprite(GAMBAR_PODIUM, nama, kini.x, kini.y, kini.s, false, titik);
  return titik;
}

function tulisTubuh(ctx: Ctx, teks: string, x: number, y: number, ukuran: number, tebal: number, alfa: number) {
  tubuh.tebal = tebal;
  tubuh.alfa = alfa;
  tubuh.maksW = 0.95 * kini.lebar;
  gambarTeks(ctx, teks, x, y, ukuran, KREM, tubuh);
}

function lukisPlat(ctx: Ctx, tim: Tim, unggul: boolean, alfa: number) {
  const { dasarTengah, kotakIsi } = MOMEN.podium;
  const w = Math.min(0.9 * kini.lebar, 250);
  // The plate is 34 high and starts 40 above the top of the picture's content, which leaves a gap
  // of 6.
  const y = kini.y - (dasarTengah[1] - kotakIsi[1]) * kini.s - 40;
  ctx.save();
  ctx.globalAlpha *= alfa;
  gambarKotakBulat(ctx, kini.x - w / 2, y, w, 34, 12, WARNA_TIM[tim]);
  // The badge takes 66 units plus 8 at the right edge, so the leader's name is narrower and moves
  // 34 to the left.
  judul.maksW = w - (unggul ? 90 : 20);
  // `lukisJuara` leaves its own alpha in `judul`; here the fade comes from `globalAlpha` instead.
  judul.alfa = 1;
  gambarTeks(ctx, NAMA_TIM[tim], kini.x - (unggul ? 34 : 0), y + 17, 22, '#FFFFFF', judul);
  if (unggul) {
    const x = kini.x + w / 2 - 74;
    gambarKotakPolos(ctx, x, y + 5, 66, 24, 9, WARNA_TIM.emas, 2);
    gambarTeks(ctx, 'MENANG', x + 33, y + 17, 13, WARNA_TIM.garis, TANDA_MENANG);
  }
  ctx.restore();
}

/**
 * Leaves its transform on the context, so the caller must save and restore. With r = 30, f is 1.6:
 * the crown is 25.6 wide and its base lies at -36, 6 above the avatar's edge.
 */
function lukisMahkota(ctx: Ctx, r: number) {
  const f = (1.6 * r) / 30;
  ctx.transform(f, 0, 0, f, -8 * f, -r - 6 - 10 * f);
  ctx.lineJoin = 'round';
  jalurPoligon(ctx, MAHKOTA);
  isiBergaris(ctx, WARNA_TIM.emas, 1.4, '#7A4A00');
}

function lukisJuara(ctx: Ctx, tim: Tim, juara: Juara, i: number, w: number) {
  const muncul = tumbuh(w, SAAT_JUARA[i], 0.4);
  if (muncul <= 0.001) return;
  const utama = i === 0;
  // At the reference scale the winner's radius is 30. A smaller podium shrinks it only to 22.5,
  // and the others to 18.
  const r = (utama ? 30 : 24) * Math.max(0.75, kini.s / SKALA_ACUAN);
  const { x, y: puncak } = cariTitik(TEMPAT[i].puncak);
  const y = puncak - 0.95 * r - 4;
  if (utama) gambarSinar(ctx, SINAR, x, y, 3 * r, 0.8 * RENDER_25.waktu, 0.28 * muncul);
  ctx.save();
  ctx.transform(muncul, 0, 0, muncul, x, y);
  gambarAvatar(ctx, juara.nama, juara.av, 0, 0, r, utama ? CINCIN_JUARA : undefined);
  if (utama) lukisMahkota(ctx, r);
  ctx.restore();

  const garis = y - r - (utama ? 36 : 14);
  const naik = utama ? naikAngka(w, 2.4, 1) : 1;
  tubuh.tebal = 4;
  tubuh.maksW = judul.maksW = Math.min(0.44 * kini.lebar, 150);
  tubuh.alfa = judul.alfa = jepitSatu(muncul);
  gambarTeks(ctx, juara.label, x, garis - 18, utama ? 19 : 15, '#FFFFFF', tubuh);
  // Only the winner's metres count up; once `naik` reaches 1 the prepared text is used, and the
  // other two show it from the start.
  const meter = naik < 1 ? teksMeter(tim, juara.m * naik) : juara.meter;
  gambarTeks(ctx, meter, x, garis + 2, utama ? 22 : 17, utama ? WARNA_TIM.emas : TERANG_TIM[tim], judul);
}

export function lukisPodiumTim(ctx: Ctx, tata: TataPodium, tim: Tim, juara: Juara[], unggul: boolean, w: number) {
  const mulai = tim === 'maju' ? 1.2 : 1.35;
  const naik = tumbuh(w, mulai, 0.45);
  if (naik <= 0.001) return;
  const { kotakIsi } = MOMEN.podium;
  kini.lebar = tata.podium.w;
  // A podium 330 wide gives 330 / 767.2 = 0.43 when fully grown, so `f` is then about 1. While it
  // grows, it also rises by up to 60 units.
  kini.s = (kini.lebar / (kotakIsi[2] - kotakIsi[0])) * naik;
  kini.x = tata.podium[tim];
  kini.y = tata.podium.y + 60 * (1 - naik);
  const f = kini.s / SKALA_ACUAN;

  lukisPlat(ctx, tim, unggul, tahap(w, mulai, 0.3));
  gambarSprite(ctx, GAMBAR_PODIUM, kini.x, kini.y, kini.s);
  nomor.tebal = Math.max(3, 8 * f);
  for (let i = 0; i < TEMPAT.length; i++) {
    const { x, y } = cariTitik(TEMPAT[i].muka);
    gambarTeks(ctx, TEMPAT[i].angka, x, y, (i ? 54 : 64) * f, i ? '#FFFFFF' : '#FFF6C8', nomor);
  }
  if (!juara.length) {
    const { x, y } = cariTitik(TEMPAT[0].puncak);
    tulisTubuh(ctx, 'Belum ada pendorong', x, y - 40 * f, 18, 4, 1);
  }
  for (const i of URUT_LUKIS) if (juara[i]) lukisJuara(ctx, tim, juara[i], i, w);
  const { y, ukuran } = tata.lain;
  // With three winners or fewer the bound is zero or negative and nothing is drawn. The fourth
  // starts at 2.6 s, the fifth at 2.7 s.
  for (let i = 0; i < juara.length - 3; i++) {
    tulisTubuh(ctx, juara[i + 3].label, kini.x, y + i * (ukuran + 9), ukuran, 3, tahap(w, 2.6 + 0.1 * i, 0.3));
  }
}
