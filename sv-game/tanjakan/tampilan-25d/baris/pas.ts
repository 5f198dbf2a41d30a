// Fits both rows of pushers into the picture: the camera backs off first, then they overlap, and last they shrink.
import { bulatkan } from '../../../shared/bersih/saring';
import { ADEGAN_25, hitungTitikHost, RENDER_25 } from '../../kanvas';
import { hitungTepiPandang } from '../kamera';
import type { Host25 } from '../klasik/host';

const PAS_BARIS = Object.freeze({
  /** The gap after each pusher, and the length of row that stays as it is, m. */
  jarak: 0.3,
  dekat: 9,
  sMin: 0.4,
  /** The mildest and the strongest ratio from one shrunk pusher to the next. */
  rDasar: 0.96,
  rMin: 0.6,
  zoomLantai: 0.9,
  zoomKeras: 0.7,
  tumpukMaks: 0.5,
  /** The ends of rows that are longer still leave the picture. */
  zoomMin: 0.5,
  /** Tries to keep every pusher at full size, within the three limits that follow. */
  seragam: true as boolean,
  zoomSeragam: 0.5,
  tumpukSeragam: 0.75,
  zoomMinSeragam: 0.45,
});
type Tetapan = { readonly [K in keyof typeof PAS_BARIS]: K extends 'seragam' ? boolean : number };
type DuaBaris<T> = { maju: T; mundur: T };

/** Distance from the row's start, scale and overlap. */
type Tempat = { d: number; s: number; t: number };

export interface PasBaris extends DuaBaris<Tempat[]> {
  zoomLantai: number;
  /** The ratio, the untouched length and the overlap that were used. */
  a: number;
  dekat: number;
  tumpuk: number;
  total: number;
  muat: boolean;
}

interface OpsiPas {
  /** Metres in view at zoom 1, taken by the host, and to be kept free ahead of it. */
  jendela?: number;
  host?: number;
  kananMin?: number;
  zoomLantai?: number;
}

const buatPas = (): PasBaris => ({
  maju: [],
  mundur: [],
  zoomLantai: 1,
  a: 1,
  dekat: 0,
  tumpuk: 0,
  total: 0,
  muat: true,
});

/** Fills `baris` by the ratio and overlap of `pas`, and gives its far end. At ratio 1 nothing shrinks. */
function hitungBaris(panjang: readonly number[], baris: Tempat[], pas: PasBaris, { jarak, sMin }: Tetapan): number {
  let d = 0;
  let mentah = 0;
  let susut = 0;
  let ujung = 0;
  for (let i = 0; i < panjang.length; i++) {
    const ruas = Math.max(0.1, Number(panjang[i]) || 0) + jarak;
    const jauh = i > 0 && mentah >= pas.dekat;
    baris[i] ??= { d: 0, s: 1, t: 0 };
    const tempat = baris[i];
    tempat.d = d;
    tempat.s = jauh ? Math.max(sMin, pas.a ** ++susut) : 1;
    tempat.t = jauh ? pas.tumpuk : 0;
    ujung = d + ruas * tempat.s;
    d += ruas * tempat.s * (1 - tempat.t);
    mentah += ruas;
  }
  baris.length = panjang.length;
  return ujung;
}

/** The least value up to `maks` that fits; `muat` has last been called with it. */
function cariTerkecil(maks: number, muat: (nilai: number) => boolean) {
  let bawah = 0;
  let atas = maks;
  for (let i = 0; i < 28; i++) {
    const tengah = (bawah + atas) / 2;
    if (muat(tengah)) atas = tengah;
    else bawah = tengah;
  }
  muat(atas);
}

export function hitungPasBaris(
  panjang: DuaBaris<readonly number[]>,
  opsi: OpsiPas = {},
  T: Tetapan = PAS_BARIS,
  pas = buatPas(),
): PasBaris {
  const jendela = Math.max(4, opsi.jendela ?? 24);
  const z0 = Math.min(1, Math.max(T.zoomKeras, opsi.zoomLantai ?? T.zoomLantai));

  /** Lays both rows out, and tells whether they fit at this zoom. */
  function coba(zoom: number, a: number, dekat: number, tumpuk: number) {
    pas.a = a;
    pas.dekat = dekat;
    pas.tumpuk = tumpuk;
    const depan = Math.max(hitungBaris(panjang.mundur, pas.mundur, pas, T), opsi.kananMin ?? 0);
    pas.total = Math.max(0, opsi.host ?? 6) + hitungBaris(panjang.maju, pas.maju, pas, T) + depan;
    return pas.total <= jendela / zoom;
  }

  function seragam(): number | null {
    if (coba(Math.min(z0, T.zoomSeragam), 1, T.dekat, 0)) return jendela / pas.total;
    if (coba(T.zoomSeragam, 1, 0, T.tumpukSeragam)) {
      cariTerkecil(T.tumpukSeragam, (tumpuk) => coba(T.zoomSeragam, 1, 0, tumpuk));
      return T.zoomSeragam;
    }
    return pas.total <= jendela / T.zoomMinSeragam ? Math.max(T.zoomMinSeragam, jendela / pas.total) : null;
  }

  function susutkan(): number {
    if (coba(z0, T.rDasar, T.dekat, 0)) return z0;
    if (coba(z0, T.rMin, T.dekat, 0)) {
      cariTerkecil(T.rDasar - T.rMin, (kurang) => coba(z0, T.rDasar - kurang, T.dekat, 0));
      return z0;
    }
    if (coba(z0, T.rMin, 0, 0)) {
      cariTerkecil(T.dekat, (kurang) => coba(z0, T.rMin, T.dekat - kurang, 0));
      return z0;
    }
    if (pas.total <= jendela / T.zoomKeras) return jendela / pas.total;
    if (!coba(T.zoomKeras, T.rMin, 0, T.tumpukMaks)) return Math.max(T.zoomMin, jendela / pas.total);
    cariTerkecil(T.tumpukMaks, (tumpuk) => coba(T.zoomKeras, T.rMin, 0, tumpuk));
    return T.zoomKeras;
  }

  pas.zoomLantai = Math.min(z0, (T.seragam ? seragam() : null) ?? susutkan());
  pas.muat = pas.total <= jendela / pas.zoomLantai + 1e-6;
  return pas;
}

/** The rows' hook `konvoi`, which also sets the camera's floor, and the report of its last fit. */
export function buatPasKonvoi(host: Pick<Host25, 'panjang' | 'depanU'>) {
  const panjang: DuaBaris<readonly number[]> = { maju: [], mundur: [] };
  const opsi = { jendela: 0, host: 0, kananMin: 0 };
  const jangkar = { x: 0, y: 0 };
  const tepi = { kiri: 0, kanan: 0 };
  let pas: PasBaris | undefined;

  return {
    pasKonvoi(maju: readonly number[], mundur: readonly number[], pentalan = 0): PasBaris {
      const { pesawatU } = ADEGAN_25;
      hitungTepiPandang(hitungTitikHost(RENDER_25.W, RENDER_25.H, jangkar), tepi);
      panjang.maju = maju;
      panjang.mundur = mundur;
      opsi.jendela = tepi.kiri + tepi.kanan;
      opsi.host = host.panjang() + 1.2 + Math.max(0, pentalan);
      opsi.kananMin = typeof pesawatU === 'number' ? pesawatU - host.depanU() + 0.5 : 0;
      pas = hitungPasBaris(panjang, opsi, PAS_BARIS, pas);
      ADEGAN_25.zoomLantai = pas.zoomLantai;
      return pas;
    },
    laporan: () =>
      pas
        ? {
            n: [pas.maju.length, pas.mundur.length],
            zoomLantai: pas.zoomLantai,
            a: bulatkan(pas.a, 3),
            tumpuk: bulatkan(pas.tumpuk, 2),
            s: [pas.maju, pas.mundur].map((baris) => baris.map(({ s }) => s)),
          }
        : null,
  };
}
