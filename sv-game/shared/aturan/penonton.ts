import { adalahRekam, bulatkan, daftarRekam, keRekam, potongAwal, saringReal } from '../bersih/saring';
import { DAFTAR_TIM, type Tim } from '../tim';

export interface PodiumPendukung {
  peringkat: number;
  nama: string;
  koin: number;
  tim: Tim;
  /** Avatar address, only over https. */
  av?: string;
}

/** What is known of a supporter when the podium is made; `t` orders equal coins, the earlier first. */
export interface Pendukung {
  nama: string;
  koin: number;
  t?: number;
  tim?: string;
  av?: string;
  /** A test entry, which never stands on the podium. */
  uji?: boolean;
}

export type CaraGabung = 'komentar' | 'gift' | 'like' | 'otomatis' | (string & {});
export type PutusanGabung = 'gabung' | 'sama' | 'tetap' | 'pindah' | '';

const adalahTim = (nilai: unknown): nilai is Tim => DAFTAR_TIM.includes(nilai as Tim);

/** Viewers type a word with spaces, signs and full-width letters around; the streamer's word is read the same way. */
const bacaKata = (teks: unknown): string =>
  typeof teks === 'string'
    ? teks
        .normalize('NFKC')
        .toLowerCase()
        .replace(/^[\s!¡]+|[\s!¡]+$/g, '')
    : '';

/** Whether the two join words are one: then no comment could say which team is meant. */
export const kataBentrok = (kata: Readonly<Record<Tim, string>>): boolean =>
  bacaKata(kata.maju) === bacaKata(kata.mundur);

/** The team whose join word the comment is; none when both teams have the same word. */
export function timDariKomentar(
  komentar: unknown,
  join?: { kataMaju?: unknown; kataMundur?: unknown } | null,
  bawaan: Readonly<Record<Tim, string>> = { maju: 'maju', mundur: 'mundur' },
): Tim | '' {
  const kata = bacaKata(komentar);
  const maju = bacaKata(join?.kataMaju) || bawaan.maju;
  const mundur = bacaKata(join?.kataMundur) || bawaan.mundur;
  if (maju === mundur) return '';
  if (kata === maju) return 'maju';
  return kata === mundur ? 'mundur' : '';
}

/** Words with one blank around each; whatever is no letter or digit counts as a blank. */
const jadiKata = (teks: string) =>
  ` ${
    teks
      .normalize('NFKC')
      .toLowerCase()
      .match(/[\p{L}\p{N}]+/gu)
      ?.join(' ') ?? ''
  } `;

/** Whether the word, or the several, stand whole and in their order anywhere in a text. A sign alone is looked for as it is. */
export function memuatKata(teks = '', kata = ''): boolean {
  const cari = jadiKata(kata);
  return cari.trim() ? jadiKata(teks).includes(cari) : kata !== '' && teks.includes(kata);
}

/** The team whose join word stands in a message; none when both teams' do. */
export function timDalamPesan(pesan: string | undefined, join: { kataMaju: string; kataMundur: string }): Tim | '' {
  const maju = memuatKata(pesan, join.kataMaju);
  if (maju === memuatKata(pesan, join.kataMundur)) return '';
  return maju ? 'maju' : 'mundur';
}

/** What a wish to join does to a viewer. Likes and automatic joins never move one who has a team. */
export function putuskanGabung(
  catatan: { tim?: unknown } | null | undefined,
  tim: unknown,
  cara?: CaraGabung,
): PutusanGabung {
  if (!adalahTim(tim)) return '';
  if (!adalahRekam(catatan)) return 'gabung';
  if (catatan.tim === tim) return 'sama';
  return cara === 'otomatis' || cara === 'like' ? 'tetap' : 'pindah';
}

/** Metres (or a game's other units) of coins: the streamer's rate, or with a rate of 0 the game's own curve. */
export function hitungMeterKoin(perKoin: unknown, koin: unknown, kurva?: ((koin: number) => number) | null): number {
  const n = saringReal(koin, 0, Number.POSITIVE_INFINITY, 0);
  const laju = saringReal(perKoin, 0, Number.POSITIVE_INFINITY, 0);
  if (laju > 0) return bulatkan(n * laju, 3);
  return kurva ? kurva(n) : n;
}

const TANDA_UJI = /^(UJI)(\s*·)+/i;

/** The sender of a test gift, who is in no ranking. */
export const namaUji = (nama: string): boolean => TANDA_UJI.test(nama);
export const sebutUji = (nama: string): string => `UJI · ${nama}`;
/** A viewer may call himself so, and what he gives counts. */
export const tanpaTandaUji = (nama: string): string => nama.replace(TANDA_UJI, '$1');

/** Orders equal supporters the same way on every machine, which the locale's order would not. */
export const bandingNama = (a: string, b: string): number => (a < b ? -1 : Number(a > b));

const bacaAngka = (nilai: unknown) => saringReal(nilai, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, 0);

export function pendukungTeratas(daftar: readonly Record<string, unknown>[], tim: Tim, banyak = 3): PodiumPendukung[] {
  return daftar
    .map(({ nama, koin, t, av, uji }) => ({ nama, koin: bacaAngka(koin), t: bacaAngka(t), av, uji }))
    .filter((p): p is typeof p & { nama: string } => {
      return typeof p.nama === 'string' && p.nama !== '' && p.koin > 0 && !p.uji && !namaUji(p.nama);
    })
    .sort((a, b) => b.koin - a.koin || a.t - b.t || bandingNama(a.nama, b.nama))
    .slice(0, banyak)
    .map(({ nama, koin, av }, i) => ({
      peringkat: i + 1,
      nama: potongAwal(nama, 40),
      koin: bulatkan(koin, 2),
      tim,
      ...(typeof av === 'string' && av.startsWith('https://') && { av: av.slice(0, 600) }),
    }));
}

/** Each team's three best supporters out of one list. */
export function podiumTimDariDaftar(daftar: readonly Pendukung[] | null | undefined): Record<Tim, PodiumPendukung[]> {
  const semua = daftarRekam(daftar);
  const milik = (tim: Tim) =>
    pendukungTeratas(
      semua.filter((p) => p.tim === tim),
      tim,
    );
  return { maju: milik('maju'), mundur: milik('mundur') };
}

/** Each team's three best supporters out of its own list, in which the earlier entry wins a tie. */
export function podiumTimDariPeta(
  peta: Partial<Record<Tim, readonly Pendukung[]>> | null | undefined,
): Record<Tim, PodiumPendukung[]> {
  const milik = (tim: Tim) =>
    pendukungTeratas(
      daftarRekam(keRekam(peta)[tim]).map((p, t) => ({ ...p, t })),
      tim,
    );
  return { maju: milik('maju'), mundur: milik('mundur') };
}
