import { campur, EASING } from '../runtime/kanvas/easing';
import { DALAM_ANAK_TANGGA, LEBAR_ANAK_TANGGA, NAIK_ANAK_TANGGA, TANGGA_PER_RUAS } from './tetapan';

// The stair in the world: x runs along a flight, y up, z into the picture. Flights alternate between a front and a
// back row, with a strip between them that only the landings fill.

const Z_BELAKANG = 2 * DALAM_ANAK_TANGGA;
export const Z_TENGAH = (Z_BELAKANG + DALAM_ANAK_TANGGA) / 2;

/** From the world to the drawing, whose y grows downward: what is further back lies further right and higher. */
export const proyeksiX = (x: number, z: number): number => x + 0.5 * z;
export const proyeksiY = (y: number, z: number): number => -y - 0.42 * z;

/** Drawing x of the track's centre line. */
export const X_PUSAT = proyeksiX((TANGGA_PER_RUAS / 2) * LEBAR_ANAK_TANGGA, Z_TENGAH);

/** The column of the landing that ends a flight. */
export const kolomAkhirRuas = (ruas: number): number => (ruas % 2 === 0 ? TANGGA_PER_RUAS : -1);

export interface InfoTangga {
  /** The flight, and the step's place in it. */
  f: number;
  i: number;
  /** 1 where the flight climbs to the right, else -1. */
  arah: number;
  kol: number;
  /** Where the tread begins in depth, and how deep it is. */
  z: number;
  dz: number;
}

export interface PosisiJalur {
  x: number;
  y: number;
  z: number;
  arah: number;
  /** 1 in the middle of a turn, 0 off turns. */
  belok: number;
}

export interface TitikGambar {
  x: number;
  y: number;
}

export interface BentukJalur {
  bentuk?: string;
  puncak?: number;
  bawah?: number;
}

/** Whatever takes a `keluar` fills and returns it, so that a frame need not allocate. */
export interface JalurTangga {
  bentuk: 'zigzag' | 'lurus';
  puncak: number;
  /** The lowest step: negative, unlike the rule of that name. */
  bawah: number;
  setel(baru: BentukJalur): void;
  lurus(): boolean;
  infoTangga(n: number, keluar: InfoTangga): InfoTangga;
  pusatTapak(n: number, keluar: PosisiJalur): PosisiJalur;
  /** The walking path at a fractional step. */
  titikJalur(p: number, keluar?: PosisiJalur): PosisiJalur;
  /** Whether the way from this step to the next leads over a landing. */
  akanBelok(p: number): boolean;
  /** The fractional step at which wall 1 or 2 stands. */
  pTembok(nomor: number): number;
  posTembok(nomor: number, keluar?: TitikGambar): TitikGambar;
  posPuncak(keluar?: TitikGambar): TitikGambar;
}

export const infoTanggaBaru = (): InfoTangga => ({ f: 0, i: 0, arah: 1, kol: 0, z: 0, dz: 0 });
export const posisiJalurBaru = (): PosisiJalur => ({ x: 0, y: 0, z: 0, arah: 1, belok: 0 });

const ruasDari = (n: number) => Math.floor((n - 1) / TANGGA_PER_RUAS);
const tengahKolom = (kolom: number) => (kolom + 0.5) * LEBAR_ANAK_TANGGA;

function proyeksikan(x: number, y: number, z: number, keluar: TitikGambar): TitikGambar {
  keluar.x = proyeksiX(x, z);
  keluar.y = proyeksiY(y, z);
  return keluar;
}

/** Moves a point from a flight's last tread along the landing, across it, and up onto the next flight. */
function lewatBordes(titik: PosisiJalur, tujuan: PosisiJalur, xBordes: number, bagian: number) {
  titik.belok = Math.sin(Math.PI * bagian);
  if (bagian < 0.3) {
    titik.x = campur(titik.x, xBordes, bagian / 0.3);
  } else if (bagian < 0.6) {
    const t = (bagian - 0.3) / 0.3;
    titik.x = xBordes;
    titik.z = campur(titik.z, tujuan.z, EASING.inOutSine(t));
    if (t >= 0.5) titik.arah = tujuan.arah;
  } else {
    const t = (bagian - 0.6) / 0.4;
    titik.x = campur(xBordes, tujuan.x, t);
    titik.y = campur(titik.y, tujuan.y, t);
    titik.z = tujuan.z;
    titik.arah = tujuan.arah;
  }
}

export function buatJalur(awal: BentukJalur = {}): JalurTangga {
  const info = infoTanggaBaru();
  const berikut = posisiJalurBaru();
  const diTembok = posisiJalurBaru();

  const lurus = () => jalur.bentuk === 'lurus';

  function setel({ bentuk, puncak, bawah }: BentukJalur) {
    if (bentuk) jalur.bentuk = bentuk === 'lurus' ? 'lurus' : 'zigzag';
    if (puncak) jalur.puncak = puncak;
    if (bawah) jalur.bawah = -Math.abs(bawah);
  }

  function infoTangga(n: number, keluar: InfoTangga) {
    keluar.f = lurus() ? 0 : ruasDari(n);
    const urutan = n - 1 - TANGGA_PER_RUAS * keluar.f;
    const keKanan = keluar.f % 2 === 0;
    keluar.i = lurus() ? 0 : urutan;
    keluar.arah = keKanan ? 1 : -1;
    keluar.kol = keKanan ? urutan : TANGGA_PER_RUAS - 1 - urutan;
    keluar.z = keKanan ? 0 : Z_BELAKANG;
    keluar.dz = lurus() ? Z_BELAKANG : DALAM_ANAK_TANGGA;
    return keluar;
  }

  function pusatTapak(n: number, keluar: PosisiJalur) {
    infoTangga(n, info);
    keluar.x = tengahKolom(info.kol);
    keluar.y = NAIK_ANAK_TANGGA * n;
    keluar.z = info.z + info.dz / 2;
    keluar.arah = info.arah;
    keluar.belok = 0;
    return keluar;
  }

  const akanBelok = (p: number) => !lurus() && Math.floor(p + 1e-6) % TANGGA_PER_RUAS === 0;

  function titikJalur(p: number, keluar = posisiJalurBaru()) {
    const n = Math.floor(p);
    const bagian = p - n;
    pusatTapak(n, keluar);
    if (bagian < 1e-9) return keluar;
    pusatTapak(n + 1, berikut);
    if (akanBelok(n)) {
      lewatBordes(keluar, berikut, tengahKolom(kolomAkhirRuas(ruasDari(n))), bagian);
    } else {
      keluar.x = campur(keluar.x, berikut.x, bagian);
      keluar.y = campur(keluar.y, berikut.y, bagian);
    }
    return keluar;
  }

  function pTembok(nomor: number) {
    if (nomor === 1) return lurus() ? 0.1 : 0.6;
    return jalur.bawah - (lurus() ? 0.9 : 0.8);
  }

  function posTembok(nomor: number, keluar = { x: 0, y: 0 }) {
    const { x, y, z } = titikJalur(pTembok(nomor), diTembok);
    return proyeksikan(x, y, lurus() ? 20 : z, keluar);
  }

  function posPuncak(keluar = { x: 0, y: 0 }) {
    const y = NAIK_ANAK_TANGGA * jalur.puncak;
    if (lurus()) return proyeksikan((jalur.puncak + 1.5) * LEBAR_ANAK_TANGGA, y, 24, keluar);
    return proyeksikan(-LEBAR_ANAK_TANGGA, y, Z_TENGAH, keluar);
  }

  const jalur: JalurTangga = {
    ...{ bentuk: 'zigzag', puncak: 1000, bawah: -1000 },
    ...{ setel, lurus, infoTangga, pusatTapak, titikJalur, akanBelok, pTembok, posTembok, posPuncak },
  };
  setel(awal);
  return jalur;
}
