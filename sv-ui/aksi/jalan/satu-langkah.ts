import { type LangkahAksi, pilihMenurutJenis } from '../../inti/model-aksi/langkah';
import type { ItemAntrean } from '../../inti/toko/keadaan';
import { tampilkanGalatJarang, tulisLogAksi } from '../log';
import { penanganLangkah } from '../penangan';
import {
  kodeIzinGalat,
  mintaIzinHost,
  periksaIzinLangkah,
  TEKS_IZIN_HOST,
  targetIzinLangkah,
  teksAksiBelumDisetujui,
  teksTitikBerubah,
} from '../persetujuan/izin';
import { tungguAtauBatal } from '../suara/jeda';
import { pesanGalatHost } from '../suara/pesan-galat';
import { berjalan } from './berjalan';
import type { KonteksLangkah, NilaiTemplat } from './konteks';

// One step with its approval and its failure. A failing step never stops the run.

/** Runs whose streamer has said no: nothing more is asked. */
const izinDitolak = new WeakSet<ItemAntrean>();
/** Runs that were cancelled while an answer was awaited: their later PC and phone steps are skipped. */
const izinBatal = new WeakSet<ItemAntrean>();

/** An answer of the streamer or the host; none once the step is cancelled. */
async function tungguJawaban<T>(jawaban: Promise<T>, signal: AbortSignal, item: ItemAntrean): Promise<T | undefined> {
  const hasil = await tungguAtauBatal(jawaban, signal);
  // The end of a sound cancels the steps that repeat with it, and not the run.
  if (hasil === undefined && berjalan.get(item.id)?.ctrl.signal.aborted) izinBatal.add(item);
  return signal.aborted ? undefined : hasil;
}

const bolehTanya = (item: ItemAntrean): boolean =>
  (item.force || (item.host && !item.penutupSaja)) && !izinDitolak.has(item);

function laporGagal(langkah: LangkahAksi, { action }: KonteksLangkah, kata: string, alasan: string, teks = alasan) {
  tulisLogAksi(`${action || 'Aksi'}: langkah ${langkah.t.toUpperCase()} ${kata}: ${alasan}`, false);
  tampilkanGalatJarang(teks);
}

/** Whether a PC or phone step is one that the streamer approved on this PC. */
async function cekDisetujui(langkah: LangkahAksi, signal: AbortSignal, konteks: KonteksLangkah): Promise<boolean> {
  const { item } = konteks;
  if (izinBatal.has(item)) return false;
  const tanya = bolehTanya(item);
  const izin = await tungguJawaban(periksaIzinLangkah(langkah, item, { tanya }), signal, item);
  if (!izin || izin.ok) return Boolean(izin);
  if (tanya) izinDitolak.add(item);
  if (izin.berubah) {
    const alasan = 'titik / jendela cermin berubah saat aksi berjalan';
    laporGagal(langkah, konteks, 'dilewati', alasan, teksTitikBerubah);
  } else {
    const alasan = 'aksi berubah dari luar PC ini dan belum disetujui di PC ini';
    laporGagal(langkah, konteks, 'dilewati', alasan, teksAksiBelumDisetujui);
  }
  return false;
}

export async function jalankanSatuLangkah(
  langkah: LangkahAksi,
  nilai: NilaiTemplat,
  signal: AbortSignal,
  konteks: KonteksLangkah,
): Promise<void> {
  const penangan = pilihMenurutJenis(penanganLangkah, langkah);
  if (!penangan) return;
  const { item } = konteks;
  const keAlat = langkah.t === 'pc' || langkah.t === 'hp';
  if (keAlat && !(await cekDisetujui(langkah, signal, konteks))) return;

  const jalankan = async () => {
    await penangan(langkah, nilai, signal, konteks);
  };
  try {
    await jalankan().catch(async (galat) => {
      if (!bolehTanya(item) || signal.aborted || !kodeIzinGalat(galat)) throw galat;
      const boleh = await tungguJawaban(mintaIzinHost(galat, targetIzinLangkah(langkah)), signal, item);
      if (boleh) return jalankan();
      if (signal.aborted) return;
      izinDitolak.add(item);
      throw galat;
    });
  } catch (galat) {
    laporGagal(langkah, konteks, 'gagal', TEKS_IZIN_HOST[kodeIzinGalat(galat)] ?? pesanGalatHost(galat));
  }
}
