import type { ChannelTiktok, KeadaanAplikasi } from '../../inti/toko/keadaan';
import { ringkasAkun } from '../../sambungan/akun/ringkasan-akun';

/** The channel that a live reads; null before the account has one. */
export function channelAktif(keadaan: Pick<KeadaanAplikasi, 'me'>): ChannelTiktok | null {
  const { channels, tiktok, tiktokId, tiktokNama, tiktokFoto } = ringkasAkun(keadaan);
  if (!tiktok) return null;
  const dipakai = channels.find(({ aktif }) => aktif);
  return dipakai ?? { id: tiktokId, handle: tiktok.slice(1), nama: tiktokNama, foto: tiktokFoto, aktif: true };
}

/** The local clock time as "09.05", "" for no valid date. */
export function formatJamMenit(nilai: Date | number | string | null | undefined): string {
  const waktu = new Date(nilai ?? Number.NaN);
  if (Number.isNaN(waktu.getTime())) return '';
  return [waktu.getHours(), waktu.getMinutes()].map((n) => String(n).padStart(2, '0')).join('.');
}

/** The typed username without blanks around it and without its at sign. */
export const rapikanUsername = (teks: string): string => teks.trim().replace(/^@/, '');

export const cekUsername = (username: string): boolean => /^[\w.]{2,40}$/.test(username);

export const TEKS_USERNAME_SALAH = 'Username TikTok hanya boleh huruf, angka, titik, dan garis bawah.';

export function teksBatasHarian(bolehLagi: number | string | null): string {
  const jam = formatJamMenit(bolehLagi);
  const kapan = jam && `, boleh menambah lagi sekitar pukul ${jam}`;
  return `Batas 5 channel baru per hari sudah habis${kapan}. Channel yang sudah tersimpan tetap bisa dipakai.`;
}
