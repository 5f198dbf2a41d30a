/*
 * Works out which actions one live event runs and puts that into words. `cocokkanEvent` completes
 * the counters, then passes one shared `Pencocokan` to the matcher for the event's type, which
 * adds to its `hasil` and advances `hitung`. Gifts and donations have matchers of their own;
 * viewer counts and the events that cost nothing are handled here. `teksHasilCocok` needs the same
 * actions that were matched, since the items hold just their ids.
 */
import { formatAngka, normalkanTeks } from '../../inti/dasar/angka';
import type { AksiBersih, ItemJalan } from '../../inti/model-aksi';
import { idPemicu, likeTiapPemicu, type PemicuAksi, type PemicuDari } from '../../inti/model-aksi/pemicu';
import type { DataPenonton, EventLive, JenisEvent } from '../../inti/toko/keadaan';
import {
  type HasilCocok,
  jalankanPemicuPertama,
  type KonteksCocok,
  kunciPemicu,
  kunciPenonton,
  LIKE_KALI_MAKS,
  type Pencocokan,
  periksaTarget,
} from './dasar';
import { cocokkanDonasi } from './donasi';
import { cocokkanGift, TEKS_GIFT_KHUSUS } from './gift';
import { siapkanPenghitung, type TotalLive } from './penghitung';

export { type HasilCocok, type KonteksCocok, kunciPenonton } from './dasar';
export { cocokKodeDonasi, maksJalanDonasi, minEfekDonasi } from './donasi';
export { jumlahGiftBaru } from './gift';

const TOTAL_EVENT: Partial<Record<JenisEvent, Exclude<keyof TotalLive, 'gift' | 'donasi' | 'penonton'>>> = {
  follow: 'follow',
  share: 'share',
  chat: 'komentar',
  join: 'masuk',
  langganan: 'langganan',
};

/** The event that a trigger which may fire once per viewer waits for. */
const PEMICU_SEKALI: Partial<Record<PemicuAksi['type'], JenisEvent>> = {
  follow: 'follow',
  share: 'share',
  masuk: 'join',
  langganan: 'langganan',
};

function cocokTeksKomentar({ text, match, ignoreCase }: PemicuDari<'komentar'>, komentar = ''): boolean {
  // Case counts only if `ignoreCase` is exactly false; a missing setting ignores it.
  const rapikan = (teks: string) => (ignoreCase === false ? teks.trim() : normalkanTeks(teks));
  const cari = rapikan(text ?? '');
  const isi = rapikan(komentar);
  // Every text includes and starts with the empty one, so without this a blank trigger would
  // answer every comment.
  if (!cari) return false;
  if (match === 'mengandung') return isi.includes(cari);
  return match === 'diawali' ? isi.startsWith(cari) : isi === cari;
}

function cekIzinKomentar({ izin }: PemicuDari<'komentar'>, user: Partial<DataPenonton> = {}): boolean {
  const { follower, sub, mod, rank = 0 } = user;
  switch (izin) {
    case 'follower':
      return Boolean(follower);
    case 'subscriber':
      return Boolean(sub);
    case 'moderator':
      return Boolean(mod);
    case 'top':
      return rank >= 1 && rank <= 3;
    // A missing or unknown `izin` lets everyone through.
    default:
      return true;
  }
}

/** Runs that an event for which nobody pays gives one trigger. */
function kaliGratis({ e, hitung }: Pencocokan, aksi: AksiBersih, pemicu: PemicuAksi, ke: number): number {
  const kunci = kunciPemicu(aksi, pemicu, ke);
  switch (pemicu?.type) {
    case 'like': {
      if (e.t !== 'like') return 0;
      // With a step of 50, 250 likes give 5. If 2 were fired before, `baru` is 3 and 5 is stored.
      const kelipatan = Math.floor(hitung.likes / likeTiapPemicu(pemicu));
      const baru = kelipatan - (hitung.likeFired.get(kunci) ?? 0);
      // Steps beyond the most are not made up for later.
      if (baru > 0) hitung.likeFired.set(kunci, kelipatan);
      return Math.min(LIKE_KALI_MAKS, baru);
    }
    case 'komentar':
      return e.t === 'chat' && cocokTeksKomentar(pemicu, e.text) && cekIzinKomentar(pemicu, e.user) ? 1 : 0;
    case 'follow':
    case 'share':
    case 'masuk':
    case 'langganan': {
      if (e.t !== PEMICU_SEKALI[pemicu.type]) return 0;
      if (pemicu.once === false) return 1;
      // The viewer's key is part of the entry, so each viewer has a first time for each trigger. A
      // missing `once` counts as once.
      const sekali = `${kunci}:${kunciPenonton(e.user)}`;
      const sudah = hitung.once.has(sekali);
      hitung.once.add(sekali);
      return sudah ? 0 : 1;
    }
    case 'timer':
      // A timer event without a `trId` fits any timer trigger of its action.
      return e.t === 'timer' && e.actionId === aksi.id && (!e.trId || e.trId === idPemicu(pemicu, ke)) ? 1 : 0;
    default:
      return 0;
  }
}

function cocokkanGratis(cocokan: Pencocokan): void {
  const { e, hitung } = cocokan;
  const total = TOTAL_EVENT[e.t];
  // A like event with a missing, zero or unreadable count still adds one like.
  if (e.t === 'like') hitung.likes += Math.max(1, Number(e.count) || 1);
  if (total) hitung.tot[total]++;
  // The totals are raised before this, because like triggers work out their steps from
  // `hitung.likes`. The targets come after it and see the same new totals.
  jalankanPemicuPertama(cocokan, (aksi, pemicu, ke) => kaliGratis(cocokan, aksi, pemicu, ke));
  if (e.t === 'like') periksaTarget(cocokan, 'like');
  if (total) periksaTarget(cocokan, total);
}

function cocokkanPenonton(cocokan: Pencocokan): void {
  const { tot } = cocokan.hitung;
  // An unreadable count becomes 0 and so leaves the highest one as it is; 30 after 55 keeps 55.
  tot.penonton = Math.max(tot.penonton, Math.floor(Number(cocokan.e.count)) || 0);
  periksaTarget(cocokan, 'penonton');
}

/** Which actions a live event runs, and how often. Advances the live's counters. */
export function cocokkanEvent(e: EventLive | null | undefined, konteks: KonteksCocok): HasilCocok {
  const hasil: HasilCocok = { khusus: null, items: [], catatan: [], nilai: 0, kali: 0 };
  if (!e) return hasil;
  // They are created on the context itself, so a caller that sends the next event with the same
  // context goes on counting.
  konteks.counters ??= {};
  siapkanPenghitung(konteks.counters);
  const aksi = konteks.actions.filter((isi) => isi?.id);
  const cocokan: Pencocokan = { e, konteks, aksi, hitung: konteks.counters, hasil };
  if (e.t === 'gift') cocokkanGift(cocokan);
  else if (e.t === 'viewers') cocokkanPenonton(cocokan);
  else if (e.t === 'donasi') cocokkanDonasi(cocokan);
  else cocokkanGratis(cocokan);
  return hasil;
}

// ---------------------------------------------------------------- in words

const kaliTeks = (times: number): string => (times > 1 ? ` ×${formatAngka(times)}` : '');

/** The result in one line, for the action log. */
export function teksHasilCocok({ khusus, items, catatan }: HasilCocok, { actions }: KonteksCocok): string {
  if (khusus) return TEKS_GIFT_KHUSUS[khusus];
  if (!items.length) return catatan[0] ?? 'tidak ada aksi';
  const namaAksi = ({ actionId }: ItemJalan) => actions.find(({ id }) => id === actionId)?.name || 'Aksi';

  // The runs of one tier are told together, where its first one stood.
  const bagian = new Map<ItemJalan | number, ItemJalan[]>();
  for (const item of items) {
    // A tier run is keyed by its rung. Any other item is its own key, so two items of one action
    // stay apart. The Map keeps the order in which keys were first added.
    const kunci = item.sumber === 'tangga' && item.rung !== null ? item.rung : item;
    bagian.set(kunci, [...(bagian.get(kunci) ?? []), item]);
  }
  const teks = [...bagian].map(([kunci, isi]) => {
    if (typeof kunci !== 'number') return namaAksi(isi[0]) + kaliTeks(isi[0].times);
    // The runs of a tier's actions are not added up: A ×2 and B ×2 are told as ×2.
    const times = Math.max(...isi.map((item) => item.times));
    return `${isi[0].rungNama} ×${formatAngka(times)} (${isi.map(namaAksi).join(', ')})`;
  });
  return teks.join(' + ');
}
