/*
 * Cleans what comes over the link, which is typed as unknown, before a widget sees it. Each reader
 * is built from a table of field cleaners, and `satisfies` holds that table against the type of
 * the message sent. The types at the end are taken from the readers, so a changed field reaches
 * the widgets' types by itself.
 */
import { bentuk, bulat, daftar, type Medan, rekamBila, rekamDari } from '../../shared/bersih/bentuk';
import { adalahRekam, keDaftar, keRekam } from '../../shared/bersih/saring';
import type { TabelDari } from '../../shared/live/pesan';
import { aksiMSah, type Sisi, sisiSah } from '../../shared/menara/aksi';
import type { TanggaOverlayMenara } from '../../shared/menara/gift';
import type * as Kirim from '../../shared/roblox/pesan';
import { angka, minimalSatu, nama, namaAtau, orang, pengirim, urlGambarKetat } from '../bersama/medan';

// The messages of `shared/roblox/pesan.ts` as the widgets use them: a missing text is "", a missing number 0.

const gift = rekamBila(bentuk({ name: nama, img: urlGambarKetat }));
/**
 * An action that the game does not know, such as `toString`, becomes null; the entry around it
 * stays, and whoever draws it must check.
 */
const idAksi = (masuk: unknown) => (aksiMSah(masuk) ? masuk : null);
const perSisi = <T>(isi: Medan<T>): Medan<Record<Sisi, T>> => rekamDari(bentuk({ naik: isi, turun: isi }));

const barisTangga = daftar(
  rekamBila(
    bentuk({
      ...{ id: nama, label: nama, koin: angka, tangga: angka, dur: angka },
      ...{ sinema: Boolean, kuasai: Boolean, gifts: daftar(gift, 2) },
    }),
  ),
  12,
);

const TANGGA = bentuk({
  naik: barisTangga,
  turun: barisTangga,
  kataNaik: namaAtau('naik'),
  kataTurun: namaAtau('turun'),
} satisfies TabelDari<TanggaOverlayMenara>);

/**
 * Both sides must be lists. Something like `{ naik: [] }` gives null instead of a half-empty
 * ladder, while missing words for the sides only fall back to their defaults.
 */
export const bacaTangga = (masuk: unknown): Tangga | null =>
  adalahRekam(masuk) && Array.isArray(masuk.naik) && Array.isArray(masuk.turun) ? TANGGA.bersihkan(masuk) : null;

/**
 * `pecah` comes as a list but shrinks to the `n` of its first entry, at least 1: `[{ n: 2 }]`
 * gives 2, an empty list 1.
 */
export const bacaEfek = bentuk({
  by: rekamDari(pengirim),
  km: idAksi,
  /** How often the action runs. */
  pecah: (masuk) => minimalSatu(keRekam(keDaftar(masuk)[0]).n),
  tangga: angka,
  kuasai: angka,
  gift,
} satisfies TabelDari<Kirim.EfekMenara>).bersihkan;

export const bacaPapan = bentuk({
  kuasai: perSisi(rekamBila(bentuk({ ...orang, km: idAksi, sisa: angka, antre: angka }))),
  adu: nama,
  jeda: Boolean,
  top: perSisi(daftar(rekamBila(bentuk({ ...orang, koin: angka })), 3)),
} satisfies TabelDari<Kirim.PapanMenara>).bersihkan;

const barisPodium = daftar(
  rekamBila(bentuk({ ...orang, peringkat: bulat(3, { min: 1, maks: 99 }), koin: angka, sisi: sisiSah })),
  20,
);

/**
 * A side of `podiumTim` that is no list becomes null, which keeps "not sent" apart from a team
 * whose podium is empty.
 */
export const bacaHasil = bentuk({
  podium: barisPodium,
  podiumTim: perSisi((masuk) => (Array.isArray(masuk) ? barisPodium(masuk) : null)),
  hasil: nama,
  ronde: angka,
  kuasaiBawa: perSisi(angka),
} satisfies TabelDari<Kirim.HasilMenara>).bersihkan;

export type Tangga = ReturnType<typeof TANGGA.bersihkan>;
export type Efek = ReturnType<typeof bacaEfek>;
export type Papan = ReturnType<typeof bacaPapan>;
export type Hasil = ReturnType<typeof bacaHasil>;
