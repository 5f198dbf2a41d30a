/*
 * Keeps the running actions and draws them in two layers, so that the line-ups can be drawn
 * between. A gift adds or prolongs an entry, `perbarui` ages the entries and the particles, and
 * the drawing calls fill one shared scene record and hand it to the painter of each entry. The
 * painters throw out particles and words themselves, by chances that depend on the last time step;
 * so an update should come before each drawn frame.
 */
import { halusSatu } from '../../runtime/kanvas/easing';
import type { Ctx } from '../../runtime/kanvas/jalur';
import type { Acak } from '../../shared/acak';
import { jepit } from '../../shared/bersih/saring';
import { AKSI_PENTOLDAKI, adalahKindPentoldaki, type KindPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import type { KeadaanPentoldaki, SinemaPentoldaki } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import type { LerengPentoldaki } from '../lereng';
import { membawaRaksasa, RAKSASA } from '../raksasa';
import type { PresetKualitasPentoldaki } from '../rupa';
import { PENEMPATAN_PENTOLDAKI } from '../tokoh';
import type { Adegan } from './adegan';
import { adeganKentongan, adeganPantul } from './adegan-gratis';
import { adeganBenang, adeganKardus, adeganMeong, adeganRajaRaksasa, adeganRebahan } from './adegan-oyen';
import { adeganBaksoRaksasa, adeganMangkok, adeganPentol, adeganRombongan, adeganTurbo } from './adegan-pembeli';
import { gambarKonfeti, gambarPartikelDunia } from './gambar-partikel';
import { buatKolamPartikelPentoldaki } from './partikel';
import { buatTeksMelayang } from './teks-melayang';
import type { EfekPentoldaki, EntriEfekPentoldaki } from './tipe';

/** Each kind's painter, and its side of the line-ups. */
const ADEGAN: Record<KindPentoldaki, { lapis: 'belakang' | 'depan'; gambar(adegan: Adegan): void }> = {
  pentol: { lapis: 'depan', gambar: adeganPentol },
  mangkok: { lapis: 'depan', gambar: adeganMangkok },
  rombongan: { lapis: 'depan', gambar: adeganRombongan },
  turbo: { lapis: 'belakang', gambar: adeganTurbo },
  baksoRaksasa: { lapis: 'belakang', gambar: adeganBaksoRaksasa },
  meong: { lapis: 'depan', gambar: adeganMeong },
  benang: { lapis: 'depan', gambar: adeganBenang },
  kardus: { lapis: 'depan', gambar: adeganKardus },
  rebahan: { lapis: 'belakang', gambar: adeganRebahan },
  rajaRaksasa: { lapis: 'belakang', gambar: adeganRajaRaksasa },
  pantulMaju: { lapis: 'depan', gambar: adeganPantul },
  pantulMundur: { lapis: 'depan', gambar: adeganPantul },
  kentonganMaju: { lapis: 'depan', gambar: adeganKentongan },
  kentonganMundur: { lapis: 'depan', gambar: adeganKentongan },
};

/** Seconds: the fades; the least that must be left to prolong a scene; its age after a cinematic; its end when damped. */
const WAKTU = { masuk: 0.35, keluar: 0.5, sambung: 0.4, lanjut: 1.35, redam: 0.6 };

/**
 * The weaker of the fade in and the fade out. In a scene of 3 s it is 0.5 at 2.75 s, and it
 * reaches 0 at the moment the entry is removed.
 */
const kekuatan = ({ t, lama }: EntriEfekPentoldaki) =>
  Math.min(halusSatu(t / WAKTU.masuk), 1 - halusSatu((t - (lama - WAKTU.keluar)) / WAKTU.keluar));

/**
 * A linear congruential generator with a fixed seed, so a new set of effects repeats the same
 * sequence. `Math.imul` keeps the product exact in 32 bits, and the low eight bits, which repeat
 * soonest in such a generator, are dropped. The result is at least 0 and below 1.
 */
function buatAcakEfek(): Acak {
  let keadaan = 1234567;
  return () => {
    keadaan = (Math.imul(keadaan, 1103515245) + 12345) >>> 0;
    return (keadaan >>> 8) / 2 ** 24;
  };
}

/** All that comes and goes over the slope: the scene of each running action, particles and floating words. */
export function buatEfekPentoldaki(
  { tinggiTanah }: Pick<LerengPentoldaki, 'tinggiTanah'>,
  barisan: { ekor(tim: Tim): number },
  preset: PresetKualitasPentoldaki,
): EfekPentoldaki {
  // One entry for each kind at most. The order of insertion is also the order of drawing within a
  // layer.
  const berjalan = new Map<KindPentoldaki, EntriEfekPentoldaki>();
  const acak = buatAcakEfek();
  const partikel = buatKolamPartikelPentoldaki(preset, acak);
  const melayang = buatTeksMelayang();
  let efekKali = preset.efekKali;
  // The last step, kept for `peluang`, which is asked while drawing.
  let dt = 0;
  let jumlah = 0;
  let adegan: Adegan | undefined;
  // As of the last `perbarui`; `kuat` and the drawing both go by it.
  let sinema: SinemaPentoldaki | null = null;

  /** A giant whose cinematic runs makes its entrance there; its waiting scene would put a second one beside it. */
  const tersisih = ({ kind, tim }: EntriEfekPentoldaki) =>
    sinema !== null && kind === RAKSASA[tim].kind && membawaRaksasa(sinema, tim);

  // Starts a scene or feeds the one that runs. Unknown kinds are ignored.
  function mulaiAksi(kind: string, n = 1, opsi?: { lanjut?: boolean }) {
    if (!adalahKindPentoldaki(kind)) return;
    const { tim, durasi } = AKSI_PENTOLDAKI[kind];
    const lama = Math.max(3, durasi + 0.6);
    const ada = berjalan.get(kind);
    // With less than 0.4 s left the scene is already fading, so it begins anew instead of
    // springing back to full strength.
    if (ada && ada.t < ada.lama - WAKTU.sambung) {
      ada.n += n;
      // The age stays and only the end moves, so there is no second fade in. A scene with a full
      // time of 4 s that gets a gift at 2 s ends at 6 s.
      ada.lama = ada.t + lama;
      return;
    }
    const t = opsi?.lanjut ? WAKTU.lanjut : 0;
    // A scene that follows a cinematic starts at 1.35 s, past its fade in, and its end moves by as
    // much, so it still runs for its full time.
    berjalan.set(kind, { kind, tim, n, t, lama: t + lama });
  }

  // Removing the current entry while `forEach` runs is allowed for a Map.
  function tuakan(entri: EntriEfekPentoldaki) {
    entri.t += dt;
    if (entri.t >= entri.lama) berjalan.delete(entri.kind);
  }

  function perbarui(langkah: number, S: KeadaanPentoldaki) {
    // After a pause the step may be huge; the limit keeps scenes and particles from leaping ahead.
    dt = jepit(langkah, 0, 0.1);
    sinema = S.sinema;
    // Scenes stand still during a cinematic, while particles and words go on.
    if (S.fase !== 'sinema') berjalan.forEach(tuakan);
    jumlah = partikel.perbarui(dt);
    melayang.perbarui(dt);
    // About 14 puffs a second at any usual frame rate, as the chance grows with the step.
    if (S.fase === 'main' && S.adu.on && acak() < 14 * dt) {
      partikel.pemancar.debu(S.pos + 0.2, tinggiTanah(S.pos), 3 + 2 * S.adu.lv);
    }
  }

  // biome-ignore format: a line for each group
  const adeganKosong = (ctx: Ctx, kam: KameraPentoldaki): Adegan => ({
    ctx, kam, tv: 0, t: 0, maju: 0, tim: 'maju', n: 0, meter: 0, tebal: 0,
    gerobak: 0, penjual: 0, ekorMaju: 0, ekorMundur: 0, efekKali,
    partikel, teks: melayang.tambah, acak, tanah: tinggiTanah, peluang: (besar) => acak() < besar * dt * 60,
  });

  // Refills the shared record for this frame and makes a new one only when the canvas or the
  // camera is another. Age, team and count are left to the loop over the entries.
  function siapkanAdegan(ctx: Ctx, kam: KameraPentoldaki, { pos }: KeadaanPentoldaki, tv: number): Adegan {
    if (adegan?.ctx !== ctx || adegan.kam !== kam) adegan = adeganKosong(ctx, kam);
    adegan.tv = tv;
    adegan.meter = kam.skala();
    adegan.tebal = 0.045 * adegan.meter;
    adegan.gerobak = pos;
    adegan.penjual = pos - PENEMPATAN_PENTOLDAKI.hostJarak;
    // The line-up gives its tail relative to the cart, negative to the left; the scenes want a
    // place in the world.
    adegan.ekorMaju = pos + barisan.ekor('maju');
    adegan.ekorMundur = pos + barisan.ekor('mundur');
    adegan.efekKali = efekKali;
    return adegan;
  }

  function gambarEfekAksiPentoldaki(isi: Adegan, lapis: 'belakang' | 'depan') {
    for (const entri of berjalan.values()) {
      // An entry set aside for its cinematic is skipped, not removed, and shows again afterwards.
      if (ADEGAN[entri.kind].lapis !== lapis || tersisih(entri)) continue;
      isi.t = entri.t;
      isi.maju = entri.t / entri.lama;
      isi.tim = entri.tim;
      isi.n = entri.n;
      // The fade lives in the canvas alpha, so a painter that needs its own has to multiply this
      // one.
      isi.ctx.globalAlpha = kekuatan(entri);
      ADEGAN[entri.kind].gambar(isi);
    }
    // Otherwise the last scene's fade would carry over to what is drawn next.
    isi.ctx.globalAlpha = 1;
  }

  return {
    ...partikel.pemancar,
    mulaiAksi,
    perbarui,
    teks: melayang.tambah,
    redam() {
      // The smaller of the two ends is taken, so a scene about to finish is not prolonged.
      for (const entri of berjalan.values()) entri.lama = Math.min(entri.lama, entri.t + WAKTU.redam);
    },
    gambarBelakang: (ctx, kam, S, tv) => gambarEfekAksiPentoldaki(siapkanAdegan(ctx, kam, S, tv), 'belakang'),
    gambar(ctx, kam, S, tv) {
      gambarEfekAksiPentoldaki(siapkanAdegan(ctx, kam, S, tv), 'depan');
      // After the scenes, so the particles they have just thrown out lie on top and appear in the
      // same frame.
      gambarPartikelDunia(ctx, kam, partikel.isi());
      melayang.gambar(ctx, kam);
    },
    gambarLayar: (ctx) => gambarKonfeti(ctx, partikel.isi()),
    aktif: () => berjalan.size,
    kuat(kind) {
      const entri = berjalan.get(kind);
      return entri && !tersisih(entri) ? kekuatan(entri) : 0;
    },
    jumlah: () => jumlah,
    setKualitas(baru) {
      // The scenes get the new value when the record is next filled; the pool keeps its own limits
      // and has to be told separately.
      efekKali = baru.efekKali;
      partikel.setKualitas(baru);
    },
  };
}
