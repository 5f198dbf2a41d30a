import { useEffect } from 'react';
import type { Jawaban } from '../../../sv-game/shared/live/jawaban';
import type { MasukMentah } from '../../../sv-game/shared/live/pesan';
import { pilihSapaan } from '../../teks/sapaan';
import { GalatApi, panggilApi, pesanGalat } from '../api';
import { generasiAkun } from '../api/token';
import { gabungBerbagi, salinDalam, samaIsi } from '../dasar/banding';
import { gabungTiga } from '../dasar/gabung-tiga';
import { batalkanTunda, tundaSimpan } from '../dasar/tunda-simpan';
import { ambilKeadaan, tampilkanToast } from './index';
import type { KeadaanSimpan } from './keadaan';
import { buatSebutanMedan } from './sebutan-medan';
import { selesaiTersimpan, tanganiBelumTersimpan } from './simpan-ulang';

// What the streamer sets, and what the service keeps of it: loaded, edited on the page, saved shortly after the last
// edit, and brought together with what another device has saved meanwhile.

export interface EntriSimpanan<D> {
  /** Absent until the first successful load. */
  data: D | null | undefined;
  muat: '' | 'memuat' | 'siap' | 'gagal';
  simpan: KeadaanSimpan;
  /** The last failure. */
  error: string;
  /** The service's number for the document that the page has or has changed. */
  version?: number;
}

/** What the service answers for any of them: each has its document under a name of its own, the overlay as a whole. */
export type JawabanSimpanan = MasukMentah<Jawaban['dok'] & Jawaban['setelanGame'] & Jawaban['profil']>;

export interface HalSimpanan<D> {
  /** What the service calls it when it tells of a new version. */
  jenis: string;
  jalur: string;
  /** Begins the text about a save that failed. */
  teksGagal: string;
  /** ms from the last edit to its save. */
  jeda: number;
  /** The document in an answer, cleaned. An answer lacks what it would only repeat from the save. */
  baca(jawaban: JawabanSimpanan): D;
  tulis(dokumen: D): object;
  /** Where the page keeps the document. */
  ambil(): D | null | undefined;
  pasang(entri: EntriSimpanan<D>): void;
  /** After the first load and each save. What another device has changed, that one follows up. */
  setelah?(dokumen: D, sesudah: 'muat' | 'simpan'): void;
}

const TEKS_BERUBAH = 'Pengaturan ini baru diubah dari perangkat lain. Versi terbaru dimuat';

function kabari(text: string, lama = 5000): void {
  if (!ambilKeadaan().toasts.some((toast) => toast.text === text)) tampilkanToast(text, { lama });
}

function bukaSimpanan<D>(hal: HalSimpanan<D>) {
  const { jalur } = hal;
  const akun = generasiAkun();
  let status: Omit<EntriSimpanan<D>, 'data'> = { muat: '', simpan: '', error: '' };
  /** The service's document, and what was sent since without an answer: it may have any of that all the same. */
  let dasar: D[] = [];
  /** Number of the latest edit, and of the latest one that the service has (or that was given up). */
  let ubahan = 0;
  let tersimpan = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** One request at a time: of two that travel together the older could arrive last. */
  let rantai = Promise.resolve();
  let muatan: Promise<void> | undefined;
  let penonton = 0;
  const sebutan = buatSebutanMedan();

  const berlaku = () => akun === generasiAkun();
  const bersih = () => ubahan === tersimpan;

  function pasang(baru: Partial<typeof status>, data = hal.ambil()): void {
    status = { ...status, ...baru };
    hal.pasang({ ...status, data: data && gabungBerbagi(hal.ambil(), data) });
  }

  function antre(kerja: () => Promise<void>): Promise<void> {
    rantai = rantai.then(async () => {
      if (berlaku()) await kerja().catch((galat) => tolak(galat, kerja));
    });
    return rantai;
  }

  function tolak(galat: unknown, kerja: () => Promise<void>): void {
    const simpan = kerja === kirim;
    // A load that an edit has overtaken: its save is told of what is new.
    if (!berlaku() || (!simpan && !bersih())) return;
    pasang({ [simpan ? 'simpan' : 'muat']: 'gagal', error: pesanGalat(galat) });
    tanganiBelumTersimpan(jalur, simpan ? hal.teksGagal : '', galat, () => void antre(kerja));
  }

  function terima(jawaban: Record<string, unknown>, sesudah: 'muat' | 'simpan'): void {
    const data = hal.baca(jawaban);
    const { version } = jawaban as { version?: number };
    const pertama = !hal.ambil();
    dasar = [data];
    selesaiTersimpan(jalur);
    pasang({ muat: 'siap', error: '', version, ...(sesudah === 'simpan' && { simpan: 'tersimpan' }) }, data);
    if (pertama || sesudah === 'simpan') hal.setelah?.(data, sesudah);
  }

  // ---------------------------------------------------------------- loading

  async function ambil(): Promise<void> {
    const jawaban = await panggilApi(jalur);
    // What waits to be saved is brought together with the newer document by its own save.
    if (!bersih()) return pasang({ muat: 'siap' });
    const [lama, { version }] = [hal.ambil(), status];
    terima(jawaban, 'muat');
    if (penonton && lama && version !== status.version && lama !== hal.ambil()) kabari(`${TEKS_BERUBAH}.`);
  }

  /** Loads the document; an edit that is not saved yet stays. */
  function muat(): Promise<void> {
    if (muatan) return muatan;
    if (bersih()) pasang({ muat: 'memuat', error: '' });
    muatan = antre(ambil).finally(() => {
      muatan = undefined;
    });
    return muatan;
  }

  /** The service has this version. */
  function kabar(version: unknown): void {
    void antre(async () => {
      if (hal.ambil() && bersih() && !(Number(version) <= (status.version ?? 0))) await ambil();
    });
  }

  // ---------------------------------------------------------------- editing

  /** The mutator gets a copy and returns the new document, or nothing to leave it. */
  function ubah(ganti: (dokumen: D) => D | undefined): void {
    const lama = hal.ambil();
    const baru = lama && ganti(salinDalam(lama));
    if (!baru) return;
    ubahan++;
    sebutan.catat(lama, baru);
    pasang({ simpan: 'menyimpan' }, baru);
    batalkanTunda(timer);
    timer = tundaSimpan(() => void antre(kirim), hal.jeda);
  }

  async function kirim(): Promise<void> {
    const data = hal.ambil();
    // An earlier save may have taken this edit along.
    if (!data || bersih()) return;
    const ke = ubahan;
    if (!dasar.includes(data)) dasar.push(data);
    const isi = { ...hal.tulis(data), version: status.version };
    try {
      const jawaban = { ...isi, ...(await panggilApi(jalur, { method: 'PUT', body: isi })) };
      tersimpan = ke;
      if (bersih()) return terima(jawaban, 'simpan');
      dasar = [hal.baca(jawaban)];
      selesaiTersimpan(jalur);
      pasang({ version: jawaban.version });
    } catch (galat) {
      if (!(galat instanceof GalatApi && galat.code === 'versi_bentrok')) throw galat;
      await gabungkan();
      if (isi.version === status.version) throw galat;
      await kirim();
    }
  }

  /** Another device has saved: this one's changes go on top of that, but for the fields that both have changed. */
  async function gabungkan(): Promise<void> {
    const jawaban = await panggilApi(jalur);
    const terbaru = hal.baca(jawaban);
    const { isi, ditolak } = gabungTiga(dasar, hal.ambil(), terbaru, sebutan.sebut);
    if (ditolak.length) kabari(pilihSapaan(`${TEKS_BERUBAH}; ulangi perubahan Anda: ${ditolak.join(', ')}.`), 10_000);
    if (samaIsi(terbaru, isi)) {
      batalkanTunda(timer);
      tersimpan = ubahan;
      return terima(jawaban, 'simpan');
    }
    dasar = [terbaru];
    // Not as an edit of this device: steps that came from another one wait for the streamer's approval.
    pasang({ version: jawaban.version as number | undefined, muat: 'siap', simpan: '' }, isi as D);
    pasang({ simpan: 'menyimpan' });
  }

  /** A page shows the document until the returned function is called: it says so when another device changes it. */
  function tonton(): () => void {
    penonton++;
    return () => {
      penonton--;
    };
  }

  return { akun, muat, kabar, ubah, tonton };
}

/** Gives what is under way for the account that is signed in; nothing of one account reaches the next. */
export type Simpanan<D> = () => ReturnType<typeof bukaSimpanan<D>>;

const semua = new Map<string, Simpanan<never>>();

export function buatSimpanan<D>(hal: HalSimpanan<D>): Simpanan<D> {
  let kini: ReturnType<Simpanan<D>> | undefined;
  const simpanan = () => {
    if (kini?.akun !== generasiAkun()) kini = bukaSimpanan(hal);
    return kini;
  };
  semua.set(hal.jenis, simpanan as Simpanan<never>);
  return simpanan;
}

/** The service tells which version of something it has. */
export const terimaDokBaru = ({ kind, version }: { kind?: unknown; version?: unknown }): void =>
  semua.get(String(kind))?.().kabar(version);

/** For a page that shows the document. */
export const pakaiTontonan = (jenis: string): void => useEffect(() => semua.get(jenis)?.().tonton(), [jenis]);
