import { adalahRekam, keRekam } from '../../../sv-game/shared/bersih/saring';
import type { BarisGift } from '../../../sv-game/shared/live/jawaban';
import type { MasukMentah } from '../../../sv-game/shared/live/pesan';
import type { Tim } from '../../../sv-game/shared/tim';
import type { BarisSesi } from '../../inti/toko/keadaan';
import { gameTanpaTim, namaTimGame } from '../../kit/gambar-game';
import { frasaAlasanAkhir } from '../../sambungan/live/teks-sesi';
import { TEKS_HP } from '../../teks/teks-hp';
import { angkaAtauKosong, bacaInteraksi, type RingkasanSesi } from './teks';

// What the screens of one ended live make of its summary and its gifts.

/** One row of a live's gifts, as the service sends it. */
export type BarisGiftSesi = MasukMentah<BarisGift>;

export interface Gifter {
  /** Who it is: the viewer's id, or the name where no id is known. */
  kunci: string;
  nama: string;
  /** TikTok name, "" where none is known. */
  handle: string;
  koin: number;
  gift: number;
}

/** A row is a streak: one gift or several, or the donations of a viewer, which are none. */
const banyakGift = ({ gift_name, repeat_count }: BarisGiftSesi): number =>
  gift_name === '' && repeat_count === 0 ? 0 : Math.max(1, Math.floor(Number(repeat_count)) || 1);
export const jumlahGift = (baris: readonly BarisGiftSesi[]): number =>
  baris.reduce((n, satu) => n + banyakGift(satu), 0);

const terhitung = ({ status }: BarisGiftSesi): boolean => status === 'charged';
const rapi = (nilai: unknown): string => String(nilai ?? '').trim();
const menurutNama = (a: { nama: string }, b: { nama: string }): number =>
  a.nama < b.nama ? -1 : a.nama > b.nama ? 1 : 0;

/** Everybody who gave coins, in the order of their first gift. */
function jumlahkanGifter(baris: readonly BarisGiftSesi[]): Gifter[] {
  const hasil = new Map<string, Gifter>();
  for (const satu of baris) {
    const nama = rapi(satu.nickname);
    const koin = Number(satu.koin) || 0;
    const kunci = rapi(satu.id) || nama;
    if (!terhitung(satu) || koin <= 0 || !kunci) continue;
    const lama = hasil.get(kunci);
    const handle = rapi(satu.handle);
    const jumlah = { koin: (lama?.koin ?? 0) + koin, gift: (lama?.gift ?? 0) + banyakGift(satu) };
    hasil.set(kunci, { kunci, nama, handle, ...jumlah });
  }
  return [...hasil.values()];
}

export const gifterTeratas = (baris: readonly BarisGiftSesi[]): Gifter[] =>
  jumlahkanGifter(baris).sort((a, b) => b.koin - a.koin || b.gift - a.gift || menurutNama(a, b));

/** Those with the most coins; of equal ones whoever came first. */
export const pendukungTeratas = (baris: readonly BarisGiftSesi[], maks = 3): Gifter[] =>
  jumlahkanGifter(baris)
    .sort((a, b) => b.koin - a.koin)
    .slice(0, maks);

export interface GiftSering {
  nama: string;
  jumlah: number;
}

export function giftSering(baris: readonly BarisGiftSesi[], maks = 4): GiftSering[] {
  const hasil = new Map<string, number>();
  for (const satu of baris) {
    const nama = rapi(satu.gift_name);
    if (!terhitung(satu) || !nama) continue;
    hasil.set(nama, (hasil.get(nama) ?? 0) + banyakGift(satu));
  }
  return [...hasil]
    .map(([nama, jumlah]) => ({ nama, jumlah }))
    .sort((a, b) => b.jumlah - a.jumlah || menurutNama(a, b))
    .slice(0, maks);
}

/** The teams of the gifters, by `kunci`, who were the best of a round. Who was it for both teams belongs to neither. */
export function timMvp(ringkasan: RingkasanSesi): ReadonlyMap<string, Tim> {
  const hasil = new Map<string, Tim>();
  const keduanya = new Set<string>();
  const game = Object.values(ringkasan).find((isi) => Array.isArray(keRekam(isi).mvp));
  for (const ronde of (keRekam(game).mvp as unknown[]) ?? []) {
    for (const tim of ['maju', 'mundur'] as const) {
      const { id, nama } = keRekam(keRekam(ronde)[tim]);
      const siapa = rapi(id || nama);
      if (!siapa) continue;
      if ((hasil.get(siapa) ?? tim) !== tim) keduanya.add(siapa);
      hasil.set(siapa, tim);
    }
  }
  for (const siapa of keduanya) hasil.delete(siapa);
  return hasil;
}

export interface UbinAngkaLive {
  key: string;
  nilai: number;
  label: string;
}

/** The numbers of a live, at most four. */
export function ubinAngkaLive(
  baris: Pick<BarisSesi, 'gifts'>,
  ringkasan: RingkasanSesi,
  jumlahGifter?: number,
): UbinAngkaLive[] {
  const interaksi = bacaInteraksi(ringkasan);
  const ubin: [key: string, nilai: number | null, label: string][] = [
    ['gift', Number(baris.gifts) || 0, 'gift'],
    ['like', interaksi?.like ?? null, TEKS_HP.ubinLike],
    ['komentar', interaksi?.komentar ?? null, 'komentar'],
    ['puncak', interaksi?.penontonPuncak ?? null, TEKS_HP.ubinPuncak],
    ['pendukung', angkaAtauKosong(jumlahGifter) || null, 'pendukung'],
    ['ronde', angkaAtauKosong(ringkasan.rounds) || null, TEKS_HP.ubinRonde],
  ];
  return ubin.flatMap(([key, nilai, label]) => (nilai === null ? [] : [{ key, nilai, label }])).slice(0, 4);
}

// ---------------------------------------------------------------- how it ended

/** Who wins where there are no teams. */
const TANPA_TIM = { maju: 'Host', mundur: 'Penonton' };

/** "3–1" and "maju menang"; null when the game kept no score. */
export function skorHostSesi({ hostScore }: RingkasanSesi, gameId: string): { angka: string; satuan: string } | null {
  if (!adalahRekam(hostScore)) return null;
  const [host, viewers] = [hostScore.host, hostScore.viewers].map((nilai) => Math.max(0, Number(nilai) || 0));
  if (!host && !viewers) return null;
  const pendek = gameTanpaTim(gameId) ? TANPA_TIM : namaTimGame(gameId).pendek;
  const satuan =
    host === viewers ? TEKS_HP.selesaiSeri : TEKS_HP.selesaiMenang(host > viewers ? pendek.maju : pendek.mundur);
  return { angka: `${host}–${viewers}`, satuan };
}

export function teksHasilSesi(ringkasan: RingkasanSesi, gameId: string): string {
  const skor = skorHostSesi(ringkasan, gameId);
  if (!skor) return '';
  if (skor.satuan === TEKS_HP.selesaiSeri) return `Seri ${skor.angka}`;
  return `${gameTanpaTim(gameId) ? '' : 'Tim '}${skor.satuan} ${skor.angka}`;
}

/** Why the live ended, unless the streamer ended it. */
export function teksAlasanSelesai(alasan: string): string {
  if (alasan === 'hp_terputus') return TEKS_HP.hpTerputus;
  const frasa = frasaAlasanAkhir(alasan);
  return ['', 'selesai', 'diakhiri dari aplikasi'].includes(frasa) ? '' : `Live berakhir: ${frasa}.`;
}
