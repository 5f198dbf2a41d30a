export const GAYA_HUD = ['balap', 'stiker', 'tv', 'arcade', 'papan'] as const;
export type GayaHud = (typeof GAYA_HUD)[number];

/** The speed gauge that each skin shows. */
export const GAYA_LAJU_HUD = {
  balap: 'neon',
  stiker: 'merah',
  tv: 'krom',
  arcade: 'led',
  papan: 'bawaan',
} as const satisfies Record<GayaHud, string>;

/** The icons that a skin draws in its own way. */
export const IKON_GAYA_HUD = ['bensin', 'win', 'bendera', 'piala', 'tembok', 'jam'] as const;

interface HurufGaya {
  judul: string;
  teks: string;
  /** Title size against the size asked for. */
  skala: number;
  miring: boolean;
}

/** Skins without an entry keep the caller's fonts. */
const HURUF_GAYA_HUD: Readonly<Partial<Record<GayaHud, HurufGaya>>> = Object.freeze({
  balap: {
    judul: '"Orbitron", "Chakra Petch", "Plus Jakarta Sans", sans-serif',
    teks: '"Chakra Petch", "Plus Jakarta Sans", sans-serif',
    skala: 0.9,
    miring: false,
  },
  tv: {
    judul: '"Russo One", "Chakra Petch", "Plus Jakarta Sans", sans-serif',
    teks: '"Chakra Petch", "Plus Jakarta Sans", sans-serif',
    skala: 1,
    miring: true,
  },
  arcade: {
    judul: '"Press Start 2P", "Share Tech Mono", monospace',
    teks: '"Share Tech Mono", monospace',
    skala: 0.7,
    miring: false,
  },
});

export const keGayaHud = (nama: unknown): GayaHud | '' => GAYA_HUD.find((gaya) => gaya === nama) ?? '';

let gayaKini: GayaHud | '' = '';
/** The skin that page elements and canvas views draw in; "" when none. */
export const ambilGayaHud = (): GayaHud | '' => gayaKini;
export function pasangGayaHud(nama: unknown): void {
  gayaKini = keGayaHud(nama);
}

/** Marks an element with a skin: its data attribute `gh`, and `--gh-ik-<icon>` as a CSS url() a picture. */
export function terapkanGayaHud(elemen: HTMLElement, nama: unknown): void {
  const gaya = keGayaHud(nama);
  if ((elemen.dataset.gh ?? '') === gaya) return;
  if (gaya) elemen.dataset.gh = gaya;
  else delete elemen.dataset.gh;
  for (const ikon of IKON_GAYA_HUD) {
    // A relative address would be looked up beside the style sheet that uses the variable.
    if (gaya) {
      const alamat = new URL(`tanjakan-hud/${gaya}/ikon-${ikon}.webp`, elemen.baseURI).href;
      elemen.style.setProperty(`--gh-ik-${ikon}`, `url("${alamat}")`);
    } else elemen.style.removeProperty(`--gh-ik-${ikon}`);
  }
}

/** The current skin's canvas font for a size in px, or null when it has none. */
export function ambilHurufGaya(ukuran: number, jenis: 'teks' | 'judul' = 'judul') {
  const huruf = gayaKini && HURUF_GAYA_HUD[gayaKini];
  if (!huruf) return null;
  const teks = jenis === 'teks';
  const px = Math.max(8, Math.round(ukuran * (teks ? 1 : huruf.skala)));
  return {
    font: `${huruf.miring ? 'italic ' : ''}${teks ? 800 : 400} ${px}px ${teks ? huruf.teks : huruf.judul}`,
    miring: huruf.miring,
  };
}
