import { ambilMilik, keRekam, type Rekam } from '../../../sv-game/shared/bersih/saring';
import type { PesanKontrolMasuk } from '../../../sv-game/shared/live/pesan';
import { pilihSapaan } from '../../teks/sapaan';
import { GalatApi, panggilApi, pesanGalat } from '../api';
import { gabungBerbagi, salinDalam } from '../dasar/banding';
import { batalkanTunda, tundaSimpan } from '../dasar/tunda-simpan';
import { selaraskanPanduan } from '../overlay/panel/isi-panel-aksi';
import { ambilKeadaan, tampilkanToast, ubahKeadaan } from '../toko';
import type { DokSetelan, IsiDok, KumpulanDok, LiveKontrol, NamaDok } from '../toko/keadaan';
import { selesaiTersimpan, tanganiBelumTersimpan } from '../toko/simpan-ulang';

export * from '../katalog/fitur';

const JEDA_SIMPAN_MS = 500;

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

/** What a document's saves need beside its entry in the store. */
interface JejakSimpan {
  timer?: ReturnType<typeof setTimeout>;
  /** Number of the latest edit, and of the latest one that the service has (or that was given up). */
  ubahan: number;
  tersimpan: number;
  /** What was sent since the last save that the service has confirmed: it may have any of it all the same. */
  terkirim: unknown[];
  /** Saves of one document run one after the other. */
  rantai: Promise<void>;
}

const jejak = new Map<NamaDok, JejakSimpan>();

function jejakDok(nama: NamaDok): JejakSimpan {
  const isi = jejak.get(nama) ?? { ubahan: 0, tersimpan: 0, terkirim: [], rantai: Promise.resolve() };
  jejak.set(nama, isi);
  return isi;
}

const ambilDok = <N extends NamaDok>(nama: N) => ambilKeadaan().docs[nama] as DokSetelan<IsiDok[N]> | undefined;

function aturDok<N extends NamaDok>(nama: N, ubahan: Partial<DokSetelan<IsiDok[N]>>): void {
  ubahKeadaan(({ docs }) => ({ docs: { ...docs, [nama]: { ...docs[nama], ...ubahan } } as KumpulanDok }));
}

/** Loads a document. The answer counts only while the streamer has no edit that is still to be saved. */
export const muatDok = <N extends NamaDok>(nama: N): Promise<DokSetelan<IsiDok[N]> | undefined> =>
  muat(nama, (versi) => versi >= (ambilDok(nama)?.version ?? 0));

async function muat<N extends NamaDok>(nama: N, terimaVersi: (versi: number) => boolean) {
  const catatan = jejakDok(nama);
  const { ubahan } = catatan;
  // With an edit under way the old version stays, so that its save meets the conflict and says so.
  const bolehGanti = () => catatan.ubahan === ubahan && catatan.tersimpan === ubahan;
  if (bolehGanti()) aturDok(nama, { state: 'memuat' });
  try {
    const { data, version = 0 } = await panggilApi<{ data?: unknown; version?: number }>(`/v1/docs/${nama}`);
    if (jejak.get(nama) !== catatan) return undefined;
    if (bolehGanti()) {
      const isi = lengkapiDok(nama, data);
      const baru = terimaVersi(version) && { data: gabungBerbagi(ambilDok(nama)?.data, isi), version };
      aturDok(nama, { ...baru, state: 'siap' });
    }
  } catch (galat) {
    if (jejak.get(nama) !== catatan) return undefined;
    if (bolehGanti()) aturDok(nama, { state: 'gagal', error: pesanGalat(galat) });
  }
  return ambilDok(nama);
}

export const muatSemuaDok = (): Promise<unknown> => Promise.all(NAMA_DOK.map((nama) => muatDok(nama)));

/** Edits a document: the mutator gets a copy and returns the new data. The save follows 500 ms after the last edit. */
export function ubahDok<N extends NamaDok>(nama: N, ubah: (data: IsiDok[N]) => IsiDok[N]): void {
  const data = ambilDok(nama)?.data;
  if (!data) return;
  aturDok(nama, { data: gabungBerbagi(data, ubah(salinDalam(data))), state: 'menyimpan' });
  const catatan = jejakDok(nama);
  const ke = ++catatan.ubahan;
  batalkanTunda(catatan.timer);
  catatan.timer = tundaSimpan(() => antreSimpan(nama, ke, catatan), JEDA_SIMPAN_MS);
}

function antreSimpan(nama: NamaDok, ke: number, catatan: JejakSimpan): void {
  catatan.rantai = catatan.rantai.then(() => simpanDok(nama, ke, catatan));
}

async function simpanDok(nama: NamaDok, ke: number, catatan: JejakSimpan): Promise<void> {
  const { data, version } = ambilDok(nama) ?? {};
  // An earlier save may have taken this edit along.
  if (jejak.get(nama) !== catatan || !data || catatan.tersimpan >= ke) return;
  const { ubahan } = catatan;
  catatan.terkirim.push(data);
  try {
    const body = { data, version };
    const jawaban = await panggilApi<{ version: number }>(`/v1/docs/${nama}`, { method: 'PUT', body });
    if (jejak.get(nama) !== catatan) return;
    catatan.tersimpan = ubahan;
    catatan.terkirim = [];
    selesaiTersimpan(nama);
    aturDok(nama, { version: jawaban.version, ...(catatan.ubahan === ubahan && { state: 'siap' }) });
  } catch (galat) {
    const bentrok = galat instanceof GalatApi && galat.code === 'versi_bentrok';
    if (bentrok && (await akuiSimpananSendiri(nama, catatan))) return simpanDok(nama, ke, catatan);
    if (jejak.get(nama) !== catatan) return;
    await tanganiGagalSimpan(nama, ke, catatan, galat);
    return;
  }
  if (nama === 'aksi' || nama === 'donasi') selaraskanPanduan();
}

/** True when the newer version is this device's own save, whose answer was lost on the way. */
async function akuiSimpananSendiri(nama: NamaDok, catatan: JejakSimpan): Promise<boolean> {
  const { terkirim } = catatan;
  catatan.terkirim = [];
  const ada = await panggilApi<{ data?: unknown; version?: number }>(`/v1/docs/${nama}`).catch(() => null);
  const isiLayanan = JSON.stringify(ada?.data);
  if (jejak.get(nama) !== catatan || !ada || !terkirim.some((isi) => JSON.stringify(isi) === isiLayanan)) return false;
  aturDok(nama, { version: ada.version });
  return true;
}

async function tanganiGagalSimpan(nama: NamaDok, ke: number, catatan: JejakSimpan, galat: unknown): Promise<void> {
  if (galat instanceof GalatApi && galat.code === 'versi_bentrok') {
    // The edits of this device are given up, also those whose save has not begun.
    batalkanTunda(catatan.timer);
    catatan.tersimpan = catatan.ubahan;
    selesaiTersimpan(nama);
    tampilkanToast(
      pilihSapaan('Pengaturan ini baru diubah dari perangkat lain. Versi terbaru dimuat; ulangi perubahan Anda.'),
    );
    await muat(nama, () => true);
    return;
  }
  aturDok(nama, { state: 'gagal', error: pesanGalat(galat) });
  tanganiBelumTersimpan(nama, 'Belum tersimpan', galat, () => antreSimpan(nama, ke, catatan));
}

/** Sign-out: edits that were not sent yet are dropped, and saves under way count for nothing. */
export function batalkanSimpanDok(): void {
  for (const { timer } of jejak.values()) batalkanTunda(timer);
  jejak.clear();
}

/** The service holds a newer version of a document. */
export function terimaDokBaru({ kind, version }: PesanKontrolMasuk<'doc'>): void {
  const nama = NAMA_DOK.find((isi) => isi === kind);
  const dok = nama && ambilDok(nama);
  if (!nama || !dok?.data || !(Number(version) > (dok.version ?? 0))) return;
  const { ubahan, tersimpan } = jejakDok(nama);
  if (ubahan === tersimpan) muatDok(nama);
}
