import { createHash, createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { Gudang } from './gudang';

export const acak = (bita = 24) => randomBytes(bita).toString('base64url');
export const sidik = (rahasia: string) => createHash('sha256').update(rahasia).digest('base64url');

export function samaRahasia(a: string, b: string) {
  const [x, y] = [Buffer.from(a), Buffer.from(b)];
  return x.length === y.length && timingSafeEqual(x, y);
}

export interface IsiTiket {
  akun: string;
  /** The live session; "" for a window token, which goes with the account. */
  sesi: string;
  /** The sign-in that asked for the live's ticket, "" for a window token. */
  masuk: string;
  /** From an overlay's address, which is pasted into other programs and seen on screens: it only lets look. */
  lihat: boolean;
}

export interface Tiket {
  /** A short-lived ticket of one live session for the game page. */
  buat(akun: string, sesi: string, masuk: string): string;
  /** The account's long-lived token for game windows. Overlays whose address was copied long ago have it too. */
  jendela(akun: string): string;
  overlay(akun: string): string;
  baca(tiket: string): IsiTiket | null;
}

const UMUR_TIKET_MS = 12 * 3600_000;

/** Tickets carry their own content and a signature, so that none of them has to be stored. */
export function buatTiket(gudang: Gudang): Tiket {
  let kunci = gudang.ambil<string>('kunci/tiket');
  if (!kunci) {
    kunci = acak(32);
    gudang.simpan('kunci/tiket', kunci);
  }
  const rahasia = kunci;
  const tanda = (isi: string) => createHmac('sha256', rahasia).update(isi).digest('base64url');
  const tandatangani = (isi: string) => `${isi}.${tanda(isi)}`;

  return {
    buat(akun, sesi, masuk) {
      return tandatangani(['g1', akun, sesi, (Date.now() + UMUR_TIKET_MS).toString(36), masuk].join('.'));
    },
    jendela: (akun) => tandatangani(`j1.${akun}`),
    overlay: (akun) => tandatangani(`o1.${akun}`),
    baca(tiket) {
      const potong = tiket.lastIndexOf('.');
      const isi = tiket.slice(0, potong);
      if (potong < 0 || !samaRahasia(tiket.slice(potong + 1), tanda(isi))) return null;
      const [versi, akun, sesi = '', sampai = '', masuk = ''] = isi.split('.');
      const lihat = versi === 'o1';
      if (lihat || versi === 'j1') return { akun, sesi: '', masuk: '', lihat };
      return Number.parseInt(sampai, 36) > Date.now() ? { akun, sesi, masuk, lihat } : null;
    },
  };
}
