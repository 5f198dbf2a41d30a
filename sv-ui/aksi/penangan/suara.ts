/*
 * Handlers that play a sound, read text aloud, or show an alert or media on the overlay. Sound and
 * speech take their settings from the queued item and get the cancel signal and pause control.
 * Alert and media share one sender, which posts to the running live or shows a toast when there is
 * none.
 */
import { panggilApi } from '../../inti/api';
import { normalkanTeks } from '../../inti/dasar/angka';
import { cariMedia } from '../../inti/dokumen/media';
import { durasiMedia } from '../../inti/model-aksi/langkah';
import { ambilKeadaan, tampilkanToast } from '../../inti/toko';
import { setelanSuaraItem } from '../antrean/siap-suara';
import type { KonteksLangkah } from '../jalan/konteks';
import { bacakanTeks, setelanTtsLangkah } from '../suara/bicara';
import { BUNYI_BAWAAN, putarSuara, type SuaraPutar, tungguMs } from '../suara/pemutar';
import { isiTeks, type TabelPenangan } from './alat';

// Sounds, speech, and what the overlay shows.

/** A sound of the streamer's list, as far as steps read it. */
type SuaraDaftar = SuaraPutar & { vol?: number; on?: boolean };

/** A step names its sound by id, or by name in older documents. */
function cariSuaraLangkah(sound: unknown, daftar: readonly SuaraDaftar[] = []): SuaraDaftar | undefined {
  const cari = normalkanTeks(sound);
  if (!cari) return undefined;
  // The streamer's own sounds come first, so they win over a built-in one with the same id or
  // name.
  const semua: readonly SuaraDaftar[] = [...daftar, ...BUNYI_BAWAAN];
  const nama = ({ name }: SuaraDaftar) => normalkanTeks(name);
  // Tried from exact to loose: the id as given, then the normalised name, then the start of a
  // name. The last applies to built-in sounds only, so a partial name can't pick one of the
  // streamer's sounds.
  return (
    semua.find(({ id }) => id === sound) ??
    semua.find((suara) => nama(suara) === cari) ??
    BUNYI_BAWAAN.find((suara) => nama(suara).startsWith(cari))
  );
}

async function putarSuaraLangkah(
  { sound, vol = 80 }: { sound?: string; vol?: number },
  signal: AbortSignal,
  { item, jeda }: KonteksLangkah,
): Promise<void> {
  const { aktif, sounds } = setelanSuaraItem(item);
  const suara = cariSuaraLangkah(sound, sounds);
  if (!suara) throw new Error(sound ? 'Suara yang dipilih tidak ada di daftar suara game ini' : 'Suara belum dipilih');
  // A muted list or sound ends the step quietly. This comes after the lookup, so a missing sound
  // fails even while sounds are off.
  if (aktif === false || suara.on === false) return;
  // Both volumes are percentages and are multiplied: a step at 80 with a sound at 50 plays at 40.
  // A sound without its own volume counts as 100.
  await putarSuara(suara, { vol: (vol * (suara.vol ?? 100)) / 100, signal, jeda });
}

/** Sends something to the overlay of the live; without a live the streamer sees a preview. */
async function kirimKeLive(jalur: string, body: object, pratinjau: string): Promise<void> {
  const { session } = ambilKeadaan();
  if (!session) return tampilkanToast(pratinjau);
  await panggilApi(`/v1/sessions/${encodeURIComponent(session.id)}/${jalur}`, { method: 'POST', body });
}

export const PENANGAN_SUARA: TabelPenangan = {
  'suara.putar': (langkah, _, signal, konteks) => putarSuaraLangkah(langkah, signal, konteks),

  async 'suara.tts'(langkah, nilai, signal, { item, jeda }) {
    const tts = setelanTtsLangkah(setelanSuaraItem(item).tts, langkah);
    const { text = '', mentah } = langkah;
    // Text marked `mentah` is read as written; otherwise its placeholders are filled in first.
    // With speech off the step does nothing.
    if (tts.aktif) await bacakanTeks(mentah ? text : isiTeks(text, nilai), { tts, signal, jeda });
  },

  async 'suara.alert'({ text, sec }, nilai) {
    const isi = isiTeks(text, nilai);
    // A length of 0 or none becomes 4 seconds. The step doesn't wait for the alert to end.
    await kirimKeLive('alert', { text: isi, sec: Number(sec) || 4 }, `Alert (pratinjau): ${isi}`);
  },

  async 'suara.media'(langkah, nilai, signal, { jeda }) {
    const { media: id, suara, ukuran, titik, efek, antre, teks } = langkah;
    const media = id ? cariMedia(id) : null;
    if (!media) throw new Error(id ? 'Media yang dipilih sudah dihapus' : 'Media belum dipilih');
    const lama = durasiMedia(langkah);
    const isi = { media: media.id, lama, suara, ukuran, titik, efek, antre, teks: isiTeks(teks, nilai) };
    await kirimKeLive('media', isi, `Media (pratinjau): ${media.nama ?? ''}`);
    // Holds the action for as long as the media shows, in a preview too, so the next step doesn't
    // overlap it.
    await tungguMs(lama * 1000, signal, jeda);
  },
};
