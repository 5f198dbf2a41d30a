/*
 * Loads, edits and saves the settings documents of an account, one store for each name in
 * `BAWAAN`. Data from the service is completed with defaults on reading, and each store puts its
 * result into `docs` of the app state, from where `ambilDok` reads it. Edits go through `ubahDok`,
 * and the store sends them after a pause of 500 ms.
 */
import { ambilMilik, keRekam, type Rekam } from '../../../sv-game/shared/bersih/saring';
import { selaraskanPanduan } from '../overlay/panel/isi-panel-aksi';
import { ambilKeadaan, ubahKeadaan } from '../toko';
import type { DokSetelan, IsiDok, KumpulanDok, LiveKontrol, NamaDok } from '../toko/keadaan';
import { buatSimpanan, type EntriSimpanan, type Simpanan } from '../toko/simpanan';

/**
 * Functions rather than objects, so each call gives a fresh default that nobody else can have
 * changed. The keys also decide which documents exist.
 */
const BAWAAN: { [N in NamaDok]: () => IsiDok[N] } = {
  aksi: () => ({ v: 1, actions: [], points: [] }),
  kontrol: () => ({
    v: 1,
    pengaman: { hpOn: false, hpApps: [], zones: [], maxQueue: 20 },
    live: { akhirOtomatisMenit: 2, replayGiftDetik: 60 },
  }),
  suara: () => ({ v: 1, sounds: [], tts: { voice: '', rate: 1, vol: 100 } }),
  donasi: () => ({ v: 1 }),
  preset: () => ({ v: 1 }),
  tangga: () => ({ v: 1, tiers: null, games: {} }),
};

const NAMA_DOK = Object.keys(BAWAAN) as NamaDok[];

export const dokBawaan = <N extends NamaDok>(nama: N): IsiDok[N] => BAWAAN[nama]();

const bentukNilai = (nilai: unknown) => (Array.isArray(nilai) ? 'list' : nilai === null ? 'null' : typeof nilai);

/** A stored document: a field that it lacks, or has in another form than the default, is the default's. */
function lengkapiDok<N extends NamaDok>(nama: N, masuk: unknown): IsiDok[N] {
  const bawaan = dokBawaan(nama);
  const sah = Object.entries(keRekam(masuk)).filter(([medan, nilai]) => {
    const asli = ambilMilik(bawaan as Rekam, medan);
    // Fields without a default, or with null as default such as `tiers`, pass in any form. For
    // `actions` an object is not a list, so it is dropped and the default `[]` stays. Nested
    // fields are not looked at.
    return asli === undefined || asli === null || bentukNilai(nilai) === bentukNilai(asli);
  });
  return { ...bawaan, ...Object.fromEntries(sah) };
}

// ---------------------------------------------------------------- the live block of `kontrol`

const opsiAkhirOtomatis = [0, 1, 2, 5, 10, 30];
const opsiReplayGift = [0, 15, 30, 60, 120];
/** Other events than gifts and donations are only replayed this far back. */
export const REPLAY_LAIN_DETIK = 10;

function pilihAngka(nilai: unknown, boleh: number[], bawaan: number): number {
  // `Number('')` is 0, which both lists offer, so blank text is made NaN and ends at the default.
  const angka = typeof nilai === 'number' || (typeof nilai === 'string' && nilai.trim()) ? Number(nilai) : Number.NaN;
  return boleh.includes(angka) ? angka : bawaan;
}

export function bersihkanLiveKontrol(masuk: unknown): LiveKontrol {
  const { akhirOtomatisMenit, replayGiftDetik } = keRekam(masuk);
  return {
    akhirOtomatisMenit: pilihAngka(akhirOtomatisMenit, opsiAkhirOtomatis, 2),
    replayGiftDetik: pilihAngka(replayGiftDetik, opsiReplayGift, 60),
  };
}

// ---------------------------------------------------------------- load, edit, save

const ambilDok = <N extends NamaDok>(nama: N) => ambilKeadaan().docs[nama] as DokSetelan<IsiDok[N]> | undefined;

function keadaanDok({ muat, simpan }: EntriSimpanan<unknown>): DokSetelan['state'] {
  // An unfinished or failed save outranks the load, so a reload cannot hide that an edit is
  // unsaved.
  if (simpan === 'menyimpan' || simpan === 'gagal') return simpan;
  return muat || 'siap';
}

const simpananDok = <N extends NamaDok>(nama: N) =>
  buatSimpanan<IsiDok[N]>({
    jenis: nama,
    jalur: `/v1/docs/${nama}`,
    teksGagal: 'Belum tersimpan',
    jeda: 500,
    baca: ({ data }) => lengkapiDok(nama, data),
    tulis: (data) => ({ data }),
    ambil: () => ambilDok(nama)?.data,
    pasang(entri) {
      const { data, version, error } = entri;
      // Built anew each time, so an `error` from before is gone once the entry has none.
      const dok = { data, version, state: keadaanDok(entri), ...(error && { error }) };
      ubahKeadaan(({ docs }) => ({ docs: { ...docs, [nama]: dok } as KumpulanDok }));
    },
    setelah(_, sesudah) {
      // Runs after saves only, not after loads, and only for these two documents.
      if (sesudah === 'simpan' && (nama === 'aksi' || nama === 'donasi')) selaraskanPanduan();
    },
  });

/**
 * Made once when the module loads, so all callers of a name share its version and waiting edits.
 */
const SIMPANAN = Object.fromEntries(NAMA_DOK.map((nama) => [nama, simpananDok(nama)])) as {
  [N in NamaDok]: Simpanan<IsiDok[N]>;
};

/**
 * Returns what the app state holds after the load, which may include an edit made meanwhile.
 */
export async function muatDok<N extends NamaDok>(nama: N): Promise<DokSetelan<IsiDok[N]> | undefined> {
  await SIMPANAN[nama]().muat();
  return ambilDok(nama);
}

export const muatSemuaDok = (): Promise<unknown> => Promise.all(NAMA_DOK.map((nama) => muatDok(nama)));

/** Edits a document: the mutator gets a copy and returns the new data. */
export const ubahDok = <N extends NamaDok>(nama: N, ubah: (data: IsiDok[N]) => IsiDok[N]): void =>
  (SIMPANAN[nama] as Simpanan<IsiDok[N]>)().ubah(ubah);
