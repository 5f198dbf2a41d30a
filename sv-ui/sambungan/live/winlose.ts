/*
 * Cleans the win and loss state and the single results that arrive as unknown data, and words a
 * result for display. Small cleaners for counts, people and rounds are combined into one for the
 * whole state. The wording side expects state that has been through them, and fills the widget's
 * templates with a name, a score and a round count.
 */
import { bentuk, bulat, daftar, pilihan, rekamDari } from '../../../sv-game/shared/bersih/bentuk';
import { adalahRekam, keRekam } from '../../../sv-game/shared/bersih/saring';
import { urlAvatar } from '../../inti/dasar/url-avatar';
import { teksBersih } from '../../inti/overlay/dasar';
import type { bersihkanWidgetWinLose } from '../../inti/overlay/widget/peringkat';
import { isiKurung } from '../../inti/overlay/widget/teks-widget';
import type { HasilWinlose, KeadaanAplikasi, KeadaanWinlose, OrangWinlose } from '../../inti/toko/keadaan';

// The streamer's wins and losses, as the service keeps them.

const teksAtauAngka = (nilai: unknown, batas: number): string =>
  teksBersih(typeof nilai === 'number' && Number.isFinite(nilai) ? String(nilai) : nilai, batas);

export function bersihkanOrangWinlose(masuk: unknown): OrangWinlose | null {
  const { id, name, nama, handle: tag, avatar } = keRekam(masuk);
  const handle = teksAtauAngka(tag, 40).replace(/^@+/, '');
  const tampil = teksAtauAngka(name, 40) || teksAtauAngka(nama, 40) || handle;
  return tampil ? { id: teksAtauAngka(id, 80), name: tampil, handle, avatar: urlAvatar(avatar) } : null;
}

const hitung = bulat(0, { min: 0, maks: 1_000_000 });
/**
 * The streak may go below zero, unlike the counts; teksHasilWinlose shows it without its sign.
 */
const beruntun = bulat(0, { min: -1_000_000, maks: 1_000_000 });
/**
 * The empty string means that no winner is recorded; teksHasilWinlose then goes by the score.
 */
const juara = pilihan(['', 'kiri', 'kanan'], '');

const BABAK = bentuk({ win: hitung, lose: hitung, streak: beruntun, kiri: hitung, kanan: hitung, juara, laga: hitung });
const penantang = daftar(bersihkanOrangWinlose, 50);

const WINLOSE = bentuk({
  win: hitung,
  lose: hitung,
  streak: beruntun,
  vs: rekamDari(
    bentuk({
      kiri: hitung,
      kanan: hitung,
      lawan: bersihkanOrangWinlose,
      // The cut comes after the cleaning, so the ten are counted among cleaned entries, from the
      // front of the queue.
      antre: (masuk) => penantang(masuk).slice(0, 10),
      juara,
      laga: hitung,
    }),
  ),
  // Keeps the newest 20 rounds, which stand at the end. Null tells an absent history from an empty
  // one.
  riwayat: (masuk) => (Array.isArray(masuk) ? masuk.slice(-20).map(BABAK.bersihkan) : null),
  nolAt: (masuk) => (typeof masuk === 'number' ? masuk : 0),
});

export const bersihkanWinlose = (masuk: unknown): KeadaanWinlose | null =>
  adalahRekam(masuk) ? WINLOSE.bersihkan(masuk) : null;

const JENIS_HASIL: readonly HasilWinlose['jenis'][] = ['win', 'lose', 'kiri', 'kanan', 'juara'];
/**
 * Raised only for accepted results, so two equal ones within the same millisecond still differ in
 * their number.
 */
let banyakHasil = 0;

export function bacaHasilWinlose(masuk: unknown): HasilWinlose | null {
  const { jenis: kata, nama, teks } = keRekam(masuk);
  const jenis = JENIS_HASIL.find((isi) => isi === kata);
  if (!jenis) return null;
  return { jenis, nama: teksAtauAngka(nama, 40), teks: teksAtauAngka(teks, 80), n: ++banyakHasil, at: Date.now() };
}

// ---------------------------------------------------------------- what a result reads

type WidgetWinlose = ReturnType<typeof bersihkanWidgetWinLose>;

/** What the streamer is called in results. */
export const namaHostWinlose = (widget: WidgetWinlose, { me, winloseHost }: KeadaanAplikasi): string =>
  widget.host || me?.tiktok?.handle?.replace(/^@+/, '') || winloseHost || 'Host';

export function teksHasilWinlose(
  { teks }: WidgetWinlose,
  { jenis, nama }: HasilWinlose,
  { win, lose, streak, vs }: KeadaanWinlose,
  host: string,
): string {
  const babak = vs.kiri + vs.kanan;
  if (jenis === 'win' || jenis === 'lose') {
    const templat = jenis === 'win' ? teks.tulisWin : teks.tulisLose;
    return isiKurung(templat, { nama: nama || host, skor: `${win} : ${lose}`, ronde: babak, n: Math.abs(streak) });
  }
  // Without a recorded champion the higher score wins, and a tie goes to 'kiri'. For a single
  // round the kind of result is itself the winning side.
  const pemenang = jenis === 'juara' ? vs.juara || (vs.kiri >= vs.kanan ? 'kiri' : 'kanan') : jenis;
  const namaPemenang = pemenang === 'kiri' ? host : vs.lawan?.name || 'Penantang';
  // 'kiri' is the host's side and 'kanan' the challenger's. A name in the result itself goes
  // before both. At 3 to 2 the score reads "3 : 2" and both ronde and n are 5.
  const nilai = { nama: nama || namaPemenang, skor: `${vs.kiri} : ${vs.kanan}`, ronde: babak, n: babak };
  return isiKurung(jenis === 'juara' ? teks.juara : teks.ronde, nilai);
}
