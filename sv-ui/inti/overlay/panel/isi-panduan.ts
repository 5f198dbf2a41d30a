import { urlAvatar } from '../../dasar/url-avatar';
import { cariGift, cariGiftNama } from '../../katalog/gift';
import { ambilSetelanPerlawanan } from '../../model-aksi/perlawanan';
import type { EventLive, ItemAntrean, KeadaanAplikasi } from '../../toko/keadaan';
import { ambilTampilanOverlay } from '../index';

// What the overlay's action panel is told about the running actions.

export interface JalanPanduan {
  actionId: string;
  /** The gift that started it, "" for anything else. */
  giftId: string;
  by: string;
  avatar: string;
  /** ms left and in all, both with the waiting copies. */
  sisaMs: number;
  durMs: number;
  /** Waiting copies, and the names of their viewers. */
  antre: number;
  antreBy: string[];
}

export interface KeadaanPanduan {
  jalan: JalanPanduan[];
  /** The gift that ends serious mode. */
  serius: { gift: string; giftId: string; img: string } | null;
}

/** How long a queue item has been held back: ended pauses, and since when the current one lasts (0 = none). */
export interface JedaItem {
  at: number;
  total: number;
}
export type JedaAntrean = Map<string, JedaItem>;

const JALAN_MAKS = 20;
const TEKS_MAKS = 40;

/** Runs that the app starts by itself, such as reading a comment aloud. */
export const aksiBawaan = ({ actionId }: ItemAntrean): boolean => !actionId || actionId.startsWith('_');

const lamaMs = ({ dur }: ItemAntrean): number => Math.max(1000, Math.round((dur || 1) * 1000));

const namaPemicu = (e: EventLive | null): string => (e?.user?.name || e?.user?.handle || '').slice(0, TEKS_MAKS);

/** The running actions in queue order. Waiting copies count for the first running one of their action. */
export function daftarJalanPanduan(queue: readonly ItemAntrean[], kini: number, jeda: JedaAntrean): JalanPanduan[] {
  const sudah = new Set<string>();
  const hasil: JalanPanduan[] = [];
  for (const item of queue) {
    const { actionId, startedAt } = item;
    if (item.state !== 'jalan' || !startedAt || aksiBawaan(item)) continue;
    if (hasil.length === JALAN_MAKS) break;
    const salinan = sudah.has(actionId)
      ? []
      : queue.filter((lain) => lain.state === 'antre' && lain.actionId === actionId);
    sudah.add(actionId);
    const antreMs = salinan.reduce((ms, lain) => ms + lamaMs(lain), 0);
    const berjalan = Math.max(0, kini - startedAt - (jeda.get(item.id)?.total ?? 0));
    const { e } = item.ctx;
    hasil.push({
      actionId,
      giftId: e?.t === 'gift' ? String(e.giftId ?? '').slice(0, TEKS_MAKS) : '',
      by: namaPemicu(e),
      avatar: urlAvatar(e?.user?.avatar),
      sisaMs: Math.max(0, lamaMs(item) - berjalan) + antreMs,
      durMs: lamaMs(item) + antreMs,
      antre: salinan.length,
      antreBy: salinan
        .map(({ ctx }) => namaPemicu(ctx.e))
        .filter(Boolean)
        .slice(0, 3),
    });
  }
  return hasil;
}

export function seriusPanduan(keadaan: KeadaanAplikasi): KeadaanPanduan['serius'] {
  if (!keadaan.serius) return null;
  const { batal } = ambilSetelanPerlawanan(keadaan).serius;
  if (!batal) return { gift: '', giftId: '', img: '' };
  const gift = cariGift(batal.id, keadaan) ?? cariGiftNama(batal.name, keadaan);
  const { id, name } = gift ?? batal;
  return {
    gift: name.slice(0, TEKS_MAKS),
    giftId: String(id).slice(0, TEKS_MAKS),
    img: gift?.img || cariGiftNama(name, keadaan)?.img || '',
  };
}

/** Empty unless a live runs with the panel on its overlay. */
export function buatKeadaanPanduan(keadaan: KeadaanAplikasi, kini: number, jeda: JedaAntrean): KeadaanPanduan {
  const tampil = keadaan.live.on && ambilTampilanOverlay(keadaan)?.widgets?.guide?.on;
  if (!tampil) return { jalan: [], serius: null };
  return { jalan: daftarJalanPanduan(keadaan.queue, kini, jeda), serius: seriusPanduan(keadaan) };
}
