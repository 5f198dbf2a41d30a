// The vehicle that rides on a banner: upright, and with a shadow.
import { cacheKanvas, lukisKanvas } from '../../kanvas';
import { garisi } from '../dunia/coret';
import { ambilKendaraan2d, hadapSprite, KENDARAAN_2D, type Kendaraan2d } from '../kendaraan';
import {
  ambilGambar2d,
  ambilGambarP2,
  ambilReal,
  type BagianRig,
  type Ctx,
  type EntriRig,
  GUDANG_2D,
  salinRedup,
} from '../kuas';
import { type Bayang, cetak, pasangBayang, tempel } from '../layar/cetakan';

const BAYANG: Bayang = { warna: 'rgba(0,0,0,0.45)', kabur: 10, turun: 6 };
/** The tallest of them, in widths. */
const TINGGI_MAKS = 1.6;
const BINGKAI_OMBAK = 8;
/** Where the load stands, as a part of the body's height. */
const DUDUK_ATAS = 0.55;

const ambil = (jenis: string) => ambilKendaraan2d(jenis) ?? KENDARAAN_2D.ojol;
const rigDari = ({ rig, deret }: Kendaraan2d) => GUDANG_2D.rig?.[rig ?? deret?.[0] ?? ''];

function gambarUtama(kendaraan: Kendaraan2d) {
  if (kendaraan.sprite) return ambilGambarP2(kendaraan.sprite);
  if (kendaraan.kode) return kendaraan.kode === 'rob' ? ambilGambarP2('fx-cipratan-air') : ambilReal('awan1')?.gambar;
  const rig = rigDari(kendaraan);
  return rig?.roda && !ambilGambar2d(rig.roda) ? null : ambilGambar2d(rig?.bodi);
}

function lukisBagian(ctx: Ctx, bagian: BagianRig | undefined) {
  const gambar = ambilGambar2d(bagian?.berkas);
  if (bagian && gambar) ctx.drawImage(gambar, bagian.x, bagian.y, bagian.w, bagian.h);
}

function lukisRig(ctx: Ctx, kendaraan: Kendaraan2d, rig: EntriRig, bodi: CanvasImageSource, w: number) {
  const { atas, atasTinggi = 0, atasX = 0, panjang } = kendaraan;
  const roda = ambilGambar2d(rig.roda);
  const r = rig.rodaR ?? 0;
  ctx.scale(w / rig.w, w / rig.w);
  ctx.translate(-rig.w / 2, -rig.h);
  lukisBagian(ctx, rig.pengendara);
  ctx.drawImage(bodi, 0, 0, rig.w, rig.h);
  if (!atas) lukisBagian(ctx, rig.muatan);
  if (roda) for (const [x, y] of rig.rodaPos ?? []) ctx.drawImage(roda, x - r, y - r, 2 * r, 2 * r);
  const gambar = atas && ambilGambarP2(atas);
  if (!gambar) return;
  const tinggi = (atasTinggi / panjang) * rig.w;
  const lebar = (tinggi * gambar.width) / gambar.height;
  ctx.drawImage(gambar, (0.5 - atasX) * rig.w - lebar / 2, (1 - DUDUK_ATAS) * rig.h - tinggi, lebar, tinggi);
}

/** Facing right, standing on the origin. */
function lukis(ctx: Ctx, kendaraan: Kendaraan2d, w: number) {
  const gambar = gambarUtama(kendaraan);
  const rig = rigDari(kendaraan);
  if (!gambar) return;
  const h = (w * gambar.height) / gambar.width;
  if (rig) lukisRig(ctx, kendaraan, rig, gambar, w);
  else if (kendaraan.kode === 'rob') {
    const sel = gambar.width / BINGKAI_OMBAK;
    ctx.drawImage(gambar, 3 * sel, 0, sel, gambar.height, -w / 2, -0.8 * w, w, 0.8 * w);
  } else {
    ctx.scale(hadapSprite(kendaraan.sprite ?? ''), 1);
    ctx.drawImage(kendaraan.kode ? salinRedup(gambar, 0.45) : gambar, -w / 2, -h, w, h);
  }
}

// The last argument has it painted anew when its top piece has come.
const cetakan = cacheKanvas((jenis, w: number, _lengkap: boolean) => {
  // In one piece first, so that the wheels throw no shadow on the body.
  const utuh = lukisKanvas(1.4 * w, TINGGI_MAKS * w, (ctx) => {
    ctx.imageSmoothingQuality = 'high';
    ctx.translate(0.7 * w, TINGGI_MAKS * w);
    lukis(ctx, ambil(jenis), w);
  });
  return cetak(utuh.w, utuh.h, (ctx) => {
    pasangBayang(ctx, BAYANG);
    ctx.drawImage(utuh.img, 0, 0, utuh.w, utuh.h);
  });
});

function gambarHujan(ctx: Ctx, w: number, waktu: number) {
  ctx.beginPath();
  for (let i = 0; i < 8; i++) {
    const jatuh = ((1.8 * waktu + 0.37 * i) % 1) * 0.2 * w;
    const x = w * (0.1 * i - 0.33) - 0.3 * jatuh;
    const y = jatuh - 0.16 * w;
    ctx.moveTo(x, y);
    ctx.lineTo(x - 0.025 * w, y + 0.08 * w);
  }
  garisi(ctx, 'rgba(190,215,255,0.8)', 2);
}

/** Its height in widths, with what it carries. */
function nisbahTinggi(kendaraan: Kendaraan2d, gambar: { width: number; height: number }) {
  const rig = rigDari(kendaraan);
  if (!rig) return gambar.height / gambar.width;
  const { atas, atasTinggi = 0, panjang } = kendaraan;
  const badan = rig.h / rig.w;
  return atas ? Math.max(badan, DUDUK_ATAS * badan + atasTinggi / panjang) : badan;
}

/** Standing on (x, y), at most `w` wide and `h` high, facing right for `arah` 1. False while its picture is missing. */
export function gambarKendaraanPita(
  ctx: Ctx,
  jenis: string,
  x: number,
  y: number,
  w: number,
  h: number,
  arah: number,
  waktu: number,
) {
  const kendaraan = ambil(jenis);
  const gambar = gambarUtama(kendaraan);
  if (!gambar) return false;
  const lebar = Math.round(Math.min(w, h / nisbahTinggi(kendaraan, gambar)));
  const lengkap = !kendaraan.atas || ambilGambarP2(kendaraan.atas) !== null;
  ctx.save();
  ctx.transform(arah, 0, 0, 1, x, y);
  tempel(ctx, cetakan(jenis, lebar, lengkap), -0.7 * lebar, -TINGGI_MAKS * lebar);
  if (kendaraan.kode === 'badai') gambarHujan(ctx, lebar, waktu);
  ctx.restore();
  return true;
}
