// One fixed pool holds every spark, puff and floating word of a game, so that a flood of gifts cannot slow the frame.

/** What all particles have; a game adds its layers and what its own kinds need. */
export interface Partikel<Jenis extends string> {
  hidup: boolean;
  /** Its age and its life, in seconds; both begin after `tunda`. */
  t: number;
  umur: number;
  tunda: number;
  x: number;
  y: number;
  vx: number;
  vy: number;
  ay: number;
  /** What is left of its speed after a sixtieth of a second. */
  drag: number;
  rot: number;
  vr: number;
  /** Its size at birth and at death. */
  u0: number;
  u1: number;
  warna: string;
  jenis: Jenis | 'bulat';
  /** Its opacity before it fades. */
  a: number;
  teks: string;
  /** A ring's line width at birth. */
  garis: number;
}

/** A particle's fields, with `u` for the size at birth, `w` for the colour and `j` for the kind. */
export interface OpsiPartikelDasar<Jenis extends string>
  extends Partial<Omit<Partikel<Jenis>, 'hidup' | 't' | 'u0' | 'warna' | 'jenis'>> {
  x: number;
  y: number;
  u?: number;
  w?: string;
  j?: Jenis;
}

export interface KolamPartikel<Jenis extends string, Tambahan> {
  /** Every slot, alive or not. */
  readonly isi: readonly (Partikel<Jenis> & Tambahan)[];
  /**
   * Starts a particle in one of the first `batas` slots; the caller fills in the game's own fields. The options are
   * copied. Once the step's budget is spent it returns a record that is never moved or drawn.
   */
  ambil(opsi: OpsiPartikelDasar<Jenis>, batas: number): Partikel<Jenis> & Tambahan;
  /** The first thing in every step. The budget is smaller while many flows run, each of which sheds its own. */
  aturJatah(jumlahArus: number): void;
  /** For the big moments, which are shown whole however busy the step is. */
  tanpaJatah(kerja: () => void): void;
  /** Returns how many are alive. */
  perbarui(dt: number): number;
  kosongkan(): void;
}

const JATAH = { biasa: 80, ramai: 14 };
const ARUS_RAMAI = 10;

function lahirkan<Jenis extends string>(butir: Partikel<Jenis>, opsi: OpsiPartikelDasar<Jenis>) {
  butir.hidup = true;
  butir.t = 0;
  butir.umur = opsi.umur || 0.8;
  butir.tunda = opsi.tunda ?? 0;
  butir.x = opsi.x;
  butir.y = opsi.y;
  butir.vx = opsi.vx ?? 0;
  butir.vy = opsi.vy ?? 0;
  butir.ay = opsi.ay ?? 0;
  butir.drag = opsi.drag ?? 1;
  butir.rot = opsi.rot ?? 0;
  butir.vr = opsi.vr ?? 0;
  butir.u0 = opsi.u ?? 8;
  butir.u1 = opsi.u1 ?? butir.u0;
  butir.warna = opsi.w ?? '#FFF';
  butir.jenis = opsi.j ?? 'bulat';
  butir.a = opsi.a ?? 1;
  butir.teks = opsi.teks ?? '';
  butir.garis = opsi.garis ?? 0;
}

function majukan(butir: Partikel<string>, dt: number) {
  butir.t += dt;
  butir.hidup = butir.t < butir.umur;
  if (butir.drag !== 1) {
    const sisa = butir.drag ** (60 * dt);
    butir.vx *= sisa;
    butir.vy *= sisa;
  }
  butir.vy += butir.ay * dt;
  butir.x += butir.vx * dt;
  butir.y += butir.vy * dt;
  butir.rot += butir.vr * dt;
}

const sisaUmur = ({ umur, t }: Partikel<string>) => umur - t;

/** `tambahan` holds the game's own fields of an empty slot. */
export function buatKolamPartikel<Jenis extends string, Tambahan extends object>(
  ukuran: number,
  tambahan: Tambahan,
): KolamPartikel<Jenis, Tambahan> {
  // biome-ignore format: a line for each group
  const slotKosong = (): Partikel<Jenis> & Tambahan => ({
    hidup: false, t: 0, umur: 0, tunda: 0, x: 0, y: 0, vx: 0, vy: 0, ay: 0, drag: 1, rot: 0, vr: 0, u0: 0, u1: 0,
    warna: '', jenis: 'bulat', a: 1, teks: '', garis: 0, ...tambahan,
  });
  const isi = Array.from({ length: ukuran }, slotKosong);
  const boneka = slotKosong();
  let kursor = 0;
  let jatah = Number.POSITIVE_INFINITY;

  /** The next free slot, else the one nearest to its end. */
  function cariSlot(batas: number) {
    for (let i = 0; i < batas; i++) {
      const nomor = (kursor + i) % batas;
      if (isi[nomor].hidup) continue;
      kursor = nomor + 1;
      return isi[nomor];
    }
    let tertua = isi[0];
    for (let i = 1; i < batas; i++) if (sisaUmur(isi[i]) < sisaUmur(tertua)) tertua = isi[i];
    return tertua;
  }

  return {
    isi,
    ambil(opsi, batas) {
      const butir = jatah-- > 0 ? cariSlot(batas) : boneka;
      lahirkan(butir, opsi);
      return butir;
    },
    aturJatah(jumlahArus) {
      jatah = jumlahArus >= ARUS_RAMAI ? JATAH.ramai : JATAH.biasa;
    },
    tanpaJatah(kerja) {
      const semula = jatah;
      jatah = Number.POSITIVE_INFINITY;
      try {
        kerja();
      } finally {
        jatah = semula;
      }
    },
    perbarui(dt) {
      let jumlah = 0;
      for (const butir of isi) {
        if (!butir.hidup) continue;
        if (butir.tunda > 0) butir.tunda -= dt;
        else majukan(butir, dt);
        if (butir.hidup) jumlah++;
      }
      return jumlah;
    },
    kosongkan() {
      for (const butir of isi) butir.hidup = false;
    },
  };
}
