import { GalatLayanan } from './galat';
import type { Gudang } from './gudang';
import { buatKodeMasuk } from './kode-masuk';
import { acak, sidik } from './kunci';

export interface Channel {
  id: string;
  handle: string;
  nama: string;
  foto: string;
}

export interface Akun {
  id: string;
  email: string;
  nama: string;
  dibuat: number;
  channels: Channel[];
  /** Id of the channel in use, "" without one. */
  channel: string;
  /** When the newest channels were added, also those that are deleted; absent without any. */
  channelBaru?: number[];
  tampilSedangLive: boolean;
  tampilWeb: boolean;
}

interface Token {
  akun: string;
  sampai: number;
  /** An access token ends with the sign-in that it came from. */
  masuk: string;
}

export interface SetelanMasuk {
  umurAksesDetik: number;
  /** Hands the code to whoever signs in; a service that others can reach must not return it to the asker. */
  kabariKode(email: string, kode: string): void;
}

const UMUR_MASUK_MS = 90 * 24 * 3600_000;
const EMAIL_MAKS = 254;
const POLA_EMAIL = /^[^\s@<>"]{1,64}@[^\s@<>"]{1,190}\.[^\s@<>".]{2,}$/;

/** The address is stored, and printed on the terminal, which would obey its control characters. */
function bersihkanEmail(masuk: unknown) {
  const email = typeof masuk === 'string' ? masuk.trim().toLowerCase() : '';
  const sah = email.length <= EMAIL_MAKS && !/\p{C}/u.test(email) && POLA_EMAIL.test(email);
  if (!sah) throw new GalatLayanan('email_tidak_valid');
  return email;
}

/** Accounts, sign-in by a code sent to the e-mail address, and tokens. */
export function buatAkun(gudang: Gudang, { umurAksesDetik, kabariKode }: SetelanMasuk) {
  const kode = buatKodeMasuk(gudang);

  function kirimKode(masuk: unknown, pengunjung: string): string {
    const email = bersihkanEmail(masuk);
    const baru = kode.buat(email, pengunjung);
    kabariKode(email, baru);
    return baru;
  }

  function buatToken(jenis: 'akses' | 'segar', akun: string, masuk: string, umurMs: number) {
    const token = acak(32);
    const isi: Token = { akun, masuk, sampai: Date.now() + umurMs };
    // In mid-live nobody may be signed out because the disk is full.
    gudang[jenis === 'akses' ? 'ingat' : 'simpan'](`${jenis}/${sidik(token)}`, isi);
    return token;
  }

  function bacaToken(jenis: 'akses' | 'segar', token: unknown) {
    if (typeof token !== 'string' || token === '') return undefined;
    const kunci = `${jenis}/${sidik(token)}`;
    const isi = gudang.ambil<Token>(kunci);
    if (isi && isi.sampai > Date.now()) return isi;
    gudang.hapus(kunci);
    return undefined;
  }

  const akses = ({ akun, masuk }: Pick<Token, 'akun' | 'masuk'>) => ({
    access: buatToken('akses', akun, masuk, umurAksesDetik * 1000),
    accessExpiresIn: umurAksesDetik,
  });

  function periksaKode(masuk: unknown, tebakan: unknown, pengunjung: string) {
    const email = bersihkanEmail(masuk);
    kode.pakai(email, tebakan, pengunjung);
    const akun = gudang.ambil<Akun>(`akun/${gudang.ambil<string>(`email/${email}`)}`) ?? daftarkan(email);
    const idMasuk = acak(9);
    return {
      ...akses({ akun: akun.id, masuk: idMasuk }),
      refresh: buatToken('segar', akun.id, idMasuk, UMUR_MASUK_MS),
    };
  }

  function daftarkan(email: string): Akun {
    const akun: Akun = {
      id: acak(9).replace(/[^A-Za-z0-9]/g, 'x'),
      email,
      nama: email.split('@')[0],
      dibuat: Date.now(),
      channels: [],
      channel: '',
      tampilSedangLive: false,
      tampilWeb: false,
    };
    gudang.simpan(`akun/${akun.id}`, akun);
    gudang.simpan(`email/${email}`, akun.id);
    return akun;
  }

  function segarkan(token: unknown) {
    const isi = bacaToken('segar', token);
    if (!isi) throw new GalatLayanan('perlu_masuk');
    // Whoever uses the app stays signed in: a sign-in that runs out in mid-live takes the streamer's controls away.
    gudang.ingat(`segar/${sidik(String(token))}`, { ...isi, sampai: Date.now() + UMUR_MASUK_MS });
    return akses(isi);
  }

  /** Ends a sign-in, with every token of it. */
  function keluar(idMasuk: string) {
    for (const jenis of ['akses', 'segar']) gudang.hapusBila<Token>(`${jenis}/`, ({ masuk }) => masuk === idMasuk);
  }

  for (const jenis of ['akses', 'segar']) {
    gudang.hapusBila<Token>(`${jenis}/`, ({ sampai }) => sampai < Date.now());
  }

  return {
    kirimKode,
    periksaKode,
    segarkan,
    keluar,
    bacaAkses: (token: unknown) => bacaToken('akses', token),
    ambil: (id: string) => gudang.ambil<Akun>(`akun/${id}`),
    simpan: (akun: Akun) => gudang.simpan(`akun/${akun.id}`, akun),
    semua: () => gudang.daftar<Akun>('akun/'),
    dariAkses(token: unknown): Akun | undefined {
      const isi = bacaToken('akses', token);
      return isi && gudang.ambil<Akun>(`akun/${isi.akun}`);
    },
  };
}

export type LayananAkun = ReturnType<typeof buatAkun>;

export const channelAktif = (akun: Akun) => akun.channels.find(({ id }) => id === akun.channel);
