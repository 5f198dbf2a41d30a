/*
 * Moves the crane along its rail, refills its sacks and lets them fall onto leaks or to the foot
 * of the wall. Each step moves first, then drops, refills, aims and carries every falling sack on.
 * A sack aims at a leak by its id and looks it up again only on arrival, because the leak may have
 * closed meanwhile. Sacks at rest pass from one list to the other.
 */
import { type AturanBendungan, LEBAR_BENDUNGAN } from '../../../shared/bendungan';
import { jepit } from '../../../shared/bersih/saring';
import { GRAVITASI, mukaBendungan } from '../tetapan';
import type { BocorAktif, BocorBendungan } from './bocor';

/** Where the sack hangs. */
export const KAIT_Y = 6.75;
export const KAIT_Z = mukaBendungan(KAIT_Y) + 1.1;
export const MENDARAT_MAKS = 40;
const REL = LEBAR_BENDUNGAN / 2 - 1.2;
const KAKI_Y = 0.45;

interface Titik {
  x: number;
  y: number;
  z: number;
}

export interface KarungDerek extends Titik {
  dari: Titik;
  ke: Titik;
  /** The leak on which it falls, by its id; 0 for none. */
  target: number;
  t: number;
  lama: number;
  putar: number;
}

export interface KendaliDerek {
  arah: number;
  jatuh: boolean;
}

const TITIK: Titik = { x: 0, y: 0, z: 0 };
export const KARUNG_KOSONG: KarungDerek = { ...TITIK, dari: TITIK, ke: TITIK, target: 0, t: 0, lama: 1, putar: 0 };

const kaki = (x: number): Titik => ({ x, y: KAKI_Y, z: mukaBendungan(KAKI_Y) + 0.5 });
/**
 * Time of a free fall from rest, the root of 2h/g. The least height of 0.3 keeps it above zero, as
 * jatuhkan divides by it.
 */
const lamaJatuh = (tinggi: number) => Math.sqrt((2 * Math.max(0.3, tinggi)) / GRAVITASI);

/** The streamer's sandbag crane. It reads the rules anew at every step. */
export function buatDerekBendungan(bocor: BocorBendungan, aturan: Readonly<AturanBendungan>, onTutup: () => void) {
  const S = {
    x: 0,
    slot: aturan.slotKarung,
    isi: 0,
    target: null as BocorAktif | null,
    jatuhTekan: false,
    hidup: true,
  };
  const jatuh: KarungDerek[] = [];
  const mendarat: KarungDerek[] = [];

  function lepas() {
    if (S.slot <= 0 || !S.hidup) return;
    S.slot--;
    const target = bocor.bidik(S.x);
    const dari = { x: S.x, y: KAIT_Y, z: KAIT_Z };
    const ke = target ? { x: target.x, y: target.y, z: target.z + 0.25 } : kaki(S.x);
    jatuh.push({
      ...dari,
      dari,
      ke,
      target: target?.id ?? 0,
      t: 0,
      lama: lamaJatuh(KAIT_Y - ke.y) + 0.12,
      putar: (0.37 * S.x) % 1,
    });
  }

  /** True once the sack has come to rest. */
  function jatuhkan(karung: KarungDerek, dt: number): boolean {
    const { dari, ke, target } = karung;
    karung.t += dt;
    const p = Math.min(1, karung.t / karung.lama);
    karung.x = dari.x + (ke.x - dari.x) * p;
    // The height follows the square of the time, as in a real fall: halfway through, a quarter of
    // the drop is done. The depth uses the root and so moves out early.
    karung.y = dari.y + (ke.y - dari.y) * p * p;
    karung.z = dari.z + (ke.z - dari.z) * Math.sqrt(p);
    if (p < 1) return false;
    const kena = bocor.aktif.find(({ id }) => id === target);
    if (!target) return true;
    if (kena && bocor.tutup(kena)) {
      onTutup();
      return true;
    }
    // The leak was closed before this sack came, so it starts a second fall from here to the foot,
    // now without a target.
    Object.assign(karung, { dari: ke, ke: kaki(ke.x), target: 0, t: 0, lama: lamaJatuh(ke.y - KAKI_Y) });
    return false;
  }

  function isiUlang(dt: number) {
    S.isi = S.slot < aturan.slotKarung ? S.isi + dt / aturan.isiKarung : 0;
    // The small margin lets a refill end on its due step although the added fractions may fall
    // just short of 1.
    if (S.isi < 1 - 1e-9) return;
    S.isi = 0;
    S.slot++;
  }

  function step(dt: number, kendali: KendaliDerek) {
    if (S.hidup) {
      S.x = jepit(S.x + kendali.arah * aturan.lajuDerek * dt, -REL, REL);
      // Only the change from released to pressed drops a sack; holding the button drops no more.
      if (kendali.jatuh && !S.jatuhTekan) lepas();
      S.jatuhTekan = kendali.jatuh;
    }
    isiUlang(dt);
    S.target = bocor.bidik(S.x);
    for (let i = 0; i < jatuh.length; i++) {
      if (!jatuhkan(jatuh[i], dt)) continue;
      // Taking the sack out moves the next one to this index, so i steps back or that one would
      // miss its step.
      mendarat.push(...jatuh.splice(i--, 1));
      if (mendarat.length > MENDARAT_MAKS) mendarat.shift();
    }
  }

  function reset() {
    jatuh.length = mendarat.length = 0;
    Object.assign(S, { x: 0, slot: aturan.slotKarung, isi: 0, target: null, hidup: true });
  }

  return { S, jatuh, mendarat, step, lepas, reset };
}

export type DerekBendungan = ReturnType<typeof buatDerekBendungan>;
