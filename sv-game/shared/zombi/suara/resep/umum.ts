import type { TimZombi } from '../../aksi';
import { BERGEMA, gongZb, ketukNadaZb, sulingZb } from '../alat-musik';
import { frekuensiMidi } from '../blok';
import type { SaluranZb } from '../graf';
import { not, TABEL_MUSIK_ZB } from '../tabel-musik';
import { dentumZb, percikZb } from './benda';
import { wusZb } from './udara';

/** How one kind of action sounds. */
export interface ResepAksiZb {
  /** Gain of its voice. */
  gain: number;
  /** Its signature, which tells the scene's story, and that one's seconds. `g` is the tier's level factor. */
  khas(v: SaluranZb, t: number, g: number): void;
  lama: number;
  /** The short sound for a repeat. */
  aksen(v: SaluranZb, t: number): void;
  lamaAksen: number;
}

/** An echoing run on the flute: for each note its offset, name and length. */
export function larikSuling(v: SaluranZb, t: number, keras: number, ...nada: [number, string, number][]) {
  for (const [tunda, nama, lama] of nada) sulingZb(v, t + tunda, not(nama), lama, keras, BERGEMA);
}

/** What every paid action begins with: it tells the side and the tier. Gives its length. */
export function bunyiAksiUmumZb(v: SaluranZb, t: number, tim: TimZombi, tingkat: number): number {
  const bambu = tim === 'kebun';
  const besar = tingkat >= 6;
  const banyak = besar ? 5 : 1 + Math.ceil(tingkat / 2);
  wusZb(v, t, 0.22 + 0.04 * tingkat, 0.1 + 0.012 * tingkat, !bambu, { a: 0.08 + 0.01 * tingkat });
  for (let i = 0; i < banyak; i++) {
    const f = frekuensiMidi(TABEL_MUSIK_ZB.tangga[tim][i]);
    const saat = t + 0.04 + i * (besar ? 0.085 : 0.065);
    ketukNadaZb(v, saat, f, 0.14 + 0.012 * tingkat, { bambu, d: 0.3 + 0.05 * i, gema: besar });
  }
  if (tingkat >= 3) dentumZb(v, t, 110, 55, 0.1 + 0.014 * tingkat);
  if (!besar) return 0.4 + 0.07 * banyak;

  const k = tingkat - 6;
  gongZb(v, t + 0.05, bambu ? 146.8 : 196, 0.15 + 0.015 * k, 2.2 + 0.25 * k, BERGEMA);
  dentumZb(v, t, 62, 36, 0.3 + 0.03 * k, 1.1);
  percikZb(v, t + 0.15, 1.2, 4 + tingkat, 0.025 + 0.002 * tingkat);
  return 2.5 + 0.25 * k;
}
