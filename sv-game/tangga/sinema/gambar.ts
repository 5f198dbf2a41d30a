/*
 * Paints a cutscene's flat layers in two passes, one before the HUD and one after it. Both read
 * `S.sinemaV`, whose strengths and clock `perbaruiSinema` sets in each step, so timing is decided
 * there and merely shown here. The one value kept from draw to draw by this code is `pilY`, the
 * pill's gliding height. Gradient, ribbon look and text lines come from memoised functions, so
 * their results must depend on nothing but their arguments.
 */
import { campur, EASING, halusSatu, jepitSatu } from '../../runtime/kanvas/easing';
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { isiPanggung, luberan } from '../../runtime/kanvas/panggung';
import type { Sisi } from '../../shared/tangga/sisi';
import { PALET } from '../gaya';
import { titikBadanLayar } from '../kamera/layar';
import { keadaanTangga as S } from '../keadaan';
import { type Ctx, isiJalur, jalurKotakBulatTangga } from '../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../seni/teks';
import { adaDuelKartu } from '../splash/duel';
import { gambarPitaNama, pekatJudulSinema } from '../splash/gambar/papan';
import { kindDariTier, TABEL_GIFT } from '../tabel-gift';
import { LEBAR, SINEMA_SPLASH, TINGGI } from '../tetapan';
import type { InfoSinema } from '../tipe-visual';
import { gambarNagaSinema } from './naga';
import { sedangTerbang } from './terbang';

/**
 * A share of `TINGGI`, for the card's middle.
 */
const Y_KARTU_SINEMA = 0.815;
/** The pill makes room for two cards in a duel. */
const Y_PIL_JEDA = { biasa: 0.888, duel: 0.918 };
const TEKS_JEDA = 'JEDA SEBENTAR · semua aksi tetap dihitung';
const BARIS_MAKS = 64;

/**
 * `tengah` and `tepi` colour the darkening, `nama` the sender's line on the card, `waktu` the bar
 * of time left.
 */
const RUPA = {
  naik: { tengah: 'rgba(40,20,0,.28)', tepi: 'rgba(20,10,0,.5)', nama: '#FFE27A', waktu: PALET.naikTerang },
  turun: { tengah: 'rgba(60,0,8,.35)', tepi: 'rgba(20,0,6,.62)', nama: '#FFF2C4', waktu: PALET.turunTerang },
};

const OPSI_JUDUL: OpsiTeksHias = { maksW: 546, tebal: 8 };
const OPSI_NAMA: OpsiTeksHias = { maksW: 552, tebal: 6 };
/** The melayang version lays the sender's avatar on the card's end. */
const OPSI_NAMA_M: OpsiTeksHias = { ...OPSI_NAMA, maksW: 444 };
const OPSI_JEDA: OpsiTeksHias = { huruf: 'teks', tebal: 0, bayang: false };

/** Around (0, 0), at full strength. */
const gradienGelap = hafalkan((ctx: Ctx, sisi: Sisi) => {
  // Within the inner radius the colour is fully clear, so the host stays bright. Past the outer
  // one the edge colour goes on, which covers far corners when he stands off centre.
  const gradien = ctx.createRadialGradient(0, 0, 0.22 * LEBAR, 0, 0, 0.62 * Math.hypot(LEBAR, TINGGI));
  gradien.addColorStop(0, 'rgba(10,0,20,0)');
  gradien.addColorStop(0.6, RUPA[sisi].tengah);
  gradien.addColorStop(1, RUPA[sisi].tepi);
  return gradien;
});

/**
 * The gradient is cached around the origin, so moving the canvas to the host is what makes it
 * follow him, and `globalAlpha` is what fades it.
 */
function gelapkan(ctx: Ctx, sisi: Sisi, kuat: number) {
  const { x, y } = titikBadanLayar();
  ctx.save();
  ctx.translate(x, y);
  ctx.globalAlpha = kuat;
  ctx.fillStyle = gradienGelap(ctx, sisi);
  // Not by `isiPanggung` after a way back: the gradient would go back too, away from the host.
  ctx.fillRect(-x, -y - luberan.atas, LEBAR, TINGGI + luberan.atas + luberan.bawah);
  ctx.restore();
}

/** The darkening, the dragon and the letterbox: over the host and under the HUD, in screen units. */
export function gambarSinema(ctx: Ctx, t: number) {
  const { bar, gelap, info } = S.sinemaV;
  if (gelap > 0.01) gelapkan(ctx, info?.sisi ?? 'naik', gelap);
  if (sedangTerbang('turun')) gambarNagaSinema(ctx, t);
  if (bar <= 0.01) return;
  // At full strength the upper strip is 4% of `TINGGI` and the lower one 5%, both measured from
  // the outer edges with the bleed included.
  const tinggi = halusSatu(bar) * TINGGI;
  ctx.fillStyle = 'rgba(11,6,16,.9)';
  isiPanggung(ctx, undefined, 0.04 * tinggi - luberan.atas);
  isiPanggung(ctx, TINGGI + luberan.bawah - 0.05 * tinggi);
}

const rupaPita = hafalkan((sisi: Sisi, emas: boolean) => ({ sisi, emas }));
/**
 * A count of 1 is left out: 'abc' with 3 gives 'ABC  ×3', with 1 just 'ABC'.
 */
const barisJudul = hafalkan((aksi: string, n: number) => aksi.toUpperCase() + (n > 1 ? `  ×${n}` : ''), BARIS_MAKS);
const barisNama = hafalkan(
  (nama: string, lain: number) => (lain > 0 ? `${nama}  +${lain} penonton` : nama),
  BARIS_MAKS,
);

function gambarKartuJudul(ctx: Ctx, { sisi, akey, nama, per, kali }: InfoSinema) {
  // It comes up a moment before the camera phase.
  const umur = S.sinemaV.t - SINEMA_SPLASH + 0.1;
  const pekat = pekatJudulSinema();
  if (pekat <= 0.02) return;
  const jumlah = kali.get(akey) ?? 1;
  const gift = TABEL_GIFT[akey] ?? TABEL_GIFT[kindDariTier(sisi, 4)];
  // It springs up within 0.35 s, then breathes by up to 2%. As the phase starts its age is 0.1 s,
  // so 0.1 / 0.35, about 29% of the spring's time, is over.
  const skala = EASING.outBackKuat(jepitSatu(umur / 0.35)) * (1 + 0.02 * Math.abs(Math.sin(6 * S.now)));
  ctx.save();
  ctx.globalAlpha = pekat;
  ctx.translate(LEBAR / 2, Y_KARTU_SINEMA * TINGGI);
  ctx.scale(skala, skala);
  gambarPitaNama(ctx, rupaPita(sisi, jumlah > 1), 576, 100);
  teksHias(ctx, barisJudul(gift.nama, jumlah), 0, -20, 40, '#FFFFFF', OPSI_JUDUL);
  teksHias(
    ctx,
    barisNama(nama, per.size - 1),
    0,
    25,
    28,
    RUPA[sisi].nama,
    S.versi === 'melayang' ? OPSI_NAMA_M : OPSI_NAMA,
  );
  ctx.restore();
}

function gambarPilJeda(ctx: Ctx, sisi: Sisi, masuk: number) {
  const visual = S.sinemaV;
  const sasaran = adaDuelKartu() ? Y_PIL_JEDA.duel : Y_PIL_JEDA.biasa;
  // Each draw covers a fifth of the way left: from 0.888 towards 0.918 the first step gives 0.894.
  // Without an earlier height it starts right at its target.
  visual.pilY = campur(visual.pilY ?? sasaran, sasaran, 0.2);
  const lebar = ukurTeksTangga(TEKS_JEDA, 20, 'teks') + 44;
  const x = (LEBAR - lebar) / 2;
  const y = visual.pilY * TINGGI;
  ctx.save();
  ctx.globalAlpha = 0.96 * masuk;
  jalurKotakBulatTangga(ctx, x, y - 21, lebar, 42, 21);
  isiJalur(ctx, PALET.pelat, 3, PALET.emasTerang);
  teksHias(ctx, TEKS_JEDA, LEBAR / 2, y - 2, 20, '#FFF3E0', OPSI_JEDA);
  jalurKotakBulatTangga(ctx, x + 18, y + 11, lebar - 36, 5, 2.5);
  isiJalur(ctx, 'rgba(255,255,255,.18)');
  // With 3 of 12 seconds gone, 75% of the track is filled. The least width of 5 equals twice the
  // corner radius, so the end stays round.
  jalurKotakBulatTangga(ctx, x + 18, y + 11, Math.max(5, (lebar - 36) * jepitSatu(1 - visual.t / visual.dur)), 5, 2.5);
  isiJalur(ctx, RUPA[sisi].waktu);
  ctx.restore();
}

/** The title card and the pill with the pause's time left: over the HUD. */
export function gambarBannerSinema(ctx: Ctx) {
  // The card may outlast the pause while the letterbox closes; the pill goes as soon as `jeda`
  // does.
  const { info, bar } = S.sinemaV;
  if (!info || bar <= 0.01) return;
  gambarKartuJudul(ctx, info);
  if (S.sinema?.jeda) gambarPilJeda(ctx, info.sisi, halusSatu(bar));
}
