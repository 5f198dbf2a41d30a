/*
 * Hands out a gain on a bus for each sound event, with a send into the echo where the bus has one,
 * and takes it down again. A voice that is pushed out moves from `hidup` to `memudar` for a short
 * fade. Nothing here runs on a timer: a sweep, made on each request or called from outside,
 * disconnects the voices whose `akhir` has passed.
 */
import { type BusZb, buatGain, type GrafZb, hentikanSumber, luncurkan, type SaluranZb } from './graf';

const SUARA_MAKS = 8;

/** One sound event, with a gain of its own on a bus. */
export interface SuaraAktifZb extends SaluranZb {
  readonly src: AudioScheduledSourceNode[];
  readonly prio: number;
  readonly dasar: number;
  /** Audio time after which it is disconnected. */
  akhir: number;
  /** Its swell, 1 to 1.5. */
  kuat: number;
  keadaan: 'hidup' | 'keluar' | 'mati';
}

function putusSuaraZb(suara: SuaraAktifZb) {
  suara.keadaan = 'mati';
  suara.src.length = 0;
  suara.g.disconnect();
  suara.gema?.disconnect();
}

/** A repeat makes the running sound a little louder. */
export function kuatkanSuaraZb(suara: SuaraAktifZb | null, t: number): void {
  if (suara?.keadaan !== 'hidup') return;
  // Five repeats give about 1.47, and the sixth reaches the cap of 1.5.
  suara.kuat = Math.min(1.5, suara.kuat * 1.08);
  suara.g.gain.setTargetAtTime(suara.dasar * suara.kuat, t, 0.04);
}

export type KolamSuaraZb = ReturnType<typeof buatKolamSuaraZb>;

/** Eight voices; a ninth takes the place of the least important one. */
export function buatKolamSuaraZb(graf: GrafZb) {
  const { ctx } = graf;
  /** Oldest first. */
  const hidup: SuaraAktifZb[] = [];
  const memudar: SuaraAktifZb[] = [];

  function sapuDaftar(daftar: SuaraAktifZb[]) {
    // Runs backwards so that a removal does not shift entries still to be checked.
    for (let i = daftar.length - 1; i >= 0; i--) {
      if (daftar[i].akhir < ctx.currentTime) putusSuaraZb(daftar.splice(i, 1)[0]);
    }
  }

  function sapuSuaraZb() {
    sapuDaftar(hidup);
    sapuDaftar(memudar);
  }

  function lepasSuaraZb(suara: SuaraAktifZb) {
    // The voice must be in `hidup`; for any other, `indexOf` gives -1 and the newest voice would
    // be removed instead.
    hidup.splice(hidup.indexOf(suara), 1);
    suara.keadaan = 'keluar';
    luncurkan(suara.g, 0, 0.05);
    // The order matters: silent after 0.05 s, stopped at 0.07 and free to be disconnected from
    // 0.12, so no cut is heard.
    for (const sumber of suara.src) hentikanSumber(sumber, ctx.currentTime + 0.07);
    suara.akhir = ctx.currentTime + 0.12;
    memudar.push(suara);
  }

  function ambilSuaraZb(bus: BusZb, prio: number, kirimGema = 0, dasar = 1): SuaraAktifZb | null {
    sapuSuaraZb();
    if (hidup.length >= SUARA_MAKS) {
      // The strict comparison keeps the first of equals, which is the oldest. A newcomer of equal
      // priority replaces it; one of lower priority gets null.
      const korban = hidup.reduce((terlemah, suara) => (suara.prio < terlemah.prio ? suara : terlemah));
      if (korban.prio > prio) return null;
      lepasSuaraZb(korban);
    }
    const gemaBus = graf.gema[bus];
    const suara: SuaraAktifZb = {
      ...graf.bahan,
      g: buatGain(ctx, dasar, graf.bus[bus]),
      gema: kirimGema > 0 && gemaBus ? buatGain(ctx, kirimGema, gemaBus) : null,
      src: [],
      prio,
      dasar,
      akhir: ctx.currentTime + 1,
      kuat: 1,
      keadaan: 'hidup',
    };
    hidup.push(suara);
    return suara;
  }

  return {
    ambilSuaraZb,
    sapuSuaraZb,
    lepasSemua() {
      while (hidup.length > 0) lepasSuaraZb(hidup[0]);
    },
    banyak: () => hidup.length,
  };
}
