import { adalahRekam, jepit } from '../../../sv-game/shared/bersih/saring';
import { buatId } from '../../inti/dasar/angka';
import { salinDalam } from '../../inti/dasar/banding';
import { kiniMaju } from '../../inti/dasar/jam';
import { type AksiBersih, type AksiKustom, bersihkanAksi, perkiraanDurasiAksi } from '../../inti/model-aksi';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import type { EventLive, ItemAntrean, KeadaanAplikasi, SumberJalan } from '../../inti/toko/keadaan';
import { catatanLive } from '../jalan/catatan-live';
import { tanggaLive } from '../jalan/game-live';
import { tulisLogAksi } from '../log';
import { cooldownMs, jadwalkanAntrean } from './jadwal';
import { jalurAksi, salinAksiPicu, targetAksi } from './jalur';

export { resetPenghitungLive } from '../jalan/catatan-live';
export * from './statistik';

// The way into the run queue.

/** The built-in action that reads a comment aloud. */
export const ID_BACA_KOMENTAR = '_komentar';

export interface OpsiAntre {
  /** The live event that asks for the run, and its sender's name. */
  e?: EventLive | null;
  by?: string;
  /** What caused the run, for log lines. */
  gift?: string;
  harga?: number;
  /** "gratis" unless somebody paid. */
  sumber?: SumberJalan;
  rung?: number | null;
  /** The streamer asks; the same as `force` when it isn't given. */
  host?: boolean;
  /** Copies. */
  times?: number;
  /** Past the cooldown; the streamer may be asked for approvals. */
  force?: boolean;
  pasti?: boolean;
}

export const batasAntrean = ({ docs }: Pick<KeadaanAplikasi, 'docs'>): number =>
  Math.max(1, Number(docs.kontrol?.data?.pengaman?.maxQueue) || 20);

/** How many of the copies of a free run are taken; each refusal leaves its log line. */
function jatahGratis(aksi: AksiBersih, nama: string, minta: number, force: boolean, kini: number): number {
  const keadaan = ambilKeadaan();
  const { lastRun, lastTouch } = catatanLive().hitung;
  const cooldown = force ? 0 : cooldownMs(aksi);
  if (cooldown > 0) {
    const terakhir = Math.max(lastRun.get(aksi.id) ?? 0, lastTouch.get(aksi.id) ?? 0);
    const sisa = terakhir + cooldown - kini;
    if (sisa > 0) {
      tulisLogAksi(`${nama}: dilewati (masih jeda ${Math.ceil(sisa / 1000)} dtk)`, false);
      return 0;
    }
    minta = 1;
  }
  const maks = batasAntrean(keadaan);
  const muat = Math.max(0, maks - keadaan.queue.length);
  if (minta > muat) {
    const lebih = muat ? `${minta - muat}× ` : '';
    tulisLogAksi(`${nama}: ${lebih}dilewati (antrean penuh, maks ${maks})`, false);
  }
  return Math.min(minta, muat);
}

function buatItem(aksi: AksiBersih, nama: string, opsi: OpsiAntre, kini: number): ItemAntrean {
  const { e = null, by = '', gift = '', harga = 0, sumber = 'gratis', rung = null, force = false } = opsi;
  const semua = ambilKeadaan().docs.aksi?.data?.actions;
  return {
    id: buatId('q'),
    actionId: aksi.id,
    name: nama,
    targets: targetAksi(aksi, semua),
    lanes: jalurAksi(aksi, semua),
    cara: aksi.jalan,
    harga: Math.max(0, harga),
    lindung: aksi.lindung,
    host: opsi.host ?? force,
    sumber,
    pasti: Boolean(opsi.pasti),
    by: by || 'Anda',
    gift,
    dur: perkiraanDurasiAksi(aksi) || 1,
    state: 'antre',
    masukAt: kini,
    startedAt: 0,
    force,
    rung,
    // What the streamer edits from now on counts for later runs.
    action: salinDalam(aksi),
    picuSalin: salinAksiPicu(aksi, semua),
    ctx: { e, by },
  };
}

/** Paid sounds go before the comments that wait to be read. */
function sisipkanAntrean(queue: readonly ItemAntrean[], baru: readonly ItemAntrean[]): ItemAntrean[] {
  const { sumber, lanes } = baru[0];
  const dahulu = sumber !== 'gratis' && lanes.includes('suara');
  const di = dahulu ? queue.findIndex(({ actionId, state }) => actionId === ID_BACA_KOMENTAR && state === 'antre') : -1;
  return di < 0 ? [...queue, ...baru] : [...queue.slice(0, di), ...baru, ...queue.slice(di)];
}

/** No gift asks for more runs; a number beyond it is a reader's mistake, which must not fill the memory. */
const JALAN_SEKALIGUS_MAKS = 100_000;

/** Queues runs of an action; false when none was taken. Paid runs and the streamer's own are never refused. */
export function antrekanAksi(masuk: AksiKustom | null | undefined, opsi: OpsiAntre = {}): boolean {
  if (!adalahRekam(masuk)) return false;
  const kini = kiniMaju();
  const aksi = bersihkanAksi(masuk, tanggaLive());
  const { force = false, host = force, sumber = 'gratis', e } = opsi;
  const nama = aksi.name || 'Aksi';
  let banyak = jepit(Math.floor(Number(opsi.times)) || 1, 1, JALAN_SEKALIGUS_MAKS);
  if (sumber === 'gratis' && !host) banyak = jatahGratis(aksi, nama, banyak, force, kini);
  if (!banyak) return false;

  const catatan = catatanLive();
  if (!force) catatan.hitung.lastTouch.set(aksi.id, kini);
  if (e?.t === 'gift') catatan.gift.set(aksi.id, kini);

  // The copies share everything but their id: a single gift may ask for 45,000.
  const item = buatItem(aksi, nama, opsi, kini);
  const salinan = Array.from({ length: banyak }, (_, i) => (i ? { ...item, id: `${item.id}-${i}` } : item));
  ubahKeadaan(({ queue }) => ({ queue: sisipkanAntrean(queue, salinan) }));
  jadwalkanAntrean();
  return true;
}
