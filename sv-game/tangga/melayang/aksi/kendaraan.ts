/*
 * Paints the three vehicles that carry the host, in two passes around him. A painter places the
 * seat with `letakKendaraan`, takes further points from the sprites' anchors, draws what lies
 * behind him and pushes a second painter to `lapisDepan`. That one runs after the host is drawn
 * and reads the points left in the module's records, so these must keep their values between the
 * two passes. The `DATANG_` records also steer the host's motion, which lifts him once `tiba`
 * reaches `sampai`.
 */
import { campur } from '../../../runtime/kanvas/easing';
import type { SpriteTangga } from '../../aset/atlas';
import { setelTitik, titikBaru } from '../../host/geometri';
import type { Ctx } from '../../seni/kanvas';
import { titikJangkar } from '../../seni/sprite';
import { ambilBagian, bergilir, di, gambarBagian, titikBagian } from './bagian';
import {
  type Kedatangan,
  lapisDepan,
  letakKendaraan,
  type PelukisAksi,
  type PelukisDepan,
  type Percik,
  percikkan,
  type TitikAksiHost,
  tampakkanWajah,
} from './panggung';
import { gambarPenumpang, type Penumpang } from './penumpang';

// The three actions in which the host rides: the pedicab, the train and the ship. Each keeps its place of this frame
// for the part that is drawn before him.

export const DATANG_BECAK: Kedatangan = { dx: -420, dy: 160, angkat: 34, sampai: 0.72 };
/**
 * Here `dy` equals minus `angkat`, so the train comes in level, 30 above his feet. With `f` 1 it
 * starts 620 to his left; at `tiba` 0.36, half of `sampai`, the cubic easing gives 0.875 and 77.5
 * remain. From `sampai` on the seat is put at his feet, which the host's motion has raised by the
 * same `angkat`: two different values would make the vehicle jump.
 */
export const DATANG_KERETA: Kedatangan = { dx: -620, dy: -30, angkat: 30, sampai: 0.72 };
/**
 * A positive `dx` brings the ship from the side he faces, rising from 260 below his feet to 26
 * above them.
 */
export const DATANG_PINISI: Kedatangan = { dx: 380, dy: 260, angkat: 26, sampai: 0.62 };

// biome-ignore format: a particle a row
const [ASAP_BECAK, ASAP_KERETA]: Percik[] = [
  { peluang: 0.35, sebarY: 6, vx: [60, 120], vy: [-10, 10],
    rupa: { x: 0, y: 0, umur: 0.7, u: 8, u1: 20, w: '#FFF6E8', j: 'asap' } },
  { peluang: 0.4, vx: [40, 90], vy: [-80, -40],
    rupa: { x: 0, y: 0, umur: 1.1, u: 10, u1: 30, w: '#FFFFFF', j: 'asap' } },
];

/**
 * Scratch for the wing root, the chimney and the pennant; each use overwrites the last, so no
 * painter in `lapisDepan` may rely on it.
 */
const titik = titikBaru();
const penumpang: Penumpang = { x: 0, y: 0, pose: 'duduk', cermin: false };

const BECAK = 'becakTerbang';
const SAYAP = ['sayap-atas', 'sayap-bawah'];
const BALING = ['baling-1', 'baling-2'];
const jok = titikBaru();
const poros = titikBaru();
const wajahSais = { x: 0, y: 0, jari: 45 };

const gambarBaling: PelukisDepan = (ctx, t, { f }) =>
  gambarBagian(
    ctx,
    BECAK,
    bergilir(BALING, t, 24),
    di(poros.x, poros.y)
      .pada('poros')
      .cermin(f < 0),
  );

export const gambarBecak: PelukisAksi = (ctx, aksi, t, host) => {
  if (!ambilBagian(BECAK, 'becak-badan')) return;
  const { f } = host;
  letakKendaraan(DATANG_BECAK, aksi, host, jok);
  const badan = di(jok.x, jok.y)
    .pada('kursi')
    .cermin(f < 0);
  const akar = titikBagian(BECAK, 'becak-badan', 'sayap', badan, titik);
  // Filled here for `gambarBaling`, which does not work the point out itself.
  titikBagian(BECAK, 'becak-badan', 'baling', badan, poros);
  gambarBagian(ctx, BECAK, 'becak-badan', badan);
  gambarBagian(
    ctx,
    BECAK,
    bergilir(SAYAP, t, 7),
    di(akar.x, akar.y)
      .pada('akar')
      .cermin(f < 0),
  );
  tampakkanWajah(wajahSais, jok.x - 115 * f, jok.y - 105);
  // With `f` 1 the speeds of 60 to 120 become -60 to -120, so the smoke trails behind him.
  percikkan(ASAP_BECAK, poros.x - 10 * f, poros.y, -f);
  lapisDepan.push(gambarBaling);
};

const KERETA = 'keretaAwan';
const GERBONG = ['toska', 'koral'].map((warna) => ({ badan: `gerbong-${warna}`, depan: `gerbong-${warna}-depan` }));
const KURSI_PER_GERBONG = 3;
const kabin = titikBaru();
const kait = titikBaru();

const letakLokomotif = (f: number) =>
  di(kabin.x, kabin.y)
    .pada('kursi')
    .cermin(f < 0);

/** Hangs a carriage with its riders on `kait`, and moves that to the carriage's rear. */
function gambarGerbong(ctx: Ctx, nomor: number, t: number, f: number) {
  const { badan, depan } = GERBONG[nomor];
  // The phase of 3 per carriage keeps them from bobbing in unison.
  const letak = di(kait.x - 10 * f, kait.y + 1.5 * Math.sin(6 * t + 3 * nomor))
    .pada('sambungDepan')
    .cermin(f < 0);
  // A carriage that cannot be drawn is left out with its riders; `kait` then stays put, and the
  // next one couples in its place.
  if (!gambarBagian(ctx, KERETA, badan, letak)) return;
  penumpang.pose = 'duduk';
  penumpang.cermin = f < 0;
  for (let kursi = 0; kursi < KURSI_PER_GERBONG; kursi++) {
    titikBagian(KERETA, badan, 'kursi', letak, penumpang, kursi).y -= 14;
    // Ranks run on through the train: seat 2 of carriage 1 is 1 * 3 + 2 = 5, the sixth supporter.
    gambarPenumpang(ctx, nomor * KURSI_PER_GERBONG + kursi, t, penumpang);
  }
  gambarBagian(ctx, KERETA, depan, letak);
  titikBagian(KERETA, badan, 'sambungBelakang', letak, kait);
}

const gambarDindingKabin: PelukisDepan = (ctx, _t, { f }) =>
  gambarBagian(ctx, KERETA, 'lokomotif-depan', letakLokomotif(f));

export const gambarKereta: PelukisAksi = (ctx, aksi, t, host) => {
  if (!ambilBagian(KERETA, 'lokomotif')) return;
  const { f } = host;
  // The bob goes into `kabin` itself, so that the coupling, the chimney and the cabin wall drawn
  // later all share it.
  letakKendaraan(DATANG_KERETA, aksi, host, kabin).y += 1.5 * Math.sin(6 * t);
  titikBagian(KERETA, 'lokomotif', 'sambungBelakang', letakLokomotif(f), kait);
  for (let nomor = 0; nomor < GERBONG.length; nomor++) gambarGerbong(ctx, nomor, t, f);
  gambarBagian(ctx, KERETA, 'lokomotif', letakLokomotif(f));
  const cerobong = titikBagian(KERETA, 'lokomotif', 'cerobong', letakLokomotif(f), titik);
  percikkan(ASAP_KERETA, cerobong.x, cerobong.y, -f);
  lapisDepan.push(gambarDindingKabin);
};

const PINISI = 'pinisiLangit';
const PANJI = ['panji-1', 'panji-2'];
/** The riders' places along the deck, and the host's. */
const TEMPAT_DI_DEK = [0.08, 0.92, 0.22, 0.78, 0.36, 0.64];
const TEMPAT_HOST = 0.55;
const dek = titikBaru();
const buritan = titikBaru();
const haluan = titikBaru();
const jangkarDek = [0, 0];

/**
 * Puts the point 55% along the deck at `dek`. The anchors are read from the given sprite, so hull,
 * sail and rail meet there even if their images differ in size: anchors at 100 and 300 give 210.
 */
function letakKapal(sprite: SpriteTangga, f: number) {
  const belakang = titikJangkar(sprite, 'dekKaki');
  jangkarDek[0] = campur(belakang[0], titikJangkar(sprite, 'dekKaki', 1)[0], TEMPAT_HOST);
  jangkarDek[1] = belakang[1];
  return di(dek.x, dek.y)
    .pada(jangkarDek)
    .cermin(f < 0)
    .kali(1.15);
}

function gambarBagianKapal(ctx: Ctx, bagian: string, f: number, sudut = 0) {
  const sprite = ambilBagian(PINISI, bagian);
  if (sprite) gambarBagian(ctx, PINISI, bagian, letakKapal(sprite, f).putar(sudut));
}

function gambarAwak(ctx: Ctx, lambung: SpriteTangga, t: number, { f, kaki }: TitikAksiHost) {
  titikBagian(PINISI, 'kapal-lambung', 'dekKaki', letakKapal(lambung, f), buritan);
  titikBagian(PINISI, 'kapal-lambung', 'dekKaki', letakKapal(lambung, f), haluan, 1);
  for (let i = 0; i < TEMPAT_DI_DEK.length; i++) {
    const x = campur(buritan.x, haluan.x, TEMPAT_DI_DEK[i]);
    // Leaves room for the host. The supporter of that rank is skipped, not moved to another place.
    if (Math.abs(x - kaki.x) < 26) continue;
    setelTitik(penumpang, x, buritan.y - 3 * Math.abs(Math.sin(4 * t + i)));
    penumpang.pose = i % 2 ? 'bersorak' : 'melompat';
    // Those to the right of the host are mirrored, so both sides turn towards him.
    penumpang.cermin = x > kaki.x;
    gambarPenumpang(ctx, i, t, penumpang);
  }
}

const gambarPagarKapal: PelukisDepan = (ctx, _t, { f }) => gambarBagianKapal(ctx, 'kapal-depan', f);

export const gambarPinisi: PelukisAksi = (ctx, aksi, t, host) => {
  const lambung = ambilBagian(PINISI, 'kapal-lambung');
  if (!lambung) return;
  const { f } = host;
  letakKendaraan(DATANG_PINISI, aksi, host, dek);
  gambarBagianKapal(ctx, 'kapal-lambung', f);
  gambarBagianKapal(ctx, 'kapal-layar', f, 0.035 * Math.sin(1.1 * t));
  const pucuk = titikBagian(PINISI, 'kapal-lambung', 'panjiPucuk', letakKapal(lambung, f), titik);
  gambarBagian(
    ctx,
    PINISI,
    bergilir(PANJI, t, 5),
    di(pucuk.x, pucuk.y)
      .pada('tiang')
      .cermin(f < 0)
      .kali(0.9),
  );
  // The crew waits until he is on board, since their places and facing are judged by his feet.
  if (aksi.tiba >= DATANG_PINISI.sampai) gambarAwak(ctx, lambung, t, host);
  lapisDepan.push(gambarPagarKapal);
};
