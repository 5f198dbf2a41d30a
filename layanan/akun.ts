import { randomInt } from 'node:crypto';
import { GalatLayanan } from './galat';
import type { Gudang } from './gudang';
import { acak, samaRahasia, sidik } from './kunci';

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
  tampilSedangLive: boolean;
  tampilWeb: boolean;
}

/** The last code of an e-mail address, and when codes went there. */
interface Kode {
  sidik: string;
  sampai: number;
  coba: number;
  dikirim: number[];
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

const UMUR_KODE_MS = 10 * 60_000;
const UMUR_MASUK_MS = 90 * 24 * 3600_000;
const KODE_PER_MENIT = 6;
const COBA_MAKS = 5;
const POLA_EMAIL = /^[^\s@<>"]{1,64}@[^\s@<>"]{1,190}\.[^\s@<>".]{2,}$/;

/** Accounts, sign-in by a code sent to the e-mail address, and tokens. */
export function buatAkun(gudang: Gudang, { umurAksesDetik, kabariKode }: SetelanMasuk) {
  // Kept like everything else: whoever looks for the code in their e-mail must not notice a restart.
  const kode = {
    ambil: (email: string) => gudang.ambil<Kode>(`kode/${email}`),
    simpan: (email: string, isi: Kode) => gudang.simpan(`kode/${email}`, isi),
    hapus: (email: string) => gudang.hapus(`kode/${email}`),
  };

  const bersihkanEmail = (masuk: unknown) => {
    const email = typeof masuk === 'string' ? masuk.trim().toLowerCase() : '';
    if (!POLA_EMAIL.test(email)) throw new GalatLayanan('email_tidak_valid');
    return email;
  };

  function kirimKode(masuk: unknown): string {
    const email = bersihkanEmail(masuk);
    const kini = Date.now();
    const dikirim = (kode.ambil(email)?.dikirim ?? []).filter((pada) => pada > kini - 60_000);
    if (dikirim.length >= KODE_PER_MENIT) throw new GalatLayanan('tunggu_sebentar', { cobaLagiDetik: 60 });
    const baru = String(randomInt(1_000_000)).padStart(6, '0');
    kode.simpan(email, { sidik: sidik(baru), sampai: kini + UMUR_KODE_MS, coba: 0, dikirim: [...dikirim, kini] });
    kabariKode(email, baru);
    return baru;
  }

  function buatToken(jenis: 'akses' | 'segar', akun: string, masuk: string, umurMs: number) {
    const token = acak(32);
    const isi: Token = { akun, masuk, sampai: Date.now() + umurMs };
    gudang.simpan(`${jenis}/${sidik(token)}`, isi);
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

  function periksaKode(masuk: unknown, tebakan: unknown) {
    const email = bersihkanEmail(masuk);
    const isi = kode.ambil(email);
    if (!isi || isi.sampai < Date.now()) throw new GalatLayanan('kode_kedaluwarsa');
    if (isi.coba >= COBA_MAKS) throw new GalatLayanan('terlalu_banyak_percobaan');
    kode.simpan(email, { ...isi, coba: isi.coba + 1 });
    if (!samaRahasia(sidik(String(tebakan)), isi.sidik)) throw new GalatLayanan('kode_salah');
    kode.hapus(email);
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
    return akses(isi);
  }

  /** Ends the sign-in that an access token came from, with every token of it. */
  function keluar(token: string) {
    const isi = bacaToken('akses', token);
    if (!isi) return;
    for (const jenis of ['akses', 'segar']) gudang.hapusBila<Token>(`${jenis}/`, ({ masuk }) => masuk === isi.masuk);
  }

  const kedaluwarsa = ({ sampai }: Token | Kode) => sampai < Date.now();
  for (const jenis of ['akses', 'segar', 'kode']) gudang.hapusBila(`${jenis}/`, kedaluwarsa);

  return {
    kirimKode,
    periksaKode,
    segarkan,
    keluar,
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
