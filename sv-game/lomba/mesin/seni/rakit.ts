export interface OpsiPerakit<Seni> {
  /** In the order of assembly. A builder gives null while a sprite that its set needs is missing. */
  pembuat: { [Nama in keyof Seni]: () => Seni[Nama] | null };
  pasang<Nama extends keyof Seni>(nama: Nama, set: Seni[Nama] | null): unknown;
  /** Drops what was made from the bitmaps of an earlier load. */
  kosongkan(): void;
}

/** Puts a game's art sets together from what is loaded. A set is whole or absent, and a broken one stops no other. */
export function buatPerakitLomba<Seni>({ pembuat, pasang, kosongkan }: OpsiPerakit<Seni>) {
  const ada: Partial<Record<keyof Seni, boolean>> = {};

  function buat<Nama extends keyof Seni & string>(nama: Nama): Seni[Nama] | null {
    try {
      return pembuat[nama]();
    } catch (galat) {
      console.error('[seni] gagal merakit', nama, galat);
      return null;
    }
  }

  /** Which sets the last assembly made. */
  const tersedia = () => ({ ...ada });

  function rakit() {
    kosongkan();
    for (const nama in pembuat) {
      const set = buat(nama);
      pasang(nama, set);
      ada[nama] = set !== null;
    }
    return tersedia();
  }

  return { rakit, tersedia };
}
