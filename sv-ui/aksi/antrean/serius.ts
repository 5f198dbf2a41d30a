import type { SeriusLive } from '../../../sv-game/shared/live/pesan';
import { formatAngka } from '../../inti/dasar/angka';
import { kiniMaju } from '../../inti/dasar/jam';
import { setelanPerlawananLive } from '../../inti/model-aksi/perlawanan';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import type { ItemAntrean, KeadaanAplikasi } from '../../inti/toko/keadaan';
import { kendaliAksi } from '../kendali';
import { tulisLogAksi } from '../log';

// Holding the streamer's actions back: serious mode, skip and sweep.

export interface HasilSerius {
  ok: boolean;
  /** Why it was refused. */
  alasan: string;
}

type Boleh = { ok: boolean; sisaDetik: number };

/** When serious mode last ended, 0 = not yet. */
let berakhirAt = 0;
let akhirOtomatis: ReturnType<typeof setTimeout> | undefined;

/** Whether the time since `sejak` covers a waiting rule. */
function cekTunggu({ on, detik }: { on: boolean; detik: number }, sejak: number): Boleh {
  const sisa = on ? detik * 1000 - (kiniMaju() - sejak) : 0;
  return sisa > 0 ? { ok: false, sisaDetik: Math.max(1, Math.ceil(sisa / 1000)) } : { ok: true, sisaDetik: 0 };
}

function cekBolehNyalakanSerius(keadaan: KeadaanAplikasi): Boleh {
  if (keadaan.serius) return { ok: false, sisaDetik: 0 };
  return berakhirAt
    ? cekTunggu(setelanPerlawananLive(keadaan).serius.jedaUlang, berakhirAt)
    : { ok: true, sisaDetik: 0 };
}

function cekBolehMatikanSerius(keadaan: KeadaanAplikasi): Boleh {
  if (!keadaan.serius) return { ok: false, sisaDetik: 0 };
  return cekTunggu(setelanPerlawananLive(keadaan).serius.minAktif, keadaan.serius.since);
}

const tolak = (alasan: string): HasilSerius => ({ ok: false, alasan });
const oleh = (by: string): string => (by ? ` oleh ${by}` : '');

function aturAkhirOtomatis(lamaMs = 0): void {
  const { maks } = setelanPerlawananLive(ambilKeadaan()).serius;
  clearTimeout(akhirOtomatis);
  const akhiri = () => matikanSerius({ host: true, auto: true });
  if (maks.on) akhirOtomatis = setTimeout(akhiri, Math.max(0, maks.menit * 60_000 - lamaMs));
}

interface OpsiNyala {
  by?: string;
  gift?: string | { name?: string } | null;
  /** The streamer, whom the waits don't hold. */
  host?: boolean;
  /** A queue item that goes on. */
  except?: string;
}

export function nyalakanSerius({ by = '', gift = null, host = false, except = '' }: OpsiNyala = {}): HasilSerius {
  const keadaan = ambilKeadaan();
  if (keadaan.serius) return tolak('Mode serius sudah menyala');
  const boleh = cekBolehNyalakanSerius(keadaan);
  if (!host && !boleh.ok) return tolak(`Mode serius baru bisa dinyalakan lagi ${boleh.sisaDetik} dtk lagi`);

  const { saat } = setelanPerlawananLive(keadaan).serius;
  const namaGift = (typeof gift === 'string' ? gift : gift?.name) || '';
  ubahKeadaan({ serius: { since: kiniMaju(), by, gift: namaGift || null, host, saat } });
  const tertahan = kendaliAksi.jeda(true, { saat, except });
  aturAkhirOtomatis();

  const dariGift = namaGift && ` (gift ${namaGift})`;
  const nasib = saat === 'paksa' ? 'dihentikan' : 'dijeda';
  const ditahan = tertahan > 0 ? `${formatAngka(tertahan)} aksi ${nasib} · ` : '';
  tulisLogAksi(`MODE SERIUS menyala${oleh(by)}${dariGift} · ${ditahan}antrean dibekukan`);
  return { ok: true, alasan: '' };
}

function teksLama(ms: number): string {
  const detik = Math.max(0, Math.round(ms / 1000));
  return detik < 60 ? `${detik} dtk` : `${formatAngka(Math.floor(detik / 60))} mnt ${detik % 60} dtk`;
}

export function matikanSerius({ by = '', host = false, auto = false } = {}): HasilSerius {
  const keadaan = ambilKeadaan();
  if (!keadaan.serius) return tolak('Mode serius tidak sedang menyala');
  const boleh = cekBolehMatikanSerius(keadaan);
  if (!host && !boleh.ok) return tolak(`Mode serius baru bisa dibatalkan ${boleh.sisaDetik} dtk lagi`);

  clearTimeout(akhirOtomatis);
  berakhirAt = kiniMaju();
  ubahKeadaan({ serius: null });
  kendaliAksi.jeda(false);
  const lama = teksLama(berakhirAt - keadaan.serius.since);
  const cara = auto ? 'mati sendiri' : 'dibatalkan';
  tulisLogAksi(`Mode serius ${cara}${oleh(by)} setelah ${lama} · antrean dilanjutkan`);
  return { ok: true, alasan: '' };
}

// ---------------------------------------------------------------- over several pages

/** What the page that acts next has to know. */
export function seriusKini(): SeriusLive {
  const { serius } = ambilKeadaan();
  if (!serius) return null;
  const { since, ...isi } = serius;
  return { ...isi, lamaMs: kiniMaju() - since };
}

/** Another page acts, or has until now: serious mode is here as it is there. Nothing is told by an older service. */
export function ikutiSerius(masuk: unknown): void {
  const { serius } = ambilKeadaan();
  if (masuk === undefined || Boolean(masuk) === Boolean(serius)) return;
  if (masuk === null) {
    resetSerius();
    kendaliAksi.jeda(false);
    return;
  }
  const { lamaMs, ...isi } = masuk as NonNullable<SeriusLive>;
  ubahKeadaan({ serius: { ...isi, since: kiniMaju() - lamaMs } });
  kendaliAksi.jeda(true, { saat: isi.saat });
  aturAkhirOtomatis(lamaMs);
}

/** Forgets serious mode without a word; nothing resumes. */
export function resetSerius(): void {
  clearTimeout(akhirOtomatis);
  berakhirAt = 0;
  if (ambilKeadaan().serius) ubahKeadaan({ serius: null });
}

// ---------------------------------------------------------------- skip and sweep

interface OpsiHentikan {
  /** A queue item that goes on. */
  except?: string;
  /** The streamer asks, who may also stop runs of their own. */
  host?: boolean;
}

/** The dearest run that may be stopped: a viewer's gift stops what cost no more than it did. */
const batasKoin = (maksKoin: number | undefined): number =>
  Number.isFinite(maksKoin) ? Math.max(0, maksKoin!) : Number.POSITIVE_INFINITY;

const saringHentikan =
  (maks: number, { except, host }: OpsiHentikan) =>
  (item: ItemAntrean): boolean =>
    item.id !== except && !item.lindung && (item.harga || 0) <= maks && (Boolean(host) || !item.host);

const teksBatas = (maks: number): string => (Number.isFinite(maks) ? ` (≤ ${formatAngka(maks)} koin)` : '');

function teksNama(items: ItemAntrean[]): string {
  const nama = items.map(({ name }) => name);
  return nama.length > 3 ? `${nama.slice(0, 3).join(', ')} dan ${nama.length - 3} lainnya` : nama.join(', ');
}

function alasanTetap({ lindung, host, harga }: ItemAntrean, maks: number): string {
  if (lindung) return 'terlindung';
  return host ? 'aksi host' : `${formatAngka(harga)} > ${formatAngka(maks)}`;
}

/** Stops the running actions; gives their number. Without `maksKoin` there is no limit. */
export function skipAksi(maksKoin?: number, by = '', opsi: OpsiHentikan = {}): number {
  const maks = batasKoin(maksKoin);
  const { stopped, kept } = kendaliAksi.hentikan(saringHentikan(maks, opsi), 'skip');
  const tetap = kept
    .filter(({ id }) => id !== opsi.except)
    .map((item) => `${item.name} tetap (${alasanTetap(item, maks)})`);
  const berhenti = stopped.length ? `${teksNama(stopped)} dihentikan` : 'tidak ada aksi yang dihentikan';
  tulisLogAksi([`Skip${oleh(by)}${teksBatas(maks)}: ${berhenti}`, tetap.join(', ')].filter(Boolean).join(' · '));
  return stopped.length;
}

/** Stops the running actions and empties the queue; gives how many it took away. */
export function sapuBersih(maksKoin?: number, by = '', opsi: OpsiHentikan = {}): number {
  const maks = batasKoin(maksKoin);
  const saring = saringHentikan(maks, opsi);
  const berhenti = kendaliAksi.hentikan(saring, 'sapu').stopped.length;
  const dibuang = kendaliAksi.buang(saring);
  const hasil = `${formatAngka(berhenti)} aksi dihentikan, ${formatAngka(dibuang)} aksi antre dibuang`;
  tulisLogAksi(`Sapu bersih${oleh(by)}${teksBatas(maks)}: ${hasil}`);
  return berhenti + dibuang;
}
