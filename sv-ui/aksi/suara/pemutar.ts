/*
 * Plays one sound from whichever source it has: a built-in tone is started and its length waited
 * out, a file is read through the desktop host and played by an audio element, and a speech clip
 * is played from its own URL. File URLs stay in a shared cache across playbacks, while a clip's
 * URL is released after its only playback.
 */
import { ambilHost } from '../../host/desktop';
import { mainkanBunyiBawaan } from './bunyi';
import { kerasElemen, mainkanElemen, type OpsiPutar } from './elemen';
import { tungguAtauBatal, tungguLanjut, tungguMs } from './jeda';
import { type KlipBacaan, lepasKlip } from './klip';

export { BUNYI_BAWAAN } from './bunyi';
export * from './jeda';
export { olahSuaraTts } from './klip';

/** A sound of the streamer's list, or a built-in one. */
export interface SuaraPutar {
  id?: string;
  name?: string;
  builtin?: boolean;
  /** A file on this PC. */
  path?: string;
}

const BERKAS_SUARA_MAKS = 24;

/** Object URLs of the files that were played last, the newest at the end. */
const urlBerkas = new Map<string, Promise<string>>();

function ambilUrlBerkas(path: string, baca: (path: string) => Promise<ArrayBuffer | Uint8Array>): Promise<string> {
  let url = urlBerkas.get(path);
  // A Map keeps insertion order, so taking the entry out and setting it again below moves it to
  // the newest end.
  if (url) urlBerkas.delete(path);
  else {
    url = baca(path).then((isi) => URL.createObjectURL(new Blob([new Uint8Array(isi)])));
    // A failed read is not kept, so the next playback tries the file again.
    url.catch(() => urlBerkas.delete(path));
  }
  urlBerkas.set(path, url);
  if (urlBerkas.size > BERKAS_SUARA_MAKS) {
    const [[lama, urlLama]] = urlBerkas;
    urlBerkas.delete(lama);
    urlLama.then(URL.revokeObjectURL, () => {});
  }
  return url;
}

/** Plays a sound; ends with it, or at once when cancelled. */
export async function putarSuara(suara: SuaraPutar | null | undefined, opsi: OpsiPutar = {}): Promise<void> {
  if (!suara) throw new Error('Suara belum dipilih');
  const { vol = 100, signal, jeda } = opsi;
  if (suara.builtin || suara.id?.startsWith('b:')) {
    await tungguLanjut(jeda, signal);
    // `tungguLanjut` also ends normally on a cancel; without this check the tone would still
    // start.
    if (!signal?.aborted) await tungguMs(mainkanBunyiBawaan(suara.id ?? '', kerasElemen(vol)) * 1000, signal, jeda);
    return;
  }
  if (!suara.path) throw new Error('Berkas suara tidak ada');
  const files = ambilHost('files');
  if (!files) throw new Error('Suara dari berkas hanya di aplikasi desktop');
  // A cancel ends only the wait: the read goes on and its URL stays cached.
  const url = await tungguAtauBatal(
    ambilUrlBerkas(suara.path, (path) => files.read(path)),
    signal,
  );
  if (url) await mainkanElemen(url, { vol, signal, jeda, gagal: `Suara "${suara.name ?? ''}" tidak bisa diputar` });
}

export interface OpsiKlip extends OpsiPutar {
  onProgress?: (bagian: number) => void;
}

/** Speaks a clip and releases it. */
export async function putarKlipBacaan(klip: KlipBacaan, opsi: OpsiKlip = {}): Promise<void> {
  try {
    await mainkanElemen(klip.url, { ...opsi, laju: klip.laju, gagal: 'Suara bacaan tidak bisa diputar' });
  } finally {
    lepasKlip(klip);
  }
}
