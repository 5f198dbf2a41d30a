import type { EntriBusGift } from '../../runtime/bus-gift';
import {
  cleanAntreanAksi,
  isiDari,
  jepitNilai,
  jepitNilaiBulat,
  pilihDari,
  potongTeks,
  salinPeta,
  saringUrlHttps,
} from '../../runtime/keadaan';
import { adalahRekam, keDaftar, keRekam, type Rekam } from '../../shared/bersih/saring';
import {
  FASE_RONDE,
  GOLONGAN_TIM,
  HASIL_RONDE,
  KOLOM_POTRET_ATURAN,
  KOLOM_POTRET_HITUNG,
  KOLOM_POTRET_MOBIL,
  KOLOM_POTRET_RONDE,
  MAKS_PAPAN_POTRET,
  VERSI_POTRET,
} from '../../shared/tanjakan/tabel';
import { DAFTAR_TIM, perTim } from '../../shared/tim';
import type {
  BarisPotretPapan,
  BawaanRonde,
  DataHasil,
  Dorongan,
  EntriTertunda,
  Golongan,
  KabarGift,
  KeadaanMobil,
  KeadaanRonde,
  PotretPapan,
  SeparuhPapan,
  SlotPendorong,
} from '../tipe';
import { angkaPerTim, saringAdu } from './potret-adu';
import { jenisDikenal, saringKabar, saringPasangan, saringTertunda } from './saring-dorongan';
import type { PotretMobil, PotretRonde, PotretTanjakan, RekamKecil, SalinanAdu } from './tipe-potret';

export { pulihkanAdu, salinAdu } from './potret-adu';
export type * from './tipe-potret';

const MAKS_HASIL = 30_000;
const MAKS_JERIKEN = 10_000;
const MAKS_EV_PAPAN = 10;

/** The first fields of a record that are plain values. */
function rekamKecil(masuk: unknown, banyak = 8): RekamKecil {
  const hasil: RekamKecil = {};
  for (const [kunci, nilai] of Object.entries(keRekam(masuk)).slice(0, banyak)) {
    if (typeof nilai === 'string') hasil[kunci] = nilai.slice(0, 60);
    else if (typeof nilai === 'boolean' || Number.isFinite(nilai)) hasil[kunci] = nilai as boolean | number;
  }
  return hasil;
}

const nol = <K extends string>(kolom: readonly K[]) =>
  Object.fromEntries(kolom.map((nama) => [nama, 0])) as Record<K, number>;
const RONDE = {
  ...{ jebol: false, targetCapai: false, tangki: perTim(() => ({ v: 0, akhir: 0, isi: 0 })) },
  ...nol([...KOLOM_POTRET_RONDE, ...KOLOM_POTRET_HITUNG]),
};
const MOBIL = { ditembok: false, ...nol(KOLOM_POTRET_MOBIL) };

/** The result comes back as it was; it is our own record, only its size is bounded. */
function salinHasil(masuk: unknown): DataHasil | null {
  if (!adalahRekam(masuk)) return null;
  const teks = JSON.stringify(masuk);
  return teks.length <= MAKS_HASIL ? JSON.parse(teks) : null;
}

function saringRonde(S: Rekam): PotretRonde | null {
  const fase = pilihDari(S.fase, FASE_RONDE, null);
  const ronde = jepitNilaiBulat(S.ronde, 0, 0, 1e7);
  const aturan = keRekam(S.aturan);
  const angka = isiDari(nol(KOLOM_POTRET_ATURAN), aturan);
  if (!fase || ronde < 1 || angka.panjangArena < 1000 || angka.hpTembok <= 0) return null;
  const jatah = keRekam(S.likeJatah);
  return {
    ...isiDari(RONDE, S),
    fase,
    hasil: pilihDari(S.hasil, HASIL_RONDE, ''),
    ronde,
    aturan: { finish: potongTeks(aturan.finish, 20) || 'ganti', ...angka },
    likeJatah: {
      d: jepitNilaiBulat(jatah.d, -1, -1, 1e9),
      ...angkaPerTim(jatah, (n) => jepitNilai(n, 0, 0, 1e12)),
    },
    simpan: saringTertunda(S.simpan),
    antreBus: cleanAntreanAksi(S.antreBus, jenisDikenal),
    dataHasil: fase === 'hasil' ? salinHasil(S.dataHasil) : null,
  };
}

const saringMobil = (car: Rekam): PotretMobil => ({
  ...isiDari(MOBIL, car),
  roda: keDaftar(car.roda)
    .slice(0, 4)
    .map((roda) => rekamKecil(roda, 16)),
});

function saringUnitEv(masuk: unknown) {
  const hasil: Record<string, number> = {};
  let sisa = MAKS_EV_PAPAN;
  for (const [ev, n] of Object.entries(keRekam(masuk))) {
    if (typeof n !== 'number' || !Number.isFinite(n) || n <= 0) continue;
    hasil[ev.slice(0, 40)] = Math.round(n);
    if (--sisa === 0) break;
  }
  return hasil;
}

function saringSeparuhPapan(masuk: unknown): SeparuhPapan {
  const { o, sisa } = keRekam(masuk);
  const baris = keDaftar(o)
    .slice(0, 2 * MAKS_PAPAN_POTRET)
    .map((b): BarisPotretPapan | null => {
      const [tim, nama, m, n, t, av, ev] = keDaftar(b);
      const sisi = pilihDari(tim, DAFTAR_TIM, null);
      if (!sisi || typeof nama !== 'string' || nama === '') return null;
      const meter = jepitNilai(m, 0, 0, 1e12);
      const unit = jepitNilaiBulat(n, 0, 0, 1e9);
      const urut = jepitNilaiBulat(t, 0, 0, 1e12);
      return [sisi, nama.slice(0, 40), meter, unit, urut, saringUrlHttps(av), saringUnitEv(ev)];
    });
  return { o: baris.filter((b) => b !== null), sisa: angkaPerTim(sisa, (n) => jepitNilai(n, 0, 0, 1e12)) };
}

function saringPapan(masuk: unknown): PotretPapan {
  const papan = keRekam(masuk);
  return {
    ronde: saringSeparuhPapan(papan.ronde),
    live: saringSeparuhPapan(papan.live),
    urutan: jepitNilaiBulat(papan.urutan, 0, 0, 1e12),
    modeLive: papan.modeLive === true,
  };
}

function saringGolongan(masuk: unknown) {
  const hasil: Record<string, Golongan> = {};
  for (const [kind, g] of Object.entries(keRekam(masuk))) {
    const golongan = pilihDari(g, GOLONGAN_TIM, null);
    if (jenisDikenal(kind) && golongan) hasil[kind] = golongan;
  }
  return hasil;
}

const jerikenSah = (i: unknown): i is number =>
  Number.isInteger(i) && (i as number) >= 0 && (i as number) < MAKS_JERIKEN;

/** A clean copy of a stored snapshot, or null when the round could not go on from it. */
export function periksaPotret(masuk: unknown): PotretTanjakan | null {
  const p = keRekam(masuk);
  if (p.v !== VERSI_POTRET || !adalahRekam(p.S) || !adalahRekam(p.car)) return null;
  const S = saringRonde(p.S);
  if (!S) return null;
  const bawa = adalahRekam(p.bawa) ? saringPasangan(p.bawa) : null;
  return {
    v: VERSI_POTRET,
    S,
    t: jepitNilai(p.t, 0, 0, 1e9),
    tim: saringGolongan(p.tim),
    car: saringMobil(p.car),
    pickups: [...new Set(keDaftar(p.pickups).filter(jerikenSah))],
    ...saringPasangan(p),
    bawa: bawa?.pushes.length ? bawa : null,
    tertunda: saringTertunda(p.tertunda),
    papan: saringPapan(p.papan),
    kabar: saringKabar(p.kabar),
    adu: saringAdu(p.adu),
  };
}

/** What the core hands over for a snapshot. */
export interface SumberPotret {
  S: KeadaanRonde;
  t: number;
  tim: Record<string, Golongan>;
  car?: KeadaanMobil;
  pickups?: number[];
  pushes?: Dorongan[];
  slot?: SlotPendorong[];
  bawa?: BawaanRonde | null;
  tertunda?: EntriTertunda[];
  papan?: PotretPapan;
  kabar?: KabarGift[];
  adu?: SalinanAdu;
}

/** A snapshot in the form that a restore accepts, or null when there is no round to go on from. */
export const buatPotret = (sumber: SumberPotret): PotretTanjakan | null =>
  periksaPotret({ v: VERSI_POTRET, ...sumber, car: sumber.car ?? {} });

/** Merges a gift that came while the result shows into those that wait for the next round. */
export function gabungAntreBus(daftar: EntriBusGift[], masuk: EntriBusGift): EntriBusGift[] {
  const ada = daftar.find((e) => e.kind === masuk.kind && e.koin === masuk.koin);
  if (!ada) {
    daftar.push({ ...masuk, names: [...masuk.names], per: salinPeta(masuk.per) });
    return daftar;
  }
  ada.n += masuk.n;
  for (const nama of masuk.names) if (ada.names.length < 3 && !ada.names.includes(nama)) ada.names.push(nama);
  if (masuk.ev) ada.ev = masuk.ev;
  for (const nama in masuk.per) {
    const baru = masuk.per[nama];
    const penonton = { ...(ada.per[nama] ?? { n: 0, ev: '' }) };
    penonton.n += baru.n;
    if (baru.ev) penonton.ev = baru.ev;
    if (baru.av) penonton.av = baru.av;
    ada.per[nama] = penonton;
  }
  return daftar;
}
