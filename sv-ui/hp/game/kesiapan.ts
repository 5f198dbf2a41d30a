/*
 * Builds the checklist for a live that starts from the phone, on top of the general one, which is
 * exported again from here. `cekKesiapanLiveHp` takes the server and channel items of the general
 * check, rewords them, adds what a phone live must have and then the advice drawn from the phone's
 * state. `buatDaftarKesiapan` makes the final list out of these. An item of level `wajib` that is
 * not ok holds the start back, one of level `saran` only advises.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { daftarGameHp, layananHpAda } from '../../inti/katalog/game-hp';
import { buatRuteHp } from '../../inti/rute';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import {
  buatDaftarKesiapan,
  cekKesiapanLive,
  type DaftarKesiapan,
  type ItemKesiapan,
} from '../../setelan/siap/kesiapan-game';
import { TEKS_HP } from '../../teks/teks-hp';
import type { StatusPonsel } from '../host/jembatan-ponsel';
import type { JawabanGameSeluler } from '../masuk/tanda-hp';

export * from '../../setelan/siap/kesiapan-game';

// What a live from the phone needs.

/** Percent below which a phone that is not charging should be plugged in. */
const BATAS_BATERAI_HP = 30;

/**
 * A kind of network that is not in this table still counts as connected and is shown as
 * "Tersambung"; only `tidak` makes the internet item fail.
 */
const NAMA_JARINGAN = { wifi: 'Wi-Fi', seluler: 'Data seluler', tidak: 'Tidak ada internet' };

/**
 * Everything in here may be unknown, and what is unknown does not hold the start back.
 */
export interface OpsiKesiapanHp {
  /** Whether TikTok offers its mobile-game menu, as the streamer answered. */
  gameSeluler?: JawabanGameSeluler | '';
  /** False: the phone app must be updated first. */
  versiOk?: boolean;
  status?: Partial<StatusPonsel> | null;
}

/**
 * Keeps `ok` and `level` from the general item, so both lists agree on whether the channel is
 * there; the wording and the route are the phone's own. A channel that is ok but has no handle
 * gets a neutral note instead of a bare "@".
 */
function itemTiktok({ ok, level }: ItemKesiapan, { me }: Pick<KeadaanAplikasi, 'me'>): ItemKesiapan {
  const handle = me?.tiktok?.handle;
  return {
    key: 'tiktok',
    label: ok ? TEKS_HP.tiktokTersambung : TEKS_HP.tiktokBelum,
    ok,
    level,
    note: !ok ? 'Simpan channel TikTok-mu (cukup username)' : handle ? `@${handle}` : 'Channel siap',
    action: { label: 'Sambungkan', to: buatRuteHp('tiktok') },
  };
}

/**
 * Only the answer `tidak` makes this item fail. With `belum` or an empty answer it stays ok, but
 * keeps the note and the button that send the streamer to look.
 */
function itemGameSeluler(jawaban: OpsiKesiapanHp['gameSeluler']): ItemKesiapan {
  const tidakAda = jawaban === 'tidak' ? 'Live dari HP butuh menu ini' : 'Belum dicek: lihat di TikTok sebelum live';
  return {
    key: 'gameSeluler',
    label: 'Menu Game Seluler di TikTok',
    ok: jawaban !== 'tidak',
    level: 'wajib',
    note: jawaban === 'ada' ? 'Ada' : tidakAda,
    ...(jawaban !== 'ada' && { action: { label: 'Cek', to: buatRuteHp('tiktok') } }),
  };
}

/** Advice from the phone's own state; only about what it tells. */
function itemStatus({ baterai, dicas, janganGanggu, jaringan, izinNotif }: Partial<StatusPonsel>): ItemKesiapan[] {
  const items: ItemKesiapan[] = [];
  const saran = (key: string, ok: boolean, label: string, note: string, action?: ItemKesiapan['action']) =>
    items.push({ key, label, ok, level: 'saran', note, ...(action && { action }) });

  // A level of null or NaN leaves the item out. Charging makes any level good enough, and an
  // unknown `dicas` counts as not charging: 29 without a cable fails, 30 passes, and 12 on the
  // cable passes.
  if (typeof baterai === 'number' && Number.isFinite(baterai)) {
    const ok = dicas === true || baterai >= BATAS_BATERAI_HP;
    const tambahan = !ok ? ' · live lama bikin baterai cepat habis' : dicas ? ' · sedang dicas' : '';
    saran('baterai', ok, ok ? 'Baterai cukup' : 'Pasang kabel cas', `${Math.round(baterai)}%${tambahan}`);
  }
  // There are three outcomes: true confirms, false advises, and anything else adds no item.
  if (janganGanggu === true) {
    saran('janganGanggu', true, 'Jangan Ganggu menyala', 'Pesan masuk tidak ikut tersiar');
  } else if (janganGanggu === false) {
    const nyalakan = { label: 'Nyalakan', to: 'janganGanggu' };
    saran('janganGanggu', false, 'Nyalakan Jangan Ganggu', 'Pesan masuk bisa ikut tersiar', nyalakan);
  }
  if (jaringan) {
    saran('internet', jaringan !== 'tidak', 'Internet', ambilMilik(NAMA_JARINGAN, jaringan) ?? 'Tersambung');
  }
  // A permission that has been granted is not listed, unlike Do Not Disturb above, which is
  // confirmed when it is on.
  if (izinNotif === false) {
    const izinkan = { label: 'Izinkan', to: 'notifikasi' };
    const catatan = 'Supaya kami bisa mengingatkan saat live masih jalan';
    saran('notifikasi', false, 'Izinkan notifikasi', catatan, izinkan);
  }
  return items;
}

/** What is ready and what is missing for a live from this phone; "" = no game is chosen. */
export function cekKesiapanLiveHp(
  keadaan: KeadaanAplikasi,
  idGame: string,
  { gameSeluler = '', versiOk, status }: OpsiKesiapanHp = {},
): DaftarKesiapan {
  // The game is looked up among those offered, so an id that this phone does not offer is treated
  // like no choice at all.
  const tersedia = daftarGameHp(keadaan);
  const game = tersedia.find(({ id }) => id === idGame);
  // Relies on the general list beginning with the server item, followed by the channel item. The
  // cast keeps the compiler from checking that order, so a change there has to be carried over
  // here.
  const [server, tiktok] = cekKesiapanLive(keadaan, game?.id).items as [ItemKesiapan, ItemKesiapan];
  // Makes an item that blocks. The service and version items are added only when they fail, while
  // the game item is always listed and sets its own `ok` over this one.
  const wajib = (key: string, label: string, note: string, action?: ItemKesiapan['action']): ItemKesiapan => ({
    ...{ key, label, ok: false, level: 'wajib', note },
    ...(action && { action }),
  });

  const items = [{ ...server, label: 'Tersambung ke Sorvani' }, itemTiktok(tiktok, keadaan)];
  if (!layananHpAda(keadaan.me)) items.push(wajib('layananHp', 'Live dari HP', TEKS_HP.hpBelumTersedia));
  // Without any offered game there is nothing to pick, so the button is left out and the note says
  // so.
  const pilihGame = tersedia.length > 0 ? { label: 'Pilih game', to: buatRuteHp('game') } : undefined;
  const tanpaGame = pilihGame ? 'Pilih game yang mau dimainkan' : 'Belum ada game untuk HP';
  items.push({ ...wajib('game', 'Game dipilih', game?.name ?? tanpaGame, pilihGame), ok: game !== undefined });
  items.push(itemGameSeluler(gameSeluler));
  if (versiOk === false) {
    const unduh = { label: TEKS_HP.bukaHalamanUnduh, to: 'unduh' };
    items.push(wajib('versi', 'Aplikasi versi terbaru', 'Perbarui aplikasi dulu', unduh));
  }
  items.push(...itemStatus(status ?? {}));
  return buatDaftarKesiapan(game ?? { id: '', name: 'Belum ada game' }, items);
}
