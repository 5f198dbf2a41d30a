/*
 * Turns custom actions into the plain Indonesian lines of the approval prompt. Each record gives a
 * heading with the action's name and what starts it, then one line per distinct step, worded by a
 * table for PC and phone steps or by the general description for other kinds. Text stored in an
 * action goes through one shortening helper before it is put in a line, so a stored name or
 * message cannot add lines. Limits per action and for the whole prompt keep it readable.
 */
import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import type { AksiKustom } from '../../inti/model-aksi';
import { paketAplikasi } from '../../inti/model-aksi/langkah/aplikasi-hp';
import {
  kunciLangkah,
  type LangkahAksi,
  pilihMenurutJenis,
  type TabelLangkah,
} from '../../inti/model-aksi/langkah/katalog-langkah';
import { labelJendela, teksKombinasi } from '../../inti/model-aksi/langkah/tombol';
import { jenisPemicu, type PemicuAksi } from '../../inti/model-aksi/pemicu';
import { potongLabel, uraianLangkah } from '../../inti/model-aksi/uraian';

// What the streamer reads before they approve an action's PC and phone steps. Actions also come from other people, so
// no text of theirs may break a line of the prompt, turn its direction or push the rest away.

const PEMECAH_BARIS = /[\s\p{Cc}\u202a-\u202e\u2066-\u2069]+/gu;

/**
 * A run of whitespace, control or direction characters becomes one space before the cut to n. Null
 * and undefined give an empty text.
 */
const ringkasTeks = (teks: unknown, n: number): string =>
  potongLabel(String(teks ?? '').replace(PEMECAH_BARIS, ' '), n);

const tombol = (keys: string[] | undefined) =>
  ringkasTeks((Array.isArray(keys) ? keys : []).map((isi) => teksKombinasi(String(isi))).join(', '), 80);
const jendela = (win: unknown) => ringkasTeks(labelJendela(win), 80);
const aplikasi = (app: string | undefined) => ringkasTeks(paketAplikasi(app) || app, 60);

const URAIAN: TabelLangkah<string> = {
  'pc.tombol': ({ keys, win }) => `Tekan ${tombol(keys) || '(kosong)'} di ${jendela(win)}`,
  'pc.klik': ({ win }) => `Klik di ${jendela(win)}`,
  'pc.fokus': ({ win }) => `Fokus ${jendela(win)}`,
  'hp.tombol': ({ keys }) => `Tombol ${tombol(keys)} lewat cermin HP`,
  'hp.key': ({ keys }) => `Tombol HP ${tombol(keys)}`,
  'hp.kombi': ({ keys }) => `Tombol HP ${tombol(keys)}`,
  'hp.ketik': ({ text }) => `Ketik di HP "${ringkasTeks(text, 80)}"`,
  'hp.notif': ({ judul, isi }) => `Notifikasi HP "${ringkasTeks(judul, 40)}: ${ringkasTeks(isi, 60)}"`,
  'hp.app': ({ app, mode }) => `${mode === 'tutup' ? 'Tutup' : 'Buka'} aplikasi HP ${aplikasi(app)}`,
  'hp.relog': ({ app }) => `Relog aplikasi HP ${aplikasi(app)}`,
};

/**
 * A kind without a wording in the table falls back to the general description, then to the step's
 * key, so an unfamiliar step still gets a line.
 */
export const uraianLangkahIzin = (langkah: LangkahAksi): string =>
  pilihMenurutJenis(URAIAN, langkah)?.(langkah) ?? ringkasTeks(uraianLangkah(langkah) || kunciLangkah(langkah), 160);

const TEKS_PEMICU = new Map([
  ['tingkat', 'Tangga gift'],
  ['like', 'like'],
  ['follow', 'follow'],
  ['share', 'share'],
  ['join', 'penonton masuk'],
  ['masuk', 'penonton masuk'],
  ['langganan', 'langganan'],
  ['donasi', 'donasi'],
  ['timer', 'timer'],
  ['target', 'target'],
  ['viewers', 'penonton'],
]);

function teksPemicu(tersimpan: PemicuAksi): string {
  const jenis = jenisPemicu(tersimpan);
  // A copy takes the resolved kind, so the stored trigger stays as it is and the checks below
  // compare the same kind that the map is asked for.
  const pemicu = { ...tersimpan, type: jenis } as PemicuAksi;
  if (pemicu.type === 'gift') return `gift ${ringkasTeks(pemicu.giftName || pemicu.gift, 30)}`.trim();
  if (pemicu.type === 'komentar') return `komentar "${ringkasTeks(pemicu.text, 24)}"`;
  return TEKS_PEMICU.get(jenis) ?? ringkasTeks(jenis, 30);
}

/** What starts an action, in a few words. */
export function ringkasPemicu({ triggers, tangga }: AksiKustom): string {
  const semua = (Array.isArray(triggers) ? triggers : []).filter(adalahRekam).map(teksPemicu);
  if (tangga) semua.push('Tangga gift');
  // The set drops repeats: "join" and "masuk" both read "penonton masuk" and appear once.
  return [...new Set(semua)].filter(Boolean).join(', ') || 'tanpa pemicu (tombol / hotkey saja)';
}

const LANGKAH_MAKS = 6;
const BARIS_MAKS = 30;

/** The lines of the approval prompt. */
export function barisPermintaanIzin(
  catatan: readonly { aksi: string; on: boolean; pemicu: string; daun: LangkahAksi[] }[],
): string[] {
  const baris = catatan.flatMap(({ aksi, on, pemicu, daun }) => {
    const langkah = [...new Set(daun.map(uraianLangkahIzin))];
    // With 9 distinct steps, 6 are listed and the last line says 3 more.
    const lain = langkah.length - LANGKAH_MAKS;
    return [
      `${ringkasTeks(aksi, 80)}${on ? '' : ' (mati)'} · pemicu: ${ringkasTeks(pemicu, 200)}`,
      ...langkah.slice(0, LANGKAH_MAKS).map((teks) => `   • ${teks}`),
      ...(lain > 0 ? [`   • …dan ${lain} langkah lain`] : []),
    ];
  });
  if (baris.length <= BARIS_MAKS) return baris;
  // The closing line takes the place of the 30th. Four actions of 8 lines make 32, so 29 stay and
  // the last one gives 4, the count of all actions asked about.
  return [...baris.slice(0, BARIS_MAKS - 1), `…dan lainnya (${catatan.length} aksi)`];
}
