import { koinDonasi } from '../../sv-game/shared/aturan/papan-gift';
import type { DataPenonton, EventLive } from '../../sv-game/shared/live/event';
import { kataKomentar, USERNAME_ROBLOX } from '../../sv-game/shared/roblox/medan';
import type { EfekOverlay } from '../../sv-game/shared/roblox/pesan';
import { gambarGift } from '../gift';
import type { CaraGratis, GiftMasuk } from '../live/aturan-game';
import type { Moderasi } from '../live/batas-gratis';
import type { PesanLive } from '../live/keadaan';
import type { Live } from '../live/sesi';
import type { AksiRoblox, CaraRoblox, GiliranRoblox, IsiAksi, Peserta, PutusanBayar } from './tipe';

/** The streamer's settings at the moment of an event. */
export interface SetelanGiliran {
  cara: CaraRoblox;
  moderasi: Moderasi;
  minEffectRp: number;
  /** The Roblox name that the viewer gave in an earlier live. */
  namaDiingat?: string;
}

interface Giliran extends GiliranRoblox, SetelanGiliran {
  live: Live;
  kini: number;
}

/**
 * Nearly every word has the form of a Roblox name, and here nobody can ask Roblox whether it is one. So without an "@" only
 * what can't be a plain word counts, and chat has its digits too: "hati2", "jam8".
 */
const POLA_NAMA = { sendiri: /[a-z\d]_[a-z\d]/i, setelahKata: /[a-z\d]_[a-z\d]|[a-z]\d{3,}$/i };

/**
 * Whether a comment asks to join, and the Roblox name that it gives or "". A join word counts alone or before a name:
 * "naik bang" is chat. Only a marked name is sure.
 */
function bacaKomentar(teks: string, { kataIkut }: CaraRoblox['gabung']) {
  const kata = teks.split(/\s+/).filter((satu) => kataKomentar(satu) !== '');
  const lain = kata.filter((satu) => !kataIkut.includes(kataKomentar(satu)));
  const diawali = kata.length > 0 && lain[0] !== kata[0];
  const nama = lain[0]?.replace(/^@/, '') ?? '';
  const bertanda = nama !== (lain[0] ?? '');
  const pola = POLA_NAMA[diawali ? 'setelahKata' : 'sendiri'];
  const sah = lain.length === 1 && USERNAME_ROBLOX.test(nama) && (bertanda || pola.test(nama));
  return { kataGabung: diawali && (lain.length === 0 || sah), nama: sah ? nama : '', bertanda: sah && bertanda };
}

const sudahIkut = ({ keadaan, user }: Giliran) => keadaan.peserta.has(user.id);
const ikut = ({ pesan, siapa }: Giliran) => pesan.push({ t: 'rb_ikut', siapa });

function kirim(giliran: Giliran, aksi: IsiAksi, lain: Pick<AksiRoblox, 'koin' | 'gratis'> & { pop?: EfekOverlay }) {
  if (!sudahIkut(giliran)) ikut(giliran);
  giliran.pesan.push({ t: 'rb_aksi', ...aksi, ...lain, siapa: giliran.siapa });
}

const TERSIMPAN = 'Koin disimpan untuk gift berikutnya';

/** The pop that shows a paid action on the overlay; a gift that is short of one says so. */
export function susunPop(
  { aksi, pop }: PutusanBayar,
  siapa: Peserta,
  gift?: { name: string; img: string },
): EfekOverlay {
  const isi = { ...pop, by: { name: siapa.nama, avatar: siapa.avatar }, gift };
  return aksi.n > 0 ? { ...isi, pecah: [{ id: aksi.kind, n: aksi.n }] } : { ...isi, pecah: [], label: TERSIMPAN };
}

function bayar(giliran: Giliran, gift: GiftMasuk, run: number, tampil: { name: string; img: string }, teks?: string) {
  const putusan = giliran.cara.bayar(giliran, gift, run, teks);
  const koin = gift.koin * run;
  kirim(giliran, putusan.aksi, { koin, pop: { ...susunPop(putusan, giliran.siapa, tampil), koin } });
}

function komentar(giliran: Giliran, { text = '' }: EventLive) {
  const { cara, live, moderasi, siapa } = giliran;
  const teks = text.normalize('NFKC');
  const { kataGabung, nama, bertanda } = bacaKomentar(teks, cara.gabung);
  // The game's own words come before names.
  const aksi = kataGabung || bertanda ? null : cara.komentar?.(giliran, teks);
  if (aksi && aksi !== 'ikut') {
    if (live.batasGratis.dalamJatah(giliran)) kirim(giliran, aksi, { koin: 0, gratis: 'komentar' });
    return;
  }
  const namaSaja = nama !== '' && !aksi && (cara.gabung.ikutNama || (bertanda && sudahIkut(giliran)));
  const ganti = (kataGabung || namaSaja) && nama !== '' && (bertanda || !siapa.roblox);
  // The name stands on the broadcast.
  if (ganti && !live.penyaring(moderasi.words).ada(nama)) siapa.roblox = nama;
  // Whoever is remembered with his avatar joins by any comment.
  const diingat = siapa.roblox && !sudahIkut(giliran);
  if (kataGabung || aksi || namaSaja || diingat) ikut(giliran);
}

function gift(giliran: Giliran, { gift: nama = '', giftId, unit = 1, run = 1, img }: EventLive) {
  const satu = { gift: nama, giftId: Number(giftId) || 0, koin: unit };
  bayar(giliran, satu, run, { name: nama, img: gambarGift(giftId, nama) || img || '' });
}

function donasi(giliran: Giliran, { rp = 0, text = '' }: EventLive) {
  const koin = koinDonasi(rp, giliran.cara.rpKoin);
  if (rp < giliran.minEffectRp || koin < 1) return;
  bayar(giliran, { gift: '', giftId: 0, koin }, 1, { name: 'Donasi', img: '' }, text);
}

const bolehGratis = (giliran: Giliran, cara: CaraGratis | 'like') =>
  giliran.cara.nyala[cara] && (!giliran.cara.perluIkut || sudahIkut(giliran));

function like(giliran: Giliran, { count = 1 }: EventLive) {
  const { cara, live } = giliran;
  const penuh = bolehGratis(giliran, 'like') ? live.batasGratis.dorongLike(giliran, count, cara.likeTiap) : 0;
  if (penuh < 1) return;
  const n = live.batasGratis.izinkanLike(giliran, penuh, cara.kelompokLike?.(giliran) ?? '', cara.batas.likeMaksDtk);
  if (n > 0) kirim(giliran, cara.gratis(giliran, 'like', n), { koin: 0, gratis: 'like' });
}

function sekali(giliran: Giliran, gratis: CaraGratis) {
  const { cara, live } = giliran;
  if (!bolehGratis(giliran, gratis) || !live.batasGratis.izinkan(giliran, gratis, cara.batas)) return;
  kirim(giliran, cara.gratis(giliran, gratis, 1), { koin: 0, gratis });
}

const PENANGAN: Partial<Record<EventLive['t'], (giliran: Giliran, e: EventLive) => void>> = {
  chat: komentar,
  gift,
  donasi,
  like,
  follow: (giliran) => sekali(giliran, 'follow'),
  share: (giliran) => sekali(giliran, 'share'),
};

/** Turns one event of a Roblox live into lines for its log, from which the live's state follows. */
export function putuskanRoblox(live: Live, setelan: SetelanGiliran, e: EventLive, user: DataPenonton, kini: number) {
  const { keadaan } = live;
  const roblox = keadaan.peserta.get(user.id)?.roblox ?? setelan.namaDiingat;
  const siapa: Peserta = { id: user.id, nama: user.name, avatar: user.avatar, roblox };
  const tim = keadaan.anggota.get(user.id)?.tim ?? '';
  const pesan: PesanLive[] = [];
  PENANGAN[e.t]?.({ ...setelan, live, keadaan, user, siapa, tim, kini, pesan }, e);
  return pesan;
}
