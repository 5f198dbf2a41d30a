/*
 * Gives a gift's card its sounds, flashes, shakes and particles, both as it enters and as its hero
 * throws. Some of it happens at once, the rest is put off with `jadwalVisual`. A card may be gone
 * by the time such a callback runs, so those that touch a card check `hidup` first. The throw also
 * writes to the card itself (`poseB`, `ketukT`, `pop`).
 */
import { bunyiTangga, guncang, jadwalVisual, kilatLayarTangga } from '../efek-layar';
import { PALET, warnaSisi } from '../gaya';
import { faktorKualitas, keadaanTangga as S } from '../keadaan';
import { partikel } from '../partikel/kolam';
import { partikelCincin, semburPartikel } from '../partikel/sembur';
import { acakAntara } from '../seni/acak';
import { LEBAR, TINGGI, WAKTU_MASUK_TIER, waktuTier } from '../tetapan';
import type { KartuSplash } from '../tipe-visual';
import { EFEK_TIER_SPLASH, PORSI_HANTAM } from './tetapan';
import { pusatSplash, titikLempar } from './titik';

const WARNA_API = ['#FF5A1F', '#FFB02E', '#FFE27A', '#E0403A'];
const WARNA_CINCIN = { naik: PALET.emas, turun: '#B266FF' };
const WARNA_KILAT = { naik: '#FFF2C0', turun: '#F2D0FF' };
/** A card does not throw more often than this. */
const JEDA_LEMPAR = 0.25;

/**
 * Wave 0 is centred at 86% of the width and wave 9 at -4%, just past the left edge, each slightly
 * higher than the one before.
 */
function gelombangApi(nomor: number) {
  for (let i = 0; i < 7; i++) {
    // biome-ignore format: a line for each group
    partikel({
      x: (0.86 - 0.1 * nomor) * LEBAR + acakAntara(-30, 30), y: (0.62 - 0.008 * nomor + acakAntara(-0.06, 0.06)) * TINGGI,
      layar: true, vx: -acakAntara(500, 900), vy: acakAntara(-60, 60), umur: acakAntara(0.4, 0.7),
      j: 'asap', u: acakAntara(22, 34), u1: acakAntara(50, 80), w: WARNA_API[i % WARNA_API.length], a: 0.95,
    });
  }
}

/** The dragon's breath sweeps across the screen. */
function semburNaga() {
  // Ten waves of 7 puffs, from 0.12 s to about 0.53 s after the card's entry.
  for (let i = 0; i < 10; i++) jadwalVisual(0.12 + 0.045 * i, () => gelombangApi(i));
}

function bunyiMasuk({ tier, sisi }: KartuSplash) {
  if (tier === 1) return bunyiTangga('pop', 0.5);
  if (tier === 2) return bunyiTangga(sisi === 'naik' ? 'boing' : 'whoosh');
  bunyiTangga('whoosh', tier === 3 ? undefined : 1.2);
  bunyiTangga(tier === 3 ? 'rune' : 'ledak', tier === 3 ? 0.8 : 0.5);
}

/**
 * Below tier 3 a ring is all: it grows to 170 for tier 1 and 220 for tier 2. The cap on `y` keeps
 * its centre from sinking too near the bottom.
 */
function hantam(kartu: KartuSplash) {
  if (!kartu.hidup) return;
  const { tier, sisi } = kartu;
  const { x, y } = pusatSplash(kartu);
  if (tier < 3) {
    partikelCincin(x, Math.min(y, 0.9 * TINGGI), true, WARNA_CINCIN[sisi], 16, 120 + 50 * tier, 0.35, 6 + 2 * tier);
    return;
  }
  kilatLayarTangga(EFEK_TIER_SPLASH[tier].kilatMasuk, tier === 3 ? WARNA_KILAT[sisi] : '#FFFFFF', true);
  guncang(EFEK_TIER_SPLASH[tier].guncangMasuk);
  partikelCincin(x, Math.min(y, 0.86 * TINGGI), true, WARNA_CINCIN[sisi], 30, 300, 0.45, 14);
}

/** What is heard and seen as a card springs in. */
export function masukSplash(kartu: KartuSplash) {
  // Other actions of tier 4 take the plain entry sounds.
  if (kartu.tier === 4 && kartu.akey === 'turun4') {
    bunyiTangga('raung');
    semburNaga();
  } else bunyiMasuk(kartu);
  // The impact is timed as a share of the tier's own entry time, so it stays in step if that time
  // is changed.
  jadwalVisual(PORSI_HANTAM * WAKTU_MASUK_TIER[kartu.tier], () => hantam(kartu));
}

function lemparSplash(kartu: KartuSplash) {
  if (!kartu.hidup) return;
  const { tier, sisi } = kartu;
  const { guncangLempar, bintang } = EFEK_TIER_SPLASH[tier];
  kartu.poseB = true;
  kartu.ketukT = S.now;
  guncang(guncangLempar);
  const { x, y } = titikLempar(kartu);
  // At least 3 stars: 12 at quality 0.2 would round to 2.
  semburPartikel(x, y, true, Math.max(3, Math.round(bintang * faktorKualitas())), {
    ...{ j: 'bintang', w: warnaSisi(sisi), v0: 160, v1: 420 + 60 * tier, ay: 260 },
    ...{ u0: 6, u1: 11 + tier, umur0: 0.35, umur1: 0.7 },
  });
  if (tier >= 2) partikelCincin(x, y, true, '#FFFFFF', 8, 60 + 22 * tier, 0.25, 6 + tier);
}

/** Plans the hero's throw, and the card's bump when the prop hits. The prop itself is the core's to time. */
export function jadwalLempar(kartu: KartuSplash) {
  // Counted from the last accepted plan, not from the throw. A call that comes sooner is dropped,
  // not queued.
  if (S.now - kartu.lemparJadwal < JEDA_LEMPAR) return;
  kartu.lemparJadwal = S.now;
  const { lepas, kena } = waktuTier(kartu.tier);
  // The pose changes 0.02 s ahead of the release, but not before now.
  jadwalVisual(Math.max(0, lepas - 0.02), () => lemparSplash(kartu));
  jadwalVisual(kena, () => {
    // The larger value wins, so a stronger bump under way is not cut down.
    if (kartu.hidup) kartu.pop = Math.max(kartu.pop, 0.7);
  });
}
