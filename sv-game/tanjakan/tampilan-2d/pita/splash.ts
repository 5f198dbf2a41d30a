// A signboard at the bottom for every pushing gift: its vehicle, its count, who sent it and how far it pushes.
import { jepit } from '../../../shared/bersih/saring';
import { geserElemenBawaan } from '../../../shared/tanjakan/elemen-kanvas';
import { AKSI_WIN_GIFT } from '../../../shared/tanjakan/gift-khusus';
import { DAFTAR_TIM } from '../../../shared/tim';
import { gambarAvatarCache, gambarCahaya, gradienBulat, letakElemen, RENDER_25, teksMeter } from '../../kanvas';
import { garisi, petakBulat } from '../dunia/coret';
import { KENDARAAN_AKSI_2D } from '../kendaraan';
import { ambilGambarP2, type Ctx, tulisTeks } from '../kuas';
import { type Bayang, gambarGambarBayang, judul, namaOrang, rentangkanP2, tulisan } from '../layar/cetakan';
import { gambarPiala } from '../momen/piala';
import { RUPA_WIN } from '../momen/video-win-lukis';
import { WARNA_SISI } from '../tetapan';
import { buatAntrePita, KELUAR_PITA, MASUK_PITA, type Pita } from './antre';
import { gambarKendaraanPita } from './kendaraan';

/** Shares of the board's width or height; `miring` is in radians and `bintang` in drawing units. */
const BESAR = {
  gambar: { maju: 'splashB-01', mundur: 'splashB-01m' },
  rasio: 0.5,
  regang: 0.82,
  kendaraan: { w: 0.62, x: 0.36, y: 0.2, naik: 0.15, miring: 0.14 },
  bohlam: 0.07,
  label: { y: 0.5, ukuran: 0.3 },
  bintang: 64,
};
const KECIL: typeof BESAR = {
  gambar: { maju: 'sp-banner-bohlam', mundur: 'sp-banner-bohlam' },
  rasio: 0.21,
  regang: 1.6,
  kendaraan: { w: 0.42, x: 0.3, y: 0.18, naik: 0.06, miring: 0.03 },
  bohlam: 0.16,
  label: { y: 0.52, ukuran: 0.5 },
  bintang: 54,
};

const BAYANG_PAPAN: Bayang = { warna: 'rgba(0,0,0,0.5)', kabur: 10, turun: 6 };
const BOHLAM = gradienBulat([
  [0, 'rgba(255,240,170,0.9)'],
  [1, 'rgba(255,170,40,0)'],
]);
const JUMLAH_BOHLAM = 14;
/** From the board to the stand's names, in drawing units. */
const TINGGI_TUMPANGAN = 130;
/** On a wide screen a board ends below the stand's names, and its count beside them. */
const TINGGI_DATAR = 94;
/** Smaller ones cannot be read on a phone. */
const HURUF_NAMA = 14.5;
const X_BINTANG = { tegak: 0.86, datar: 0.97 };
/** Shares of the canvas: width, distance from the side and lower edge. `pedal`: beside those of a wide touch screen. */
const LETAK_PAPAN = {
  tegak: { lebar: 0.47, tepi: 0.012, bawah: 0.985 },
  datar: { lebar: 0.24, tepi: 0.012, bawah: 0.975 },
  pedal: { lebar: 0.21, tepi: 0.135, bawah: 0.975 },
};
/** Room under the banners for an upright touch screen's pedals, in drawing units. */
const TINGGI_PEDAL = 42;
const Y_BAWAAN = geserElemenBawaan('pita', '2d').y;

// The painters below work in the board's frame, T wide and D high. `mundur` is the mirror image of `maju`.
const dariLuar = ({ tim }: Pita, T: number, x: number) => (tim === 'maju' ? x : T - x);

/** On the board, below the stand's names. A wide screen has them right above it: there the vehicle stands beside it. */
function gambarTumpangan(ctx: Ctx, pita: Pita, T: number, D: number) {
  const { w, x, y, naik, miring } = (pita.besar ? BESAR : KECIL).kendaraan;
  const { waktu } = RENDER_25;
  const arah = pita.tim === 'maju' ? 1 : -1;
  const muncul = 1 - (1 - jepit((pita.t - 0.12) / 0.4, 0, 1)) ** 2;
  const getar = 1.5 * Math.sin(9 * waktu);
  ctx.save();
  if (RENDER_25.arah === 'datar') ctx.translate(dariLuar(pita, T, T * (0.5 + (0.54 + w / 2) * muncul)), D + getar);
  else {
    ctx.translate(dariLuar(pita, T, x * T), D * (y - muncul * naik) + getar);
    ctx.rotate(-arah * miring);
  }
  if (pita.km === AKSI_WIN_GIFT[pita.tim]) gambarPiala(ctx, 0, 0, 0.6 * TINGGI_TUMPANGAN, pita.tim === 'mundur');
  else gambarKendaraanPita(ctx, KENDARAAN_AKSI_2D[pita.km] ?? 'ojol', 0, 0, w * T, TINGGI_TUMPANGAN, arah, waktu);
  ctx.restore();
}

function gambarBohlam(ctx: Ctx, T: number, D: number, r: number) {
  const langkah = Math.floor(6 * RENDER_25.waktu);
  for (let i = 0; i < JUMLAH_BOHLAM; i++) {
    if ((i + langkah) % 3) continue;
    const x = T * (0.06 + (0.88 * i) / (JUMLAH_BOHLAM - 1));
    gambarCahaya(ctx, BOHLAM, x, 0.07 * D, r);
    gambarCahaya(ctx, BOHLAM, x, 0.93 * D, r);
  }
}

function gambarBintang(ctx: Ctx, pita: Pita, T: number, z: number) {
  const skala = 1 + 0.35 * pita.pulsa;
  ctx.save();
  ctx.transform(skala, 0, 0, skala, dariLuar(pita, T, X_BINTANG[RENDER_25.arah] * T), -0.05 * z * skala);
  rentangkanP2(ctx, 'hud-bintang', -z / 2, -z / 2, z, z);
  tulisTeks(ctx, `x${pita.n}`, 0, 0, 0.38 * z, '#FFFFFF', judul('#8A1A12', 0.07 * z));
  ctx.restore();
}

/** The row under the board, P high: avatar, name plate and metres. */
function gambarPengirim(ctx: Ctx, pita: Pita, T: number, y: number, P: number) {
  const maju = pita.tim === 'maju';
  const { isi, gelap } = WARNA_SISI[pita.tim];
  const r = 0.62 * P;
  const lebar = 0.44 * T;
  const awal = 4 + 1.4 * r;
  const kiri = maju ? awal : T - awal - lebar;
  if (!rentangkanP2(ctx, 'splashB-05', kiri, y - 0.45 * P, lebar, 0.9 * P)) {
    petakBulat(ctx, kiri, y - 0.45 * P, lebar, 0.9 * P, 8, 'rgba(40,40,46,0.92)');
  }
  const nama = pita.nama.replace(/^@/, '') || 'Penonton';
  const x = dariLuar(pita, T, awal + 0.85 * r);
  const rata = maju ? 'left' : 'right';
  const huruf = namaOrang('#141418', lebar - 1.1 * r, rata, HURUF_NAMA);
  tulisTeks(ctx, nama, x, y - 0.12 * P, 0.42 * P, '#FFF3C4', huruf);
  tulisTeks(ctx, 'kirim aksi', x, y + 0.24 * P, 0.24 * P, '#D8DCE4', tulisan('', 0, lebar - 1.1 * r, rata));
  gambarAvatarCache(ctx, nama, pita.av, dariLuar(pita, T, r + 4), y, r, 4, isi);

  const tengah = dariLuar(pita, T, 0.85 * T - 2);
  petakBulat(ctx, tengah - 0.15 * T, y - 0.42 * P, 0.3 * T, 0.84 * P, 0.42 * P, isi);
  garisi(ctx, '#FFFFFF', 3);
  const hasil =
    pita.km === AKSI_WIN_GIFT[pita.tim]
      ? `${RUPA_WIN[pita.tim].tanda}${pita.n}`
      : teksMeter(pita.tim, Math.round(pita.m));
  tulisTeks(ctx, hasil, tengah, y, 0.5 * P, '#FFFFFF', judul(gelap, 3, 0.258 * T));
}

function gambarPita(ctx: Ctx, pita: Pita, pedal: boolean) {
  const { W, H, arah, kualitas } = RENDER_25;
  const { uk, y } = letakElemen('pita');
  const rupa = pita.besar ? BESAR : KECIL;
  const papan = rupa.gambar[pita.tim];
  const gambar = ambilGambarP2(papan);
  const masuk = Math.min(1, pita.t / MASUK_PITA);
  const keluar = jepit((pita.t - pita.lama) / KELUAR_PITA, 0, 1);
  const letak = LETAK_PAPAN[arah === 'datar' && pedal ? 'pedal' : arah];
  const T = Math.min(letak.lebar * W, 470) * uk;
  const tinggi = T * (gambar ? gambar.height / gambar.width : rupa.rasio) * rupa.regang;
  const D = arah === 'datar' ? Math.min(tinggi, TINGGI_DATAR * uk) : tinggi;
  const P = 44 * uk;
  const tepi = letak.tepi * W - (1 - masuk) ** 3 * Math.cos(4.2 * masuk) * (T + 30 + letak.tepi * W);
  const bawah = (letak.bawah + y - Y_BAWAAN) * H - (pedal && arah === 'tegak' ? TINGGI_PEDAL : 0);

  ctx.save();
  ctx.globalAlpha *= jepit(1 - 1.1 * keluar, 0, 1);
  ctx.translate(pita.tim === 'maju' ? tepi : W - tepi - T, bawah - P - D + keluar ** 2 * 0.25 * H);
  gambarTumpangan(ctx, pita, T, D);
  if (!gambarGambarBayang(ctx, papan, 0, 0, T, D, BAYANG_PAPAN)) petakBulat(ctx, 0, 0, T, D, 10, '#34363b');
  if (kualitas !== 'rendah') gambarBohlam(ctx, T, D, rupa.bohlam * D);
  const huruf = judul('#3A2400', 0.05 * D, 0.78 * T);
  const ukuran = Math.min(rupa.label.ukuran * tinggi, 0.5 * D);
  tulisTeks(ctx, pita.label.toUpperCase(), T / 2, rupa.label.y * D, ukuran, '#FFD84A', huruf);
  if (pita.n > 1 || pita.besar) gambarBintang(ctx, pita, T, rupa.bintang * uk);
  gambarPengirim(ctx, pita, T, D + 0.55 * P, P);
  ctx.restore();
}

export function buatPitaSplash({ bunyi }: { bunyi(isyarat: string): unknown }) {
  const { sisi, ...antrean } = buatAntrePita();
  const jalur = { y0: 0, y1: 0 };
  const pedal = Boolean(globalThis.document?.querySelector('#hud.pakai-sentuh'));
  const aktif = () => Boolean(sisi.maju.aktif || sisi.mundur.aktif);

  /** Gives the band of the screen that banners take, or null while none shows. */
  function gambar(ctx: Ctx): Readonly<typeof jalur> | null {
    if (!letakElemen('pita').on || !aktif()) return null;
    for (const tim of DAFTAR_TIM) {
      const pita = sisi[tim].aktif;
      if (!pita) continue;
      gambarPita(ctx, pita, pedal);
      if (!pita.berbunyi) bunyi('t2HudKartu');
      pita.berbunyi = true;
    }
    jalur.y0 = 0.8 * RENDER_25.H;
    jalur.y1 = RENDER_25.H;
    return jalur;
  }

  return { antre: sisi, ...antrean, gambar, aktif };
}
