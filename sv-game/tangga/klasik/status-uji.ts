/*
 * Builds a plain snapshot of the classic game for scripts, mostly from the shared state `S`, with
 * the queue, pause and demo flags taken from the game's parts. Helpers reduce the splash cards,
 * the cutscene and the queues to small records. Numbers are rounded, which keeps output readable
 * but makes it unfit for exact sums. Reading it doesn't advance the game.
 */
import { bulatkan } from '../../shared/bersih/saring';
import type { GameTangga } from '../game/tipe';
import { jumlahEntri } from '../inti/antrean';
import { titikBadanLayar, titikKakiLayar } from '../kamera/layar';
import { presetKualitas, keadaanTangga as S } from '../keadaan';
import { posisiSplash, titikLempar } from '../splash';
import { LEBAR, TINGGI } from '../tetapan';
import type { KartuSplash } from '../tipe-visual';
import { dua, statusRonde } from '../uji/status';

/** Places are shares of the screen. */
function statusKartu(kartu: KartuSplash) {
  // Position and throw point are computed from the card at this moment. They are divided by the
  // canvas size, so 0.5 is the middle whatever the size in pixels; `atas` keeps three decimals.
  const { sisi, tier, nama, n, lain, urut, sinema, seni } = kartu;
  const { x, y, atas } = posisiSplash(kartu);
  const lempar = titikLempar(kartu);
  return {
    ...{ sisi, tier, nama, n, lain, t: dua(kartu.t), dur: dua(kartu.dur) },
    ...{ x: dua(x / LEBAR), y: dua(y / TINGGI), atas: bulatkan(atas / TINGGI, 3), skala: dua(kartu.skalaTier) },
    ...{ urut, duel: dua(kartu.duel), sinema, seni, lempar: [dua(lempar.x / LEBAR), dua(lempar.y / TINGGI)] },
  };
}

function statusSinema() {
  if (!S.sinema) return null;
  const { sisi, akey, nama, t, dur, kamera } = S.sinema;
  return { sisi, akey, nama, t: dua(t), dur: dua(dur), kamera };
}

/**
 * Empty queues are left out, and of the others only the first three entries are listed, as the
 * name and the entry's count. A longer queue therefore looks the same as one of three.
 */
const antreDepan = () =>
  Object.fromEntries(
    Object.entries(S.antre)
      .filter(([, { daftar }]) => daftar.length > 0)
      .map(([akey, { daftar }]) => [akey, daftar.slice(0, 3).map((entri) => `${entri.nama} ×${jumlahEntri(entri)}`)]),
  );

/** All that a script may want to know of the classic game. */
export function statusUji({ inti, skenario }: GameTangga) {
  const { A, laju, lajuNow, tangki, vis } = S;
  // Cards that are no longer alive can still be in `S.splash`. `splashes` counts only the living
  // ones, so it may be lower than the panel's splash figure, which takes the whole list.
  const splashBesar = S.splash.filter(({ hidup }) => hidup).map(statusKartu);
  return {
    ...{ ...statusRonde(), visualPos: dua(vis.p), streak: S.streak, now: dua(S.now), demo: skenario.aktif },
    ...{ splashes: splashBesar.length, splashBesar, particles: S.jumlahPartikel, proyektil: S.proyektil.length },
    ...{ netRate: dua(laju.net), upRate: dua(laju.naik), downRate: dua(laju.turun) },
    ...{ netNow: dua(S.netNow), upNow: dua(lajuNow.naik), downNow: dua(lajuNow.turun) },
    ...{ upTank: dua(tangki.naik), downTank: dua(tangki.turun), arus: S.arus.length, terjadwal: S.acara.length },
    ...{ aduKuat: S.adu.on, seri: S.seriN, lepas: S.lepasN, ekspres: dua(S.ekspres), eksOn: S.eksOn },
    ...{ hostX: bulatkan(titikBadanLayar().x / LEBAR, 4), kakiY: bulatkan(titikKakiLayar().y / TINGGI, 4) },
    ...{ fokus: bulatkan(S.fokus, 3), zoom: dua(S.zoom), pose: vis.pose, lencana: S.fotoChip.length },
    ...{ dOtomatis: A.dOtomatis, bentuk: A.bentuk, sinematik: A.sinematik, kualitas: presetKualitas().nama },
    ...{ jeda: inti.jeda, sinema: statusSinema(), sinemaN: { ...S.sinemaN }, zoomSinema: dua(S.sinemaV.kamA) },
    ...{ antre: inti.antrean(), antreDepan: antreDepan() },
  };
}
