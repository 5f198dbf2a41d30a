/*
 * Lays a rainbow bridge or a water slide along the stairs, each fitted between two end points
 * worked out anew in every frame. Both painters take these from the stones, and `ikutHost` shifts
 * them to the host's own flight when he is at speed. Besides drawing, each leaves a result in
 * `keadaanMelayang`: the bridge how far it lifts the host, the slide which stones are hidden.
 * `gambarAksiBelakang` clears both before the painters run, so they must be set again in each
 * frame.
 */
import { campur } from '../../../runtime/kanvas/easing';
import { DERAJAT } from '../../../runtime/kanvas/jalur';
import { setelTitik, titikBaru } from '../../host/geometri';
import type { TitikGambar } from '../../jalur';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { titikJangkar } from '../../seni/sprite';
import { LEBAR_ANAK_TANGGA, NAIK_ANAK_TANGGA } from '../../tetapan';
import { pusatBatu } from '../batu/letak';
import { keadaanMelayang } from '../keadaan';
import { ambilBagian, arah, di, gambarBagian, gambarRentang, jarak, type Rentang } from './bagian';
import { atasBatu, ikutHost, kadarMelaju, type PelukisAksi, type Percik, percikkan, tahap } from './panggung';

// The two actions that lay a way over the stones: the rainbow bridge and the slide.

const awal = titikBaru();
const akhir = titikBaru();

const PELANGI = 'jembatanPelangi';
const BUSUR: Rentang = { aksi: PELANGI, bagian: 'pelangi-busur-pendek', pangkal: 'sambungKiri', ujung: 'sambungKanan' };
const KILAU = ['kilau-1', 'kilau-2', 'kilau-3'];
/** Steps that the bridge spans; it is laid anew each time the host has come half of them. */
const BENTANG = 6;
const angkatan = { dy: 0 };

/** The arch's height over its chord at a share of the way, as a share of that at its crown. */
const lengkung = (bagian: number) => 1 - (2 * bagian - 1) ** 2;
/** Step 0 has no stone. */
const batuNyata = (n: number) => n || 1;

function gambarKilau(ctx: Ctx, t: number, kiri: TitikGambar, kanan: TitikGambar, tinggi: number) {
  for (let i = 0; i < KILAU.length; i++) {
    // The glints run a third of the way apart and wrap round: at `t` 2 they are at 0.7, 0.03 and
    // 0.37.
    const maju = (0.35 * t + i / 3) % 1;
    const letak = di(campur(kiri.x, kanan.x, maju), campur(kiri.y, kanan.y, maju) - tinggi * lengkung(maju) - 14);
    gambarBagian(ctx, PELANGI, KILAU[i], letak.kali(0.5 + 0.3 * Math.sin(4 * t + i)).putar(t * (1 + 0.3 * i)));
  }
}

/**
 * Shows the bridge from its left end up to the share `tampak`, with 60 to spare on both sides: a
 * span of 400 at 0.5 is open from -60 to 260. The clip lasts until the caller restores the
 * context.
 */
function potongSampai(ctx: Ctx, kiri: TitikGambar, kanan: TitikGambar, tampak: number) {
  ctx.beginPath();
  ctx.rect(kiri.x - 60, kiri.y - 1000, (kanan.x - kiri.x) * tampak + 120, 2000);
  ctx.clip();
}

export const gambarPelangi: PelukisAksi = (ctx, aksi, t, { f }) => {
  const busur = ambilBagian(PELANGI, BUSUR.bagian);
  if (!busur) return;
  // At `S.pos` 7.4 the bridge runs from step 6 to step 12.
  const pangkal = Math.floor(S.pos / (BENTANG / 2)) * (BENTANG / 2);
  ikutHost(atasBatu(batuNyata(pangkal), t, awal), -BENTANG / 2, f).y -= 2;
  ikutHost(atasBatu(batuNyata(pangkal + BENTANG), t, akhir), BENTANG / 2, f).y -= 2;
  // The stairs may run either way, but the sprite's anchors and the clip both count from the left.
  const kiri = akhir.x < awal.x ? akhir : awal;
  const kanan = kiri === awal ? akhir : awal;

  const sambung = titikJangkar(busur, 'sambungKiri');
  // Stretches the arch to the chord: 480 between the ends over 400 between the anchors gives 1.2.
  const skala = jarak(kiri, kanan) / (titikJangkar(busur, 'sambungKanan')[0] - sambung[0]);
  const tinggi = (sambung[1] - titikJangkar(busur, 'puncak')[1]) * skala;
  // Walking at `S.pos` 7.4, he is 1.4 / 6 = 0.23 along, where the curve gives 0.72 and the lift is
  // 0.66 of `tinggi`. At full speed the share is held at 0.5, so he stays at the crown.
  angkatan.dy = 0.92 * tinggi * lengkung(campur((S.pos - pangkal) / BENTANG, 0.5, kadarMelaju()));
  keadaanMelayang.pelangiM = angkatan;

  const tampak = tahap(aksi, 0, 0.8);
  const sudut = arah(kiri, kanan);
  const ujung = (busur.info.data?.sudutUjung ?? 24) * DERAJAT;
  const k = skala / (busur.logis ?? 1);
  ctx.save();
  if (tampak < 1) potongSampai(ctx, kiri, kanan, tampak);
  gambarRentang(ctx, BUSUR, kiri, kanan);
  gambarBagian(
    ctx,
    PELANGI,
    'pelangi-awal',
    di(kiri.x, kiri.y)
      .pada('sambung')
      .kali(k)
      .putar(sudut - ujung),
  );
  // The right end piece waits for the whole arch, as the clip's spare margin could show it too
  // early.
  if (tampak === 1)
    gambarBagian(
      ctx,
      PELANGI,
      'pelangi-akhir',
      di(kanan.x, kanan.y)
        .pada('sambung')
        .kali(k)
        .putar(sudut + ujung),
    );
  gambarKilau(ctx, t, kiri, kanan, tinggi);
  ctx.restore();
};

const PEROSOTAN = 'perosotanLicin';
const JUMLAH_BATU = 10;
const SKALA_UBIN = 0.95;
const tertutup = new Set<number>();
/**
 * NaN differs from every number, so the first call always fills the set.
 */
let tertutupDari = Number.NaN;

// biome-ignore format: one row
const AIR: Percik = {
  peluang: 0.4, sebarX: 10, vx: [-60, 60], vy: [-90, -30], rupa: { x: 0, y: 0, ay: 500, umur: 0.5, u: 3.5, w: '#8FE3FF' },
};

function sembunyikanBatu(teratas: number) {
  if (teratas !== tertutupDari) {
    tertutupDari = teratas;
    tertutup.clear();
    // At `S.pos` 7.4 `teratas` is 9, and the numbers 9 down to 0 are hidden.
    for (let i = 0; i < JUMLAH_BATU; i++) tertutup.add(teratas - i);
  }
  keadaanMelayang.batuSembunyi = tertutup;
}

export const gambarPerosotan: PelukisAksi = (ctx, aksi, _t, { f, kaki }) => {
  const ubin = ambilBagian(PEROSOTAN, 'perosotan-ubin');
  if (!ubin) return;
  const teratas = Math.ceil(S.pos) + 1;
  sembunyikanBatu(teratas);
  ikutHost(pusatBatu(teratas, awal), 2, f).y += 4;
  // Straight on where the stairs turn: between the stones of both sides of a turn it would stand on end.
  const turun = JUMLAH_BATU - 1;
  setelTitik(akhir, awal.x - f * turun * LEBAR_ANAK_TANGGA, awal.y + turun * NAIK_ANAK_TANGGA);

  const skala = (ubin.logis ?? 1) * SKALA_UBIN;
  const sambung = titikJangkar(ubin, 'sambungKiri');
  const panjang = (titikJangkar(ubin, 'sambungKanan')[0] - sambung[0]) * skala;
  // Tiles are raised by this much so that their water, not their joint, lies on the line between
  // the end points.
  const naik = (titikJangkar(ubin, 'air')[1] - sambung[1]) * skala;
  const tumbuh = tahap(aksi, 0, 0.8);
  // At least one tile shows from the start. Half of a 600 slide with tiles of 70 needs 300 / 70,
  // rounded up to 5.
  const jumlah = Math.max(1, Math.ceil((jarak(awal, akhir) * tumbuh) / panjang));
  const sudut = arah(awal, akhir);
  const keKiri = akhir.x < awal.x;

  // The tiles overlap by one unit; the end part takes the place of one more.
  for (let i = 0; i < jumlah + Number(tumbuh === 1); i++) {
    const letak = di(awal.x + Math.cos(sudut) * (panjang - 1) * i, awal.y + Math.sin(sudut) * (panjang - 1) * i - naik);
    letak
      .cermin(keKiri)
      .putar(keKiri ? sudut - Math.PI : sudut)
      .kali(SKALA_UBIN);
    if (i < jumlah) gambarBagian(ctx, PEROSOTAN, 'perosotan-ubin', letak.pada('sambungKiri'));
    else gambarBagian(ctx, PEROSOTAN, 'perosotan-akhir', letak.pada('sambung'));
  }
  percikkan(AIR, kaki.x, kaki.y);
};
