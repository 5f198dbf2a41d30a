/** A card or a balloon: it shows until `akhir`, then fades. */
export interface Sementara {
  readonly el: HTMLElement;
  akhir: number;
  /** When its element goes; null while it is not leaving. */
  hapus: number | null;
}

/** As long as the style sheet's fade. */
const LAMA_PERGI = 0.3;

export const tampil = (satu: Sementara): boolean => satu.hapus === null;

export function suruhPergi(satu: Sementara, t: number) {
  satu.hapus = t + LAMA_PERGI;
  satu.el.classList.add('pergi');
}

export function banyakTampil(tumpukan: readonly Sementara[]): number {
  let banyak = 0;
  for (const satu of tumpukan) if (tampil(satu)) banyak++;
  return banyak;
}

/** Sends off what has had its time and, oldest first, what is more than `maks`; removes what has faded. */
export function tuakan(tumpukan: Sementara[], t: number, maks: number) {
  let banyak = banyakTampil(tumpukan);
  for (let i = 0; i < tumpukan.length; i++) {
    const satu = tumpukan[i];
    if (satu.hapus === null) {
      if (t < satu.akhir && banyak <= maks) continue;
      suruhPergi(satu, t);
      banyak--;
    } else if (t >= satu.hapus) {
      satu.el.remove();
      tumpukan.splice(i--, 1);
    }
  }
}
