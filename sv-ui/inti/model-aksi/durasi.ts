/*
 * Estimates in seconds how long an action step runs. A step's kind picks an entry in one table,
 * and steps that repeat are then stretched by their repeat settings. Containers add up or compare
 * the estimates of their children, which go through the same lookup, so nesting of any depth is
 * covered. Lengths of media items come from a module-wide map that has to be filled first; until
 * then a media step gets a default.
 */
import { adalahRekam, ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { type LangkahAksi, type LangkahDari, pilihMenurutJenis, type TabelLangkah } from './langkah/katalog-langkah';
import { bagianWadah } from './langkah/wadah';
import { cekLangkahBerulang, durasiUlangLangkah } from './langkah/waktu-langkah';

// How long steps take, in seconds: an estimate for the queue's waits and the action panel.

/** The built-in beeps. */
const DURASI_SUARA_BAWAAN: Readonly<Record<string, number>> = {
  'b:pop': 0.15,
  'b:ding': 0.9,
  'b:tada': 1.1,
  'b:boing': 0.4,
  'b:alarm': 1.5,
};

/**
 * An id outside the beep table, or none at all, counts as 3 seconds.
 */
const durasiSuara = (id: string | undefined): number => ambilMilik(DURASI_SUARA_BAWAAN, id) ?? 3;

const media = new Map<string, { dur: number; jenis: string }>();

/** Remembers how long an item of the media library runs; 0 = unknown. */
export function catatDurasiMedia(id: string, dur = 0, jenis = ''): void {
  media.set(id, { dur, jenis });
}

export function durasiMedia({ media: id, lama }: LangkahDari<'suara.media'>): number {
  if (Number(lama) > 0) return Number(lama);
  // `||` rather than `??`, so that a recorded 0 (unknown) also becomes 5.
  return (id && media.get(id)?.dur) || 5;
}

/**
 * Steps run one after another: entries that are not records are skipped, and an empty list gives
 * 0.
 */
const jumlah = (daftar: LangkahAksi[]): number =>
  daftar.filter(adalahRekam).reduce((detik, langkah) => detik + durasiLangkah(langkah), 0);

/** The number when it is one above 0, else the default. */
const atau = (nilai: unknown, bawaan: number): number => (Number(nilai) > 0 ? Number(nilai) : bawaan);

/**
 * Waits with an upper limit count as half of it plus 1: `hp.relog` without `sec` gives 30 / 2 + 1
 * = 16. A random choice counts its longest branch, simultaneous steps the longest step; the
 * leading 0 keeps an empty container from giving -Infinity.
 */
const PERKIRAAN: TabelLangkah<number> = {
  'hp.geser': ({ ms }) => atau(ms, 300) / 1000,
  'hp.seret': ({ ms }) => atau(ms, 500) / 1000,
  'hp.joy': ({ ms }) => atau(ms, 1500) / 1000,
  'hp.app': ({ mode, tunggu }) => (mode !== 'tutup' && Number(tunggu) > 0 ? Math.min(10, Number(tunggu)) / 2 + 1 : 0.5),
  'hp.relog': ({ sec }) => Math.min(60, atau(sec, 30)) / 2 + 1,
  'hp.reboot': () => 1,
  'hp.getar': ({ ms }) => atau(ms, 500) / 1000,
  'hp.kunci': ({ sec }) => atau(sec, 5),
  'hp.sabotase': ({ sec }) => atau(sec, 8),
  'obs.sementara': ({ sec }) => atau(sec, 3),
  'obs.source': ({ mode, sec }) => (mode === 'tampil' || mode === 'sembunyi' ? 0.3 : atau(sec, 5)),
  'suara.putar': ({ sound }) => durasiSuara(sound),
  'suara.selama': (langkah) => Math.max(durasiSuara(langkah.sound), jumlah(bagianWadah(langkah)[0].langkah)),
  'suara.tts': () => 2.5,
  'suara.media': durasiMedia,
  'umum.tunggu': ({ sec }) => atau(sec, 1),
  'alur.acak': (langkah) => Math.max(0, ...bagianWadah(langkah).map((bagian) => jumlah(bagian.langkah))),
  'alur.bersamaan': (langkah) =>
    Math.max(
      0,
      ...bagianWadah(langkah)[0]
        .langkah.filter(adalahRekam)
        .map((isi) => durasiLangkah(isi)),
    ),
};

export function durasiLangkah(langkah: LangkahAksi): number {
  // Kinds without an entry in the table count as 0.3 seconds.
  const detik = pilihMenurutJenis(PERKIRAAN, langkah)?.(langkah) ?? 0.3;
  // The repeat helper works in milliseconds, so 0.3 goes in as 300 and its result is divided back.
  return cekLangkahBerulang(langkah) ? durasiUlangLangkah(langkah, detik * 1000) / 1000 : detik;
}
