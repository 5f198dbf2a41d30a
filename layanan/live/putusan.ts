import { koinDonasi } from '../../sv-game/shared/aturan/papan-gift';
import { memuatKata, timDalamPesan, timDariKomentar } from '../../sv-game/shared/aturan/penonton';
import { hitungKode, kodeDonasi } from '../../sv-game/shared/donasi';
import type { DataPenonton, EventLive } from '../../sv-game/shared/live/event';
import type { Tim } from '../../sv-game/shared/tim';
import type { Aksi, CaraGratis, CaraMain } from './aturan-game';
import { belumLewat, type Moderasi, type PembatasGratis } from './batas-gratis';
import type { KeadaanLive, PesanLive } from './keadaan';

export interface SetelanDonasi {
  minEffectRp: number;
  maksJalan: number;
}

/** The streamer's settings at the moment of an event. */
interface Setelan {
  main: CaraMain;
  moderasi: Moderasi;
  donasi: SetelanDonasi;
}

/** One event being decided. */
interface Giliran extends Setelan {
  user: DataPenonton;
  kini: number;
  pesan: PesanLive[];
}

const GRATIS = ['chat', 'like', 'follow', 'share'];

/** Listed viewers cannot comment, like, follow or share; their gifts always count. */
export function ditolak({ users, words }: Moderasi, { t, user, text = '' }: EventLive) {
  if (!GRATIS.includes(t)) return false;
  const nama = user?.handle.toLowerCase().replace(/^@/, '');
  if (nama && users.includes(nama)) return true;
  return t === 'chat' && words.some((kata) => memuatKata(text, kata));
}

/** The runs that a donation's keyword buys, and the rupiah that are left for a push by coins. */
function beliKode({ main, donasi }: Setelan, { kode, text, rp = 0 }: EventLive) {
  // Many codes are plain words, which a message may hold without meaning them.
  const ditulis = (kode ? [kode] : (text?.match(/#[\p{L}\p{N}_-]+/gu) ?? [])).map(kodeDonasi);
  const baris = main.kodeDonasi?.find((satu) => ditulis.includes(satu.kode));
  const kali = baris ? Math.min(donasi.maksJalan, hitungKode(rp, baris.harga).kali) : 0;
  if (!baris || kali < 1) return null;
  const { id, aksi } = baris.e;
  return { tim: baris.tim, sisaRp: rp - kali * baris.harga, aksi: { kind: aksi.kind, n: aksi.n * kali, ev: id } };
}

function catatMasuk({ user, pesan }: Giliran, tim: Tim, cara: string): Tim {
  pesan.push({ t: 'tn_tim', baru: { id: user.id, nama: user.name, av: user.avatar, tim, cara } });
  return tim;
}

/** `tp` is the sender's team, which need not be the side that the actions push. */
function kirim({ user, pesan }: Giliran, aksi: Aksi[], tp: Tim, kali = 1) {
  for (const { n = 1, ...satu } of aksi) {
    pesan.push({ t: 'tn_aksi', ...satu, n: n * kali, by: user.name, av: user.avatar, tp });
  }
}

/**
 * Turns one event of the live into messages for the game. It leaves the live's state alone: the caller writes the result
 * into the log, from which the state follows.
 */
export function buatPemutus(keadaan: KeadaanLive, batasGratis: PembatasGratis) {
  /** The viewer's team after asking for this one. */
  function masuk(giliran: Giliran, tim: Tim, cara: 'komentar' | 'gift' | 'donasi'): Tim {
    const { main, user, kini } = giliran;
    const anggota = keadaan.anggota.get(user.id);
    if (!anggota) return catatMasuk(giliran, tim, cara);
    const terkunci = cara === 'komentar' && anggota.cara !== 'otomatis' && !main.pindahBebas;
    const jeda = terkunci ? main.gabung.pindahJeda : 0;
    const pindah = anggota.tim !== tim && !belumLewat(kini, anggota.t, jeda);
    return pindah ? catatMasuk(giliran, tim, 'pindah') : anggota.tim;
  }

  /** Who has no team yet joins the smaller one. */
  function timSendiri(giliran: Giliran): Tim {
    const { maju, mundur } = keadaan.tim;
    const anggota = keadaan.anggota.get(giliran.user.id);
    return anggota?.tim ?? catatMasuk(giliran, maju.n < mundur.n ? 'maju' : 'mundur', 'otomatis');
  }

  function komentar(giliran: Giliran, { text }: EventLive) {
    const { gabung } = giliran.main;
    const tim = gabung.komentar && timDariKomentar(text, gabung);
    if (tim) masuk(giliran, tim, 'komentar');
  }

  function gift(giliran: Giliran, e: EventLive) {
    const satu = { gift: e.gift ?? '', giftId: Number(e.giftId) || 0, koin: e.unit ?? 1 };
    const sisi = giliran.main.timGift(satu);
    const tim = sisi ? masuk(giliran, sisi, 'gift') : timSendiri(giliran);
    kirim(giliran, giliran.main.gift(satu, sisi || tim), tim, e.run);
  }

  function like(giliran: Giliran, { count = 1 }: EventLive) {
    const { main } = giliran;
    const penuh = batasGratis.dorongLike(giliran, count, main.gabung.likeTiap);
    if (!main.gabung.like || penuh < 1) return;
    const tim = timSendiri(giliran);
    const dorongan = batasGratis.izinkanLike(giliran, penuh, tim, main.batas.likeMaksDtk);
    if (dorongan > 0) kirim(giliran, main.like(dorongan, tim), tim);
  }

  function gratis(giliran: Giliran, cara: CaraGratis) {
    const { main } = giliran;
    if (!main.gabung[cara].on || !batasGratis.izinkan(giliran, cara, main.batas)) return;
    const tim = timSendiri(giliran);
    kirim(giliran, main.gratis(cara, tim), tim);
  }

  function donasi(giliran: Giliran, e: EventLive) {
    const { main } = giliran;
    const rp = e.rp ?? 0;
    if (rp < giliran.donasi.minEffectRp) return;
    const kode = beliKode(giliran, e);
    const pilihan = kode?.tim ?? (main.gabung.donasiKata && timDalamPesan(e.text, main.gabung));
    const tim = pilihan ? masuk(giliran, pilihan, 'donasi') : timSendiri(giliran);
    if (kode) kirim(giliran, [kode.aksi], tim);
    const koin = koinDonasi(kode?.sisaRp ?? rp, main.gabung.rpKoin);
    if (koin > 0) kirim(giliran, main.donasi(koin, tim), tim);
  }

  const PENANGAN: Partial<Record<EventLive['t'], (giliran: Giliran, e: EventLive) => void>> = {
    chat: komentar,
    gift,
    like,
    follow: (giliran) => gratis(giliran, 'follow'),
    share: (giliran) => gratis(giliran, 'share'),
    donasi,
  };

  return function putuskan(setelan: Setelan, e: EventLive, kini: number): PesanLive[] {
    const pesan: PesanLive[] = [];
    if (e.user) PENANGAN[e.t]?.({ ...setelan, user: e.user, kini, pesan }, e);
    return pesan;
  };
}
