import type { PerSisi, Sisi } from '../../../shared/tangga/sisi';
import type { TitikGambar } from '../../jalur';
import { LEBAR, TINGGI } from '../../tetapan';
import type { KotakLayar } from '../keadaan';
import type { MasukanRegu } from './tipe';

// Where on the screen a spectator may stand.

type Slot = readonly [x: number, y: number];

const [X_PENONTON_MIN, X_PENONTON_MAKS] = [44, 626];
/** The lower left corner, where the live's comments run. */
const ZONA_LARANGAN_PENONTON = { x1: 540, y0: 973 };
/** The first point outside that corner for a spectator's feet: right of it, and above it. */
export const TEPI_POJOK = { x: ZONA_LARANGAN_PENONTON.x1 + 32, y: ZONA_LARANGAN_PENONTON.y0 - 10 - 30 };
/** Above this line lies the HUD's head. */
export const Y_BATAS_ATAS = 0.31 * TINGGI;

/** x on the screen, y from the camera's line. */
// biome-ignore format: a table
const FORMASI_UTAMA: PerSisi<readonly Slot[]> = {
  naik: [[205, -86], [290, -150], [435, -150], [110, -22], [575, -22]],
  turun: [[150, 120], [255, 172], [460, 172], [565, 120], [360, 224]],
};
// biome-ignore format: a table
const FORMASI_CADANG: PerSisi<readonly Slot[]> = {
  naik: [[240, -20], [240, 50], [470, -60], [240, -90], [455, 20], [250, 120]],
  turun: [[250, 230], [470, 230], [150, 200], [565, 200], [360, 290], [250, 300]],
};
/** From the host's feet. */
// biome-ignore format: a table
const SLOT_SEKITAR_HOST: PerSisi<readonly Slot[]> = {
  naik: [
    [-150, -60], [160, -70], [-250, -12], [250, -22], [-70, -150], [80, -158], [-118, -24], [118, -24],
    [-165, 12], [165, 12], [-120, 48], [120, 48], [-205, 70], [205, 70], [-125, 112], [125, 112],
  ],
  turun: [
    [-140, 92], [132, 106], [-232, 40], [226, 54], [-4, 152], [-96, 172], [-118, 48], [118, 48],
    [96, 176], [-190, 140], [190, 140], [-60, 228], [60, 228], [-240, 110], [240, 110],
  ],
};
// biome-ignore format: a table
const SLOT_GELEMBUNG: PerSisi<readonly Slot[]> = {
  naik: [[130, -112], [-130, -112], [200, -112], [-200, -112]],
  turun: [[130, 120], [-130, 120], [200, 120], [-200, 120]],
};

/** Whether something with this lower left corner reaches into the forbidden one, or comes within 10 above it. */
export const diPojokLarangan = (kiri: number, bawah: number): boolean =>
  kiri < ZONA_LARANGAN_PENONTON.x1 && bawah > ZONA_LARANGAN_PENONTON.y0 - 10;

export const kakiDiPojok = (x: number, y: number): boolean => x < TEPI_POJOK.x && y > TEPI_POJOK.y;

export function menabrakKotak(semua: readonly KotakLayar[], kiri: number, atas: number, kanan: number, bawah: number) {
  for (const kotak of semua) {
    if (kanan > kotak[0] && kiri < kotak[0] + kotak[2] && bawah > kotak[1] && atas < kotak[1] + kotak[3]) return true;
  }
  return false;
}

export function posisiPenontonSah({ z, atas, host, hindar }: MasukanRegu, x: number, y: number): boolean {
  if (x < X_PENONTON_MIN || x > X_PENONTON_MAKS || y - 54 * z < atas || y + 26 > TINGGI - 8) return false;
  const menutupHost = Math.abs(x - host.x) < 66 * z && y > host.y - 124 * z && y < host.y + 52 * z;
  return !menutupHost && !kakiDiPojok(x, y) && !menabrakKotak(hindar, x - 26, y - 56 * z, x + 26, y + 30);
}

/** Tells whether the others leave room at a point. */
export type Lapang = (x: number, y: number) => boolean;

/** Finds places in one scene. Each search fills `keluar` with the first place that is allowed and has room. */
export function buatPencariSlot(lapang: Lapang) {
  const awanLalu: PerSisi<(Slot | undefined)[]> = { naik: [], turun: [] };
  const sorakLalu: PerSisi<(Slot | undefined)[]> = { naik: [], turun: [] };

  function coba(adegan: MasukanRegu, x: number, y: number, keluar: TitikGambar): boolean {
    if (!posisiPenontonSah(adegan, x, y) || !lapang(x, y)) return false;
    keluar.x = x;
    keluar.y = y;
    return true;
  }

  const diDekatHost = (adegan: MasukanRegu, slot: Slot, keluar: TitikGambar): boolean =>
    coba(adegan, adegan.host.x + slot[0] * adegan.z, adegan.host.y + slot[1] * adegan.z, keluar);

  function dekatHost(adegan: MasukanRegu, daftar: readonly Slot[], keluar: TitikGambar): Slot | undefined {
    for (const slot of daftar) if (diDekatHost(adegan, slot, keluar)) return slot;
  }

  const diBarisan = (adegan: MasukanRegu, slot: Slot | undefined, keluar: TitikGambar): boolean =>
    slot !== undefined && coba(adegan, slot[0], adegan.fokusY + slot[1] * adegan.z, keluar);

  /** A rank keeps its cloud while it may: in a duel the host sways, and a better slot opens and shuts all the time. */
  function sekitarHost(adegan: MasukanRegu, tim: Sisi, i: number, keluar: TitikGambar): boolean {
    const lalu = awanLalu[tim][i];
    if (lalu && diDekatHost(adegan, lalu, keluar)) return true;
    awanLalu[tim][i] = dekatHost(adegan, SLOT_SEKITAR_HOST[tim], keluar);
    return awanLalu[tim][i] !== undefined;
  }

  function barisan(adegan: MasukanRegu, tim: Sisi, i: number, keluar: TitikGambar): Slot | undefined {
    if (diBarisan(adegan, FORMASI_UTAMA[tim][i], keluar)) return FORMASI_UTAMA[tim][i];
    for (const slot of FORMASI_UTAMA[tim]) if (diBarisan(adegan, slot, keluar)) return slot;
    for (const slot of FORMASI_CADANG[tim]) if (diBarisan(adegan, slot, keluar)) return slot;
  }

  /** The place of this rank comes first. */
  const formasi = (adegan: MasukanRegu, tim: Sisi, i: number, keluar: TitikGambar): boolean =>
    barisan(adegan, tim, i, keluar) !== undefined;

  /** In the formation, else beside the host. Who had to give way stays there while he may, until `bubar`. */
  function bersorak(adegan: MasukanRegu, tim: Sisi, i: number, keluar: TitikGambar): boolean {
    const lalu = sorakLalu[tim][i];
    if (lalu && (SLOT_SEKITAR_HOST[tim].includes(lalu) ? diDekatHost : diBarisan)(adegan, lalu, keluar)) return true;
    sorakLalu[tim][i] = barisan(adegan, tim, i, keluar) ?? dekatHost(adegan, SLOT_SEKITAR_HOST[tim], keluar);
    return sorakLalu[tim][i] !== undefined;
  }

  function bubar() {
    sorakLalu.naik.length = sorakLalu.turun.length = 0;
  }

  /** Beside a spectator, on the side of the screen's middle if possible. */
  function diSamping(adegan: MasukanRegu, { x, y }: TitikGambar, keluar: TitikGambar): boolean {
    const geser = (x < LEBAR / 2 ? 52 : -52) * adegan.z;
    return coba(adegan, x + geser, y - 4, keluar) || coba(adegan, x - geser, y - 4, keluar);
  }

  /** For a team's bubble; `terakhir` is its last spectator. */
  const gelembung = (adegan: MasukanRegu, tim: Sisi, terakhir: TitikGambar | null, keluar: TitikGambar): boolean =>
    (terakhir !== null && diSamping(adegan, terakhir, keluar)) ||
    dekatHost(adegan, SLOT_GELEMBUNG[tim], keluar) !== undefined ||
    sekitarHost(adegan, tim, 0, keluar) ||
    formasi(adegan, tim, 0, keluar);

  return { sekitarHost, formasi, bersorak, bubar, gelembung };
}
