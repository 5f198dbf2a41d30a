// The notation. `|` parts bars; the steps of a bar share its time equally, however many they are.
//   C4 F#5 Bb3   a note        C4+E4   a chord       tak     a drum of `PUKULAN`
//   -            hold on       .       rest          C4,D4   two in one step
//   C4!  C4?     loud, soft
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { PUKULAN } from '../alat-musik';

/** Times are in bars. */
export interface Not {
  kunci: number;
  mulai: number;
  lama: number;
  kuat: number;
}

const NAMA_NOT = 'C C# D D# E F F# G G# A A# B'.split(' ');
const KUAT: Readonly<Record<string, number>> = { '!': 1.35, '?': 0.55 };

/** The MIDI key of a note or a drum. */
export function kunciNot(nama: string): number {
  const [, huruf, tanda, oktaf] = /^([A-G])([#b]?)(\d)$/.exec(nama) ?? [];
  if (huruf) return NAMA_NOT.indexOf(huruf) + Number(tanda === '#') - Number(tanda === 'b') + 12 * (Number(oktaf) + 1);
  const pukulan = ambilMilik(PUKULAN, nama);
  if (pukulan === undefined) throw new Error(`"${nama}" is neither a note nor a drum`);
  return pukulan;
}

export const namaNot = (kunci: number): string => `${NAMA_NOT[kunci % 12]}${Math.floor(kunci / 12) - 1}`;

export const pisahBirama = (notasi: string): string[] => notasi.split('|').map((birama) => birama.trim());

export function bacaNotasi(notasi: string): Not[] {
  const semua: Not[] = [];
  let berbunyi: Not[] = [];

  function baca(tanda: string, mulai: number, lama: number) {
    if (tanda === '-') for (const not of berbunyi) not.lama += lama;
    else if (tanda === '.') berbunyi = [];
    else {
      const kuat = KUAT[tanda.slice(-1)] ?? 1;
      const nama = tanda.replace(/[!?]$/, '').split('+');
      berbunyi = nama.map((satu) => ({ kunci: kunciNot(satu), mulai, lama, kuat }));
      semua.push(...berbunyi);
    }
  }

  for (const [nomor, birama] of pisahBirama(notasi).entries()) {
    const langkah = birama.split(/\s+/);
    for (const [i, isi] of langkah.entries()) {
      const pecahan = isi.split(',');
      const lama = 1 / langkah.length / pecahan.length;
      for (const [j, tanda] of pecahan.entries()) baca(tanda, nomor + i / langkah.length + j * lama, lama);
    }
  }
  return semua;
}
