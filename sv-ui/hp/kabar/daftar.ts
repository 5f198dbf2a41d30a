import { simpananLokal } from '../../inti/dasar/simpanan-lokal';
import { daftarGameHp } from '../../inti/katalog/game-hp';
import { buatRuteHp } from '../../inti/rute';
import type { GameBaru, KeadaanAplikasi, Pengumuman } from '../../inti/toko/keadaan';
import { type EntriKabarRilis, KABAR_RILIS } from '../../teks/kabar-rilis';
import { TEKS_HP } from '../../teks/teks-hp';
import { ASAL_SITUS_LAYANAN } from '../host/ponsel/tautan-boleh';
import { aplikasiHpTerbaru } from './apk';
import { type BannerGame, susunBannerGame } from './banner-game';
import { rapikanTeksKabar } from './publik';

// The news: short notices, built each time from what the app knows. Only which of them were seen is stored.

export interface ItemKabar {
  /** Kept in the list of what was seen. */
  id: string;
  nada: 'awas' | 'info';
  /** Counts as unseen for as long as it is there. */
  penting?: true;
  judul: string;
  isi?: string;
  /** `to` is a route, an HTTPS address, "unduh" (the app's download page) or "notifikasi" (the phone's permission). */
  aksi?: { label: string; to: string };
}

export interface RilisBaru {
  id: string;
  versi: string;
  ringkas: string;
}

export interface FaktaKabar {
  versiOk: boolean;
  apkBaru: boolean;
  tiktok: { ada: boolean };
  /** Null while the phone has not answered. */
  izinNotif: boolean | null;
  banner: readonly BannerGame[];
  gameBaru: readonly GameBaru[];
  pengumuman: Pengumuman | null;
  rilis: RilisBaru | null;
}

// ---------------------------------------------------------------- what was seen

const KUNCI_KABAR_DILIHAT = 'hpKabarDilihat';
const DILIHAT_MAKS = 40;

/** Ids of the notices that were shown, oldest first. */
export function bacaKabarDilihat(): string[] {
  const simpanan = simpananLokal.get<unknown>(KUNCI_KABAR_DILIHAT, []);
  return Array.isArray(simpanan) ? simpanan.map(String) : [];
}

export const tandaiKabarDilihat = (ids: readonly string[]): void =>
  simpananLokal.set(KUNCI_KABAR_DILIHAT, [...new Set([...bacaKabarDilihat(), ...ids])].slice(-DILIHAT_MAKS));

export const adaKabarBaru = (items: readonly ItemKabar[], dilihat: readonly string[] = bacaKabarDilihat()): boolean =>
  items.some(({ id, penting }) => penting || !dilihat.includes(id));

/** The release, unless it was seen. */
export function kabarRilisBaru(
  entri: EntriKabarRilis | undefined,
  dilihat: readonly string[] = bacaKabarDilihat(),
): RilisBaru | null {
  if (!entri || !/^\d+\.\d+\.\d+$/.test(entri.versi)) return null;
  const id = `rilis-${entri.versi}`;
  return dilihat.includes(id) ? null : { id, versi: entri.versi, ringkas: rapikanTeksKabar(entri.ringkas, 220) };
}

// ---------------------------------------------------------------- the list

const kabarGame = (id: string, nama: string): ItemKabar => ({
  id: `game-${id}`,
  nada: 'info',
  judul: TEKS_HP.kabarGameBaru(nama),
  aksi: { label: 'Lihat game', to: buatRuteHp('game', id) },
});

function kabarAplikasi({ versiOk, apkBaru }: FaktaKabar): ItemKabar[] {
  const aksi = { label: TEKS_HP.bukaHalamanUnduh, to: 'unduh' };
  if (!versiOk) return [{ id: 'versi', nada: 'awas', penting: true, judul: TEKS_HP.perbaruiAplikasi, aksi }];
  return apkBaru ? [{ id: 'apk', nada: 'info', judul: TEKS_HP.versiBaru, aksi }] : [];
}

/** The service's new games, and the one that the home screen shows as new under its own name. */
function kabarGameBaru({ banner, gameBaru }: FaktaKabar): ItemKabar[] {
  const items = banner.filter(({ baru }) => baru).map(({ id, nama }) => kabarGame(id, nama));
  for (const { kode, nama } of gameBaru) {
    const satu = kabarGame(kode, nama);
    if (!items.some(({ id }) => id === satu.id)) items.push(satu);
  }
  return items;
}

export function susunKabar(fakta: FaktaKabar): ItemKabar[] {
  const { tiktok, izinNotif, pengumuman, rilis } = fakta;
  const items = kabarAplikasi(fakta);
  if (!tiktok.ada) {
    const aksi = { label: 'Sambungkan', to: buatRuteHp('tiktok') };
    items.push({ id: 'tiktok', nada: 'awas', judul: TEKS_HP.kabarTiktokBelum, aksi });
  }
  if (izinNotif === false) {
    const aksi = { label: 'Izinkan', to: 'notifikasi' };
    items.push({ id: 'notif', nada: 'info', judul: TEKS_HP.kabarNotif, aksi });
  }
  items.push(...kabarGameBaru(fakta));
  if (pengumuman?.app) {
    const { id, judul, isi, tautan } = pengumuman;
    const aksi = tautan ? { label: TEKS_HP.selengkapnya, to: tautan } : undefined;
    items.push({ id: `pg-${id}`, nada: 'info', judul, isi, aksi });
  }
  if (rilis) {
    const aksi = { label: TEKS_HP.selengkapnya, to: `${ASAL_SITUS_LAYANAN}/baru` };
    items.push({ id: rilis.id, nada: 'info', judul: TEKS_HP.kabarRilis(rilis.versi), isi: rilis.ringkas, aksi });
  }
  return items;
}

/** The news of the moment. Asks nobody and measures nothing: every header builds it. */
export function kumpulkanKabar(keadaan: KeadaanAplikasi, status?: { izinNotif?: unknown } | null): ItemKabar[] {
  const { me, hpApk, gameBaru, pengumumanKabar } = keadaan;
  const games = daftarGameHp(keadaan);
  return susunKabar({
    versiOk: aplikasiHpTerbaru(me),
    apkBaru: Boolean(hpApk?.baru),
    tiktok: { ada: Boolean(me?.tiktok?.handle) },
    izinNotif: typeof status?.izinNotif === 'boolean' ? status.izinNotif : null,
    banner: susunBannerGame(games, Date.now(), gameBaru),
    gameBaru: gameBaru.filter(({ kode }) => games.some(({ id }) => id === kode)),
    pengumuman: pengumumanKabar,
    rilis: kabarRilisBaru(KABAR_RILIS[0]),
  });
}
