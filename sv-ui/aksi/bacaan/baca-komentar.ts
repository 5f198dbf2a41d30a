import { formatAngka } from '../../inti/dasar/angka';
import type { LangkahDari } from '../../inti/model-aksi/langkah/katalog-langkah';
import { isiKurung } from '../../inti/overlay/widget/teks-widget';
import type { DataPenonton, EventLive } from '../../inti/toko/keadaan';
import { jumlahGiftBaru, koinPerGift } from '../cocok/gift';
import { type KelompokBacaan, namaBacaan, type SetelanBacaan } from './baca-setelan';

/** Readings that a gift has bought. */
export interface TiketBacaan {
  /** Readings left. */
  sisa: number;
  /** Expiry in ms. */
  sampai: number;
}

/** What one live knows about its viewers, by viewer. */
export interface KeadaanBacaan {
  /** Coins sent in this live. */
  koin: Map<string, number>;
  /** Coins that have not made a ticket yet. */
  sisa: Map<string, number>;
  /** Whoever got a ticket last stands last. */
  tiket: Map<string, TiketBacaan[]>;
  /** When the viewer was last read. */
  terakhir: Map<string, number>;
}

export const buatKeadaanBacaan = (): KeadaanBacaan => ({
  koin: new Map(),
  sisa: new Map(),
  tiket: new Map(),
  terakhir: new Map(),
});

type Penonton = Partial<DataPenonton>;

const kunciPenontonBacaan = ({ id, handle, name }: Penonton = {}): string => id || handle || name || '?';

/** Every name under which the viewer may stand in a list. */
const namaPenontonSemua = ({ handle, name, asli }: Penonton = {}): string[] =>
  [handle, name, asli?.handle, asli?.name].map(namaBacaan).filter(Boolean);

/** The name that is spoken. */
export const namaPenontonBaca = ({ name, handle }: Penonton = {}): string =>
  name?.trim() || handle?.trim() || 'Penonton';

// ---------------------------------------------------------------- tickets

const tiketBerlaku = ({ tiket }: KeadaanBacaan, kunci: string, kini: number): TiketBacaan[] =>
  (tiket.get(kunci) ?? []).filter(({ sisa, sampai }) => sisa > 0 && sampai > kini);

const sisaTiketBacaan = (keadaan: KeadaanBacaan, kunci: string, kini: number): number =>
  tiketBerlaku(keadaan, kunci, kini).reduce((jumlah, { sisa }) => jumlah + sisa, 0);

/** Adds a ticket, and forgets the viewers whose last one has expired. */
function tambahTiket({ tiket }: KeadaanBacaan, kunci: string, milik: TiketBacaan[], kini: number): void {
  tiket.delete(kunci);
  tiket.set(kunci, milik);
  for (const [siapa, daftar] of tiket) {
    if (daftar.some(({ sampai }) => sampai > kini)) break;
    tiket.delete(siapa);
  }
}

/** Counts a gift for its sender; gives the readings that it buys. */
export function berikanTiketBacaan(
  { tiket }: SetelanBacaan,
  keadaan: KeadaanBacaan,
  e: EventLive,
  kini: number,
): number {
  const koin = koinPerGift(e) * jumlahGiftBaru(e);
  if (koin <= 0) return 0;
  const kunci = kunciPenontonBacaan(e.user);
  keadaan.koin.set(kunci, (keadaan.koin.get(kunci) ?? 0) + koin);
  if (!tiket.on) return 0;
  const terkumpul = (keadaan.sisa.get(kunci) ?? 0) + koin;
  keadaan.sisa.set(kunci, terkumpul % tiket.koin);
  const bacaan = Math.floor(terkumpul / tiket.koin) * tiket.bacaan;
  if (!bacaan) return 0;
  const baru = { sisa: bacaan, sampai: kini + tiket.menit * 60_000 };
  tambahTiket(keadaan, kunci, [...tiketBerlaku(keadaan, kunci, kini), baru], kini);
  return bacaan;
}

// ---------------------------------------------------------------- is it read?

export type KeputusanBaca =
  | { baca: false; alasan: string }
  | {
      baca: true;
      alasan: string;
      /** By the streamer's rules, or on a ticket. */
      lewat: 'aturan' | 'tiket';
      /** Without the command. */
      komentar: string;
      /** What is read. */
      teks: string;
      kelompok: KelompokBacaan;
      /** 2 before 1 before 0. */
      prioritas: number;
    };

/** The first rule that the viewer meets, in words. */
function aturanCocok(setelan: SetelanBacaan, user: Penonton, koin: number): string | undefined {
  const { siapa, fansMin, lvMin, koinMin, vip } = setelan;
  const { follower, sub, mod, rank = 0, fans = 0, lv = 0 } = user;
  const aturan: [cocok: unknown, teks: string][] = [
    [siapa.semua, 'semua penonton'],
    [siapa.follower && follower, 'follower'],
    [siapa.sub && sub, 'subscriber'],
    [siapa.mod && mod, 'moderator'],
    [siapa.top && rank >= 1 && rank <= 3, `top gifter #${rank}`],
    [siapa.fans && fans >= fansMin, `klub fans Lv ≥ ${fansMin}`],
    [siapa.level && lv >= lvMin, `level gifter ≥ ${lvMin}`],
    [siapa.gifter && koin >= koinMin, `sudah kirim ≥ ${formatAngka(koinMin)} koin`],
    [siapa.vip && namaPenontonSemua(user).some((nama) => vip.includes(nama)), 'daftar VIP'],
  ];
  return aturan.find(([cocok]) => cocok)?.[1];
}

/** The text behind the command; null when the command isn't there. */
function potongAwalanPerintah(teks: string, awalan: string): string | null {
  if (teks.slice(0, awalan.length).toLowerCase() !== awalan.toLowerCase()) return null;
  const sisa = teks.slice(awalan.length);
  return sisa && !/^\s/.test(sisa) ? null : sisa.trim();
}

/** Why the viewer may be read now, or why not. */
function cekGiliran(
  setelan: SetelanBacaan,
  keadaan: KeadaanBacaan,
  user: Penonton,
  kini: number,
): { lewat?: 'aturan' | 'tiket'; alasan: string } {
  const kunci = kunciPenontonBacaan(user);
  const tiket = setelan.tiket.on ? sisaTiketBacaan(keadaan, kunci, kini) : 0;
  const aturan = aturanCocok(setelan, user, keadaan.koin.get(kunci) ?? 0);
  if (!aturan) {
    if (tiket) return { lewat: 'tiket', alasan: `tiket dari gift (sisa ${tiket})` };
    return { alasan: `tidak cocok aturan mana pun${setelan.tiket.on ? ' dan belum punya tiket gift' : ''}` };
  }
  const terakhir = keadaan.terakhir.get(kunci) ?? Number.NEGATIVE_INFINITY;
  const tunggu = Math.ceil((terakhir + setelan.jeda * 1000 - kini) / 1000);
  if (!setelan.jeda || tunggu <= 0) return { lewat: 'aturan', alasan: `cocok "${aturan}"` };
  if (tiket) return { lewat: 'tiket', alasan: `tiket dari gift (sisa ${tiket}), jeda dilewati` };
  return { alasan: `masih jeda ${tunggu} dtk sejak bacaan terakhir penonton ini` };
}

interface OpsiPutusan {
  now: number;
  /** Serious mode is on. */
  serius?: boolean;
  /** What the speech leaves of a text. */
  bersihkan?: ((teks: string) => string) | null;
}

/** Whether a comment is read aloud, and why. */
export function putuskanBacaKomentar(
  setelan: SetelanBacaan,
  e: EventLive,
  keadaan: KeadaanBacaan,
  { now, serius = false, bersihkan = null }: OpsiPutusan,
): KeputusanBaca {
  const tolak = (alasan: string): KeputusanBaca => ({ baca: false, alasan });
  if (setelan.mode === 'mati') return tolak('baca komentar sedang mati');
  if (e.t !== 'chat') return tolak('bukan komentar');
  if (serius) return tolak('Mode serius sedang menyala');

  const isi = (e.text ?? '').trim();
  const komentar = setelan.mode === 'perintah' ? potongAwalanPerintah(isi, setelan.awalan) : isi;
  if (komentar === null) return tolak(`tidak diawali ${setelan.awalan}`);
  if (!komentar && setelan.mode === 'perintah') return tolak(`tidak ada teks setelah ${setelan.awalan}`);

  const user: Penonton = e.user ?? {};
  if (namaPenontonSemua(user).some((nama) => setelan.blokir.includes(nama))) return tolak('penonton ini diblokir');
  if (bersihkan && !bersihkan(komentar)) return tolak('isinya kosong setelah dirapikan (emoji / link saja)');
  const { lewat, alasan } = cekGiliran(setelan, keadaan, user, now);
  if (!lewat) return tolak(alasan);

  const { mod, rank = 0 } = user;
  const kelompok = mod ? 'mod' : rank >= 1 && rank <= 3 ? 'top' : 'lain';
  return {
    baca: true,
    alasan,
    lewat,
    komentar,
    teks: isiKurung(setelan.format, { nama: namaPenontonBaca(user), komentar }),
    kelompok,
    prioritas: setelan.prioritas ? { mod: 2, top: 1, lain: 0 }[kelompok] : 0,
  };
}

/** Records that a comment is really read: the viewer waits from now on, and a ticket is used. */
export function catatKomentarDibaca(keadaan: KeadaanBacaan, putusan: KeputusanBaca, e: EventLive, kini: number): void {
  if (!putusan.baca) return;
  const kunci = kunciPenontonBacaan(e.user);
  keadaan.terakhir.set(kunci, kini);
  if (putusan.lewat !== 'tiket') return;
  const [dipakai, ...lain] = tiketBerlaku(keadaan, kunci, kini).toSorted((a, b) => a.sampai - b.sampai);
  if (!dipakai) return;
  const sisa = dipakai.sisa - 1;
  keadaan.tiket.set(kunci, sisa ? [{ ...dipakai, sisa }, ...lain] : lain);
}

/** The step that reads the comment, in the voice of the viewer's group. */
export function langkahBacaKomentar(
  { kelompok }: SetelanBacaan,
  putusan: Extract<KeputusanBaca, { baca: true }>,
): LangkahDari<'suara.tts'> {
  const { orang, gaya } = kelompok[putusan.kelompok];
  const suaraSendiri = (orang || gaya) && { suara: 'khusus', orang, gaya: gaya || 'normal' };
  return { id: 'tts', t: 'suara', k: 'tts', text: putusan.teks, mentah: true, ...(suaraSendiri || null) };
}
